namespace Zorvanta.Protocol;

/// <summary>The answer with the matches of a live event.</summary>
public sealed class MatchFetchResponse : ServerAnswer<MatchFetchResult>;
