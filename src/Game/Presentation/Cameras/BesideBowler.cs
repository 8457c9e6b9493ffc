using System.Numerics;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// A camera that rides along beside a bowler in his last strides, until his arm has come over. It is on the side of that arm: there one sees his
/// chest as he turns to bowl, and the ball.
/// </summary>
sealed class BesideBowler(Bowler bowler)
{
    // All this is told of a right arm.

    const float Away = 200;
    const float EyeHeight = 6;

    // For his leap there is room for the arm that comes over. Below his feet lies the score, and the map over the picture's upper right corner.
    static readonly View ofStrides = new(Aside: 74, Foot: -2.6f, Height: 21.5f, Lead: 3);
    static readonly View ofLeap = new(Aside: 55, Foot: -3, Height: 28, Lead: 2);

    // Seconds before the release.
    const float Opens = 0.9f;
    const float IsOpen = 0.3f;

    // Umpire and wicket may be nearer than he is.
    const float Between = 25;

    /// <summary>Whoever stands nearer has no part in the picture.</summary>
    public static float Nearest => Away - Between;

    public Framing Framing
    {
        get
        {
            var man = bowler.Object.Position with { Y = 0 };
            float open = Ease.Cross(Ease.Part(-bowler.SecondsToRelease, -Opens, Opens - IsOpen));
            var seen = ofStrides.Towards(ofLeap, open);
            var way = Vector3.Transform(Vector3.UnitZ, Turn.Yaw(seen.Aside));
            var middle = (bowler.IsLeftArm ? man with { X = -man.X } : man) + seen.Lead * Sight.RightOf(way);
            var picture = new Framing(
                middle + Away * way + EyeHeight * Vector3.UnitY,
                middle + (seen.Foot + seen.Height / 2) * Vector3.UnitY,
                seen.Height
            );
            return bowler.IsLeftArm ? picture.Mirrored : picture;
        }
    }

    /// <param name="Aside">Degrees from the pitch to the camera. From the side his strides are long.</param>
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
