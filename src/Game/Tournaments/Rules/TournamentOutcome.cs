namespace Zorvanta.Game.Tournaments.Rules;

/// <summary>How a tournament ended.</summary>
/// <param name="IsShared">Whether a series ended level. The player's team is then named first.</param>
sealed record TournamentOutcome(string Winner, string RunnerUp, bool IsShared = false)
{
    /// <summary>The whole prize for the winner, half of it for the other finalist or for a shared cup, and nothing for the rest.</summary>
    public int ShareOf(string team, int prize) =>
        team == Winner && !IsShared ? prize
        : team == Winner || team == RunnerUp ? prize / 2
        : 0;
}
