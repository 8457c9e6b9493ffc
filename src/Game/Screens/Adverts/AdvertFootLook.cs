/*
 * Paints the foot of an advert: a label, the wrapped tip and the countdown, all centred on one
 * height. Positions count from a block of Ui.Width in the middle, so a wider window only widens
 * the background.
 */
using SkiaSharp;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Screens.Adverts;

/// <summary>The strip below a poster: a tip to read, and how many seconds are left.</summary>
readonly record struct AdvertFootLook(string Tip, int Seconds) : ILook
{
    const float TipWidth = 990;

    public void Paint(SKCanvas canvas, float width, float height)
    {
        const float middle = 100;
        canvas.Box(0, 0, width, height, Tone.Night);
        float left = (width - Ui.Width) / 2 + Space.Margin;
        canvas.Slab(left, middle - 30, 116, 60, Tone.Ball);
        canvas.Write("TIP", left + 58, middle, Face.Action, Tone.Chalk, Align.Center);
        // Wrapped here only to count the lines, with the same face and width as in the drawing
        // below. Three lines start one line step above the middle; a single line sits on it.
        int lines = Brush.Wrap(Tip, Face.Body, TipWidth).Count;
        canvas.WriteLines(Tip, left + 148, middle - (lines - 1) * Face.Body.Size * Brush.LineSpacing / 2, Face.Body, Tone.Chalk, TipWidth);
        canvas.Write($"REWARD IN {Seconds}", left + 1480, middle, Face.Action, Tone.Coin, Align.Right);
    }
}
