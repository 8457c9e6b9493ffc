using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Presentation.CutScenes.Staging;

/// <summary>
/// The ball with which somebody plays in a scene. It lies in the hand that bowls, until his motion lets it go. Then its way glows.
/// </summary>
sealed class PlayedBall(Actor man)
{
    const string Release = "release";

    // Units a second of his motion. At its real speed it would be out of a slow picture at once.
    const float ThrowSpeed = 110;
    const float ThrowFall = 0.2f;

    // Seconds after which nobody sees it any more. What he does next doesn't bring it back into his hand.
    const float Gone = 9;

    readonly ReleaseLight light = new();
    Vector3? thrownFrom;

    public IReadOnlyList<Trail> Trails => light.Trails;

    public Bone Hand => man.IsLeftHanded ? Bone.LeftHand : Bone.RightHand;

    Clip Clip => Motions.Of(man.Host)[man.Motion.Current];

    bool HasGlow => Clip.Event(Release) != null;

    /// <summary>Where it flies; null while he has it in his hand.</summary>
    public Vector3? Fly()
    {
        var place = Thrown();
        man.Motion.BallHand = place == null ? Hand : null;
        light.Follow(place ?? man.BallIn(Hand));
        if (!man.IsUnseen && HasGlow)
            light.Show(Grasp.Radius);
        else
            light.Hide();
        return place;
    }

    /// <summary>He has got it back, for another picture. If its way glows there, it has been on it before that begins.</summary>
    /// <param name="start">The second of his motion with which it begins.</param>
    public void Return(float start)
    {
        const float before = 0.2f;
        const float step = 0.01f;
        thrownFrom = null;
        light.Forget();
        if (!HasGlow)
            return;
        float speed = man.Motion.Speed;
        man.Motion.Speed = 1;
        man.Motion.Play(man.Motion.Current, 0, MathF.Max(start - before, 0));
        while (man.Motion.Time < start - step / 2)
        {
            man.Motion.Step(step);
            light.Follow(man.BallIn(Hand));
        }
        man.Motion.Speed = speed;
    }

    public void Drop()
    {
        thrownFrom = null;
        man.Motion.BallHand = null;
    }

    Vector3? Thrown()
    {
        float flown =
            Clip.Event(Release) is { } release ? man.Motion.Time - release.Time
            : thrownFrom == null ? -1
            : Gone;
        thrownFrom = flown < 0 ? null : thrownFrom ?? man.BallIn(Hand);
        return thrownFrom + (man.Object.Place.Forward - ThrowFall * Vector3.UnitY) * (ThrowSpeed * flown);
    }
}
