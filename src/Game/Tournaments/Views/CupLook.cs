/*
 * Paints a cup on a glow and, when a prize is given, the coins in a strip kept free below it.
 */
using SkiaSharp;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.Tournaments.Views;

/// <summary>A tournament's cup, with the prize below it if one is given.</summary>
readonly record struct CupLook(Competition Competition, int? Prize = null) : ILook
{
    const float PrizeHeight = 72;

    public void Paint(SKCanvas canvas, float width, float height)
    {
        // Only null means no prize: a Prize of 0 still takes the strip and is written. At a height
        // of 300 the cup gets 228, or the full 300 without a prize.
        float cupHeight = Prize == null ? height : height - PrizeHeight;
        canvas.Box(
            0,
            0,
            width,
            height,
            Brush.Glow(width / 2, cupHeight / 2, MathF.Min(cupHeight, width) / 2, Competition.Accent.Fade(0.35f))
        );
        canvas.Trophy(Competition.Trophy, width / 2, cupHeight / 2, cupHeight - Space.Near);
        if (Prize is { } coins)
            canvas.CoinAmount(coins, width / 2, height - PrizeHeight / 2, Face.Head, Align.Center);
    }
}
