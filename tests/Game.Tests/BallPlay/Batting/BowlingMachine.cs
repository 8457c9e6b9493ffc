using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Platform;

namespace Zorvanta.Game.Tests.BallPlay.Batting;

/// <summary>Bowls any wanted ball at the batsmen, without a bowler.</summary>
sealed class BowlingMachine(Host host)
{
    // How far from the crease a ball of each length pitches.
    static readonly float[] lengths = [0, 6, 20, 38, 50, 62];

    readonly BowlingBook book = new(host.Assets);
    readonly BowlingDirectionPointer pointer = new();

    /// <param name="line">Where the ball comes to the stumps, as x from the middle stump.</param>
    /// <param name="speed">From 0 for the slowest ball of its kind to 1 for the fastest.</param>
    public void Bowl(Ball ball, BattingController batting, BowlingType type, BallLength length, float line = -1.5f, float speed = 0.5f)
    {
        var bowling = book[type];
        var hand = new Vector3(bowling.GetDefaultBowlingSide() == BowlingSide.Left ? -6 : 6, 20, -84);
        var pitch = Vector3.Lerp(
            hand,
            new(line, 0, Creases.Bowling),
            (BallLengthIndicator.BatsmanCrease.Z - lengths[(int)length] - hand.Z) / (Creases.Bowling - hand.Z)
        ) with
        {
            Y = 0,
        };
        pointer.SetBallReleasePoint(hand);
        pointer.SetPitch(pitch);
        pointer.SetBallLength(length);
        var target = pointer.GetTarget(PitchIndicator.Direction.Straight);
        batting.BowlerDecidedBallPitchAndDirection(ball, pitch, target, length, type, freeHit: false);
        ball.SetPosition(hand);
        bowling.SetSpeedRatio(speed);
        bowling.SetPitchTargetSpeedRatio(pointer.PitchTargetSpeedRatio);
        bowling.Bowl(ball, pitch, target);
        batting.BallDelivered(ball, noball: false);
    }
}
