namespace Zorvanta.Server.Events;

/// <summary>Lists the editions of the events around a date.</summary>
sealed class EventCalendar(IReadOnlyList<EventPlan> plans)
{
    // An edition is listed from a week before it to a week after it, so that a match that was begun in time can be finished later.
    const int DaysListed = 7;

    const int DaysRemembered = 366;

    /// <summary>Open editions first, then future ones, and then those that are over.</summary>
    public IEnumerable<EventEdition> ListedOn(DateOnly today) =>
        Between(today.AddDays(-DaysListed), today.AddDays(DaysListed))
            .OrderBy(edition => edition.End < today)
            .ThenBy(edition => edition.Start);

    public EventEdition? Find(string id, DateOnly today) =>
        Between(today.AddDays(-DaysRemembered), today.AddDays(DaysListed)).FirstOrDefault(edition => edition.Id == id);

    IEnumerable<EventEdition> Between(DateOnly first, DateOnly last) =>
        plans.SelectMany(plan => Editions(plan, first, last)).Where(edition => edition.End >= first && edition.Start <= last);

    static IEnumerable<EventEdition> Editions(EventPlan plan, DateOnly first, DateOnly last)
    {
        if (plan.EveryDays <= 0)
        {
            yield return new(plan, plan.Start);
            yield break;
        }
        int editionsBefore = Math.Max(0, (first.DayNumber - plan.Days - plan.Start.DayNumber) / plan.EveryDays);
        for (var start = plan.Start.AddDays(editionsBefore * plan.EveryDays); start <= last; start = start.AddDays(plan.EveryDays))
            yield return new(plan, start);
    }
}
