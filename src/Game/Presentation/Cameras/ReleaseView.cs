using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// How one sees a bowler who comes: his face past the man at whom he bowls, through a long lens from far behind that one. The striker's chest is
/// turned to the bowler's half of the picture, and he stands whole before his stumps.
/// </summary>
/// <param name="Away">How far the eye is behind the striker: from farther behind, the two are more alike in size.</param>
/// <param name="Eye">How high it is.</param>
/// <param name="Apart">How far they are apart in the picture, as a share of its width.</param>
/// <param name="Aside">How far the bowler is from its middle, on the side that the striker faces.</param>
/// <param name="Foot">What one sees at the bowler from there up; below the striker's feet there is room for the score.</param>
sealed record ReleaseView(float Away, float Eye, float Apart, float Aside, float Foot)
{
    // At the bowler, with room for a ball that flies out of a high hand.
    const float Top = 27;

    const float Aspect = 16 / 9f;

    // The striker's stumps belong to it, and whoever stands behind him doesn't.
    const float BehindHim = 30;

    // Seconds before the release at which the bowler's hand is as high as his head, and his free arm comes down.
    const float ComesOver = 0.035f;

    // Then he is in the air, before his last stride.
    const float Leaps = 0.46f;

    // It is seen before every ball, so it differs.
    static readonly ReleaseView[] all =
    [
        new(Away: 330, Eye: 11, Apart: 0.36f, Aside: 0.17f, Foot: -10.8f),
        new(Away: 230, Eye: 5, Apart: 0.42f, Aside: 0.2f, Foot: -8.4f),
        new(Away: 330, Eye: 7, Apart: 0.36f, Aside: 0.17f, Foot: -8.1f) { Begins = Leaps },
        new(Away: 230, Eye: 5, Apart: 0.38f, Aside: 0.18f, Foot: -8.4f) { Begins = Leaps },
    ];

    /// <summary>Seconds before the release from which one sees him.</summary>
    public float Begins { get; init; } = ComesOver;

    /// <summary>Another one than that of the last ball.</summary>
    public static ReleaseView After(ReleaseView? last) => LooksRandom.AnyOf([.. all.Where(view => view != last)]);

    public Framing Of(Bowler bowler, Batsman striker)
    {
        var (ball, bat) = (PlaceOf(bowler), PlaceOf(striker));
        float length = Vector3.Distance(bat, ball);
        var ahead = (ball - bat) / length;
        var across = Vector3.Cross(Vector3.UnitY, ahead) * (striker.IsLeftHand ? -1 : 1);
        float height = Top - Foot;
        float width = height * Aspect;
        var eye = bat - Away * ahead + Apart * width * Away / length * across + Eye * Vector3.UnitY;
        return new(eye, ball - Aside * width * across + (Foot + Top) / 2 * Vector3.UnitY, height);
    }

    /// <summary>What is nearer has no part in it.</summary>
    public float Nearest => Away - BehindHim;

    static Vector3 PlaceOf(Platform.Scenes.Component man) => man.Object.Require<Actor>().Joint(Bone.Pelvis) with { Y = 0 };
}
