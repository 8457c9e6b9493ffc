using System.Numerics;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>A man and the ball, seen from one place. The lens holds both above the score, as large as they can be.</summary>
/// <param name="Eye">Where the camera is.</param>
/// <param name="Man">His feet, or the lowest part of him that matters.</param>
/// <param name="Height">How high he is from there.</param>
readonly record struct Composition(Vector3 Eye, Vector3 Man, float Height, Vector3 Ball)
{
    const float Aspect = 16 / 9f;

    // Shares of the picture, from its middle: at the foot lies the score, and nobody fills the whole.
    const float Top = 0.43f;
    const float Foot = 0.33f;
    const float MostSeen = 0.6f;

    const float WidestFov = 58;

    /// <summary>How much of the picture's width there is for them on either side of its middle.</summary>
    public float Side { get; init; } = 0.42f;

    /// <summary>One picture can hold both.</summary>
    public bool Fits => NeededFov <= WidestFov;

    /// <summary>Where to look, and how wide the lens is.</summary>
    public (Vector3 Target, float Fov) Aim()
    {
        float fov = MathF.Min(MathF.Max(NeededFov, (Head - Feet) / MostSeen), WidestFov);
        float up = MathF.Max(Lowest + Foot * fov, Highest - Top * fov);
        // Where there is no room for both, the ball has it.
        float turn = MathF.CopySign(MathF.Max(MathF.Abs(Aside) / 2, MathF.Abs(Aside) - Side * Aspect * fov), Aside);
        var look = Vector3.Transform(Vector3.UnitZ, Turn.By(-up, Turn.YawOf(Man - Eye) + turn));
        return (Eye + look * Vector3.Distance(Eye, Man), fov);
    }

    // In degrees, as the eye sees them.
    float NeededFov => MathF.Max((Highest - Lowest) / (Top + Foot), MathF.Abs(Aside) / (2 * Side * Aspect));
    float Aside => Turn.Between(Man - Eye, Ball - Eye);
    float Feet => Elevation(Man);
    float Head => Elevation(Man + Vector3.UnitY * Height);
    float Lowest => MathF.Min(Feet, Elevation(Ball));
    float Highest => MathF.Max(Head, Elevation(Ball));

    float Elevation(Vector3 place)
    {
        var way = place - Eye;
        return float.RadiansToDegrees(MathF.Atan2(way.Y, (way with { Y = 0 }).Length()));
    }
}
