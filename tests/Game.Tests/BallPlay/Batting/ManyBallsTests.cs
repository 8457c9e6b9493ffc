/*
 * Bowls 400 random balls in one net, with random timing, angle and loft, and collects those with
 * an unexpected end. The fixed seed repeats the same balls, so a failure can be reproduced.
 */
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Shots;

namespace Zorvanta.Game.Tests.BallPlay.Batting;

public class ManyBallsTests
{
    [Fact]
    public void Hundreds_of_balls_all_come_to_an_end_and_whoever_times_them_well_never_misses()
    {
        var net = new Net(difficulty: 1);
        var dice = new Random(5);
        List<string> wrong = [];
        for (int ball = 0; ball < 400; ball++)
        {
            net.Ready();
            var type = (BowlingType)dice.Next(8);
            // The upper bound is exclusive: spinners get lengths 1 to 3, others 1 to 5.
            var length = (BallLength)dice.Next(1, Bowling.IsSpin(type) ? 4 : 6);
            net.Bowl(type, length, line: -4 * dice.NextSingle(), speed: dice.NextSingle());
            var timing = (ActionTime)dice.Next(5);
            net.SwipeWhen(timing, dice.Next(360), isLoft: dice.Next(2) == 0);
            net.Wait(1.5f);
            bool isStruck = net.Batting.BallStrikePoint != default;
            bool isPast = net.Ball.Position.Z > 100;
            bool hasHitHim = !net.Batting.IsBallComing;
            // Good or perfect timing demands a strike. Otherwise it is enough that the ball was
            // struck, went beyond z 100, or is no longer coming.
            if (timing is ActionTime.Good or ActionTime.Perfect ? !isStruck : !isStruck && !isPast && !hasHitHim)
                wrong.Add($"{type}, {length}, {timing}, {net.Striker.Strokes.Selected?.animation}: {net.Ball.Position:0}");
        }
        Assert.Empty(wrong);
    }
}
