using System.Numerics;

namespace Zorvanta.Game.Art.Grounds;

/// <summary>How a surface looks. The second number tells how open it is to the sky.</summary>
readonly record struct Finish(Trim Trim, Vector3 Tint, float Open = 1)
{
    /// <summary>Light of its own at every hour, as on screens and boards.</summary>
    public float Glow { get; init; }

    public float Lamp { get; init; }

    public float Sway { get; init; }

    public static Finish Plain(float red, float green, float blue, float open = 1) => new(Trim.Plain, new(red, green, blue), open);

    public static Finish Gray(Trim trim, float tint, float open = 1) => new(trim, new(tint), open);
}
