/*
 * Shows the live events as a scrolling list and passes a clicked one to LiveEventsManager. The
 * manager fetches the events, sets Status while it waits or fails, and delivers them through
 * InitData.
 */
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Online.Events;

/// <summary>The list of live events.</summary>
sealed class EventsScrollController : MenuPage
{
    readonly ScrollList list = new("event") { Size = 250, Gap = Space.Near };
    EventCellData[] events = [];

    public FetchStatus Status { get; set; }

    protected override string Title => "LIVE EVENTS";

    LiveEventsManager Manager => Require<LiveEventsManager>();

    public void InitData(EventCellData[] fetched)
    {
        events = fetched;
        // Rows index into events, so the count has to change together with the array.
        list.Count = fetched.Length;
        Status = FetchStatus.Done;
    }

    public override void GoBack() => Manager.LoadHome();

    protected override void DrawContent(Ui ui, Box content)
    {
        if (events.Length == 0)
        {
            if (ui.EmptyList(Status, "NO EVENTS JUST NOW", content))
                Manager.FetchAllEvents();
            return;
        }
        if (ui.Focus.IsNone)
            ui.Focus = ("event", 0);
        foreach (var row in list.Rows(ui, content))
        {
            var cell = events[row.Index];
            // The phase is worked out at each draw, so it can change while the list is on screen.
            ui.Show(new EventCellView(cell, cell.PhaseAt(Time.Calendar()), row.State), row);
            if (row.WasClicked)
                Manager.OnEventSelected(cell);
        }
    }
}
