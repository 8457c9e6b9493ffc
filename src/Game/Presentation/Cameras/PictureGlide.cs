using System.Numerics;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>Keeps a man in the picture while it changes softly. To another man, from far away or round to his other side, it cuts.</summary>
sealed class PictureGlide(MatchCamera camera)
{
    const float Leap = 40;
    const float OtherMan = 25;
    const float OtherSide = 12;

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

    /// <summary>It cuts to whatever comes next.</summary>
    public void Cut() => cuts = true;

    /// <param name="who">Where the man is.</param>
    /// <param name="haste">About the seconds until it shows what is wanted.</param>
    public void Follow(Vector3 who, Framing wanted, float haste, float seconds) => Follow(who, wanted, wanted, haste, seconds);

    /// <param name="soon">What is wanted when that haste is over: so it isn't late.</param>
    public void Follow(Vector3 who, Framing wanted, Framing soon, float haste, float seconds)
    {
        man = who;
        var framing = soon.Moved(-man);
        if (cuts)
            glide.Begin(wanted.Moved(-man), (soon - wanted) * (1 / haste));
        cuts = false;
        var now = glide.Towards(framing, haste, seconds).Moved(man);
        camera.LookAt(now.From, now.Target, now.Fov);
    }
}
