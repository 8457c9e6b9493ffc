using System.Numerics;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>Keeps a man in the picture while it changes softly. To another man, from far away or round to his other side, it cuts.</summary>
sealed class PictureGlide(MatchCamera camera)
{
    const float Leap = 110;
    const float OtherMan = 25;
    const float OtherSide = 75;

    // As he sees it.
    readonly Glide glide = new();

    Vector3 man;
    bool cuts = true;

    /// <summary>From here on another picture is wanted.</summary>
    public void Change(Composition next)
    {
        float round = Turn.Between(camera.Position - next.Man, next.Eye - next.Man);
        cuts |=
            Vector3.Distance(man, next.Man) > OtherMan
            || Vector3.Distance(camera.Position, next.Eye) > Leap
            || MathF.Abs(round) > OtherSide;
    }

    /// <param name="haste">About the seconds until it shows what is wanted.</param>
    public void Follow(Composition wanted, float haste, float seconds)
    {
        man = wanted.Man;
        var framing = Relative(wanted.Aim());
        if (cuts)
            glide.Begin(framing);
        cuts = false;
        var now = glide.Towards(framing, haste, seconds);
        camera.LookAt(man + now.From, man + now.Target, now.Fov);
    }

    Framing Relative(Framing picture) => picture with { From = picture.From - man, Target = picture.Target - man };
}
