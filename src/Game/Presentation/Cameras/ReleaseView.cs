using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// How one sees a bowler who lets go, at full stretch over his front foot. Left arms are seen in mirror image.
/// </summary>
/// <param name="Side">Degrees from his way to the eye, towards the side to which his chest opens.</param>
/// <param name="Away">How far away the eye is.</param>
/// <param name="Eye">How high it is.</param>
sealed record ReleaseView(float Side, float Away, float Eye)
{
    // From below his feet, where the score is, up to a ball that flies out of a high hand.
    const float Feet = -3.2f;
    const float Ball = 25.8f;

    // Whoever and whatever is nearer, as a share of the way to him, would stand before him. The non-striker stands beside him.
    const float Clear = 0.4f;

    // It is seen before every ball, so they take turns: from low with the floodlight behind his arm, before the stand, his whole stride from the side,
    // and before a tower. From farther round, the non-striker would hide the wicket; from farther across, grass would part the two.
    static readonly ReleaseView[] turns =
    [
        new(Side: 46, Away: 26, Eye: 2) { Behind = 3 },
        new(Side: 44, Away: 100, Eye: 3) { HasPartner = true },
        new(Side: 72, Away: 28, Eye: 2) { Behind = 3 },
        new(Side: 34, Away: 72, Eye: 1.6f) { HasPartner = true, Between = 0.54f },
    ];

    /// <summary>The non-striker is in the picture.</summary>
    public bool HasPartner { get; init; }

    /// <summary>How far behind him the picture's middle is, if he is alone.</summary>
    float Behind { get; init; }

    /// <summary>Where it is else on the way from him to the non-striker: who is nearer takes more room.</summary>
    float Between { get; init; } = 0.5f;

    /// <summary>Another one than that of the last ball.</summary>
    public static ReleaseView After(ReleaseView? last) => turns[(Array.IndexOf(turns, last) + 1) % turns.Length];

    /// <param name="partner">Where the non-striker is.</param>
    public Framing Of(Bowler bowler, Vector3 partner)
    {
        float way = bowler.IsLeftArm ? -Side : Side;
        var back = Turn.Ahead(way + (bowler.IsLeftArm ? -90 : 90));
        var man = bowler.Object.Require<Actor>().Joint(Bone.Pelvis) with { Y = 0 };
        float aside = HasPartner ? Vector3.Dot(partner - man, back) * Between : 0;
        var eye = man + aside * back + Away * Turn.Ahead(way) + Eye * Vector3.UnitY;
        return new(eye, man + (aside + Behind) * back + (Feet + Ball) / 2 * Vector3.UnitY, Ball - Feet);
    }

    /// <summary>Who and what is nearer has no part in it.</summary>
    public static float NearestIn(Framing picture) => Clear * Vector3.Distance(picture.From, picture.Target);
}
