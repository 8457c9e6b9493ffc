using System.Numerics;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>Goes over from one picture of a man into the next one of him. To another man, or from far away, it cuts.</summary>
sealed class PictureGlide
{
    // How fast it gets there, and how fast it turns to what matters now.
    const float Briskness = 5;
    const float LookBriskness = 9;

    const float Leap = 110;
    const float OtherMan = 25;

    Framing now;
    Vector3 man;
    Vector3 lateEye;
    Framing lateLook;

    /// <summary>Where the camera is.</summary>
    public Vector3 Eye => now.From;

    /// <summary>It begins with the picture that another camera shows of a man.</summary>
    public void Begin(Framing first, Vector3 of)
    {
        now = first;
        man = of;
    }

    public void Cut() => (lateEye, lateLook) = (default, default);

    /// <summary>From here on another picture is wanted.</summary>
    public void Change(Composition next)
    {
        lateEye = now.From - next.Eye;
        lateLook = now + (next with { Eye = now.From }).Frame() * -1;
        if (Vector3.Distance(man, next.Man) > OtherMan || lateEye.Length() > Leap)
            Cut();
    }

    public Framing Follow(Composition wanted, float seconds)
    {
        lateEye *= MathF.Exp(-Briskness * seconds);
        lateLook *= MathF.Exp(-LookBriskness * seconds);
        man = wanted.Man;
        return now = (wanted with { Eye = wanted.Eye + lateEye }).Frame() + lateLook;
    }
}
