using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Presentation.CutScenes.Staging;

/// <summary>The ball with which somebody plays in a scene. It is in his bowling hand until his motion throws it.</summary>
sealed class PlayedBall(Actor man)
{
    const string Release = "release";

    // In units for each second of his motion. At its real speed, the ball would leave a slow picture at once.
    const float ThrowSpeed = 110;
    const float ThrowFall = 0.2f;

    // After this time the ball is out of sight. His next motion doesn't bring it back.
    const float GoneSeconds = 9;

    Vector3? thrownFrom;

    public Bone Hand => man.IsLeftHanded ? Bone.LeftHand : Bone.RightHand;

    /// <summary>Where the ball flies. Null while it is in his hand.</summary>
    public Vector3? Fly()
    {
        var release = Motions.Of(man.Host)[man.Motion.Current].Event(Release);
        float flown =
            release != null ? man.Motion.Time - release.Time
            : thrownFrom == null ? -1
            : GoneSeconds;
        thrownFrom = flown < 0 ? null : thrownFrom ?? man.BallIn(Hand);
        man.Motion.BallHand = thrownFrom == null ? Hand : null;
        return thrownFrom + (man.Object.Place.Forward - ThrowFall * Vector3.UnitY) * (ThrowSpeed * flown);
    }

    public void Return() => thrownFrom = null;

    public void Drop()
    {
        thrownFrom = null;
        man.Motion.BallHand = null;
    }
}
