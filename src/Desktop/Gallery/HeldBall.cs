using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.Art.Bodies;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Desktop.Gallery;

/// <summary>The ball in a motion that takes, holds or throws one.</summary>
sealed class HeldBall
{
    // The ball is in the left hand only if that is nearer by so many world units.
    const float ClearlyNearer = 2;

    readonly Prop prop;
    readonly Pose pose = new();

    public HeldBall(Stage stage)
    {
        prop = new(new ThingMaker(stage.Bodies).Ball()) { Visible = false };
        stage.View.Props.Add(prop);
    }

    /// <summary>The hand that has the ball at this second of a motion, or null if none has.</summary>
    public Bone? HandAt(Clip clip, float time)
    {
        var taken = clip.Event("pick") ?? clip.Event("catch");
        var thrown = clip.Event("release");
        if (time < taken?.Time || time >= thrown?.Time)
            return null;
        if ((taken ?? thrown) is { } moment)
            return NearestHand(clip, moment);
        clip.PoseAt(time, pose);
        return pose.IsRoundBall(Bone.RightHand) ? Bone.RightHand
            : pose.IsRoundBall(Bone.LeftHand) ? Bone.LeftHand
            : null;
    }

    public void Show(Pose holder, Bone? hand, in Matrix4x4 place)
    {
        prop.Visible = hand != null;
        if (hand is not { } holding)
            return;
        var (turn, joint) = holder.Joint(holding);
        prop.Place = Grasp.OfSeam(holding) * Matrix4x4.CreateFromQuaternion(turn) * Matrix4x4.CreateTranslation(joint) * place;
    }

    Bone NearestHand(Clip clip, ClipEvent moment)
    {
        clip.PoseAt(moment.Time, pose);
        var body = clip.BodyAt(moment.Time);
        return DistanceOf(Bone.LeftHand) + ClearlyNearer < DistanceOf(Bone.RightHand) ? Bone.LeftHand : Bone.RightHand;

        float DistanceOf(Bone hand) => Vector3.Distance(body.Carry(pose.Joint(hand).Place), moment.Place);
    }
}
