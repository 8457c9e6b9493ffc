namespace Zorvanta.Game.Match.Rules.Results;

/// <summary>A match as the records keep it.</summary>
/// <param name="Id">Stays the same when the match is resumed, so that a record can tell whether it has this match already.</param>
/// <param name="Result">For the human player.</param>
/// <param name="WinnerId">After a tie, the side of the best batsman.</param>
/// <param name="Totals">Of the human player's side.</param>
sealed record FinishedMatch(string Id, PlayerResult Result, string WinnerId, MatchTotals Totals)
{
    public bool IsWon => Result == PlayerResult.Win;
}
