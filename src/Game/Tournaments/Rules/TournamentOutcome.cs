namespace Zorvanta.Game.Tournaments.Rules;

/// <summary>How a tournament ended.</summary>
/// <param name="IsShared">A series ended level; the player's team is then named first.</param>
sealed record TournamentOutcome(string Winner, string RunnerUp, bool IsShared = false)
{
    /// <summary>The whole prize for the winner, half of it for the other finalist or a shared cup, nothing for the rest.</summary>
    public int ShareOf(string team, int prize) =>
        team == Winner && !IsShared ? prize
        : team == Winner || team == RunnerUp ? prize / 2
        : 0;
}
