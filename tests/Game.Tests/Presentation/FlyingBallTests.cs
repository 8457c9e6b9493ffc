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

    static float FromBlade(Actor man, Vector3 ball)
    {
        var middle = 0.8f * BatsmanBody.BatToe;
        return Vector3.Distance(
            ball,
            man.Joint(Bone.Prop) + Vector3.Transform(middle, man.Object.Rotation * man.Motion.Pose.Joint(Bone.Prop).Turn)
        );
    }
}
