/*
 * Decides whether a loaded tournament has the shape that its rules call for. Fits tests overs,
 * difficulty and numbering first, then takes the series or the league branch, and a league's
 * bracket is looked at only once it is set. TournamentStateSaver treats a record that fails as a
 * missing file, so a rule added here also turns away tournaments saved earlier that break it.
 */
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Tournaments.Records;
using Zorvanta.Game.Tournaments.Rules;

namespace Zorvanta.Game.Tournaments.Saving;

/// <summary>Checks whether a tournament from the disk can be played on. The rules use its numbers as indexes in its lists.</summary>
static class TournamentCheck
{
    const int MostOvers = 50;

    public static bool Fits(Tournament tournament) =>
        tournament.State is { total_overs: > 0 and <= MostOvers, difficulty_level: >= GameData.DIFF_EASY and <= GameData.DIFF_HARD }
        && IsNumbered(tournament.Fixtures)
        && IsNumbered(tournament.Knockout.Fixtures)
        && (tournament.Rules.IsSeries ? SeriesFits(tournament) : LeagueFits(tournament));

    /// <summary>
    /// Match numbers must run 1, 2, 3 in list order, because FixtureReference looks for match n at
    /// index n - 1. An empty list passes.
    /// </summary>
    static bool IsNumbered<T>(IReadOnlyList<T> fixtures)
        where T : IFixture => fixtures.Index().All(entry => entry.Item.matchNum == entry.Index + 1);

    /// <summary>
    /// A missing opponent fails at the pattern, while a missing team type is accepted.
    /// </summary>
    static bool SeriesFits(Tournament series) =>
        series.State is { total_matches: > 0, oppo_team_id: { } opponent } state
        && series.Fixtures.Count == state.total_matches
        && series.Fixtures.All(fixture => fixture.teamA == series.MyTeamName && fixture.teamB == opponent)
        && new[] { state.player_team_type, state.oppo_team_type }.All(type => type == null || GameData.TeamTypes.ContainsKey(type))
        && !series.Knockout.IsSet;

    static bool LeagueFits(Tournament league)
    {
        var teamSet = league.Rules.TeamsFor(league.MyTeamName);
        var teams = league.Tables.SelectMany(table => table.Select(row => row.teamName)).ToHashSet();
        // A guest is in no set but takes a place in one, so the player's team is let through by
        // name and the number of distinct teams must still agree. Two groups of 4 need 8 teams,
        // two tables of 4 rows and 6 + 6 = 12 fixtures.
        return teams.All(team => teamSet.Contains(team) || team == league.MyTeamName)
            && teams.Count == teamSet.Groups.Sum(group => group.Length)
            && league.Tables.Select(table => table.Count).SequenceEqual(teamSet.Groups.Select(group => group.Length))
            && league.Fixtures.Count == teamSet.Groups.Sum(group => group.Length * (group.Length - 1) / 2)
            && league.Fixtures.All(fixture => teams.Contains(fixture.teamA) && teams.Contains(fixture.teamB))
            && (!league.Knockout.IsSet || BracketFits(league, teams));
    }

    static bool BracketFits(Tournament league, HashSet<string> teams)
    {
        // A bracket place may still be open, so TBD counts as known.
        bool IsKnown(string team) => team == PlayOffsFixture.TBD || teams.Contains(team);

        var fixtures = league.Knockout.Fixtures;
        // A bracket before the last league match is refused, and so is a finished match whose
        // winner didn't play in it.
        return league.IsLeagueMatchesOver
            && fixtures.Count == league.Rules.Bracket.Length
            && fixtures.All(f => IsKnown(f.teamA) && IsKnown(f.teamB) && (!f.isFinished || f.Involves(f.winningTeam)));
    }
}
