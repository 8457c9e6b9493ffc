/*
 * Paints a head in the team's colours, with the name and duties, above one row for batting and one
 * for bowling. Its words and colours for skills come from CricketerForm and CricketerRow, so a
 * change there shows here as well.
 */
using SkiaSharp;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.FrontEnd.Squads;

/// <summary>A cricketer's details: his name and duties, and how he bats and bowls.</summary>
readonly record struct CricketerSheet(TeamBadge Team, XMLGamePlayers.Player Player) : ILook
{
    public const float Height = 300;

    const float HeadHeight = 104;

    public void Paint(SKCanvas canvas, float width, float height)
    {
        const float left = 128;
        canvas.Box(0, 0, width, height, Tone.Panel.Fade(0.96f));
        canvas.Box(0, 0, width, HeadHeight, Team.Cloth(HeadHeight));
        canvas.Box(0, HeadHeight, width, 6, Team.Second);
        canvas.Badge(Team, 66, HeadHeight / 2, 80);
        canvas.Write(Player.name, left, 38, Face.Head, Team.Word, maxWidth: width - left - Space.Gap);
        canvas.Write(string.Join("  ·  ", Duties()), left, 80, Face.Label, Team.Word.Fade(0.85f), maxWidth: width - left - Space.Gap);

        // Whatever height is left under the head is inset and halved, so a sheet of another height
        // keeps its head and only the rows change.
        var rows = new Box(0, HeadHeight, width, height - HeadHeight).Inset(Space.Gap, Space.Gap);
        string type = CricketerForm.NameOfBowlingType(Player.bowlingType);
        // The cast drops a fraction: 79.6 is written as 79 and also coloured as 79, just below the
        // bound for a great skill.
        PaintSkill(canvas, rows.Row(0, 2), "BATTING", $"{Player.battingStyle}-handed", (int)Player.battingSkill);
        PaintSkill(canvas, rows.Row(1, 2), "BOWLING", $"{Player.bowlingStyle}-arm {type.ToLowerInvariant()}", (int)Player.bowlingSkill);
    }

    /// <summary>
    /// The team id always comes first, so the line is never without an entry, and the separator
    /// appears only when a duty follows.
    /// </summary>
    IEnumerable<string> Duties()
    {
        yield return Player.teamId;
        if (Player.isCaptain)
            yield return "CAPTAIN";
        if (Player.isWicketKeeper)
            yield return "WICKET-KEEPER";
    }

    static void PaintSkill(SKCanvas canvas, Box row, string name, string style, int skill)
    {
        const float number = 72;
        canvas.Write($"{skill}", row.Left, row.MidY, Face.Head, Tone.Chalk);
        canvas.Write(name, row.Left + number, row.Top + 14, Face.Label, Tone.Chalk);
        canvas.Write(style, row.Right, row.Top + 14, Face.Label, Tone.Muted, Align.Right);
        // The bar starts 68 from the left of the row and is 68 narrower than it, so it ends
        // exactly at the right edge, under the style.
        canvas.Stitches(
            row.Left + number - 4,
            row.Top + 34,
            row.Width - number + 4,
            22,
            10,
            skill / 10f,
            CricketerRow.ColorOf(skill),
            Tone.Line.Fade(0.5f),
            5
        );
    }
}
