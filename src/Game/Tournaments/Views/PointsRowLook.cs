/*
 * Paints a line of a points table and, with Heading, the titles above it. Both take their
 * positions from the same constants and from columns, so a change there moves titles and figures
 * together. The points panel is measured from the right edge, the other parts from the left.
 */
using System.Globalization;
using SkiaSharp;
using Zorvanta.Game.Screens;
using Zorvanta.Game.Tournaments.Records;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Tournaments.Views;

/// <summary>One team's line of a points table.</summary>
/// <param name="Form">Its last results: W, L or T for each match.</param>
readonly record struct PointsRowLook(int Place, Entrant Team, PointsTable Row, string Form, bool GoesThrough) : ILook
{
    const float TeamLeft = 184;
    const float FormLeft = 1440;
    const float FormStep = 39;
    const float PointsWidth = 142;

    /// <summary>
    /// Right is the edge where the text ends, as titles and figures are right-aligned. The function
    /// picks the figure from a row, so a new column needs an entry here and room between its
    /// neighbours.
    /// </summary>
    static readonly (string Name, float Right, Func<PointsTable, string> Text)[] columns =
    [
        ("PLAYED", 820, row => $"{row.played}"),
        ("WON", 920, row => $"{row.won}"),
        ("LOST", 1020, row => $"{row.lost}"),
        ("TIED", 1120, row => $"{row.tied}"),
        ("NO RES.", 1230, row => $"{row.nr}"),
        ("NET RATE", 1370, row => NetRunRate(row.netRR)),
    ];

    /// <summary>With two decimals, and without a sign before zero.</summary>
    static string NetRunRate(float rate)
    {
        // A rate of -0.004 is rounded to "-0.00", while -0.006 gives "-0.01" and keeps its sign.
        // The check is on the text because the rate itself isn't zero.
        string text = rate.ToString("F2", CultureInfo.InvariantCulture);
        return text == "-0.00" ? "0.00" : text;
    }

    public void Paint(SKCanvas canvas, float width, float height)
    {
        float y = height / 2;
        canvas.Slab(0, 0, width, height, Team.IsMine ? Tone.Raised : Tone.Panel.Fade(0.94f), leftLeans: false);
        canvas.Slab(0, 0, 84, height, GoesThrough ? Tone.Good : Tone.Line, leftLeans: false);
        canvas.Write($"{Place}", 36, y, Face.Figure, GoesThrough ? Tone.Night : Tone.Chalk, Align.Center);

        canvas.Badge(Team.Badge, 132, y, MathF.Min(height * 0.8f, 62));
        canvas.Write(Team.Id, TeamLeft, y, Face.Figure, Tone.Chalk);
        // The width drawn is kept so that the marker of the player's team stands 20 past the end
        // of the name.
        float nameWidth = canvas.Write(Team.Name, TeamLeft + 88, y, Face.Row, Team.IsMine ? Tone.Chalk : Tone.Muted, maxWidth: 420);
        if (Team.IsMine)
            canvas.Slab(TeamLeft + 88 + nameWidth + 20, y - 10, 24, 20, Tone.Ball);

        foreach (var (_, right, text) in columns)
            canvas.Write(text(Row), right, y, Face.Row, Team.IsMine ? Tone.Chalk : Tone.Muted, Align.Right);
        for (int i = 0; i < Form.Length; i++)
        {
            using var disc = Brush.Fill(ResultLabel.ColorOf(Form[i]));
            // Five results have their centres at 1440, 1479, 1518, 1557 and 1596. A radius of 16
            // leaves 7 between the discs.
            canvas.DrawCircle(FormLeft + i * FormStep, y, 16, disc);
            canvas.Write($"{Form[i]}", FormLeft + i * FormStep, y, Face.Label, Tone.Night, Align.Center);
        }

        canvas.Slab(width - PointsWidth, 0, PointsWidth, height, Team.IsMine ? Tone.Chalk : Tone.Raised);
        canvas.Write($"{Row.points}", width - PointsWidth / 2, y, Face.Head, Team.IsMine ? Tone.Night : Tone.Chalk, Align.Center);
    }

    public readonly record struct Heading : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            float y = height / 2;
            canvas.Write("TEAM", TeamLeft, y, Face.Label, Tone.Muted);
            foreach (var (name, right, _) in columns)
                canvas.Write(name, right, y, Face.Label, Tone.Muted, Align.Right);
            // 1440 + 2 * 39 = 1518, the centre of the third of five discs.
            canvas.Write("LAST FIVE", FormLeft + 2 * FormStep, y, Face.Label, Tone.Muted, Align.Center);
            canvas.Write("POINTS", width - PointsWidth / 2, y, Face.Label, Tone.Muted, Align.Center);
        }
    }
}
