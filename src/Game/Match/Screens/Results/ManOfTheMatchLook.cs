/*
 * Paints a slanted card with the picture at its left and the words at its right, over the colours
 * of the team.
 */
using SkiaSharp;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Match.Screens.Results;

/// <summary>The man of the match, with his picture or, without one, his team's badge.</summary>
readonly record struct ManOfTheMatchLook(TeamBadge Team, string? Portrait, string Name, string Deeds) : ILook
{
    public void Paint(SKCanvas canvas, float width, float height)
    {
        const float picture = 280;
        using var outline = Brush.SlabPath(0, 0, width, height);
        canvas.Save();
        // The clip holds until Restore and cuts the picture and both slabs to the card's slanted
        // outline, even where they reach past its right edge.
        canvas.ClipPath(outline, SKClipOperation.Intersect, true);
        canvas.Box(0, 0, width, height, Brush.Ramp(0, 0, Team.First.Lighter(0.12f), width, 0, Team.First.Darker(0.6f)));
        if (Portrait == null)
            canvas.Badge(Team, picture * 0.52f, height / 2, height * 0.6f);
        else
            canvas.Snapshot(Portrait, 0.5f, 0.34f, 0.62f, picture, height);
        // This slab begins at 266 and the next one covers it from 278, which leaves a stripe of 12
        // in the second colour beside the picture.
        canvas.Slab(picture - 14, 0, width, height, Team.Second);
        canvas.Slab(picture - 2, 0, width, height, Brush.Ramp(picture, 0, Team.Dusk, width, 0, Team.Dusk.Darker(0.6f)));
        canvas.Restore();
        Icon.Star.Paint(canvas, picture + 76, height * 0.25f, 30, Tone.Coin);
        canvas.Write("MAN OF THE MATCH", picture + 102, height * 0.25f, Face.Label, Tone.Coin);
        canvas.Write(Name, picture + 54, height * 0.53f, Face.Head, Tone.Chalk, maxWidth: width - picture - 100);
        canvas.Write(Deeds, picture + 46, height * 0.79f, Face.Figure, Tone.Chalk, maxWidth: width - picture - 100);
    }
}
