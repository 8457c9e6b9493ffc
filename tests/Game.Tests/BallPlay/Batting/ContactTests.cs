/*
 * Bowls each combination of bowling type and known length, plays each listed shot at it, along the
 * ground and lofted, and measures how far the bat is from the ball at contact. Misses are gathered
 * in a list rather than asserted one by one, so a single run reports them all.
 */
using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay;
using Zorvanta.Platform.Motion;
using BallLength = Zorvanta.Game.BallPlay.BallLengthIndicator.BallLength;

namespace Zorvanta.Game.Tests.BallPlay.Batting;

public class ContactTests
{
    // A ball flies about two units in a step of physics.
    const float Step = 2.6f;

    [Fact]
    public void The_middle_of_the_bat_meets_the_ball_in_every_shot_off_every_ball()
    {
        var net = new Net();
        List<string> misses = [];
        foreach (var type in Enum.GetValues<Bowling.BowlingType>())
            foreach (var length in Enum.GetValues<BallLength>().Where(static length => length != BallLength.UnKnown))
                foreach (var shot in net.Batting.GetShotsList())
                    foreach (bool isLoft in new[] { false, true })
                    {
                        net.Ready();
                        net.Bowl(type, length);
                        // Aims at the middle of the shot's range: from 200 to 240 gives 220.
                        net.SwipeWhen(Batsman.ActionTime.Perfect, (shot.fromAngle + shot.toAngle) / 2, isLoft);
                        var bat = BatAtContact(net);
                        float apart = Vector3.Distance(bat, net.Batting.BallStrikePoint);
                        if (apart > Step) misses.Add($"{type}, {length}, {net.Striker.Selected?.animation}: {apart:0.0}");
                    }
        Assert.Empty(misses);
    }

    /// <summary>
    /// Listens to the striker's motion only while the ball is awaited. Each event overwrites the
    /// position, so the last one before the wait ends counts; unsubscribing keeps later balls from
    /// adding listeners.
    /// </summary>
    static Vector3 BatAtContact(Net net)
    {
        Vector3 bat = default;
        var motion = net.Striker.Object.Get<Actor>()!.Motion;
        motion.Happened += Look;
        net.Wait();
        motion.Happened -= Look;
        return bat;

        void Look(ClipEvent moment) => bat = net.Striker.BatHitPoint;
    }
}
