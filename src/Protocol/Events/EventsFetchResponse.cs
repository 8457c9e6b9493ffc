namespace Zorvanta.Protocol;

/// <summary>The answer with the live events.</summary>
public sealed class EventsFetchResponse : ServerAnswer<EventsFetchResult>;
