using SkiaSharp;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Handling;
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
    CurrentEventMatch last = CurrentEventMatch.None;
    int? currentOvers;
    bool hasNewMatches;
    string title = "";

    public FetchStatus Status { get; set; }

    protected override string Title => title;
    protected override SKColor GroundColor => liveEvent.HostFlag.Dusk;

    LiveEventsManager Manager => Require<LiveEventsManager>();

    /// <param name="lastPlayed">The list opens at this match, so that a player who comes from it sees its result.</param>
    public void OpenFor(EventCellData chosen, CurrentEventMatch lastPlayed)
    {
        liveEvent = chosen;
        last = lastPlayed;
        title = chosen.EventName.ToUpperInvariant();
        matches = [];
        Open();
    }

    public void InitData(EventMatchCellData[] fetched)
    {
        matches = fetched;
        list.Count = fetched.Length;
        Status = FetchStatus.Done;
        hasNewMatches = true;
    }

    public override void GoBack() => SwitchTo(Require<EventsScrollController>());

    protected override void OnOpened()
    {
        current = CurrentEventMatch.Read(Host.Preferences);
        currentOvers = new SavedEventMatchChecker().OversInProgress();
    }

    protected override void DrawContent(Ui ui, Box content)
    {
        if (matches.Length == 0)
        {
            if (ui.EmptyList(Status, "THIS EVENT HAS NO MATCHES YET", content))
                Manager.FetchMatchesFromEvent(liveEvent.EventId);
            return;
        }
        var now = Time.Calendar();
        if (hasNewMatches)
            list.Jump(IndexToOpenAt(now));
        if (hasNewMatches || ui.Focus.IsNone)
            ui.Focus = ("match", IndexToOpenAt(now));
        hasNewMatches = false;
        foreach (var row in list.Rows(ui, content))
        {
            var match = matches[row.Index];
            var phase = match.PhaseAt(now);
            ui.Show(ViewOf(match, phase, row.State), row);
            if (phase != EventPhase.Open)
                continue;
            ui.Show(new Countdown((long)(match.ExpiryDate - now).TotalSeconds), EventMatchCellView.CountdownIn(row.Box), row.Seen);
            if (row.WasClicked)
                Manager.OnMatchSelected(match);
        }
    }

    /// <summary>A match in progress shows the length that the player chose, and the prize for it.</summary>
    EventMatchCellView ViewOf(EventMatchCellData match, EventPhase phase, ControlState state) =>
        phase == EventPhase.Open && currentOvers is { } overs && current.Is(match.Sent)
            ? new(match, phase, IsSaved: true, overs, current.Rewards, state)
            : new(match, phase, IsSaved: false, match.Overs, match.RewardCoins, state);

    /// <summary>The match that was played last, or otherwise the first that can be played.</summary>
    int IndexToOpenAt(DateTime now)
    {
        int played = Array.FindIndex(matches, match => last.Is(match.Sent));
        return played >= 0 ? played : Math.Max(0, Array.FindIndex(matches, match => match.PhaseAt(now) == EventPhase.Open));
    }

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
