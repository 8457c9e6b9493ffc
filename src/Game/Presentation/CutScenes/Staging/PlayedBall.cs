using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Presentation.CutScenes.Staging;

/// <summary>The ball with which somebody plays in a scene. It lies in the hand that bowls, until his motion lets it go.</summary>
sealed class PlayedBall(Actor man)
{
    const string Release = "release";

    // Units a second of his motion. At its real speed it would be out of a slow picture at once.
    const float ThrowSpeed = 110;
    const float ThrowFall = 0.2f;

    // Seconds after which nobody sees it any more. What he does next doesn't bring it back into his hand.
    const float Gone = 9;

    Vector3? thrownFrom;

    public Bone Hand => man.IsLeftHanded ? Bone.LeftHand : Bone.RightHand;

    /// <summary>Where it flies; null while he has it in his hand.</summary>
    public Vector3? Fly()
    {
        var release = Motions.Of(man.Host)[man.Motion.Current].Event(Release);
        float flown =
            release != null ? man.Motion.Time - release.Time
            : thrownFrom == null ? -1
            : Gone;
        thrownFrom = flown < 0 ? null : thrownFrom ?? man.BallIn(Hand);
        man.Motion.BallHand = thrownFrom == null ? Hand : null;
        return thrownFrom + (man.Object.Place.Forward - ThrowFall * Vector3.UnitY) * (ThrowSpeed * flown);
    }

    /// <summary>He has got it back, for another picture.</summary>
    public void Return() => thrownFrom = null;

    public void Drop()
    {
        thrownFrom = null;
        man.Motion.BallHand = null;
    }
}
