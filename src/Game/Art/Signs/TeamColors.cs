using SkiaSharp;

namespace Zorvanta.Game.Art.Signs;

/// <summary>The two colours that a team is known by: the first fills, the second is only a stripe or a sign.</summary>
public readonly record struct TeamColors(SKColor First, SKColor Second);
