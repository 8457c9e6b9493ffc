/*
 * Names the source of a knockout team: a table place, read when the bracket is set, or an earlier
 * match, which Knockout.Decide finds by comparing entries by value.
 */
namespace Zorvanta.Game.Tournaments.Rules;

/// <summary>How a team gets into a knockout match.</summary>
abstract record BracketEntry
{
    /// <summary>
    /// Private, so that the cases stay limited to the records nested here.
    /// </summary>
    BracketEntry() { }

    public static BracketEntry InLeague(int place) => new Placed(TableIndex: 0, place);

    public static BracketEntry InGroupA(int place) => new Placed(TableIndex: 0, place);

    public static BracketEntry InGroupB(int place) => new Placed(TableIndex: 1, place);

    /// <param name="Place">Counted from 1.</param>
    public sealed record Placed(int TableIndex, int Place) : BracketEntry;

    public sealed record WinnerOf(int MatchNum) : BracketEntry;

    public sealed record LoserOf(int MatchNum) : BracketEntry;
}
