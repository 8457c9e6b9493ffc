namespace Zorvanta.Server.Events;

/// <summary>A live event from events.json.</summary>
/// <param name="Host">The id of the national team whose flag the event has.</param>
/// <param name="EveryDays">The event is repeated after this many days, or never if it is 0.</param>
sealed record EventPlan(string Id, string Name, string Host, DateOnly Start, int Days, IReadOnlyList<MatchPlan> Matches, int EveryDays = 0);
