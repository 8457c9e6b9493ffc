namespace Zorvanta.Game.Tournaments.Rules;

/// <summary>How a team gets into a knockout match.</summary>
abstract record BracketEntry
{
    BracketEntry() { }

    public sealed record Seed(int Place, int Group = 0) : BracketEntry;

    public sealed record WinnerOf(int MatchNum) : BracketEntry;

    public sealed record LoserOf(int MatchNum) : BracketEntry;
}
