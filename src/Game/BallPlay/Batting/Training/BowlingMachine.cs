using System.Numerics;
using BallLength = Zorvanta.Game.BallPlay.BallLengthIndicator.BallLength;
using BowlingType = Zorvanta.Game.BallPlay.Bowling.BowlingType;

namespace Zorvanta.Game.BallPlay.Batting;

/// <summary>Bowls any ball one likes at the batsmen, without a bowler.</summary>
public static class BowlingMachine
{
    const float BehindTheStumps = 104;

    // For each length: how far from the crease it pitches, and how high it comes to the stumps.
    static readonly (float Pitch, float Height)[] lengths = [default, (6, 2), (20, 4.5f), (38, 7), (50, 11), (64, 15.5f)];

    /// <param name="line">Where it comes to the stumps, to the right of the middle one as the bowler sees it.</param>
    /// <param name="slow">From the quickest ball of its kind, 0, to the slowest, 1.</param>
    public static void Bowl(Ball ball, BattingController batting, BowlingType type, BallLength length, float line = -1.5f, float slow = 0.5f)
    {
        var (before, height) = lengths[(int)length];
        bool isRightArm = type is BowlingType.RightArmFast or BowlingType.RightArmMediumFast or BowlingType.RightArmOffSpin or BowlingType.RightArmLegSpin;
        Vector3 hand = new(isRightArm ? -6 : 6, 20, -84), target = new(line, height, BehindTheStumps);
        var pitch = new Vector3(line * 0.7f + hand.X * 0.1f, 0, batting.StrikerPlace.Position.Z - before);
        float seconds = Seconds(type, slow), after = (target.Z - pitch.Z) / (target.Z - hand.Z) * 1.1f;
        batting.BowlerDecidedBallPitchAndDirection(ball, pitch, target, length, type, freeHit: false);
        ball.Stop();
        ball.SetPosition(hand);
        ball.RemoveAllDestinations();
        ball.AddDestination(pitch, seconds * (1 - after));
        ball.AddDestination(target, seconds * after);
        ball.Reset();
        ball.FakeThrow(PlayerType.Bowler);
        batting.BallDelivered(ball, noball: false);
    }

    static float Seconds(BowlingType type, float slow) => type switch
    {
        BowlingType.RightArmFast or BowlingType.LeftArmFast => float.Lerp(0.85f, 1, slow),
        BowlingType.RightArmMediumFast or BowlingType.LeftArmMediumFast => float.Lerp(0.9f, 1.1f, slow),
        _ => float.Lerp(1.05f, 1.4f, slow),
    };
}
