using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// An appeal, as who only watches sees it: the man who asks, from his thighs to his raised hands, and whole behind him the batsman whom it is
/// about, if there is room.
/// </summary>
sealed class AppealView
{
    // From him to the camera, which looks level from the height of his chest.
    const float Away = 50;
    const float High = 12.5f;

    // Who and what is nearer would be before him, or have its foot outside the picture.
    const float Clear = Away - 8;
    const float ClearOfWickets = Away + 34;

    const float Thigh = 6;
    const float Helmet = 20.8f;
    const float Aspect = 16 / 9f;

    // Room beside and over a hand, and beside a man.
    const float Fingers = 3;
    const float Shoulders = 8;
    const float Arms = 13;

    // Degrees from the line to the umpire.
    static readonly float[] asides = [12, -12, 6, -6, 18, -18, 24, -24];

    const float Haste = 0.25f;

    static readonly Bone[] hands = [Bone.LeftHand, Bone.RightHand];

    readonly Actor man;
    readonly Actor? accused;
    readonly Vector3 way;
    readonly Glide glide = new();

    /// <param name="by">Who asks.</param>
    /// <param name="accused">Whom it is about.</param>
    /// <param name="umpire">Whom he asks.</param>
    public AppealView(Actor by, Actor? accused, Vector3 umpire)
    {
        man = by;
        float line = Turn.YawOf(umpire - Place);
        way = Turn.Ahead(line + asides[0]);
        foreach (float aside in asides)
            if (accused != null && IsBehind(accused.Object.Position, Turn.Ahead(line + aside)))
            {
                (way, this.accused) = (Turn.Ahead(line + aside), accused);
                break;
            }
        glide.Begin(Box());
    }

    public void Film(MatchCamera camera, float seconds)
    {
        var seen = glide.Towards(Box(), Haste, seconds);
        var middle = Place + seen.Target.X * Sight.RightOf(way) + (Thigh + seen.Height / 2) * Vector3.UnitY;
        camera.LookAt(Place + Away * way + High * Vector3.UnitY, middle, 2 * float.RadiansToDegrees(MathF.Atan(seen.Height / 2 / Away)));
        (camera.Leads, camera.ShowsOnlyLeads) = ((man.Figure, accused?.Figure), true);
        (camera.NearestPerson, camera.NearestThing) = (Clear, ClearOfWickets);
    }

    Vector3 Place => man.Object.Position with { Y = 0 };

    // How far to his right the picture's middle is, and its height.
    Framing Box()
    {
        var (least, most, top) = (-Arms, Arms, Helmet);
        foreach (var hand in hands)
        {
            var end = man.Joint(hand);
            float across = Vector3.Dot(end - Place, Sight.RightOf(way));
            (least, most, top) = (MathF.Min(least, across - Fingers), MathF.Max(most, across + Fingers), MathF.Max(top, end.Y + Fingers));
        }
        return new(default, new((least + most) / 2, 0, 0), MathF.Max(top - Thigh, (most - least) / Aspect));
    }

    // Between his arm and the edge of the picture.
    bool IsBehind(Vector3 other, Vector3 from)
    {
        var off = other - Place;
        float size = Away / (Away - Vector3.Dot(off, from));
        float across = MathF.Abs(Vector3.Dot(off, Sight.RightOf(from)) * size);
        return size is > 0 and < 0.6f && across > Shoulders * (1 + size) && across < Arms + Shoulders * (1 - size);
    }
}
