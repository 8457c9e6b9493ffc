/*
 * Paints the looks of the toss: the question, an answer to choose and the news of what happened.
 * Each is a read-only value whose Paint draws from the origin into the width and height it is
 * given, keeping nothing between calls. An answer's picture and ControlState decide how it is
 * drawn, while the news takes its layout from whether its badge has an id.
 */
using SkiaSharp;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.Match.Toss;

enum TossPicture
{
    Heads,
    Tails,
    Bat,
    Ball,
}

readonly record struct TossQuestion(string Text) : ILook
{
    public void Paint(SKCanvas canvas, float width, float height)
    {
        // The slab follows the text with 60 units on either side: 400 units of text in a width of
        // 1000 give a slab of 520 that starts at 240.
        float wide = Face.Title.Measure(Text) + 120;
        canvas.Slab((width - wide) / 2, 0, wide, height, Tone.Chalk);
        canvas.Write(Text, width / 2, height / 2, Face.Title, Tone.Night, Align.Center, width - 60);
    }
}

/// <summary>One of two answers, with a picture.</summary>
readonly record struct TossChoice(TossPicture Picture, string Text, ControlState State) : ILook
{
    public static float Bleed => 16;

    public void Paint(SKCanvas canvas, float width, float height)
    {
        bool isLit = State is ControlState.Focused or ControlState.Down;
        // Moves the canvas before anything is drawn, so that slab, picture and words sink
        // together.
        if (State == ControlState.Down)
            canvas.Translate(0, 3);
        var face = isLit ? Tone.Ball : Tone.Panel;
        canvas.Slab(0, 0, width, height, Brush.Ramp(0, 0, face.Lighter(0.08f), 0, height, face.Darker(0.15f)));
        canvas.Lift(10, 0.6f);
        float x = 138,
            y = height / 2;
        if (Picture == TossPicture.Bat)
            canvas.Bat(x, y, 236, 38, Tone.Xp, Tone.Coin);
        else if (Picture == TossPicture.Ball)
            canvas.Ball(x, y, 72, Tone.Danger, 20);
        else
            Coin(canvas, x, y, 82);
        canvas.Restore();
        canvas.Write(Text, 236, y, Face.Title, Tone.Chalk, maxWidth: width - 290);
        if (State == ControlState.Focused)
            canvas.FocusFrame(width, height);
    }

    /// <summary>
    /// Serves both Heads and Tails, which differ only in the icon. The field is smaller than the
    /// rim and sits up and to the left, so the rim looks thicker at the lower right.
    /// </summary>
    void Coin(SKCanvas canvas, float x, float y, float radius)
    {
        using var rim = Brush.Fill(Tone.Coin.Darker(0.25f));
        canvas.DrawCircle(x, y, radius, rim);
        using var field = Brush.Fill(Tone.Coin);
        canvas.DrawCircle(x - 2, y - 2, radius * 0.88f, field);
        (Picture == TossPicture.Heads ? Icon.Captain : Icon.Stumps).Paint(canvas, x, y, radius, Tone.Coin.Darker(0.55f));
    }
}

/// <summary>What has happened, on the colours of the side that it is about.</summary>
readonly record struct TossNews(TeamBadge Team, string First, string Second) : ILook
{
    public void Paint(SKCanvas canvas, float width, float height)
    {
        bool hasTeam = Team.Id != "";
        // Without a team the words move left into the free room: the first line starts at 44
        // instead of 264.
        float sign = hasTeam ? 220 : 0;
        canvas.Slab(0, 0, width, height, Tone.Panel.Fade(0.94f), false);
        if (hasTeam)
            canvas.Slab(0, 0, sign, height, Team.Cloth(height), false);
        else
            canvas.Box(0, 0, 16, height, Tone.Ball);
        if (hasTeam)
            canvas.Badge(Team, 96, height / 2, 120);
        canvas.Write(First, sign + 44, height * 0.34f, Face.Title, Tone.Chalk, maxWidth: width - sign - 100);
        canvas.Write(Second, sign + 30, height * 0.76f, Face.Action, Tone.Muted, maxWidth: width - sign - 100);
    }
}
