namespace Zorvanta.Server.Storage.Tables;

/// <summary>The result of a live event's match for one account. Only the first result counts.</summary>
sealed class EventResult
{
    public long AccountId { get; set; }
    public required string EventId { get; set; }
    public int MatchNumber { get; set; }
    public required string SelectedTeam { get; set; }
    public required string WinningTeam { get; set; }

    public bool Tells(InsertMatchResult result) => (SelectedTeam, WinningTeam) == (result.selected_team_id, result.winning_team_id);
}
