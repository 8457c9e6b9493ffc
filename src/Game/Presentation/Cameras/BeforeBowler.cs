using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// A camera that rides along beside a bowler who runs in, on the side of his chest and the ball, and comes round before him as he leaps past the
/// umpire.
/// </summary>
sealed class BeforeBowler(Bowler bowler)
{
    // All this is told of a bowler who runs in on the left of the wicket. The camera is on the right of him, where the wicket is.

    const float Away = 110;
    const float EyeHeight = 4;

    // For his leap there is room for the arm that comes over. Below his feet lies the score, and the map over the picture's upper right corner.
    static readonly View ofStrides = new(Aside: 60, Foot: -2.6f, Height: 21.5f, Lead: 3);
    static readonly View ofLeap = new(Aside: 14, Foot: -3, Height: 27.5f, Lead: -1.5f);

    // Seconds before the release.
    const float Opens = 1.6f;
    const float IsOpen = 0.35f;

    // As a share of the way to him: whoever stands nearer is in the way.
    const float Clear = 0.9f;

    public static float Nearest => Clear * Away;

    public Framing Framing
    {
        get
        {
            bool isFromRight = bowler.Side == BowlingSide.Right;
            var man = bowler.Object.Require<Actor>().Joint(Bone.Pelvis) with { Y = 0 };
            float open = Ease.Cross(Ease.Part(-bowler.SecondsToRelease, -Opens, Opens - IsOpen));
            var seen = ofStrides.Towards(ofLeap, open);
            var way = Vector3.Transform(Vector3.UnitZ, Turn.Yaw(seen.Aside));
            var middle = (isFromRight ? man with { X = -man.X } : man) + seen.Lead * Sight.RightOf(way);
            var picture = new Framing(
                middle + Away * way + EyeHeight * Vector3.UnitY,
                middle + (seen.Foot + seen.Height / 2) * Vector3.UnitY,
                seen.Height
            );
            return isFromRight ? picture.Mirrored : picture;
        }
    }

    /// <param name="Aside">Degrees from the pitch to the camera. From farther aside his legs are seen apart.</param>
    /// <param name="Foot">The picture's foot, above his feet.</param>
    /// <param name="Height">From there to its top, at him.</param>
    /// <param name="Lead">How far its middle is before him.</param>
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
