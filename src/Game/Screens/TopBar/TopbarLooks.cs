/*
 * Paints the plates of the top bar. TopbarManager builds the looks anew each time it shows the
 * bar, from values it already holds. Signs are sized by the plate's height, and amounts and points
 * get a greatest width that keeps them clear of their neighbours.
 */
using SkiaSharp;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Screens.TopBar;

/// <summary>One countable thing: its sign and its number.</summary>
readonly record struct AmountLook(Icon Icon, string Amount, SKColor Color) : ILook
{
    public void Paint(SKCanvas canvas, float width, float height)
    {
        canvas.Slab(0, 0, width, height, Tone.Panel.Fade(0.94f));
        Icon.Paint(canvas, height * 0.68f, height / 2, height * 0.56f, Color);
        // On a plate of 216 by 64 the number ends at 189 and may be 120 wide, so it starts no
        // further left than 69, past the sign's edge at 61.
        canvas.Write(Amount, width - height * 0.42f, height / 2, Face.Figure, Tone.Chalk, Align.Right, width - height * 1.5f);
    }
}

/// <summary>The use of an amount, on the lower edge of its plate.</summary>
readonly record struct CaptionLook(string Text) : ILook
{
    public void Paint(SKCanvas canvas, float width, float height)
    {
        canvas.Slab(0, 0, width, height, Tone.Night.Fade(0.8f));
        canvas.Write(Text, width / 2, height / 2, Face.Label, Tone.Chalk, Align.Center, width - height * 0.5f);
    }
}

readonly record struct EnergyLook(int Bars, string Countdown) : ILook
{
    public void Paint(SKCanvas canvas, float width, float height)
    {
        canvas.Slab(0, 0, width, height, Tone.Panel.Fade(0.94f));
        Icon.Energy.Paint(canvas, height * 0.62f, height / 2, height * 0.56f, Tone.Good);
        float taken = canvas.Write(Countdown, width - height * 0.36f, height / 2, Face.Label, Tone.Chalk, Align.Right);
        // The stitches start one height in. On 248 by 64 they get 161, up to where a countdown
        // would end, or 101 when a countdown takes its fixed 60.
        float room = width - height * 1.36f - (taken == 0 ? 0 : 60);
        canvas.Stitches(height, height * 0.26f, room, height * 0.48f, GameData.TOTAL_ENERGY_BARS, Bars, Tone.Good, Tone.Line.Fade(0.6f), 5);
    }
}

readonly record struct LevelLook(LevelProgress Level) : ILook
{
    public void Paint(SKCanvas canvas, float width, float height)
    {
        const float left = 28;
        canvas.Slab(0, 0, width, height, Tone.Panel.Fade(0.94f));
        float taken = canvas.Write(Level.Name, left, height * 0.32f, Face.Label, Tone.Xp);
        // The points may reach left to 12 units after the level's name.
        canvas.Write(Level.Points, width - 24, height * 0.32f, Face.Label, Tone.Muted, Align.Right, width - taken - left - 36);
        Level.PaintBar(canvas, left - 6, height * 0.6f, width - left - 20, 14);
    }
}
