/*
 * Plays the scripted scenes in which a ball passes from one holder or place to another, and checks
 * that its catcher uses the nearer hand. Two neighbouring keys of a ball make one flight; the
 * scene is played to the middle of it before the hands are measured. Mismatches are gathered, so
 * that a failure lists them together.
 */
using System.Numerics;
using Zorvanta.Game.Presentation.CutScenes.Scripts;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Tests.Presentation;

public class FlyingBallTests
{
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
            // Only a flight that ends with a new catcher counts: a ball that lands, or stays with
            // the same person, is skipped.
            if (end.Catcher is not var (role, hand) || start.Catcher?.Role == role)
                continue;
            ground.Runner.FixedTake = number;
            ground.Runner.Play(script.Name, static () => { });

            // He may run up to it, and stretches out only for the last of its way.
            ground.PlayTo((start.Time + end.Time) / 2);
            var from = start.Catcher is { } thrower
                ? ground.Runner.Troupe.OnStage[thrower.Role].Actor.BallIn(thrower.Hand)
                : take.Stage.Carry(start.Place);
            // Both hands are measured from where the ball left, not from where it is now.
            var nearest = ((Bone[])[Bone.LeftHand, Bone.RightHand]).MinBy(one =>
                Vector3.Distance(ground.Runner.Troupe.OnStage[role].Actor.BallIn(one), from)
            );
            if (nearest != hand)
                wrong.Add($"{script.Name}:{number + 1} at {end.Time}, {role}");
            catches++;
        }
        Assert.True(catches > 0 && wrong.Count == 0, string.Join('\n', wrong));
    }
}
