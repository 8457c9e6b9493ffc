using System.Numerics;
using Zorvanta.Game.Presentation.Cameras;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Umpiring.Replays;

/// <summary>How the replay of a four ends: the ball runs over the rope once more, slowly.</summary>
sealed class RopeShot
{
    // Seconds before and after that, and how fast people move.
    const float Before = 0.7f;
    const float After = 0.28f;
    const float Speed = 0.6f;

    readonly Recording recording;
    readonly PersonRecorder man;
    readonly RopePicture picture;
    readonly Framing first;
    readonly Framing last;
    readonly float from;

    /// <param name="crosses">When it is over the rope.</param>
    /// <param name="witness">Where he is who despaired of it, if somebody did.</param>
    public RopeShot(Recording recording, float crosses, Vector3? witness)
    {
        this.recording = recording;
        from = crosses - Before;
        man = recording.FielderNear(witness ?? recording.BallAt(crosses), crosses);
        picture = new(PlaceAt(from), recording.BallAt(from), recording.BallAt(crosses));
        (first, last) = (At(from), At(crosses));

        Framing At(float time) => picture.Of(PlaceAt(time), man.JointAt(Bone.Head, time).Position.Y, recording.BallAt(time));
    }

    /// <summary>For how many seconds it is seen.</summary>
    public static float Length => (Before + After) / Speed;

    /// <summary>The second of the recording that is seen.</summary>
    public float Shown { get; private set; }

    /// <param name="part">How much of it is over.</param>
    public void Film(Camera eye, float part)
    {
        Shown = from + part * (Before + After);
        var now = first.Towards(last, Ease.Cross(MathF.Min(part * (Before + After) / Before, 1)));
        (eye.Position, eye.FieldOfView, eye.BlurBeyond) = (now.From, now.Fov, 0);
        eye.LookAt(now.Target);
        (eye.Near, eye.LooksOverRope) = (picture.Outside(PlaceAt(Shown)), true);
        recording.ClearView(other => other != man, static _ => true);
    }

    Vector3 PlaceAt(float time) => man.JointAt(Bone.Pelvis, time).Position with { Y = 0 };
}
