using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.Umpiring;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Motion;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// A camera that rides along before a bowler who runs in, on his side of the wicket: one sees him stride before the stands, large and alone, until
/// umpire, wicket and non-striker come into the picture for his leap.
/// </summary>
sealed class BeforeBowler(Bowler bowler, BattingController batting, Umpire? umpire)
{
    // All this is told of a bowler who runs in on the left of the wicket. He is seen on the right, and runs to the left.

    // Degrees from the pitch: his legs are seen apart, and his face still is.
    const float Aside = 36;
    const float Away = 110;
    const float EyeHeight = 4;

    // Below his feet there is room for the score.
    const float Foot = -3;

    // How much is seen at him, from the picture's foot to its top, and how far he runs behind the picture's middle.
    const float Height = 23.5f;
    const float Lead = 4;

    // What men at the picture's sides need beyond the middle of their bodies.
    const float RoomOfBatsman = 6;
    const float RoomOfUmpire = 5;

    // The map lies over the upper right corner, and an arm that comes over reaches as high.
    const float RoomOfArm = 11;

    // Seconds before the release, in which it opens for them.
    const float Opens = 1.2f;
    const float IsOpen = 0.35f;

    const float Aspect = 16 / 9f;

    // As a share of the way to him: whoever stands nearer is in the way.
    const float Clear = 0.8f;

    static readonly Vector3 way = Vector3.Transform(Vector3.UnitZ, Turn.Yaw(-Aside));
    static readonly Vector3 right = Sight.RightOf(way);

    public static float Nearest => Clear * Away;

    public Framing Framing
    {
        get
        {
            var man = Seen(bowler);
            float from = Across(Seen(batting.GetNonStriker())) - RoomOfBatsman;
            float to = MathF.Max(Across(man) + RoomOfArm, umpire == null ? float.MinValue : Across(Seen(umpire)) + RoomOfUmpire);
            float open = Ease.Cross(Ease.Part(-bowler.SecondsToRelease, -Opens, Opens - IsOpen));
            float height = float.Lerp(Height, MathF.Max((to - from) / Aspect, Height), open);
            var middle = man + float.Lerp(-Lead, (from + to) / 2 - Across(man), open) * right;
            var picture = new Framing(
                middle + Away * way + EyeHeight * Vector3.UnitY,
                middle + (Foot + height / 2) * Vector3.UnitY,
                height
            );
            return bowler.Side == BowlingSide.Right ? picture.Mirrored : picture;
        }
    }

    Vector3 Seen(Component who)
    {
        var place = who.Object.Require<Actor>().Joint(Bone.Pelvis) with { Y = 0 };
        return bowler.Side == BowlingSide.Right ? place with { X = -place.X } : place;
    }

    static float Across(Vector3 place) => Vector3.Dot(place, right);
}
