using System.Numerics;
using SkiaSharp;
using Zorvanta.Game.Art.Costumes;

namespace Zorvanta.Game.Art.Signs;

/// <summary>The two colours by which a team is known. The second is only a stripe or a sign.</summary>
public readonly record struct TeamColors(SKColor First, SKColor Second)
{
    /// <summary>The colour by which a side is known, and the one that stands out most against it.</summary>
    public static TeamColors Of(Costume costume)
    {
        var first = costume.KnownBy;
        bool isThirdClearer = Vector3.Distance(costume.Third, first) > Vector3.Distance(costume.Second, first);
        return new(Shown(first), Shown(isThirdClearer ? costume.Third : costume.Second));
    }

    static SKColor Shown(Vector3 light)
    {
        var shown = Vector3.SquareRoot(light) * 255;
        return new((byte)MathF.Round(shown.X), (byte)MathF.Round(shown.Y), (byte)MathF.Round(shown.Z));
    }
}
