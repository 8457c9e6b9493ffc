using System.Numerics;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Umpiring.Replays;

/// <summary>
/// The camera that sees a hit past the man who plays it: low on the other side of him than the ball flies to, so that he, the ball and the
/// stands stay in one picture.
/// </summary>
sealed class PastHitter
{
    /// <summary>The lens with which it follows a ball that is near, and one at the rope.</summary>
    public const float NearFov = 38;
    public const float FarFov = 29;

    public static readonly Vector3 Batsman = new(0, 9, 88.4f);

    // Degrees from straight down the ground. What goes farther round is seen from before the batsman.
    const float WidestFromBehind = 100;

    const float Height = 8.5f;
    const float Away = 42;
    const float Aside = 13;

    // The squarer the hit, the more it stands beside the batsman.
    const float AsideForDegree = 0.18f;
    const float NearerForDegree = 0.22f;

    // The keeper stands between them when the ball is slow.
    const float NearestPerson = 36;

    readonly bool isBeforeHim;

    /// <param name="end">Where the ball ends up.</param>
    public PastHitter(Vector3 end)
    {
        float square = MathF.Abs(Turn.Between(-Vector3.UnitZ, end - Batsman));
        isBeforeHim = square > WidestFromBehind;
        if (isBeforeHim)
            square = 180 - square;
        float aside = (Aside + AsideForDegree * square) * (end.X > Batsman.X ? -1 : 1);
        float behind = (Away - NearerForDegree * square) * (isBeforeHim ? -1 : 1);
        Pose = new(new(aside, Height, Batsman.Z + behind), Batsman, NearestPerson);
    }

    public CameraPose Pose { get; }

    /// <summary>From before the batsman it looks at him until the ball is there.</summary>
    public Vector3 Watched(Vector3 ball) => isBeforeHim && ball.Z < Batsman.Z ? Batsman : ball;
}
