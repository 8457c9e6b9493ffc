using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// A bowler who comes, leaps and lets go, from far behind the striker: he runs into a picture that stands still, past his wicket, and on its other
/// side the non-striker backs up. A long lens keeps him large from his first stride on. For his leap, in which he throws his arms up, the picture
/// opens upwards.
/// </summary>
static class LeapView
{
    // Degrees from the pitch to the non-striker's side: his wicket stands clear between the two from the bowler's first stride to his last, and the
    // score board between wicket and partner.
    const float LeftSide = 12;
    const float RightSide = 5;

    const float Away = 450;
    const float Eye = 7;

    // How far from the wicket the picture's middle is, towards the non-striker. On the right he keeps out of the map.
    const float ToLeftPartner = 4.8f;
    const float ToRightPartner = 5.3f;

    // Below their feet there is room for the score.
    const float Foot = -2.7f;
    const float Top = 22.5f;
    const float LeapTop = 24.5f;

    const float BeforeWicket = 60;

    // Seconds before the release in which the picture opens.
    static readonly (float From, float To) opens = (0.8f, 0.45f);

    static readonly Vector3 wicket = new(0, 0, -Creases.Bowling);

    public static Framing Of(Bowler bowler)
    {
        float open = Ease.Cross(Ease.Part(-bowler.SecondsToRelease, -opens.From, opens.From - opens.To));
        bool isLeft = bowler.Side == BowlingSide.Left;
        var way = Turn.Ahead(isLeft ? LeftSide : -RightSide);
        var middle = wicket + (isLeft ? -ToLeftPartner : ToRightPartner) * Sight.RightOf(way);
        float top = float.Lerp(Top, LeapTop, open);
        return new(middle + Away * way + Eye * Vector3.UnitY, middle + (Foot + top) / 2 * Vector3.UnitY, top - Foot);
    }

    /// <summary>What is nearer has no part in it, such as the striker's wicket.</summary>
    public static float NearestThing(Framing picture) => Vector3.Distance(picture.From, picture.Target) - BeforeWicket;
}
