using Zorvanta.Game.Tournaments.Records;

namespace Zorvanta.Game.Tournaments.Rules;

/// <summary>
/// What a match of the player's is worth in the table and in a knockout. It changes the net run rate by 1 or -1, however clear the result
/// was.
/// </summary>
sealed record PlayedResult(TableAward Mine, TableAward Opponents, bool WinsKnockout)
{
    public static readonly PlayedResult Win = new(TableAward.Win(1), TableAward.Loss(-1), WinsKnockout: true);
    public static readonly PlayedResult Loss = new(TableAward.Loss(-1), TableAward.Win(1), WinsKnockout: false);

    /// <summary>A tied knockout match is lost.</summary>
    public static readonly PlayedResult Tie = new(TableAward.Tie(0.5f), TableAward.Tie(0.5f), WinsKnockout: false);
}
