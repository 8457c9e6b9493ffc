namespace Zorvanta.Protocol;

/// <summary>The matches of a live event in the order in which they are shown.</summary>
public sealed class MatchFetchResult
{
    public List<LiveMatches> matches_list { get; set; } = [];
}
