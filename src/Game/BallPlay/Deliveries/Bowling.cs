using System.Numerics;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.Foundation;

namespace Zorvanta.Game.BallPlay.Deliveries;

/// <summary>
/// How bowlers of one type bowl: how fast, on which lines, and where the ball pitches. It also sends the ball on its way.
/// </summary>
sealed class Bowling
{
    public const string BOWLING_FAST = "fast";
    public const string BOWLING_MEDIUM_FAST = "medfast";
    public const string BOWLING_LEG_SPIN = "legspin";
    public const string BOWLING_OFF_SPIN = "offspin";

    // The speed to show for a ball that would take no time at all. Every real ball takes some, and is shown as slower.
    const float FASTBOWL_FASTEST_BALL_IN_KMPH = 260;
    const float MEDFASTBOWL_FASTEST_BALL_IN_KMPH = 240;
    const float SPINBOWL_FASTEST_BALL_IN_KMPH = 210;

    readonly BowlingBook.Type type;
    readonly PitchTarget[] randomPitchTargets;
    readonly PitchTarget[] bouncerPitchTargets;
    float pitchTargetSpeedRatio = 0.3f;

    internal Bowling(BowlingBook.Type type, IEnumerable<BowlingBook.Point> points)
    {
        this.type = type;
        var sets = points.ToLookup(static point => point.Set, static point => new PitchTarget(new(point.X, 0, point.Z), point.Lines));
        randomPitchTargets = [.. sets["ordinary"]];
        bouncerPitchTargets = [.. sets["bouncer"]];
        Speed = type.Slowest;
    }

    /// <summary>The seconds that the ball takes from the hand to the stumps.</summary>
    public float Speed { get; private set; }

    /// <summary>How far apart two neighbouring lines of a ball pass the stumps.</summary>
    public float TargetsWideRange => type.Spacing;

    /// <summary>Whether bowlers of this type sometimes bowl a no-ball, namely once in <see cref="NoBallProbablity"/> balls.</summary>
    public bool NoBall => type.NoBallOneIn > 0;

    /// <summary>One ball in this many is a no-ball.</summary>
    public int NoBallProbablity => type.NoBallOneIn;

    public PitchTarget? ForcePitchTarget { get; set; }

    float FastestBall =>
        type.Name switch
        {
            BowlingType.RightArmFast or BowlingType.LeftArmFast => FASTBOWL_FASTEST_BALL_IN_KMPH,
            BowlingType.RightArmMediumFast or BowlingType.LeftArmMediumFast => MEDFASTBOWL_FASTEST_BALL_IN_KMPH,
            _ => SPINBOWL_FASTEST_BALL_IN_KMPH,
        };

    public BowlingType GetBowlingType() => type.Name;

    public BowlingSide GetDefaultBowlingSide() => type.Side;

    /// <summary>The side on which the bowling arm is next to the stumps.</summary>
    public static BowlingSide OverTheWicket(BowlingType type) => IsLeftArm(type) ? BowlingSide.Right : BowlingSide.Left;

    public static bool IsLeftArm(BowlingType type) =>
        type is BowlingType.LeftArmFast or BowlingType.LeftArmMediumFast or BowlingType.LeftArmOffSpin or BowlingType.LeftArmLegSpin;

    public IReadOnlyList<PitchIndicator.Direction> GetDirections() => type.Lines;

    public void SetSpeedRatio(float ratio) => Speed = TimeAt(ratio);

    public float TimeAt(float ratio) => Math.Clamp(type.Slowest - (type.Slowest - type.Fastest) * ratio, type.Fastest, type.Slowest);

    /// <summary>The speed to show, in kilometres an hour.</summary>
    public float SpeedAt(float ratio) => FastestBall * (1 - TimeAt(ratio) / 2);

    /// <summary>Sets which share of its time the ball takes from the pitch to the stumps.</summary>
    public void SetPitchTargetSpeedRatio(float ratio) => pitchTargetSpeedRatio = ratio;

    public PitchTarget GetRandomPitchTarget() => ForcePitchTarget ?? Draw(randomPitchTargets);

    /// <summary>Spinners have no bouncers, and bowl an ordinary ball instead.</summary>
    public PitchTarget GetBouncerPitchTarget() =>
        ForcePitchTarget ?? Draw(bouncerPitchTargets.Length > 0 ? bouncerPitchTargets : randomPitchTargets);

    public void Bowl(Ball ball, Vector3 pitch, Vector3 target)
    {
        ball.Stop();
        ball.RemoveAllDestinations();
        ball.AddDestination(pitch, Speed * (1 - pitchTargetSpeedRatio));
        ball.AddDestination(target, Speed * pitchTargetSpeedRatio);
        ball.Reset();
        ball.FakeThrow(PlayerType.Bowler);
    }

    public static bool IsSpin(BowlingType type) => type >= BowlingType.RightArmOffSpin;

    static PitchTarget Draw(PitchTarget[] targets) => Utility.AnyOf(targets);
}
