using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Shots;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Tests.BallPlay.Batting;

public class BatContactTests
{
    // Half the width of a bat, and where the good part of its blade begins and ends, measured from the toe.
    const float Blade = 0.55f;
    const float Good = 1.4f;
    const float Splice = 3.6f;

    // A bat that stands on the ground may hit the ball with its end.
    const float OnGround = 0.7f;
    const float End = 0.5f;

    [Fact]
    public void The_good_part_of_the_bat_meets_the_ball_in_every_shot_off_every_ball()
    {
        var net = new Net();
        List<string> misses = [];
        foreach (var type in Enum.GetValues<BowlingType>())
        foreach (
            var length in Enum.GetValues<BallLength>()
                .Where(length => length != BallLength.UnKnown && (length <= BallLength.Good || !Bowling.IsSpin(type)))
        )
        foreach (var shot in net.Batting.Book.Shots)
        foreach (bool isLoft in new[] { false, true })
        {
            net.Ready();
            net.Bowl(type, length);
            net.SwipeWhen(ActionTime.Perfect, (shot.fromAngle + shot.toAngle) / 2, isLoft);
            float apart = AtContact(net);
            if (apart > Blade)
                misses.Add($"{type}, {length}, {net.Striker.Strokes.Selected?.animation}: {apart:0.0}");
        }
        Assert.Empty(misses);
    }

    /// <summary>How far the good part of the blade is from the ball's way at the contact.</summary>
    static float AtContact(Net net)
    {
        const float moment = 0.02f;
        float apart = float.MaxValue;
        var motion = net.Striker.Object.Get<Actor>()!.Motion;
        var way = Vector3.Zero;
        motion.Happened += Look;
        while (net.Ball.Thrower == PlayerType.Bowler && !motion.Current.StartsWith("bat_"))
        {
            way = net.Ball.Velocity * moment;
            net.Frame();
        }
        motion.Happened -= Look;
        return apart;

        void Look(ClipEvent contact)
        {
            var toe = net.Striker.Body.BatTip;
            var up = Vector3.Normalize(net.Striker.Body.BatHitPoint - toe);
            for (float height = toe.Y < OnGround ? End : Good; height < Splice; height += 0.1f)
            {
                var toBat = toe + up * height - net.Batting.BallStrikePoint;
                apart = MathF.Min(apart, (toBat - way * Math.Clamp(Vector3.Dot(toBat, way) / way.LengthSquared(), -1, 1)).Length());
            }
        }
    }
}
