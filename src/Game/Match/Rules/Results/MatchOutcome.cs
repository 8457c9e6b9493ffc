using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Presentation.CutScenes;

namespace Zorvanta.Game.Match.Rules.Results;

/// <summary>How a match has ended.</summary>
/// <param name="Result">For the human player.</param>
/// <param name="Text">Who has won, and by how much.</param>
/// <param name="Winner">After a tie, the side of the best batsman.</param>
/// <param name="Best">The card of the man of the match.</param>
sealed record MatchOutcome(
    PlayerResult Result,
    string Text,
    XMLGamePlayers.Team Winner,
    BatsmanScore Best,
    PlayersExitCutScene.ExitType Exit,
    Comment Comment
)
{
    public XMLGamePlayers.Player BestPlayer => Winner.players.Find(player => player.id == Best.id);

    /// <summary>His runs and balls, such as "54* (32)".</summary>
    public string Deeds => $"{Best.runs}{(Best.isOut ? "" : "*")} ({Best.balls})";
}
