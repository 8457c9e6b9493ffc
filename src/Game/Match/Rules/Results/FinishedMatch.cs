namespace Zorvanta.Game.Match.Rules.Results;

/// <summary>A match as it goes into the books.</summary>
/// <param name="Id">The same after every resume: a record that holds it has this match already.</param>
/// <param name="Result">For the human player.</param>
/// <param name="WinnerId">After a tie, the side of the best batsman.</param>
/// <param name="Totals">Of the human player's side.</param>
sealed record FinishedMatch(string Id, PlayerResult Result, string WinnerId, MatchTotals Totals)
{
    public bool IsWon => Result == PlayerResult.Win;
}
