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
    // Degrees from the pitch to the non-striker's side: the bowler leaps before full stands, and comes out from between partner and wicket. For a
    // left arm the same stands are farther off. Round the wicket a bowler turns his back to that side.
    const float Side = 24;
    const float LeftArmsSide = 28.7f;
    const float RoundWicket = 14;

    const float Away = 450;
    const float Eye = 7;

    // How far from the wicket the picture's middle is, towards the non-striker, who has his bat behind him.
    const float ToPartner = 3.2f;
    const float ToFartherPartner = 5;

    // Below their feet there is room for the score.
    const float Foot = -2.7f;
    const float Top = 22;
    const float LeapTop = 24.5f;

    const float BeforeWicket = 60;

    // Seconds before the release in which the picture opens.
    static readonly (float From, float To) opens = (0.8f, 0.45f);

    static readonly Vector3 wicket = new(0, 0, -Creases.Bowling);

    public static Framing Of(Bowler bowler)
    {
        float open = Ease.Cross(Ease.Part(-bowler.SecondsToRelease, -opens.From, opens.From - opens.To));
        bool isLeft = bowler.Side == BowlingSide.Left;
        bool isRound = isLeft == bowler.IsLeftArm;
        float side =
            isRound ? RoundWicket
            : isLeft ? Side
            : LeftArmsSide;
        var way = Turn.Ahead(isLeft ? side : -side);
        float aside = isRound ? ToFartherPartner : ToPartner;
        var middle = wicket + (isLeft ? -aside : aside) * Sight.RightOf(way);
        float top = float.Lerp(Top, LeapTop, open);
        return new(middle + Away * way + Eye * Vector3.UnitY, middle + (Foot + top) / 2 * Vector3.UnitY, top - Foot);
    }

    /// <summary>What is nearer has no part in it, such as the striker's wicket.</summary>
    public static float NearestThing(Framing picture) => Vector3.Distance(picture.From, picture.Target) - BeforeWicket;
}
