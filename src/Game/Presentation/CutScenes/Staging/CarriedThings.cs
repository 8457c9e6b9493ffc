using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Presentation.CutScenes.Staging;

/// <summary>The things that somebody carries in a scene, and the ball with which he plays.</summary>
sealed class CarriedThings(Actor man)
{
    static readonly string[] ballMotions = ["bowl_", "deliver_", "throw_"];

    readonly List<(Prop Prop, Func<Matrix4x4?> Place)> things = [];
    readonly PlayedBall ball = new(man);

    bool hasBall;

    public static bool NeedsBall(string motion) => Array.Exists(ballMotions, kind => motion.StartsWith(kind, StringComparison.Ordinal));

    /// <param name="grip">Moves the thing from the origin to where it is relative to the bone.</param>
    public void Add(BodyModel thing, Bone bone, Matrix4x4 grip) => Add(thing, () => HeldAt(bone, grip));

    /// <summary>Puts a ball into his bowling hand. He may throw it.</summary>
    public void AddBall(BodyModel ballModel) => Add(ballModel, PlaceOfBall);

    /// <summary>After a cut he has his ball back, or none.</summary>
    public void BeginShot(bool withBall)
    {
        ball.Return();
        hasBall = withBall;
    }

    /// <summary>Moves the things to where his hands are now.</summary>
    public void Follow()
    {
        foreach (var (prop, place) in things)
        {
            var seen = place();
            prop.Place = seen ?? prop.Place;
            prop.Visible = seen != null && !man.IsUnseen;
        }
    }

    public void Drop()
    {
        foreach (var (prop, _) in things)
            man.Host.View.Props.Remove(prop);
        things.Clear();
        ball.Drop();
    }

    void Add(BodyModel thing, Func<Matrix4x4?> place)
    {
        var prop = new Prop(thing);
        things.Add((prop, place));
        man.Host.View.Props.Add(prop);
    }

    Matrix4x4 HeldAt(Bone bone, Matrix4x4 grip)
    {
        var turn = man.Object.Rotation * man.Motion.Pose.Joint(bone).Turn;
        return grip * Matrix4x4.CreateFromQuaternion(turn) * Matrix4x4.CreateTranslation(man.Joint(bone));
    }

    Matrix4x4? PlaceOfBall()
    {
        if (ball.Fly() is { } flying)
            return Matrix4x4.CreateTranslation(flying);
        if (hasBall)
            return HeldAt(ball.Hand, Grasp.OfSeam(ball.Hand));
        man.Motion.BallHand = null;
        return null;
    }
}
