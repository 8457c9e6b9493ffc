/*
 * Paints the user box from left to right: the badge on a slab of team cloth, then name and level
 * in the upper half, and the progress bar with its points in the lower.
 */
using SkiaSharp;
using Zorvanta.Game.Screens;
using Zorvanta.Game.Screens.TopBar;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.FrontEnd.Home;

/// <summary>The player's name, his team's badge, his level, and his progress towards the next.</summary>
readonly record struct UserBoxLook(TeamBadge Team, string Name, LevelProgress Level) : ILook
{
    public void Paint(SKCanvas canvas, float width, float height)
    {
        const float pointsWidth = 150;
        canvas.Slab(0, 0, width, height, Tone.Panel.Fade(0.94f), leftLeans: false);
        canvas.Slab(0, 0, height + 26, height, Team.Cloth(height), leftLeans: false);
        canvas.Badge(Team, height / 2 + 6, height / 2, height * 0.76f);
        float left = height + 40;
        float right = width - Space.Wide;
        // Written before the name, because its width is needed to limit the name. A long name then
        // ends before the level instead of running into it.
        float taken = canvas.Write(Level.Name, right, height * 0.3f, Face.Row, Tone.Xp, Align.Right);
        canvas.Write(Name, left, height * 0.3f, Face.Row, Tone.Chalk, maxWidth: right - left - taken - Space.Near);
        // Stops 150 short of the right side, which leaves room for the points.
        Level.PaintBar(canvas, left - 6, height * 0.6f, right - left - pointsWidth, 20);
        canvas.Write(Level.Points, right - 8, height * 0.6f + 10, Face.Label, Tone.Muted, Align.Right, pointsWidth - Space.Near);
    }
}
