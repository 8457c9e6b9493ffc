/*
 * Runs a cup directly, without a FixtureManager, so that its rules can be tried by hand. Buttons
 * from a table of handlers change the cup or list a part of it; Report puts each list on the
 * screen and in the log. A win is entered by match number, and goes to the groups or to the
 * knockout, depending on which stage the cup has reached. GENERATE throws the cup away and starts
 * another.
 */
using Zorvanta.Game.Tournaments.Kinds;
using Zorvanta.Game.Tournaments.Records;
using Zorvanta.Game.Tournaments.Rules;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Screens;

namespace Zorvanta.Game.Tournaments.Fixtures;

/// <summary>A developer's test screen for groups and knockouts: a cup in memory, whose state is also written to the log.</summary>
sealed class PrototypeScreen : Screen
{
    const string MyTeamName = "IND";
    const int Columns = 3;
    const int Rows = 19;

    readonly (string Text, Action Handler)[] handlers;
    Tournament cup = NewCup();
    string[] listing = [];
    string ipMatchNum = "";
    string ipPOMatchNum = "";

    /// <summary>
    /// The lambdas read the cup field when pressed, so they reach the cup that GENERATE has put in
    /// place. A delegate bound directly to cup.UpdateMatchResults would keep the first cup.
    /// </summary>
    public PrototypeScreen() =>
        handlers = [
            ("GENERATE", GenerateFixtures),
            ("UPDATE", () => cup.UpdateMatchResults()),
            ("GROUP A", () => ShowGroupMatchFixtures(0)),
            ("GROUP B", () => ShowGroupMatchFixtures(1)),
            ("ALL MATCHES", () => Report(cup.Fixtures.Select(LineOf))),
            ("MY MATCHES", () => Report(cup.GetMyMatches().Select(LineOf))),
            ("TABLE A", () => Report(cup.GetPointTable(0).Select(LineOf))),
            ("TABLE B", () => Report(cup.GetPointTable(1).Select(LineOf))),
            ("STAGES", ShowStageFixtures),
        ];

    public override void GoBack() => Host.Scenes.Load(SceneNames.LoadingHome);

    protected override void Draw(Ui ui)
    {
        ui.Ground(Tone.Raised);
        // The winner replaces the player's team here once there is an outcome.
        ui.Header(cup.Knockout.IsSet ? "KNOCK-OUT" : "GROUPS", cup.Outcome?.Winner ?? MyTeamName);
        var content = Layout.Content;
        var buttons = content.CutLeft(640, Space.Wide);
        for (int i = 0; i < handlers.Length; i++)
            if (ui.Button(handlers[i].Text, buttons.Cell(i, 2, 8)))
                handlers[i].Handler();
        // Lines run down a column before the next begins: index 20 stands in column 1, row 1, both
        // counted from 0. Three columns of 19 rows hold 57 lines.
        for (int i = 0; i < listing.Length; i++)
            ui.Write(listing[i], content.Column(i / Rows, Columns).Row(i % Rows, Rows), Face.Label, Tone.Chalk);

        var entry = Layout.Foot.AtLeft(buttons.Width);
        // Each stage has its own text, so a group match number isn't carried over into the
        // knockout. UpdateMyResult makes the same test and must read the same field.
        if (cup.Knockout.IsSet)
            ipPOMatchNum = ui.TextField("KNOCK-OUT MATCH", ipPOMatchNum, entry.Column(0, 2));
        else
            ipMatchNum = ui.TextField("GROUP MATCH", ipMatchNum, entry.Column(0, 2));
        if (ui.Button("WIN", entry.Column(1, 2), Weight.Primary))
            UpdateMyResult();
    }

    static Tournament NewCup() => new(TournamentKinds.Prototype, new() { player_team_id = MyTeamName });

    /// <summary>
    /// The invariant culture keeps a point in the decimals; a decimal comma would look like one
    /// more separator.
    /// </summary>
    static string LineOf(MatchFixture f) =>
        FormattableString.Invariant(
            $"{f.matchNum}, {f.teamA},{f.teamB},{f.isFinished},{f.teamAPoints},{f.teamBPoints},{f.teamANetRR:F2},{f.teamBNetRR:F2}"
        );

    static string LineOf(PointsTable r) =>
        FormattableString.Invariant($"{r.teamName},{r.played},{r.won},{r.lost},{r.tied},{r.nr},{r.points},{r.netRR:F2}");

    /// <summary>
    /// The new cup has to be in the field first, since the tables reported here are those of the
    /// cup just drawn up.
    /// </summary>
    void GenerateFixtures()
    {
        cup = NewCup();
        cup.GenerateFixtures();
        Report(cup.Tables.SelectMany(table => table.Select(row => row.teamName)));
    }

    void UpdateMyResult()
    {
        // Empty or non-numeric text leaves the cup as it is.
        if (!int.TryParse(cup.Knockout.IsSet ? ipPOMatchNum : ipMatchNum, out int matchNum))
            return;
        if (cup.Knockout.IsSet)
            cup.Knockout.SetMyTeamPlayOffsResult(matchNum, MyTeamName, isWon: true);
        else
            cup.SetMyTeamResult(matchNum, TableAward.Win(1.5f), TableAward.Loss(-1.5f));
        // The lines above only enter the player's result; this call lets the cup move on from it.
        // The listing stays as it was until another button reports.
        cup.UpdateMatchResults();
    }

    // The combined list has the two groups' matches in turn.
    void ShowGroupMatchFixtures(int group) =>
        Report(Schedule.AssignMatchNumbers(cup.Fixtures.Where((_, i) => i % 2 == group)).Select(LineOf));

    // A round is listed once all its teams are known.
    void ShowStageFixtures() =>
        Report(
            cup.Knockout.Fixtures.GroupBy(f => cup.Knockout.Slots[f.matchNum - 1].Round)
                .TakeWhile(round => !round.Any(f => f.Involves(PlayOffsFixture.TBD)))
                .SelectMany(round => round.Select(f => $"{f.matchNum}, {f.teamA},{f.teamB},{f.isFinished},{f.winningTeam}"))
        );

    /// <summary>
    /// The lines are made into an array once, so the screen and the log show the same state even if
    /// the cup changes later.
    /// </summary>
    void Report(IEnumerable<string> lines)
    {
        listing = [.. lines];
        Array.ForEach(listing, Host.Log.Note);
    }
}
