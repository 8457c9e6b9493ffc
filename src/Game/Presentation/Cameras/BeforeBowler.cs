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

    const float Away = 110;
    const float EyeHeight = 4;

    // First his face and the ball in his hand, and for his leap all of him, above the score, with room for the arm that comes over. The map lies over
    // the picture's upper right corner.
    static readonly View close = new(Aside: 20, Foot: 4.6f, Height: 15, Lead: 2.6f);
    static readonly View whole = new(Aside: 36, Foot: -3, Height: 28.5f, Lead: 2);

    // Seconds before the release.
    const float Opens = 1.6f;
    const float IsOpen = 0.35f;

    // As a share of the way to him: whoever stands nearer is in the way.
    const float Clear = 0.8f;

    public static float Nearest => Clear * Away;

    public Framing Framing
    {
        get
        {
            bool isFromRight = bowler.Side == BowlingSide.Right;
            var man = bowler.Object.Require<Actor>().Joint(Bone.Pelvis) with { Y = 0 };
            float open = Ease.Cross(Ease.Part(-bowler.SecondsToRelease, -Opens, Opens - IsOpen));
            var seen = close.Towards(whole, open);
            var way = Vector3.Transform(Vector3.UnitZ, Turn.Yaw(-seen.Aside));
            var middle = (isFromRight ? man with { X = -man.X } : man) - seen.Lead * Sight.RightOf(way);
            var picture = new Framing(
                middle + Away * way + EyeHeight * Vector3.UnitY,
                middle + (seen.Foot + seen.Height / 2) * Vector3.UnitY,
                seen.Height
            );
            return isFromRight ? picture.Mirrored : picture;
        }
    }

    /// <param name="Aside">Degrees from the pitch to the camera. From farther aside legs are seen apart, from nearer a face.</param>
    /// <param name="Foot">The picture's foot, above his feet.</param>
    /// <param name="Height">From there to its top, at him.</param>
    /// <param name="Lead">How far he runs behind its middle.</param>
    readonly record struct View(float Aside, float Foot, float Height, float Lead)
    {
        public View Towards(View other, float part) =>
            new(
                float.Lerp(Aside, other.Aside, part),
                float.Lerp(Foot, other.Foot, part),
                float.Lerp(Height, other.Height, part),
                float.Lerp(Lead, other.Lead, part)
            );
    }
}
