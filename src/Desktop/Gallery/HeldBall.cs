using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.Art.Bodies;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Desktop.Gallery;

/// <summary>The ball in a motion that takes, holds or throws one.</summary>
sealed class HeldBall
{
    readonly Prop prop;
    readonly Pose then = new();

    public HeldBall(Stage stage)
    {
        prop = new(new ThingMaker(stage.Bodies).Ball()) { Visible = false };
        stage.View.Props.Add(prop);
    }

    public Bone? HandAt(Clip clip, float time)
    {
        var taken = clip.Event("pick") ?? clip.Event("catch");
        var thrown = clip.Event("release");
        if (time < taken?.Time || time >= thrown?.Time)
            return null;
        if ((taken ?? thrown) is { } moment)
            return NearestHand(clip, moment);
        clip.PoseAt(time, then);
        return then.IsRoundBall(Bone.RightHand) ? Bone.RightHand
            : then.IsRoundBall(Bone.LeftHand) ? Bone.LeftHand
            : null;
    }

    public void Show(Pose pose, Bone? hand, in Matrix4x4 place)
    {
        prop.Visible = hand != null;
        if (hand is not { } holding)
            return;
        var (turn, joint) = pose.Joint(holding);
        prop.Place = Grasp.OfSeam(holding) * Matrix4x4.CreateFromQuaternion(turn) * Matrix4x4.CreateTranslation(joint) * place;
    }

    Bone NearestHand(Clip clip, ClipEvent moment)
    {
        clip.PoseAt(moment.Time, then);
        var body = clip.BodyAt(moment.Time);
        return From(Bone.LeftHand) + 2 < From(Bone.RightHand) ? Bone.LeftHand : Bone.RightHand;

        float From(Bone hand) => Vector3.Distance(body.Carry(then.Joint(hand).Place), moment.Place);
    }
}
