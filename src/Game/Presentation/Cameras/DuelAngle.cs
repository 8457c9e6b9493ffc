using System.Numerics;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>Which batsman is seen with which opponent, who of them is near us, and from which side.</summary>
/// <param name="Batsman">His number among the <see cref="Rivals"/>.</param>
/// <param name="Opponent">And the other one's.</param>
/// <param name="IsFielderNear">The batsman is the one behind.</param>
/// <param name="Side">To which side the camera steps out of their line, and how far, as a share of what they need.</param>
/// <param name="Way">From the near one to the camera, where it looks the same way all the time.</param>
readonly record struct DuelAngle(int Batsman, int Opponent, bool IsFielderNear, float Side, Vector3? Way)
{
    // How far beside the near one the other is seen, and degrees by which the camera steps out of their line for that at most.
    const float Apart = (DuelSize.Narrowest + DuelSize.Widest) / 2;
    const float MostAside = 80;

    /// <summary>How far a batsman's hands and bat reach at least.</summary>
    public static readonly DuelFraming.Room OfBatsman = new(11, 11, 19.6f);

    /// <summary>And a fielder's hands.</summary>
    public static readonly DuelFraming.Room OfFielder = new(9, 9, 19.6f);

    /// <summary>The picture from there of two men at these places.</summary>
    public DuelFraming Frame(Vector3 near, Vector3 far) =>
        new(
            near,
            far,
            Way ?? WayTo(near, far, Side),
            AwayFor(near, far),
            IsFielderNear ? OfFielder : OfBatsman,
            IsFielderNear ? OfBatsman : OfFielder
        );

    // From the near one to the camera.
    Vector3 WayTo(Vector3 near, Vector3 far, float side)
    {
        var gap = near - far;
        float apart = MathF.Max(gap.Length(), 1);
        float away = AwayFor(near, far);
        float aside = float.RadiansToDegrees(MathF.Asin(MathF.Min(Apart * (away + apart) / (away * apart), 1)));
        return Vector3.Transform(gap / apart, Turn.Yaw(Math.Clamp(side * aside, -MostAside, MostAside)));
    }

    float AwayFor(Vector3 near, Vector3 far) =>
        Math.Clamp(Vector3.Distance(near, far) * DuelSize.Behind / (1 - DuelSize.Behind), DuelSize.Nearest, DuelSize.Farthest);
}
