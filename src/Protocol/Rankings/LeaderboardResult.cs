namespace Zorvanta.Protocol;

/// <summary>The player's own row, and the rows of the best from the first down.</summary>
public sealed class LeaderboardResult
{
    public LeaderdboardPoint mypoint { get; set; } = new();
    public List<LeaderdboardPoint> other_user_point { get; set; } = [];
}
