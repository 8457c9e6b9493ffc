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

    // Room beside and over a hand, and beside a man.
    const float Fingers = 3;
    const float Shoulders = 8;
    const float Arms = 13;

    // Degrees from the line to the umpire.
    static readonly float[] asides = [12, -12, 6, -6, 18, -18, 24, -24];

    const float Haste = 0.25f;

    readonly Actor man;
    readonly Actor? accused;
    readonly Vector3 way;
    readonly HalfLength picture = new(Away, High, Arms, Haste);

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
    }

    public void Film(MatchCamera camera, float seconds)
    {
        picture.Film(camera, Place, way, seconds, (man.Joint(Bone.LeftHand), Fingers), (man.Joint(Bone.RightHand), Fingers));
        (camera.Leads, camera.ShowsOnlyLeads) = ((man.Figure, accused?.Figure), true);
        (camera.NearestPerson, camera.NearestThing) = (Clear, ClearOfWickets);
    }

    Vector3 Place => man.Object.Position with { Y = 0 };

    // Between his arm and the edge of the picture.
    bool IsBehind(Vector3 other, Vector3 from) => picture.HasRoomFor(other - Place, from, Shoulders, Shoulders, Arms + Shoulders);
}
