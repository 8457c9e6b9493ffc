namespace Zorvanta.Server.Events;

/// <summary>A live event as events.json tells it.</summary>
/// <param name="Host">The id of a national team, whose flag the event flies.</param>
/// <param name="EveryDays">It comes again after so many days; 0 for never.</param>
sealed record EventPlan(string Id, string Name, string Host, DateOnly Start, int Days, IReadOnlyList<MatchPlan> Matches, int EveryDays = 0);
