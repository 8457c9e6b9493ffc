using Zorvanta.Game.Tournaments.Records;

namespace Zorvanta.Game.Tournaments.Rules;

/// <summary>One tournament from its draw to its final. It works on its record alone, and knows no file, preference or screen.</summary>
sealed class Tournament
{
    const string NationalTeams = "ODI";

    readonly List<PointsTable>[] tables;

    public Tournament(TournamentRules rules, TournamentState.State state)
    {
        Rules = rules;
        State = state;
        bool hasGroups = rules.GroupCount > 1;
        tables =
            rules.IsSeries ? []
            : hasGroups ? [state.groupA_points_table, state.groupB_points_table]
            : [state.points_table];
        Knockout = new(rules.Bracket, hasGroups ? state.stage_fixtures : state.playoffs_fixtures, namesLosers: !hasGroups);
    }

    public TournamentRules Rules { get; }

    public TournamentState.State State { get; }

    public Knockout Knockout { get; }

    public string MyTeamName => State.player_team_id;

    public IReadOnlyList<MatchFixture> Fixtures => State.match_fixtures;

    /// <summary>A table for each group, in the order in which it was last ranked.</summary>
    public IReadOnlyList<IReadOnlyList<PointsTable>> Tables => tables;

    /// <summary>Matches are decided in order, so the last one tells.</summary>
    public bool IsLeagueMatchesOver => Fixtures is [.., { isFinished: true }];

    /// <summary>The match that the player plays next; null if he has none left.</summary>
    public IFixture? CurrentMatch => IsLeagueMatchesOver ? Knockout.Fixtures.NextOf(MyTeamName) : Fixtures.NextOf(MyTeamName);

    /// <summary>Whether the player's next match is the final, or the last of a series.</summary>
    public bool IsFinalNext =>
        CurrentMatch switch
        {
            null => false,
            { matchNum: var next } when Rules.IsSeries => next == Fixtures.Count,
            { matchNum: var next } => IsLeagueMatchesOver && next == Rules.Bracket.Length,
        };

    /// <summary>Null until the last match is over. A series is played to its end even if it is decided.</summary>
    public TournamentOutcome? Outcome => Rules.IsSeries && IsLeagueMatchesOver ? SeriesScore.Of(Fixtures).Outcome : Knockout.Outcome;

    /// <summary>The type under which the squads know a team of this tournament.</summary>
    public string TeamTypeOf(string team)
    {
        if (!Rules.IsSeries)
            return Rules.TeamsFor(MyTeamName).TeamType;
        return (team == MyTeamName ? State.player_team_type : State.oppo_team_type) ?? NationalTeams;
    }

    /// <summary>Draws the teams, and sets up their matches and empty tables.</summary>
    public void GenerateFixtures()
    {
        if (Rules.IsSeries)
        {
            var match = new MatchFixture { teamA = MyTeamName, teamB = State.oppo_team_id! };
            State.match_fixtures = Schedule.AssignMatchNumbers(Enumerable.Repeat(match, State.total_matches));
            return;
        }
        var groups = Schedule.ShuffleTeams(Rules.TeamsFor(MyTeamName), MyTeamName);
        State.match_fixtures = Schedule.CombineMatchFixtures([.. groups.Select(Rules.ListMatches)]);
        foreach (var (table, teams) in tables.Zip(groups))
            table.AddRange(teams.Select(team => new PointsTable { teamName = team }));
    }

    /// <summary>Plays the other teams' matches up to the player's next one, through the end of the league and into the bracket.</summary>
    public void UpdateMatchResults()
    {
        var fixtures = State.match_fixtures;
        foreach (var fixture in fixtures.FindAll(f => !f.isFinished).TakeWhile(f => !f.Involves(MyTeamName)))
            fixtures[fixture.matchNum - 1] = AutoResults.Play(fixture, Rules.StrongInGroups);
        foreach (var table in tables)
            Standings.UpdatePointsTable(table, fixtures);

        if (IsLeagueMatchesOver && !Knockout.IsSet)
        {
            Array.ForEach(tables, Standings.Rank);
            Knockout.SetPlayOffsRound(tables);
        }
        Knockout.UpdatePlayOffsMatchResults(MyTeamName, Rules.StrongInKnockouts);
    }

    public List<MatchFixture> GetMyMatches() => [.. Fixtures.Where(fixture => fixture.Involves(MyTeamName))];

    /// <summary>Ranks a group's table. The ranked order is kept, and so breaks the next tie.</summary>
    public IReadOnlyList<PointsTable> GetPointTable(int group = 0)
    {
        Standings.Rank(tables[group]);
        return tables[group];
    }

    /// <summary>
    /// Ranks the tables, and returns the player's row and its place, counted from 1. The place is 0 if he is in no table.
    /// </summary>
    public (int Place, PointsTable Row) RankMyTeam() =>
        Enumerable
            .Range(0, tables.Length)
            .SelectMany(group => GetPointTable(group).Select((row, i) => (i + 1, row)))
            .FirstOrDefault(standing => standing.row.teamName == MyTeamName);

    /// <summary>
    /// Finishes the league match with that number, if there is one. If the player isn't in it, neither side gets anything.
    /// </summary>
    public void SetMyTeamResult(int matchNum, TableAward mine, TableAward opponents)
    {
        int index = State.match_fixtures.FindIndex(f => f.matchNum == matchNum);
        if (index < 0)
            return;
        var fixture = State.match_fixtures[index];
        State.match_fixtures[index] =
            fixture.teamB == MyTeamName ? fixture.Finished(opponents, mine)
            : fixture.teamA == MyTeamName ? fixture.Finished(mine, opponents)
            : fixture.Finished(default, default);
    }
}
