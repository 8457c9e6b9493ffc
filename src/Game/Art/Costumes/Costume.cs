using System.Numerics;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Game.Art.Costumes;

/// <summary>How the second and third colour are spread over a shirt.</summary>
public enum Pattern
{
    Plain,
    Sides,
    Shoulders,
    Sleeves,
    Hoops,
    Stripes,
    Pinstripes,
    Sash,
    Chevron,
    Halves,
    Quarters,
    Fade,
    Band,
    Flames,
    Rays,
    Diamonds,
    Brush,
    Tiger,
    Waves,
    Zigzag,
    Arrows,
    Spots,
}

/// <summary>What a side wears: colours as light from 0 to 1, and what is printed where.</summary>
public sealed record Costume
{
    public required string Team { get; init; }

    public Vector3 Shirt { get; init; } = Vector3.One;

    /// <summary>The shirt's colour on the screen, as the team's followers in the stands wear it.</summary>
    public Rgba ShirtOnScreen
    {
        get
        {
            var root = Vector3.SquareRoot(Vector3.Clamp(Shirt, Vector3.Zero, Vector3.One)) * 255;
            return new((byte)root.X, (byte)root.Y, (byte)root.Z);
        }
    }

    public Vector3 Second { get; init; } = new(0.1f);

    public Vector3 Third { get; init; } = Vector3.One;

    public Vector3 Trousers { get; init; } = Vector3.One;

    public Vector3 Cap { get; init; } = new(0.05f);

    /// <summary>The colour by which a side is known. If it plays in white, this is that of its caps.</summary>
    public Vector3 KnownBy => MathF.Min(Shirt.X, MathF.Min(Shirt.Y, Shirt.Z)) > 0.5f ? Cap : Shirt;

    /// <summary>The colour in which the side plays when its hosts look too much like it; null if it has no other shirt.</summary>
    public Vector3? Away { get; init; }

    public Vector3 Lettering { get; init; } = Vector3.One;

    public Pattern Pattern { get; init; }

    /// <summary>What is printed on the first colour in shades of its own.</summary>
    public Print Print { get; init; }

    /// <summary>The word across the chest: a country, or a club's sponsor.</summary>
    public string Chest { get; init; } = "";

    /// <summary>The small word under the one across the chest.</summary>
    public string Sponsor { get; init; } = "";

    public bool IsNumbered { get; init; } = true;

    /// <summary>Whether it is made for a mirrored body. Prints are then mirrored, too, so that they read right.</summary>
    public bool IsMirrored { get; init; }
}
