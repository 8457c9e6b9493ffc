namespace Zorvanta.Protocol;

/// <summary>The live events in the order in which they are shown.</summary>
public sealed class EventsFetchResult
{
    public List<LiveEvent> events_list { get; set; } = [];
}
