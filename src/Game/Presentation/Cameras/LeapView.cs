using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// A bowler who comes, leaps and lets go, whole, from half before him and at the side to which his chest opens: one sees how he strides, his
/// face, both his arms, and the ball fly from his hand. The camera goes along with him. For his leap, in which he throws his arms up, the
/// picture opens upwards.
/// </summary>
static class LeapView
{
    // Degrees from his way to the eye: from farther before him a raised thigh would be a stump.
    const float Side = 54;

    // How far away it is, and how high: from near by and low down his head and his arms stand before the sky, and not before the people.
    const float Away = 34;
    const float Eye = 2.6f;

    // His wicket is this far behind him, and out of the way.
    const float BehindWicket = 25;

    // Below his feet there is room for the score.
    const float Foot = -2.9f;
    const float Top = 20.2f;
    const float LeapTop = 24.4f;

    // The ball has so much room above it. Once it flies it comes nearer and higher: he would shrink if the picture opened any further.
    const float OverBall = 1.2f;
    const float Highest = 28.8f;

    // How far before him the picture's middle is: he runs into it, and the ball flies there.
    const float Ahead = 2;
    const float AheadOfBall = 6.5f;

    // Seconds before the release in which the picture opens.
    static readonly (float From, float To) opens = (0.8f, 0.45f);

    public static Framing Of(Bowler bowler, Vector3 ball)
    {
        float open = Ease.Cross(Ease.Part(-bowler.SecondsToRelease, -opens.From, opens.From - opens.To));
        var way = Vector3.Transform(bowler.Object.Place.Forward, Turn.Yaw(bowler.IsLeftArm ? -Side : Side));
        var right = Sight.RightOf(way);
        var place = bowler.Object.Require<Actor>().Joint(Bone.Pelvis) with { Y = 0 };
        float ballSeen = Eye + (ball.Y - Eye) * Away / (Away - Vector3.Dot(ball - place, way));
        float top = float.Lerp(Top, Math.Clamp(ballSeen + OverBall, LeapTop, Highest), open);
        float ahead = float.Lerp(Ahead, AheadOfBall, open);
        return new(
            place + Away * way + Eye * Vector3.UnitY,
            place + (bowler.IsLeftArm ? -ahead : ahead) * right + (Foot + top) / 2 * Vector3.UnitY,
            top - Foot
        );
    }

    /// <summary>His wicket is nearer, or beside him: one would see no more than its top.</summary>
    public static float NearestThing(Framing picture) => Vector3.Distance(picture.From, picture.Target) + BehindWicket;
}
