/*
 * Makes the poster that stands beside the team choice of a tournament with groups. Of turns the
 * kind's rules into two lines of text, and Paint draws them with cup and emblem on a slanted slab
 * in the competition's colours. A series has no team sets to count, so TournamentSetUp calls Of
 * for the other kinds only.
 */
using SkiaSharp;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Tournaments.Kinds;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Tournaments.SetUp;

/// <summary>A tournament's cup and emblem, and two lines about its teams and rounds.</summary>
readonly record struct CupPosterLook(Competition Competition, string TeamCount, string WayToTheCup) : ILook
{
    public static CupPosterLook Of(TournamentKind kind)
    {
        var competition = kind.Competition;
        var rules = kind.Rules;
        // The first set supplies the numbers, whichever set the player's team belongs to.
        var groups = rules.TeamSets[0].Groups;
        string teams = $"{groups.Sum(group => group.Length)} TEAMS";
        // Two groups of 5 give "10 TEAMS, 2 GROUPS". A single group names its next stage by the
        // bracket: one slot is the final, more are playoffs.
        return groups.Length > 1
            ? new(competition, $"{teams}, {groups.Length} GROUPS", $"The top {rules.Qualifiers} of each reach the quarter-finals")
            : new(
                competition,
                kind.IsOnBeach ? $"{teams} ON THE BEACH" : $"{teams}, ONE LEAGUE",
                $"The top {rules.Qualifiers} reach the {(rules.Bracket.Length > 1 ? "playoffs" : "final")}"
            );
    }

    public void Paint(SKCanvas canvas, float width, float height)
    {
        float slant = height * Space.Lean;
        // Glow, cup and text take their centre from here, a quarter of the slant to the right of
        // half the width.
        float middle = width / 2 + slant / 4;
        using var outline = Brush.SlabPath(0, 0, width, height, rightLeans: false);
        // The clip holds for background and stripe only. It ends before the emblem and the cup,
        // which would otherwise be cut at the outline.
        canvas.Save();
        canvas.ClipPath(outline, SKClipOperation.Intersect, true);
        canvas.Box(0, 0, width, height, Brush.Down(0, Competition.Main.Darker(0.15f), height, Competition.Main.Darker(0.85f)));
        canvas.Box(0, 0, width, height, Brush.Glow(middle, height * 0.4f, height * 0.48f, Competition.Main.Lighter(0.55f).Fade(0.7f)));
        canvas.Stripe(0, 0, 22, height, Competition.Accent);
        canvas.Restore();

        canvas.NamedEmblem(Competition, width - 96, 96, 144);
        canvas.Lift(16, 0.6f);
        canvas.Trophy(Competition.Trophy, middle, height * 0.41f, height * 0.68f);
        canvas.Restore();
        canvas.Write(TeamCount, middle - Space.Gap, height * 0.83f, Face.Head, Tone.Chalk, Align.Center);
        canvas.Write(WayToTheCup, middle - Space.Gap, height * 0.91f, Face.Row, Tone.Chalk.Fade(0.8f), Align.Center);
    }
}
