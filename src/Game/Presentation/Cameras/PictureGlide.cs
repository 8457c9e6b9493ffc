using System.Numerics;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>Goes over from one picture of a man into the next one of him. To another man, or from far away, it cuts.</summary>
sealed class PictureGlide(MatchCamera camera)
{
    // How soon it gets there, and how soon it has turned to what matters now.
    const float Briskness = 11;
    const float LookBriskness = 20;

    const float Leap = 110;
    const float OtherMan = 25;
    const float Round = 75;

    Vector3 man;
    Vector3 target;

    // How far it was from the picture that is wanted when it set off for it, and how long ago.
    Vector3 lateEye;
    Vector3 lateTarget;
    float lateFov;
    float age;

    /// <summary>It begins with what the camera sees of a man now.</summary>
    public void Begin(Vector3 of)
    {
        man = of;
        target = camera.Position + camera.Object.Place.Forward * Vector3.Distance(camera.Position, of);
        Cut();
    }

    public void Cut() => (lateEye, lateTarget, lateFov) = (default, default, 0);

    /// <summary>From here on another picture is wanted.</summary>
    public void Change(Composition next)
    {
        age = 0;
        lateEye = camera.Position - next.Eye;
        var (nextTarget, nextFov) = (next with { Eye = camera.Position }).Aim();
        (lateTarget, lateFov) = (target - nextTarget, camera.FieldOfView - nextFov);
        float round = Turn.Between(camera.Position - next.Man, next.Eye - next.Man);
        if (Vector3.Distance(man, next.Man) > OtherMan || lateEye.Length() > Leap || MathF.Abs(round) > Round)
            Cut();
    }

    public void Follow(Composition wanted, float seconds)
    {
        age += seconds;
        man = wanted.Man;
        var eye = wanted.Eye + lateEye * Left(Briskness);
        (target, float fov) = (wanted with { Eye = eye }).Aim();
        target += lateTarget * Left(LookBriskness);
        camera.LookAt(eye, target, fov + lateFov * Left(LookBriskness));
    }

    // It sets off softly and arrives softly.
    float Left(float briskness) => (1 + briskness * age) * MathF.Exp(-briskness * age);
}
