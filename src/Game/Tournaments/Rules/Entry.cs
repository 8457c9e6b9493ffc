namespace Zorvanta.Game.Tournaments.Rules;

/// <summary>How a team gets into a knockout match.</summary>
abstract record Entry
{
    Entry() { }

    /// <summary>By its place in a table, counted from 1.</summary>
    public sealed record Seed(int Place, int Group = 0) : Entry;

    public sealed record WinnerOf(int MatchNum) : Entry;

    public sealed record LoserOf(int MatchNum) : Entry;
}
