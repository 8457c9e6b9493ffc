using System.Numerics;
using Zorvanta.Platform.Timing;

namespace Zorvanta.Game.BallPlay.Deliveries;

// From the release on: what others hear, how fast the ball was, and what is kept of it.
public sealed partial class BowlingController
{
    /// <summary>A ball of this over: where it left the hand, pitched, and passed the stumps.</summary>
    public readonly record struct BallInfo(Vector3 pitch, Vector3 target, Vector3 ballReleasePoint);

    const float FASTBOWL_FASTEST_BALL_IN_KMPH = 260,
        MEDFASTBOWL_FASTEST_BALL_IN_KMPH = 240,
        SPINBOWL_FASTEST_BALL_IN_KMPH = 210;

    readonly Dictionary<int, BallInfo> ballInfos = [];
    bool isNoBall;

    /// <summary>The good balls of this over, by their number.</summary>
    public IReadOnlyDictionary<int, BallInfo> BallInfoList => ballInfos;

    /// <summary>How fast the present ball is: 0 is the bowler's slowest, 1 his fastest.</summary>
    public float SpeedRatio { get; private set; }

    /// <summary>In kilometres an hour, as the big screens tell it.</summary>
    public float GetLastBallSpeed() => KilometresAnHour(lastBowling, lastBowling.Speed);

    /// <summary>How fast the present bowler's ball is at a speed from 0 to 1.</summary>
    internal float SpeedAt(float ratio) => KilometresAnHour(bowler.GetBowling(), bowler.GetBowling().TimeAt(ratio));

    public void BowlerDecidedBallPitchAndDirection(Ball ball, Vector3 pitch, Vector3 target, bool noball, BowlingType bowlingType)
    {
        marker.FixPitchLocation();
        match?.BowlerDecidedBallPitchAndDirection(ball, pitch, target, BallLength, bowlingType);
    }

    public void BallDelivered(Ball ball, bool noball)
    {
        isNoBall = noball;
        meter.Show(false);
        if (noball)
            extraCard.ShowNoBall();
        match?.BallDelivered(ball, noball);
        After(0.5f, () => speedLabel.Show(GetLastBallSpeed()));
        After(3, speedLabel.Hide);
    }

    /// <summary>The ball has gone by outside these limits. On a no-ball or off the pads that is no wide.</summary>
    internal void BallPassed(float x, float leftLimit, float rightLimit)
    {
        if (match?.IsWide ?? !isNoBall)
            extraCard.ShowWide(x, leftLimit, rightLimit);
    }

    public void SetBallComplete(int ballNumber, BallType ballType, int runs)
    {
        if (ballType == BallType.GoodBall)
            ballInfos.TryAdd(ballNumber, new(Pitch, Target, bowler.BallReleasePoint));
    }

    /// <summary>Bowls the last ball once more from where it left the hand, without a bowler. Nobody is told.</summary>
    public void RebowlLastBall(float delay) => Run(Rebowl(delay));

    IEnumerator<Wait> Rebowl(float delay)
    {
        ball.Enable(true);
        ball.Stop();
        ball.RemoveAllDestinations();
        ball.SetPosition(bowler.BallReleasePoint);
        yield return Wait.Seconds(delay);
        lastBowling.SetSpeedRatio(SpeedRatio);
        lastBowling.Bowl(ball, Pitch, Target);
    }

    static float KilometresAnHour(Bowling bowling, float seconds) => FastestBall(bowling.GetBowlingType()) * (1 - seconds / 2);

    static float FastestBall(BowlingType type) =>
        type switch
        {
            BowlingType.RightArmFast or BowlingType.LeftArmFast => FASTBOWL_FASTEST_BALL_IN_KMPH,
            BowlingType.RightArmMediumFast or BowlingType.LeftArmMediumFast => MEDFASTBOWL_FASTEST_BALL_IN_KMPH,
            _ => SPINBOWL_FASTEST_BALL_IN_KMPH,
        };
}
