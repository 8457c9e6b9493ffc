using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// A camera that rides along before a bowler who runs in, on his side of the wicket: one sees him stride before the stands, and leap between
/// umpire, wicket and non-striker.
/// </summary>
sealed class BeforeBowler(Bowler bowler)
{
    // All this is told of a bowler who runs in on the left of the wicket. He is seen on the right, and runs to the left.

    // Degrees from the pitch: his legs are seen apart, and his face still is.
    const float Aside = 36;
    const float Away = 110;
    const float EyeHeight = 4;

    // Below his feet there is room for the score.
    const float Foot = -3;

    // How much is seen at him, from the picture's foot to its top, and how far he runs behind the picture's middle. For his leap and the arm that
    // comes over it opens, with him nearer to the middle: the map lies over its upper right corner.
    const float InRunUp = 23.5f;
    const float AtRelease = 28.5f;
    const float Lead = 4;
    const float Middle = 2;

    // Seconds before the release.
    const float Opens = 1.1f;
    const float IsOpen = 0.35f;

    // As a share of the way to him: whoever stands nearer is in the way.
    const float Clear = 0.8f;

    static readonly Vector3 way = Vector3.Transform(Vector3.UnitZ, Turn.Yaw(-Aside));
    static readonly Vector3 right = Sight.RightOf(way);

    public static float Nearest => Clear * Away;

    public Framing Framing
    {
        get
        {
            bool isFromRight = bowler.Side == BowlingSide.Right;
            var man = bowler.Object.Require<Actor>().Joint(Bone.Pelvis) with { Y = 0 };
            float open = Ease.Cross(Ease.Part(-bowler.SecondsToRelease, -Opens, Opens - IsOpen));
            float height = float.Lerp(InRunUp, AtRelease, open);
            var middle = (isFromRight ? man with { X = -man.X } : man) - float.Lerp(Lead, Middle, open) * right;
            var picture = new Framing(
                middle + Away * way + EyeHeight * Vector3.UnitY,
                middle + (Foot + height / 2) * Vector3.UnitY,
                height
            );
            return isFromRight ? picture.Mirrored : picture;
        }
    }
}
