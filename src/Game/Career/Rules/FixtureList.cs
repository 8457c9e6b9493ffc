using Zorvanta.Game.Foundation.Files;

namespace Zorvanta.Game.Career.Rules;

/// <summary>
/// The fixtures of a stage's tournament, one for each of its match types. They are stored as "COLK_1:VIBV_2:THUB_0:TBD_0:".
/// </summary>
sealed class FixtureList(IReadOnlyList<Fixture> entries)
{
    public IReadOnlyList<Fixture> Entries => entries;

    /// <summary>The index of the first fixture that hasn't been played, or -1.</summary>
    public int NextIndex => entries.ToList().FindIndex(static fixture => fixture.Result == FixtureResult.NotPlayed);

    public static FixtureList Parse(string text) =>
        new([
            .. from entry in text.Split(':')
            let parts = entry.Split('_')
            where parts.Length == 2
            select new Fixture(parts[0], (FixtureResult)StoredNumber.Parse(parts[1])),
        ]);

    /// <summary>All matches of a series are against the first side that is drawn.</summary>
    public static FixtureList GenerateFixturesForSeries(CareerStage stage, string myTeamId) =>
        new([.. Enumerable.Repeat(new Fixture(Draw(stage, myTeamId).First()), stage.AllMatchTypes.Length)]);

    /// <summary>The league's opponents are drawn now, and those of the knockout matches when their turn comes.</summary>
    public static FixtureList GenerateLeagueFixturesForTournament(CareerStage stage, string myTeamId)
    {
        var league = Draw(stage, myTeamId).Take(stage.LeagueMatchesCount);
        var opponents = league.Concat(Enumerable.Repeat(Fixture.Undecided, stage.AllMatchTypes.Length));
        return new([.. opponents.Take(stage.AllMatchTypes.Length).Select(static opponent => new Fixture(opponent))]);
    }

    /// <summary>A side qualifies from the league, or wins a series, if it wins at least half of those matches.</summary>
    public TournamentStanding StateIn(CareerStage stage)
    {
        if (!stage.IsTournamentStage)
            return TournamentStanding.Open;
        foreach (var (fixture, type) in entries.Zip(stage.AllMatchTypes))
        {
            if (fixture.Result == FixtureResult.Lost && MatchTypes.IsKnockout(type))
                return MatchTypes.IsEarlyKnockout(type) ? TournamentStanding.KnockedOut : TournamentStanding.Finished;
            if (fixture.Result == FixtureResult.Won && MatchTypes.IsFinal(type))
                return TournamentStanding.Finished;
        }
        int league = stage.LeagueMatchesCount;
        if (entries.Count(static fixture => fixture.Result != FixtureResult.NotPlayed) != league)
            return TournamentStanding.Open;
        if (entries.Take(league).Count(static fixture => fixture.Result == FixtureResult.Won) * 2 < league)
            return TournamentStanding.KnockedOut;
        return stage.IsSeriesStage ? TournamentStanding.Finished : TournamentStanding.Open;
    }

    /// <summary>The list with the next fixture replaced, because its opponent has been drawn or it has a result.</summary>
    public FixtureList WithNext(Fixture fixture)
    {
        int next = NextIndex;
        return new([.. entries.Select((entry, place) => place == next ? fixture : entry)]);
    }

    /// <summary>Whether the team is in the three fixtures before the last. It then isn't drawn for a knockout match.</summary>
    public bool IsWithinLastTwoOpponent(string teamId) => entries.SkipLast(1).TakeLast(3).Any(fixture => fixture.Opponent == teamId);

    public override string ToString() => string.Concat(entries.Select(static fixture => $"{fixture.Opponent}_{(int)fixture.Result}:"));

    static IEnumerable<string> Draw(CareerStage stage, string myTeamId) =>
        OpponentDraw.ShuffleTeams(TeamTypes.Teams(stage.TeamType)).Where(team => team != myTeamId);
}
