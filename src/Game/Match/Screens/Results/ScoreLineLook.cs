/*
 * Paints a slab in the team's colour with badge and name, and a white field for the score at its
 * right.
 */
using SkiaSharp;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Match.Screens.Results;

/// <summary>A side and its score.</summary>
readonly record struct ScoreLineLook(TeamBadge Team, string Name, string Score) : ILook
{
    public void Paint(SKCanvas canvas, float width, float height)
    {
        const float white = 252;
        canvas.Slab(0, 0, width, height, Team.First);
        canvas.Badge(Team, 74, height / 2, height * 0.8f);
        // Keeps the name clear of the score: at a width of 900 it may run from 126 to 634, and the
        // white field begins at 648.
        canvas.Write(Name, 126, height / 2, Face.Action, Team.Word, maxWidth: width - white - 140);
        canvas.Slab(width - white, 0, white, height, Tone.Chalk);
        canvas.Write(Score, width - white / 2, height / 2, Face.Head, Tone.Night, Align.Center, white - 50);
    }
}
