using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.Presentation.CutScenes.Scripts;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Tests.Presentation;

public class FramingTests
{
    const float Aspect = 16f / 9;
    const float Step = 0.1f;

    // Whoever jumps may take his bat out of the picture for a moment.
    const float Moment = 0.8f;

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_edge_of_the_picture_cuts_no_raised_bat(bool areLeftHanded)
    {
        using var ground = new SceneGround();
        ground.TakeTheField();
        foreach (var batsman in ground.Find<BattingController>().Lineup.Both)
            batsman.Object.Require<Actor>().IsLeftHanded = areLeftHanded;
        List<string> faults = [];
        foreach (var script in SceneBook.Of(ground.Host).Values)
            for (int take = 0; take < script.Takes.Count; take++)
            {
                ground.Runner.FixedTake = take;
                ground.Runner.Play(script.Name, () => { });
                var men = ground.Runner.Troupe.OnStage.ToArray();
                float[] seconds = new float[men.Length];
                while (ground.Runner.Playing != null)
                {
                    ground.Host.Frame(Step);
                    for (int i = 0; i < men.Length; i++)
                        seconds[i] += HasCutBat(men[i].Value.Actor, ground.Host.View.Camera) ? Step : 0;
                }
                faults.AddRange(men.Where((_, i) => seconds[i] > Moment).Select(man => $"{script.Name}:{take + 1}, {man.Key}"));
            }
        Assert.Empty(faults);
    }

    static bool HasCutBat(Actor man, Camera camera)
    {
        var (head, hand, toe) = (Seen(man.Joint(Bone.Head)), Seen(man.Joint(Bone.Prop)), Seen(ToeOf(man)));
        bool isSharp = head.Z > 0 && head.Z < camera.BlurBeyond;
        bool holdsBat = man.Motion.Current.StartsWith("bat_", StringComparison.Ordinal);
        return holdsBat && isSharp && IsInside(head) && hand.Y < 1 && toe.Y < 1 && !IsInside(toe);

        Vector3 Seen(Vector3 point) => camera.Project(point, Aspect);
    }

    static bool IsInside(Vector3 seen) => seen is { X: > 0 and < 1, Y: > 0 and < 1 };

    static Vector3 ToeOf(Actor man) =>
        man.Joint(Bone.Prop) + Vector3.Transform(BatsmanBody.BatToe, man.Object.Rotation * man.Motion.Pose.Joint(Bone.Prop).Turn);
}
