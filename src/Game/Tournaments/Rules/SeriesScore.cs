using Zorvanta.Game.Tournaments.Records;

namespace Zorvanta.Game.Tournaments.Rules;

/// <summary>The wins of both sides of a series, up to the first match that hasn't been played. A tie counts for neither.</summary>
sealed record SeriesScore(string Player, string Opponent, int Wins, int Losses)
{
    public static SeriesScore Of(IReadOnlyList<MatchFixture> fixtures)
    {
        string player = fixtures[0].teamA;
        string opponent = fixtures[0].teamB;
        var winners = fixtures.TakeWhile(fixture => fixture.isFinished).Select(fixture => fixture.Winner).ToList();
        return new(player, opponent, winners.Count(team => team == player), winners.Count(team => team == opponent));
    }

    public string Text =>
        (Wins - Losses) switch
        {
            > 0 => $"{Player} lead the series {Wins} - {Losses}",
            < 0 => $"{Opponent} lead the series {Losses} - {Wins}",
            _ => $"Series Level {Wins} - {Wins}",
        };

    /// <summary>How the series ends if this score stands.</summary>
    public TournamentOutcome Outcome => Losses > Wins ? new(Opponent, Player) : new(Player, Opponent, IsShared: Wins == Losses);
}
