using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// How one sees a bowler who lets go: large and alone, a long line before stand and sky, from beside his way on the side to which his chest opens. He
/// looks past his arm. Left arms are seen in mirror image.
/// </summary>
/// <param name="Side">Degrees from his way to the eye. From farther round his shoulder hides his chin, and from before him he stands on a post.</param>
/// <param name="Away">How far away the eye is.</param>
/// <param name="Behind">How far behind him the picture's middle is.</param>
sealed record ReleaseView(float Side, float Away, float Behind)
{
    // The eye is right above the grass, or he would stand before nothing else.
    const float Eye = 2;

    // What one sees of him: from below his feet, where the score is, up to a ball that flies out of a high hand.
    const float Foot = -3.2f;
    const float Top = 25.6f;

    // Whoever and whatever is nearer, as a share of the way to him, would stand before him.
    const float Clear = 0.8f;

    // It is seen before every ball, so the two take turns: all of the stand, and the floodlights behind his arm.
    static readonly ReleaseView beforeStand = new(Side: 56, Away: 30, Behind: 0);
    static readonly ReleaseView beforeFloodlights = new(Side: 46, Away: 26, Behind: 3);

    /// <summary>Another one than that of the last ball.</summary>
    public static ReleaseView After(ReleaseView? last) => last == beforeStand ? beforeFloodlights : beforeStand;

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
