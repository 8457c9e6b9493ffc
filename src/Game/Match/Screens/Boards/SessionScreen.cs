/*
 * Shows the innings summaries over a countdown in whole seconds, then closes and calls back. The
 * caller sets the texts, IsLast and at least one summary before Show, because Show composes the
 * first countdown text at once and Draw reads the last summary. CountDown books its own next step
 * until it reaches zero, then leaves through Skip, the same way out as the button and GoBack.
 */
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Screens;

namespace Zorvanta.Game.Match.Screens.Boards;

/// <summary>The state of the match, shown for some seconds between the innings and when rain stops play.</summary>
sealed class SessionScreen() : Screen(ScreenLayer.Panel)
{
    /// <summary>Called when the screen has closed.</summary>
    public delegate void CALLBACK();

    readonly List<InningsSummary> summaries = [];

    CALLBACK? callback;
    string title = "";
    string countdown = "";

    public string InningsInfo { get; private set; } = "";
    public string SessionInfo { get; private set; } = "";

    /// <summary>Whether the match is over, so that no play follows.</summary>
    public bool IsLast { get; set; }

    public int TimeLeft { get; private set; }

    /// <summary>
    /// Empties the summaries alone: the texts, IsLast and the callback keep their values until they
    /// are set again.
    /// </summary>
    public void Reset() => summaries.Clear();

    public void SetInningsInfo(string text) => InningsInfo = text;

    public void SetSessionInfo(string text)
    {
        SessionInfo = text;
        title = text.ToUpperInvariant();
    }

    public void BuildSummaryPanel(InningsSummary summary) => summaries.Add(summary);

    public void Show(float waitTime, CALLBACK closed)
    {
        // Stored before the countdown starts, since a wait of zero or less reaches Skip within
        // this very call. A wait of 2.3 is rounded up and counts 3, 2, 1, 0.
        callback = closed;
        Open();
        CountDown((int)MathF.Ceiling(waitTime));
    }

    public void Skip()
    {
        // A screen that isn't open has nothing to end, so a late press doesn't invoke the callback
        // again.
        if (!IsOpen)
            return;
        // The step still booked would otherwise go on counting into the next showing.
        CancelCalls();
        Close();
        callback?.Invoke();
    }

    public override void GoBack() => Skip();

    protected override void Draw(Ui ui)
    {
        ui.Ground(TeamBadge.Of(Host, summaries[^1].Flag).Dusk);
        ui.Header(title, InningsInfo, width: Layout.Title.Width);
        for (int i = 0; i < summaries.Count; i++)
        {
            var innings = summaries[i];
            var box = Layout.Content.Row(i, summaries.Count, Space.Gap);
            using (Enter(3 * i, from: 200))
                ui.Show(new SummaryLook(innings, TeamBadge.Of(Host, innings.Flag)), box);
        }
        ui.Write(countdown, Layout.Foot, Face.Row, Tone.Muted);
        if (ui.NextButton("CONTINUE"))
            Skip();
    }

    void CountDown(int seconds)
    {
        TimeLeft = seconds;
        countdown = IsLast ? $"{seconds} seconds.." : $"Play goes on in {seconds} seconds..";
        if (seconds > 0)
            After(1, () => CountDown(seconds - 1));
        else
            Skip();
    }

    /// <summary>The score of an innings, with its best batsmen and bowlers.</summary>
    public sealed record InningsSummary(
        string TeamInfo,
        string Flag,
        string ScoreInfo,
        (string Name, string Data)[] Batsmen,
        (string Name, string Data)[] Bowlers
    );
}
