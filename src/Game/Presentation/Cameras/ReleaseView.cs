using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// A bowler who lets go, large and alone with the ball, from before him on the side to which his chest opens: trailing leg, trunk and bowling arm
/// are one line from there, and he looks past the eye at the striker.
/// </summary>
/// <param name="Side">Degrees from his way to the eye.</param>
/// <param name="Away">How far away the eye is.</param>
/// <param name="Eye">How high it is.</param>
/// <param name="Foot">What one sees of him from there up; below his feet there is room for the score.</param>
/// <param name="Top">Up to there, with room for a ball that flies out of a high hand.</param>
sealed record ReleaseView(float Side, float Away, float Eye, float Foot, float Top)
{
    // Whoever and whatever is nearer, as a share of the way to him, would stand before him.
    const float Clear = 0.8f;

    // It is seen before every ball, so it differs: he towers into the sky before a near eye, or his stride is seen from beside it.
    static readonly ReleaseView[] all =
    [
        new(43, 28, 4.5f, -4, 26.2f),
        new(63, 60, 3.2f, -3.7f, 25),
        new(24, 26, 2.2f, -3.8f, 26),
        new(69, 30, 2, -3.7f, 25.8f),
    ];

    /// <summary>Another one than that of the last ball.</summary>
    public static ReleaseView After(ReleaseView? last) => LooksRandom.AnyOf([.. all.Where(view => view != last)]);

    public Framing Of(Bowler bowler)
    {
        var way = Turn.Ahead(bowler.IsLeftArm ? -Side : Side);
        var man = bowler.Object.Require<Actor>().Joint(Bone.Pelvis) with { Y = 0 };
        return new(man + Away * way + Eye * Vector3.UnitY, man + (Foot + Top) / 2 * Vector3.UnitY, Top - Foot);
    }

    /// <summary>What is nearer has no part in it.</summary>
    public static float NearestIn(Framing picture) => Clear * Vector3.Distance(picture.From, picture.Target);
}
