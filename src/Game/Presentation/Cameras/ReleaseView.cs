using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// How one sees a bowler who lets go: large and alone, from before him on the side to which his chest opens. His trailing leg, trunk and
/// bowling arm are one line from there. Left arms are seen in mirror image.
/// </summary>
/// <param name="Side">Degrees from his way to the eye.</param>
/// <param name="Away">How far away the eye is: before a near one his arm and his leg reach out of the picture.</param>
/// <param name="Eye">How high it is: from below he towers into the sky.</param>
/// <param name="Foot">What one sees of him from there up; below his feet there is room for the score.</param>
/// <param name="Top">Up to there, with room for a ball that flies out of a high hand.</param>
sealed record ReleaseView(float Side, float Away, float Eye, float Foot, float Top)
{
    // Whoever and whatever is nearer, as a share of the way to him, would stand before him.
    const float Clear = 0.8f;

    // It is seen before every ball, so it differs.
    static readonly ReleaseView[] all =
    [
        new(Side: 62, Away: 30, Eye: 2, Foot: -3.2f, Top: 25.6f),
        new(Side: 20, Away: 18, Eye: 14, Foot: -4.2f, Top: 27),
        new(Side: 45, Away: 17, Eye: 9, Foot: -4, Top: 27),
        new(Side: 8, Away: 20, Eye: 4, Foot: -4, Top: 25.5f),
    ];

    /// <summary>Another one than those of the last balls.</summary>
    public static ReleaseView After(IEnumerable<ReleaseView> seen) => LooksRandom.AnyOf([.. all.Except(seen)]);

    public Framing Of(Bowler bowler)
    {
        var man = bowler.Object.Require<Actor>().Joint(Bone.Pelvis) with { Y = 0 };
        var eye = man + Away * Turn.Ahead(bowler.IsLeftArm ? -Side : Side) + Eye * Vector3.UnitY;
        return new(eye, man + (Foot + Top) / 2 * Vector3.UnitY, Top - Foot);
    }

    /// <summary>What is nearer has no part in it.</summary>
    public static float NearestIn(Framing picture) => Clear * Vector3.Distance(picture.From, picture.Target);
}
