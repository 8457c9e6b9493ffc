using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.Presentation.CutScenes.Scripts;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Tests.Presentation;

public class FlyingBallTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_ball_that_is_hit_in_a_scene_meets_a_blade_whichever_hand_the_batsman_plays_with(bool areLeftHanded)
    {
        const float onBlade = 2.5f;
        using var ground = new SceneGround();
        ground.TakeTheField();
        foreach (var batsman in ground.Find<BattingController>().Lineup.Both)
            batsman.Object.Require<Actor>().IsLeftHanded = areLeftHanded;
        List<string> missed = [];
        int hits = 0;
        foreach (var script in SceneBook.Of(ground.Host).Values)
        foreach (var (number, take) in script.Takes.Index())
        {
            ground.Runner.FixedTake = number;
            ground.Runner.Play(script.Name, static () => { });
            foreach (var hit in take.For(_ => areLeftHanded).Balls.SelectMany(static ball => ball.Keys).Where(static key => key.IsHit))
            {
                ground.PlayTo(hit.Time);
                var ball = take.Stage.Carry(hit.Place);
                float gap = ground.Runner.Troupe.OnStage.Values.Min(man => FromBlade(man.Actor, ball));
                if (gap > onBlade)
                    missed.Add($"{script.Name}:{number + 1} at {hit.Time}, by {gap:0.0}");
                hits++;
            }
        }
        Assert.True(hits > 0 && missed.Count == 0, string.Join('\n', missed));
    }

    [Fact]
    public void A_ball_that_is_caught_in_a_scene_comes_to_the_hand_that_is_stretched_out_for_it()
    {
        using var ground = new SceneGround();
        ground.TakeTheField();
        List<string> wrong = [];
        int catches = 0;
        foreach (var script in SceneBook.Of(ground.Host).Values)
        foreach (var (number, take) in script.Takes.Index())
        foreach (var (start, end) in take.Balls.SelectMany(static ball => ball.Keys.Zip(ball.Keys.Skip(1))))
        {
            if (start.Catcher != null || end.Catcher is not var (role, hand))
                continue;
            ground.Runner.FixedTake = number;
            ground.Runner.Play(script.Name, static () => { });

            // He may run up to it, and stretches out only for the last of its way.
            ground.PlayTo((start.Time + end.Time) / 2);
            var from = take.Stage.Carry(start.Place);
            var nearest = ((Bone[])[Bone.LeftHand, Bone.RightHand]).MinBy(one =>
                Vector3.Distance(ground.Runner.Troupe.OnStage[role].Actor.BallIn(one), from)
            );
            if (nearest != hand)
                wrong.Add($"{script.Name}:{number + 1} at {end.Time}, {role}");
            catches++;
        }
        Assert.True(catches > 0 && wrong.Count == 0, string.Join('\n', wrong));
    }

    static float FromBlade(Actor man, Vector3 ball)
    {
        var middle = 0.8f * BatsmanBody.BatToe;
        return Vector3.Distance(
            ball,
            man.Joint(Bone.Prop) + Vector3.Transform(middle, man.Object.Rotation * man.Motion.Pose.Joint(Bone.Prop).Turn)
        );
    }
}
