using SkiaSharp;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Online.Events;

/// <summary>The matches of one live event, each with its state and, while it is open, its countdown.</summary>
sealed class EventMatchScrollController : MenuPage
{
    readonly ScrollList list = new("match") { Size = 200, Gap = Space.Near };
    EventCellData liveEvent = null!;
    EventMatchCellData[] matches = [];
    CurrentEventMatch current = CurrentEventMatch.None;
    string title = "";

    public FetchStatus Status { get; set; }

    protected override string Title => title;
    protected override SKColor GroundColor => liveEvent.HostFlag.Dusk;

    LiveEventsManager Manager => Require<LiveEventsManager>();

    public void OpenFor(EventCellData chosen)
    {
        (liveEvent, title, matches) = (chosen, chosen.EventName.ToUpperInvariant(), []);
        Open();
    }

    public void InitData(EventMatchCellData[] fetched)
    {
        matches = fetched;
        list.Count = fetched.Length;
        Status = FetchStatus.Done;
        list.Jump(0);
    }

    public override void GoBack() => SwitchTo(Require<EventsScrollController>());

    protected override void OnOpened() => current = CurrentEventMatch.Stored;

    protected override void DrawContent(Ui ui, Box content)
    {
        if (matches.Length == 0)
        {
            if (ui.EmptyList(Status, "THIS EVENT HAS NO MATCHES YET", content))
                Manager.FetchMatchesFromEvent(liveEvent.EventId);
            return;
        }
        var now = Time.Calendar();
        if (ui.Focus.IsNone)
            ui.Focus = ("match", FirstOpen(now));
        foreach (var row in list.Rows(ui, content))
        {
            var match = matches[row.Index];
            var phase = match.PhaseAt(now);
            ui.Show(new EventMatchCellView(match, phase, current.Is(match.Sent), row.State), row);
            if (phase != EventPhase.Open)
                continue;
            ui.Show(new Countdown((long)(match.ExpiryDate - now).TotalSeconds), EventMatchCellView.CountdownIn(row.Box), row.Seen);
            if (row.WasClicked)
                Manager.OnMatchSelected(match);
        }
    }

    int FirstOpen(DateTime now) => Math.Max(0, Array.FindIndex(matches, match => match.PhaseAt(now) == EventPhase.Open));

    /// <summary>A look of its own, so that the row around it isn't painted anew every second.</summary>
    readonly record struct Countdown(long Seconds) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            var left = TimeSpan.FromSeconds(Seconds);
            canvas.Write(
                EventDates.TimeLeft(left),
                width / 2,
                height / 2,
                Face.Row,
                left.Days == 0 ? Tone.Coin : Tone.Chalk,
                Align.Center,
                width
            );
        }
    }
}
