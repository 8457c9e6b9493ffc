using System.Numerics;
using SkiaSharp;
using Zorvanta.Game.Art.Costumes;

namespace Zorvanta.Game.Art.Signs;

/// <summary>The two colours that a team is known by: the first fills, the second is only a stripe or a sign.</summary>
public readonly record struct TeamColors(SKColor First, SKColor Second)
{
    /// <summary>
    /// What is seen of a costume from afar: the shirt, and what stands out most on it. Who plays in white is known by his cap.
    /// </summary>
    public static TeamColors Of(Costume costume)
    {
        var first = IsWhite(costume.Shirt) ? costume.Cap : costume.Shirt;
        bool third = Vector3.Distance(costume.Third, first) > Vector3.Distance(costume.Second, first);
        return new(Shown(first), Shown(third ? costume.Third : costume.Second));
    }

    static bool IsWhite(Vector3 light) => MathF.Min(light.X, MathF.Min(light.Y, light.Z)) > 0.5f;

    static SKColor Shown(Vector3 light)
    {
        var shown = Vector3.SquareRoot(light) * 255;
        return new((byte)MathF.Round(shown.X), (byte)MathF.Round(shown.Y), (byte)MathF.Round(shown.Z));
    }
}
