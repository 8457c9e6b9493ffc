namespace Zorvanta.Protocol;

/// <summary>The answer with a ranking.</summary>
public sealed class LeaderboardResponse : ServerAnswer<LeaderboardResult>;
