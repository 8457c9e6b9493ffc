using System.Numerics;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// A bowler's leap and release from before him, at the side to which his chest opens: one sees his face, both his arms and the ball, and the
/// high stands behind him. The camera goes along with him.
/// </summary>
static class LeapView
{
    // Degrees from his way to the eye, and how far away it is.
    const float Side = 44;
    const float Away = 75;
    const float EyeHeight = 9;

    // The picture's foot is above the bowler's knees, so that he is large. An arm with the ball above his head has so much room above it.
    const float Foot = 4.6f;
    const float Top = 22.6f;
    const float OverBall = 2.6f;

    // He looks ahead into the picture.
    const float Ahead = 1.5f;

    // So far behind him his wicket is out of the way.
    const float BehindWicket = 25;

    public static Framing Of(Bowler bowler, Vector3 ball)
    {
        var way = Turn.Ahead(bowler.IsLeftArm ? -Side : Side);
        var place = bowler.Object.Position with { Y = 0 };
        float top = MathF.Max(Top, ball.Y + OverBall);
        return new(
            place + Away * way + EyeHeight * Vector3.UnitY,
            place + Ahead * Vector3.UnitZ + (Foot + top) / 2 * Vector3.UnitY,
            top - Foot
        );
    }

    /// <summary>His wicket is nearer, or beside him: one would see no more than its top.</summary>
    public static float NearestThing(Framing picture) => Vector3.Distance(picture.From, picture.Target) + BehindWicket;
}
