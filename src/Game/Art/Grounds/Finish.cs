using System.Numerics;

namespace Zorvanta.Game.Art.Grounds;

/// <summary>How a surface is painted and lit.</summary>
/// <param name="Tint">The light that it reflects where its paint is white, for red, green and blue.</param>
/// <param name="Open">How open it is to the sky, from 0 to 1.</param>
readonly record struct Finish(Trim Trim, Vector3 Tint, float Open = 1)
{
    /// <summary>Light of its own at every hour, as on screens and boards.</summary>
    public float Glow { get; init; }

    /// <summary>Light that comes on with the floodlights.</summary>
    public float Lamp { get; init; }

    /// <summary>How far the wind moves it, as a share of the most.</summary>
    public float Sway { get; init; }

    public static Finish Plain(float red, float green, float blue, float open = 1) => new(Trim.Plain, new(red, green, blue), open);

    public static Finish Gray(Trim trim, float tint, float open = 1) => new(trim, new(tint), open);
}
