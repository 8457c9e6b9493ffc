/*
 * Draws one group's standings as a tab. InitData turns the table into row looks with rank, recent
 * form and a mark for the qualifiers; Show only lays these out and slides them in, so the rows
 * stay as the last InitData left them.
 */
using Zorvanta.Game.Tournaments.Records;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.Tournaments.Views;

/// <summary>One group's points table, with the player's row marked and a line under the last team that goes through.</summary>
sealed class PointsTableTab(TournamentViewData viewData, int group) : ITournamentTab
{
    const float HeadingHeight = 44;
    const float TallestRow = 100;
    const float LineRoom = 20;
    const int FormMatches = 5;

    readonly int qualifiers = viewData.Tournament.Rules.Qualifiers;
    PointsRowLook[] rows = [];

    public string Name { get; } = viewData.Tournament.Tables.Count > 1 ? $"GROUP {(char)('A' + group)}" : "POINTS TABLE";

    public void InitData() =>
        rows = [
            .. viewData
                .Tournament.GetPointTable(group)
                .Select((row, i) => new PointsRowLook(i + 1, viewData.EntrantOf(row.teamName), row, FormOf(row.teamName), i < qualifiers)),
        ];

    public void Show(Ui ui, Box box)
    {
        ui.Show(new PointsRowLook.Heading(), box.CutTop(HeadingHeight, Space.Tight));
        // The rows share what the heading and the line leave. Space.Tight is added back because
        // the last row needs no gap below it. An empty table divides by zero as a float, which
        // doesn't throw, and no row is drawn.
        float step = MathF.Min(TallestRow, (box.Height - LineRoom + Space.Tight) / rows.Length);
        float age = ui.Since(("table", group));
        for (int i = 0; i < rows.Length; i++)
        {
            var (away, seen) = Ease.Enter(age, i, -120);
            // Comes before the first row that misses out, so there is no line if every team goes
            // through.
            if (i == qualifiers)
                ui.Show(new PlainLook(Tone.Good), box.CutTop(LineRoom - Space.Tight, Space.Tight).CenteredDown(3), seen);
            ui.Show(rows[i], box.CutTop(step - Space.Tight, Space.Tight).Moved(away), seen);
        }
    }

    /// <summary>
    /// Up to five letters in the order of the fixture list, fewer if the team has finished fewer
    /// matches.
    /// </summary>
    string FormOf(string team) =>
        string.Concat(
            viewData
                .Tournament.Fixtures.Where(fixture => fixture.isFinished && fixture.Involves(team))
                .TakeLast(FormMatches)
                .Select(fixture => ResultLabel.LetterFor(fixture, team))
        );
}
