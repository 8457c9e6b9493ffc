using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// How one sees a bowler who lets go: large and alone, a long line before stand and sky, from beside his way on the side to which his chest opens. He
/// looks past his arm. Left arms are seen in mirror image.
/// </summary>
/// <param name="Side">Degrees from his way to the eye. From farther round his shoulder hides his chin, and from before him he stands on a post.</param>
/// <param name="Away">How far away the eye is.</param>
/// <param name="Eye">How high it is: where there is grass to see, right above it, or he would stand before nothing else.</param>
/// <param name="Foot">What one sees of him from there up: all, with room for the score below his feet, or what is above his knees.</param>
/// <param name="Top">Up to there, with room for a ball that flies out of a high hand.</param>
/// <param name="Behind">How far behind him the picture's middle is.</param>
sealed record ReleaseView(float Side, float Away, float Eye, float Foot, float Top, float Behind)
{
    // Whoever and whatever is nearer, as a share of the way to him, would stand before him.
    const float Clear = 0.8f;

    // It is seen before every ball, so it differs: beside his wicket, from so near that the wicket is out of the picture, and with the
    // floodlights behind his arm.
    static readonly ReleaseView[] all =
    [
        new(Side: 56, Away: 30, Eye: 2, Foot: -3.2f, Top: 25.6f, Behind: 0),
        new(Side: 56, Away: 26, Eye: 8, Foot: 7.3f, Top: 25.4f, Behind: -1.2f),
        new(Side: 46, Away: 26, Eye: 2, Foot: -3.2f, Top: 25.6f, Behind: 3),
    ];

    /// <summary>Another one than those of the last balls.</summary>
    public static ReleaseView After(IEnumerable<ReleaseView> seen) => LooksRandom.AnyOf([.. all.Except(seen)]);

    public Framing Of(Bowler bowler)
    {
        int arm = bowler.IsLeftArm ? -1 : 1;
        var man = bowler.Object.Require<Actor>().Joint(Bone.Pelvis) with { Y = 0 };
        var eye = man + Away * Turn.Ahead(arm * Side) + Eye * Vector3.UnitY;
        var middle = man + Behind * Turn.Ahead(arm * (Side + 90)) + (Foot + Top) / 2 * Vector3.UnitY;
        return new(eye, middle, Top - Foot);
    }

    /// <summary>What is nearer has no part in it.</summary>
    public static float NearestIn(Framing picture) => Clear * Vector3.Distance(picture.From, picture.Target);
}
