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

    // How far the ball falls for each unit of its way.
    const float ThrowFall = 0.2f;

    // After this time the ball is out of sight. A thrown ball stays so far away during his next motions.
    const float GoneSeconds = 9;

    Vector3? thrownFrom;

    // Negative before his motion throws the ball.
    float SecondsFlown
    {
        get
        {
            if (Motions.Of(man.Host)[man.Motion.Current].Event(Release) is { } release)
                return man.Motion.Time - release.Time;
            return thrownFrom == null ? -1 : GoneSeconds;
        }
    }

    public Bone Hand => man.IsLeftHanded ? Bone.LeftHand : Bone.RightHand;

    /// <summary>Moves the ball on, and returns where it flies. Null while it is in his hand.</summary>
    public Vector3? Fly()
    {
        float flown = SecondsFlown;
        if (flown < 0)
            thrownFrom = null;
        else
            thrownFrom ??= man.BallIn(Hand);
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
