namespace Zorvanta.Game.Presentation;

public partial class PlayersExitCutScene
{
    /// <summary>Why everybody leaves the field.</summary>
    public enum ExitType
    {
        Neutral,
        BattingTeamWon,
        BowlingTeamWon,
        Rain,
    }
}
