using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// A bowler through a long lens that rides along before him, a little to the side to which his chest opens: one sees his face, both arms and
/// the ball as he runs in and until his arm has come over.
/// </summary>
sealed class BesideBowler(Bowler bowler)
{
    /// <summary>Behind him all is out of focus, whoever fields there.</summary>
    public const float BlurBeyond = Away + 100;

    /// <summary>The wicket is nearer than this until the ball has left his hand.</summary>
    public const float ClearOfWicket = Away + 40;

    // Degrees from his way to the camera, for a right arm. From farther round, his trunk would hide the other arm.
    const float Side = 22;

    const float Away = 400;
    const float EyeHeight = 8;

    // The picture's foot is at his thighs, so that he is large, and its middle a little ahead of him.
    const float Foot = 6;
    const float Ahead = 1.3f;

    // From there to its top, as he runs in, and for an arm above his head.
    const float OfStrides = 13.4f;
    const float OfArm = 17.8f;

    // It opens as he leaps, in seconds before the release.
    static readonly (float From, float To) leap = (0.72f, 0.42f);

    public Figure? Figure => bowler.Object.Require<Actor>().Figure;

    public Framing Framing
    {
        get
        {
            float side = bowler.IsLeftArm ? -1 : 1;
            var way = Vector3.Transform(Vector3.UnitZ, bowler.Object.Rotation * Turn.Yaw(side * Side));
            float height = float.Lerp(OfStrides, OfArm, Leapt);
            var middle = bowler.Object.Position with { Y = 0 } + side * Ahead * Sight.RightOf(way);
            return new(middle + Away * way + EyeHeight * Vector3.UnitY, middle + (Foot + height / 2) * Vector3.UnitY, height);
        }
    }

    float Leapt => Ease.Cross(Ease.Part(-bowler.SecondsToRelease, -leap.From, leap.From - leap.To));
}
