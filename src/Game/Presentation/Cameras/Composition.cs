using System.Numerics;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// A man and what he has to do with: the ball, a wicket, another man. The lens holds both above the score, as large as they can be. Where
/// he would get small for that, he has the picture for himself, and looks into it.
/// </summary>
/// <param name="Eye">Where the camera is.</param>
/// <param name="Man">His feet, or the lowest part of him that matters.</param>
/// <param name="Height">How high he is from there.</param>
/// <param name="Other">What else belongs into the picture.</param>
readonly record struct Composition(Vector3 Eye, Vector3 Man, float Height, Vector3 Other)
{
    const float Aspect = 16 / 9f;

    // Shares of the picture, from its middle: at the foot lies the score, and nobody fills the whole.
    const float Top = 0.43f;
    const float Foot = 0.37f;
    const float MostSeen = 0.66f;

    // He never stands farther aside: his bat needs room.
    const float ManAside = 0.25f;

    const float WidestFov = 58;

    /// <summary>How much of the picture's width there is for them on either side of its middle.</summary>
    public float Side { get; init; } = 0.42f;

    /// <summary>The least part of the picture's height that he takes.</summary>
    public float LeastSeen { get; init; } = 0.56f;

    /// <summary>How much grass there is before his feet, as a share of his height, when the ball lies there.</summary>
    public float MostGrass { get; init; } = 0.38f;

    /// <summary>One picture can hold both.</summary>
    public bool Fits => NeededFov <= WidestOfHim;

    /// <summary>Where to look, and how wide the lens is.</summary>
    public (Vector3 Target, float Fov) Aim()
    {
        float fov = MathF.Min(MathF.Max(NeededFov, (Head - Feet) / MostSeen), WidestOfHim);
        float up = MathF.Max(Lowest + Foot * fov, Highest - Top * fov);
        up = MathF.Max(MathF.Min(up, Feet + Foot * fov), Head - Top * fov);
        // What passes behind the camera changes sides there: he is in the middle then.
        float turn = MathF.Min(MathF.Min(MathF.Abs(Aside), 180 - MathF.Abs(Aside)) / 2, Lead * Aspect * fov);
        var look = Vector3.Transform(Vector3.UnitZ, Turn.By(-up, Turn.YawOf(Man - Eye) + MathF.CopySign(turn, Aside)));
        return (Eye + look * Vector3.Distance(Eye, Man), fov);
    }

    // In degrees, as the eye sees them.
    float NeededFov => MathF.Max((Highest - Lowest) / (Top + Foot), MathF.Abs(Aside) / ((Lead + Side) * Aspect));
    float WidestOfHim => MathF.Min((Head - Feet) / LeastSeen, WidestFov);
    float Lead => MathF.Min(ManAside, Side);
    float Aside => Turn.Between(Man - Eye, Other - Eye);
    float Feet => Elevation(Man);
    float Head => Elevation(Man + Vector3.UnitY * Height);
    float Lowest => Math.Clamp(Elevation(Other), Feet - MostGrass * (Head - Feet), Feet);
    float Highest => MathF.Max(Head, Elevation(Other));

    float Elevation(Vector3 place)
    {
        var way = place - Eye;
        return float.RadiansToDegrees(MathF.Atan2(way.Y, (way with { Y = 0 }).Length()));
    }
}
