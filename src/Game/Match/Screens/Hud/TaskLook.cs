/*
 * Cuts a sentence about a target into three pieces and paints them in different sizes: who needs
 * it, the amount up to the word BALLS, and the remainder. Whether a Team is given decides between
 * the large plate with three rows and a badge, and the small one with two rows.
 */
using SkiaSharp;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Match.Screens.Hud;

/// <summary>The task of a challenge, or a revised target: who needs it, and below that in large letters, what.</summary>
/// <param name="Team">Only given for the large plate before the first ball.</param>
readonly record struct TaskLook(string Text, TeamBadge? Team = null) : ILook
{
    const string Verb = " NEEDS ";
    const string Unit = " BALLS";

    public void Paint(SKCanvas canvas, float width, float height)
    {
        if (!Text.Contains(Verb, StringComparison.Ordinal) || canvas.TryNote(Text, width, height))
            return;
        // Both indexes point just behind the words found. In "A NEEDS 20 OFF 12 BALLS TO WIN" need
        // is 8 and aim is 23, which gives "A NEEDS", "20 OFF 12 BALLS" and "TO WIN".
        int need = Text.IndexOf(Verb, StringComparison.Ordinal) + Verb.Length;
        int aim = Text.IndexOf(Unit, need, StringComparison.Ordinal) + Unit.Length;
        bool isLarge = Team != null;
        float left = isLarge ? height * 1.1f : 36;
        canvas.Slab(0, 0, width, height, isLarge ? Tone.Raised : ScoreCorners.Glass);
        canvas.Stripe(0, 0, 12, height, Tone.Ball);
        if (Team is { } team)
            canvas.Badge(team, height * 0.62f, height / 2, height * 0.56f);
        canvas.Write(
            Text[..need].TrimEnd(),
            left + 12,
            height * (isLarge ? 0.19f : 0.27f),
            isLarge ? Face.Row : Face.Label,
            Tone.Muted,
            maxWidth: width - left - 44
        );
        if (isLarge)
        {
            canvas.Write(Text[need..aim], left, height * 0.52f, Face.Title, Tone.Chalk, maxWidth: width - left - 44);
            canvas.Write(Text[aim..].TrimStart(), left - 8, height * 0.84f, Face.Row, Tone.Muted);
            return;
        }
        // Here the amount and the remainder share a row, so the amount is held to 56% of the
        // width.
        float end = left + canvas.Write(Text[need..aim], left, height * 0.7f, Face.Action, Tone.Chalk, maxWidth: width * 0.56f);
        canvas.Write(Text[aim..].TrimStart(), end + Space.Near, height * 0.74f, Face.Label, Tone.Muted, maxWidth: width - end - 44);
    }
}
