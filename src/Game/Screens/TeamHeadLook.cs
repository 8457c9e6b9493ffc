using SkiaSharp;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Screens;

/// <summary>A team's name on its own colours, with its score and a note on it in white.</summary>
/// <param name="Score">For example "180-4". Without a score, the name has all the room.</param>
readonly record struct TeamHeadLook(TeamBadge Team, string Name, string Score = "", string Note = "") : ILook
{
    /// <param name="score">For example "180-4 (20.0)". What follows the first space is the note.</param>
    public static TeamHeadLook Of(TeamBadge team, string name, string score)
    {
        int space = score.IndexOf(' ');
        return space < 0 ? new(team, name, score) : new(team, name, score[..space], score[(space + 1)..]);
    }

    public void Paint(SKCanvas canvas, float width, float height)
    {
        float left = height * 1.2f + 24;
        canvas.Slab(0, 0, width, height, Team.Cloth(height), false);
        canvas.Badge(Team, height * 0.6f + 14, height / 2, height * 0.82f);
        float whiteWidth = Score == "" ? 0 : 72 + Face.Title.Measure(Score) + (Note == "" ? 0 : 24 + Face.Label.Measure(Note));
        canvas.Write(Name, left, height / 2, Face.Head, Team.Word, maxWidth: width - whiteWidth - left - 24);
        if (Score == "")
            return;
        canvas.Slab(width - whiteWidth, 0, whiteWidth, height, Tone.Chalk);
        float end = canvas.Write(Score, width - whiteWidth + 36, height / 2, Face.Title, Tone.Night);
        canvas.Write(Note, width - whiteWidth + 56 + end, height / 2 + 8, Face.Label, Tone.Line);
    }
}
