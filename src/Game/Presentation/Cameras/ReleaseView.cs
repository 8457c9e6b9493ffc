using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// How one sees a bowler who leaps and lets go: from before him, on the side to which his chest opens, so that his raised shoulder hides neither neck
/// nor chin. Left arms are seen in mirror image.
/// </summary>
/// <param name="Side">Degrees from his way to the eye.</param>
/// <param name="Away">How far away the eye is.</param>
/// <param name="Eye">How high it is.</param>
sealed record ReleaseView(float Side, float Away, float Eye)
{
    /// <summary>Who else at his end is in the picture.</summary>
    public enum Company
    {
        None,
        Umpire,
        Partner,
        Both,
    }

    // From below his feet, where the score is, up to a ball that flies out of a high hand; and while he leaps, his arms are lower.
    const float Feet = -3.2f;
    const float Ball = 25.8f;
    const float Leap = 23.5f;

    // Seconds before the release from which one sees him: his hand is as high as his head then, and his free arm comes down. Or he is in the air,
    // with both arms wide, until then time is slow, and his arm comes over at its own pace.
    const float ComesOver = 0.035f;
    const float IsInAir = 0.4f;
    const float HasLanded = 0.355f;

    // The part of its pace that time keeps meanwhile: else it is over in a blink.
    const float Slow = 0.052f;
    const float SlowLeap = 0.07f;

    // Whoever and whatever is nearer, as a share of the way to him, would stand before him. The non-striker stands beside him.
    const float Clear = 0.4f;

    // Where one doesn't see his feet, bails would lie on the score.
    const float BehindWicket = 35;

    // It is seen before every ball, so they take turns: an over has hardly one of them twice, and a leap comes between two high arms.
    static readonly ReleaseView[] turns =
    [
        new(Side: 46, Away: 26, Eye: 2) { Behind = 3 },
        new(Side: 8, Away: 150, Eye: 7) { With = Company.Both, IsOfLeap = true },
        new(Side: 24, Away: 32, Eye: 10) { Foot = 7, Behind = 4 },
        new(Side: 29, Away: 48, Eye: 2.5f)
        {
            With = Company.Umpire,
            IsOfLeap = true,
            Behind = 6,
        },
        new(Side: 36, Away: 100, Eye: 4) { With = Company.Partner },
    ];

    public Company With { get; init; }

    /// <summary>The slow moment is that of his leap, and not that of his high arm.</summary>
    bool IsOfLeap { get; init; }

    /// <summary>The picture's foot at him.</summary>
    float Foot { get; init; } = Feet;

    /// <summary>How far behind him the picture's middle is.</summary>
    float Behind { get; init; }

    /// <summary>Seconds before the release from which one sees him.</summary>
    public float Begins => IsOfLeap ? IsInAir : ComesOver;

    /// <summary>Another one than that of the last ball.</summary>
    public static ReleaseView After(ReleaseView? last) => turns[(Array.IndexOf(turns, last) + 1) % turns.Length];

    /// <summary>The part of its pace that time keeps, so many seconds before the release.</summary>
    public float PaceAt(float left) =>
        !IsOfLeap ? Slow
        : left > HasLanded ? SlowLeap
        : 1;

    /// <param name="partner">Where the non-striker is.</param>
    public Framing Of(Bowler bowler, Vector3 partner)
    {
        float way = bowler.IsLeftArm ? -Side : Side;
        var back = Turn.Ahead(way + (bowler.IsLeftArm ? -90 : 90));
        var man = bowler.Object.Require<Actor>().Joint(Bone.Pelvis) with { Y = 0 };
        float aside = With is Company.Partner or Company.Both ? Vector3.Dot(partner - man, back) / 2 : 0;
        float top = IsOfLeap
            ? float.Lerp(Ball, Leap, Ease.Cross(Ease.Part(bowler.SecondsToRelease, ComesOver, HasLanded - ComesOver)))
            : Ball;
        var eye = man + aside * back + Away * Turn.Ahead(way) + Eye * Vector3.UnitY;
        return new(eye, man + (aside + Behind) * back + (Foot + top) / 2 * Vector3.UnitY, top - Foot);
    }

    /// <summary>Who is nearer has no part in it.</summary>
    public static float NearestIn(Framing picture) => Clear * Vector3.Distance(picture.From, picture.Target);

    /// <summary>Nor has what is.</summary>
    public float NearestThingIn(Framing picture) =>
        Foot > 0 ? Vector3.Distance(picture.From, picture.Target) + BehindWicket : NearestIn(picture);
}
