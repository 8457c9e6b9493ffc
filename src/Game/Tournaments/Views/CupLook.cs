using SkiaSharp;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.Tournaments.Views;

/// <summary>A tournament's cup, with the prize below it if one is given.</summary>
readonly record struct CupLook(Competition Style, int? Prize = null) : ILook
{
    const float PrizeHeight = 72;

    public void Paint(SKCanvas canvas, float width, float height)
    {
        float cup = Prize == null ? height : height - PrizeHeight;
        canvas.Box(0, 0, width, height, Brush.Glow(width / 2, cup / 2, MathF.Min(cup, width) / 2, Style.Accent.Fade(0.35f)));
        canvas.Trophy(Style.Trophy, width / 2, cup / 2, cup - Space.Near);
        if (Prize is { } coins)
            canvas.Purse(coins, width / 2, height - PrizeHeight / 2, Face.Head, Align.Center);
    }
}
