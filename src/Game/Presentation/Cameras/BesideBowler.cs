using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// A bowler through a long lens that rides along before him, on the side to which his chest opens: one sees his face, his arms and the ball
/// as he runs in, and all of him from his leap until his arm has come over.
/// </summary>
sealed class BesideBowler(Bowler bowler)
{
    /// <summary>Behind him all is out of focus, whoever fields there.</summary>
    public const float BlurBeyond = Away + 100;

    // All this is told of a right arm.

    // Degrees to the camera: from his way while he strides, and from the pitch as he bowls. It comes round as he lands, and quickly: so the
    // wicket that he runs past is before his legs only for a moment.
    const float OfStrides = 42;
    const float OfArm = 30;
    static readonly (float From, float To) landing = (0.54f, 0.3f);

    const float Away = 400;
    const float EyeHeight = 8;

    // He runs in down to his knees. In his leap the picture opens for his feet, below which lies the score, and for an arm above his head.
    static readonly View ofStrides = new(Foot: 4.4f, Height: 15.6f, Ahead: 3);
    static readonly View ofArm = new(Foot: -2.7f, Height: 25.6f, Ahead: 1);
    static readonly (float From, float To) leaps = (0.85f, 0.42f);

    public Figure? Figure => bowler.Object.Require<Actor>().Figure;

    public Framing Framing
    {
        get
        {
            float side = bowler.IsLeftArm ? -1 : 1;
            var besideStrides = bowler.Object.Rotation * Turn.Yaw(side * OfStrides);
            var way = Vector3.Transform(Vector3.UnitZ, Quaternion.Slerp(besideStrides, Turn.Yaw(side * OfArm), Done(landing)));
            var (foot, height, ahead) = ofStrides.Towards(ofArm, Done(leaps));
            var middle = bowler.Object.Position with { Y = 0 } + side * ahead * Sight.RightOf(way);
            return new(middle + Away * way + EyeHeight * Vector3.UnitY, middle + (foot + height / 2) * Vector3.UnitY, height);
        }
    }

    // Both are seconds before the release.
    float Done((float From, float To) change) => Ease.Cross(Ease.Part(-bowler.SecondsToRelease, -change.From, change.From - change.To));

    /// <param name="Foot">The picture's foot, above his feet.</param>
    /// <param name="Height">From there to its top, at him.</param>
    /// <param name="Ahead">How far the picture's middle is ahead of him.</param>
    readonly record struct View(float Foot, float Height, float Ahead)
    {
        public View Towards(View other, float part) =>
            new(float.Lerp(Foot, other.Foot, part), float.Lerp(Height, other.Height, part), float.Lerp(Ahead, other.Ahead, part));
    }
}
