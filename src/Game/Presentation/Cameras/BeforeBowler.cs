using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// The bowler's end, through a long lens from the other one: he comes in from the side, large and alone, and runs past umpire and wicket while the
/// non-striker backs up.
/// </summary>
sealed class BeforeBowler(Bowler bowler, BattingController batting)
{
    // All this is told of a bowler who runs in on the left of the wicket.

    // From so far away all of them are of one size. On a beach, where everything is sharp, the people behind them would be as large as they.
    const float InStadium = 950;
    const float OnBeach = 420;

    // For each unit of the way: from so high one sees where each of them stands.
    const float EyeHeight = 0.024f;

    // Degrees from the pitch towards the non-striker: so the umpire stands beside the wicket. A bowler comes in at a slant, and is seen half from
    // his side as long as the camera doesn't go round with him.
    const float Aside = 4;

    // What the men at the picture's sides need beyond the middle of their bodies. The map lies over the upper right corner: whoever comes in on
    // that side is beside it, with his raised arm too. A left arm comes over on the map's side.
    const float RoomInRunUp = 15;
    const float RoomAtRelease = 10.3f;
    const float RoomOfLeftArm = 5.5f;
    const float RoomOfBatsman = 9;

    // The score lies over the picture's foot. It opens upwards for the bowler's arm, between these seconds before the release.
    const float Foot = -2.8f;

    // The farther he is, the higher he is seen: the picture goes up with him, but not so far that the score would lie over the wicket's foot.
    const float GoesUp = 0.8f * EyeHeight;
    const float InRunUp = 21;
    const float AtRelease = 27.5f;
    const float Opens = 0.9f;
    const float IsOpen = 0.45f;
    const float Aspect = 16 / 9f;

    // The other end of the pitch, with its men, and whatever stands round the field there would be in the way.
    const float BeforeWicket = 120;

    // Who fields far behind the bowler would stick out from behind him.
    const float BehindWicket = 250;

    static readonly Vector3 wicket = new(0, 0, -Creases.Bowling);

    public float Nearest => Away - BeforeWicket;

    /// <summary>Umpire and non-striker stand beside him in the picture, and no longer come into it.</summary>
    public bool ShowsAll => bowler.SecondsToRelease < IsOpen;

    public float Farthest => Away + BehindWicket;

    public Framing Framing
    {
        get
        {
            bool isFromRight = bowler.Side == BowlingSide.Right;
            var way = Vector3.Transform(Vector3.UnitZ, Turn.Yaw(Aside));
            var right = Sight.RightOf(way);
            float open = Ease.Cross(Ease.Part(-bowler.SecondsToRelease, -Opens, Opens - IsOpen));
            float room = float.Lerp(RoomInRunUp, RoomAtRelease + (bowler.IsLeftArm && !isFromRight ? RoomOfLeftArm : 0), open);
            var man = Seen(bowler);
            float to = Across(man) + room;
            float all = (to - Across(Seen(batting.GetNonStriker())) + RoomOfBatsman) / Aspect;
            float height = float.Lerp(InRunUp, MathF.Max(all, AtRelease), open);
            float from = to - height * Aspect;
            var middle = wicket + (from + to) / 2 * right;
            var picture = new Framing(
                middle + Away * (way + EyeHeight * Vector3.UnitY),
                middle + (Foot + GoesUp * MathF.Max(-man.Z, 0) + height / 2) * Vector3.UnitY,
                height
            );
            return isFromRight ? picture.Mirrored : picture;

            Vector3 Seen(Component who)
            {
                var place = who.Object.Position;
                return (isFromRight ? place with { X = -place.X } : place) - wicket;
            }

            // What he covers beside the wicket, however far behind it he is.
            float Across(Vector3 place) => Vector3.Dot(place, right) * Away / (Away - Vector3.Dot(place, way));
        }
    }

    float Away => bowler.Host.View.Ground is { Footing: Footing.Sand } ? OnBeach : InStadium;
}
