/*
 * Turns the server's texts for a live event into typed values, and derives the event's phase from
 * its two dates.
 */
using Zorvanta.Game.Foundation.Files;
using Zorvanta.Game.Screens;
using Zorvanta.Platform;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Online.Events;

sealed record EventCellData(string EventId, string EventName, DateTime StartDate, DateTime EndDate, int TotalMatches, TeamBadge HostFlag)
{
    public static EventCellData Of(Host host, LiveEvent sent) =>
        new(
            sent.event_id,
            sent.event_name,
            EventDates.Day(sent.event_start_date),
            EventDates.Day(sent.event_end_date),
            Wire.Number(sent.total_matches),
            TeamBadge.Of(host, $"odi/{SafeName.Of(sent.host_team_id)}")
        );

    /// <summary>
    /// Whole days are compared and both ends count: an event from 3 to 5 May is open until midnight
    /// after the 5th. An unreadable end date lies in the distant past, so the event is expired.
    /// </summary>
    public EventPhase PhaseAt(DateTime now) =>
        now.Date > EndDate ? EventPhase.Expired
        : now.Date < StartDate ? EventPhase.YetToOpen
        : EventPhase.Open;
}
