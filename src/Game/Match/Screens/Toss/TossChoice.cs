/*
 * Draws an answer of the toss as a button and reports the press. Show first asks the Ui for the
 * control's state, because the look is built from it, and Paint then draws the slab, the picture
 * and the text for that state.
 */
using SkiaSharp;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Handling;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Match.Screens.Toss;

/// <summary>One of two answers, with a picture.</summary>
readonly record struct TossChoice(TossPicture Picture, string Text, ControlState State) : ILook
{
    public static float Bleed => 16;

    /// <summary>Shows an answer, and returns whether it was pressed.</summary>
    public static bool Show(Ui ui, TossPicture picture, string text, Box box)
    {
        var state = ui.Control(text, box, out bool clicked, first: true);
        ui.Show(new TossChoice(picture, text, state), box);
        return clicked;
    }

    public void Paint(SKCanvas canvas, float width, float height)
    {
        bool isLit = State is ControlState.Focused or ControlState.Down;
        if (State == ControlState.Down)
            canvas.Translate(0, 3);
        var face = isLit ? Tone.Ball : Tone.Panel;
        canvas.Slab(0, 0, width, height, Brush.Down(0, face.Lighter(0.08f), height, face.Darker(0.15f)));
        canvas.Lift(10, 0.6f);
        // The middle of the picture: a coin of radius 82 covers 56 to 220, which keeps it clear of
        // the text at 236.
        float x = 138;
        float y = height / 2;
        if (Picture == TossPicture.Bat)
            canvas.Bat(x, y, 236, 38, Tone.Xp, Tone.Coin);
        else if (Picture == TossPicture.Ball)
            canvas.Ball(x, y, 72, Tone.Danger, 20);
        else
            PaintCoin(canvas, Picture, x, y, 82);
        canvas.Restore();
        canvas.Write(Text, 236, y, Face.Title, Tone.Chalk, maxWidth: width - 290);
        if (State == ControlState.Focused)
            canvas.FocusFrame(width, height);
    }

    public static void PaintCoin(SKCanvas canvas, TossPicture side, float x, float y, float radius)
    {
        using var rim = Brush.Fill(Tone.Coin.Darker(0.25f));
        canvas.DrawCircle(x, y, radius, rim);
        using var field = Brush.Fill(Tone.Coin);
        // The field is smaller and sits 2 up and 2 left of the rim's middle, so the rim looks
        // thicker at the lower right: for a radius of 82 about 13 against 7.
        canvas.DrawCircle(x - 2, y - 2, radius * 0.88f, field);
        (side == TossPicture.Heads ? Icon.Captain : Icon.Stumps).Paint(canvas, x, y, radius, Tone.Coin.Darker(0.55f));
    }
}
