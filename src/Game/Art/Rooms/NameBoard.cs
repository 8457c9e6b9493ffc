/*
 * Paints a team's board onto a canvas from its upper left corner: a ground in two colours, the
 * name in the middle and the team's sign on both sides of it. Sizes are shares of the width and
 * height given.
 */
using SkiaSharp;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Art.Rooms;

/// <summary>A long board with a team's name between two of its signs.</summary>
static class NameBoard
{
    public static void PaintNameBoard(this SKCanvas canvas, float width, float height, string teamId, string name, TeamColors colors)
    {
        var (middle, line, longest) = (width / 2, height * 0.53f, width * 0.54f);
        var letters = Face.Hero with { Size = height * 0.83f, Width = 100 };
        canvas.Box(0, 0, width, height, colors.Second);
        canvas.Box(0, height * 0.065f, width, height, Brush.Down(0, colors.First, height, colors.First.Darker(0.3f)));
        canvas.Write(name, middle, line, letters, Tone.TextOn(colors.First), Align.Center, longest);
        // The name's width is capped as in the writing above, so the signs close in on a short
        // name and stay clear of a long one.
        float away = MathF.Min(letters.Measure(name), longest) / 2 + height * 0.85f;
        canvas.TeamSign(teamId, colors, middle - away, line, height * 0.65f);
        canvas.TeamSign(teamId, colors, middle + away, line, height * 0.65f);
    }
}
