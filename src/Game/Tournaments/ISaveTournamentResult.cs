namespace Zorvanta.Game.Tournaments;

/// <summary>
/// Writes the player's result into the saved tournament of one match format, at once. The match scene holds one for each kind.
/// </summary>
public interface ISaveTournamentResult
{
    int MatchFormat { get; }

    void UpdateMyWin();
    void UpdateMyLose();
    void UpdateMyTie();
}
