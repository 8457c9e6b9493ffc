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
    bool cuts;

    /// <summary>It begins with what the camera sees of a man now.</summary>
    public void Begin(Vector3 of)
    {
        cuts = false;
        man = of;
        var target = camera.Position + camera.Object.Place.Forward * Vector3.Distance(camera.Position, of);
        glide.Begin(Seen(camera.Position, target, camera.FieldOfView));
    }

    /// <summary>From here on another picture is wanted.</summary>
    public void Change(Composition next)
    {
        float round = Turn.Between(camera.Position - next.Man, next.Eye - next.Man);
        cuts =
            Vector3.Distance(man, next.Man) > OtherMan
            || Vector3.Distance(camera.Position, next.Eye) > Leap
            || MathF.Abs(round) > OtherSide;
    }

    /// <param name="haste">About the seconds until it shows what is wanted.</param>
    public void Follow(Composition wanted, float haste, float seconds)
    {
        man = wanted.Man;
        var (target, fov) = wanted.Aim();
        var framing = Seen(wanted.Eye, target, fov);
        if (cuts)
            glide.Begin(framing);
        cuts = false;
        var now = glide.Towards(framing, haste, seconds);
        camera.LookAt(man + now.From, man + now.Target, now.Fov);
    }

    Framing Seen(Vector3 from, Vector3 target, float fov) =>
        new(from - man, target - man, 2 * MathF.Tan(float.DegreesToRadians(fov) / 2) * Vector3.Distance(from, target));
}
