/*
 * Paints three signs of the store: the purse, the number of videos on a bat's card and the attack
 * button. Each look holds just the values it shows, and Paint draws them from the top left of its
 * box, later shapes over earlier ones.
 */
using SkiaSharp;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.Match.Store;

/// <summary>The coins that the player owns.</summary>
readonly record struct PurseLook(int Coins) : ILook
{
    public void Paint(SKCanvas canvas, float width, float height)
    {
        canvas.Slab(0, 0, width, height, Tone.Panel);
        canvas.Slab(0, 0, 84, height, Tone.Coin);
        Icon.Coin.Paint(canvas, 42, height / 2, 40, Tone.Night);
        // The coin's field ends at 84 and the number at width - 36, so a limit of width - 130
        // keeps the two 10 apart.
        canvas.Write($"{Coins:N0}", width - 36, height / 2, Face.Action, Tone.Chalk, Align.Right, width - 130);
    }
}

/// <summary>How many videos a bat costs.</summary>
readonly record struct VideosLook(int Count) : ILook
{
    public void Paint(SKCanvas canvas, float width, float height)
    {
        canvas.Slab(0, 0, width, height, Tone.Chalk);
        canvas.Write($"{Count}", 18, height / 2, Face.Row, Tone.Night);
        Icon.Film.Paint(canvas, width - 28, height / 2, 28, Tone.Night);
    }
}

/// <summary>The button that makes the next delivery hard to play: with the balls in stock, or for a video.</summary>
readonly record struct AttackBallLook(int Stock, ControlState State, string Hint) : ILook
{
    public static float Bleed => 16;

    public void Paint(SKCanvas canvas, float width, float height)
    {
        // Moves all that is painted after it, so the pressed button sinks as a whole.
        if (State == ControlState.Down)
            canvas.Translate(0, 3);
        canvas.Slab(0, 0, width, height, Tone.Panel.Fade(0.9f));
        canvas.Ball(78, height * 0.38f, 32, Tone.Danger, 20);
        // With nothing in stock a film takes the place of the number.
        if (Stock > 0)
            canvas.Write($"{Stock}", 134, height * 0.38f, Face.Head, Tone.Coin, Align.Center);
        else
            Icon.Film.Paint(canvas, 138, height * 0.38f, 40, Tone.Coin);
        canvas.Write("ATTACK", width / 2 - 8, height * 0.78f, Face.Action, Tone.Chalk, Align.Center, width - 50);
        if (State == ControlState.Focused)
            canvas.FocusFrame(width, height);
        if (Hint != "")
            canvas.KeySign(Hint, width - 6, -10, 30);
    }
}
