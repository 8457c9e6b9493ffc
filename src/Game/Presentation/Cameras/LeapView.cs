using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// A bowler who comes, leaps and lets go, from before him, at the side to which his chest opens: one sees his face, both his arms and the ball,
/// and the high stands behind him. The camera goes along with him. In his strides he is near, from the hips up; for his leap the picture opens.
/// </summary>
static class LeapView
{
    // Degrees from his way to the eye, and how far away it is.
    const float Side = 40;
    const float Away = 75;

    // His wicket is this far behind him, and out of the way.
    const float BehindWicket = 25;

    // How high his hips are on the average of a stride. From near the camera goes up and down with them, by this share.
    const float Hips = 8.7f;
    const float Bounce = 0.7f;

    // An arm with the ball above his head has so much room above it.
    const float OverBall = 2.6f;

    // Seconds before the release in which the picture opens: first for the hand that he throws up, and then for his legs.
    static readonly (float From, float To) opensUp = (0.76f, 0.45f);
    static readonly (float From, float To) opensDown = (0.6f, 0.34f);

    static readonly Size near = new(Eye: 12.8f, Foot: 7.2f, Top: 19.9f, Ahead: 0.8f);
    static readonly Size open = new(Eye: 9, Foot: 4.6f, Top: 22.6f, Ahead: 1.5f);

    /// <param name="Eye">How high the camera is.</param>
    /// <param name="Foot">How high at him the picture begins.</param>
    /// <param name="Top">And how high it ends.</param>
    /// <param name="Ahead">He looks ahead into the picture.</param>
    readonly record struct Size(float Eye, float Foot, float Top, float Ahead);

    public static Framing Of(Bowler bowler, Vector3 ball)
    {
        float up = Part(opensUp, bowler.SecondsToRelease);
        float down = Part(opensDown, bowler.SecondsToRelease);
        var size = new Size(
            float.Lerp(near.Eye, open.Eye, down),
            float.Lerp(near.Foot, open.Foot, down),
            float.Lerp(near.Top, MathF.Max(open.Top, ball.Y + OverBall), up),
            float.Lerp(near.Ahead, open.Ahead, up)
        );
        var way = Turn.Ahead(bowler.IsLeftArm ? -Side : Side);
        float bounce = bowler.Object.Require<Actor>().Joint(Bone.Pelvis).Y - Hips;
        var place = bowler.Object.Position with { Y = (1 - down) * Bounce * bounce };
        return new(
            place + Away * way + size.Eye * Vector3.UnitY,
            place + size.Ahead * Vector3.UnitZ + (size.Foot + size.Top) / 2 * Vector3.UnitY,
            size.Top - size.Foot
        );
    }

    static float Part((float From, float To) opens, float left)
    {
        float part = Math.Clamp((opens.From - left) / (opens.From - opens.To), 0, 1);
        return part * part * (3 - 2 * part);
    }

    /// <summary>His wicket is nearer, or beside him: one would see no more than its top.</summary>
    public static float NearestThing(Framing picture) => Vector3.Distance(picture.From, picture.Target) + BehindWicket;
}
