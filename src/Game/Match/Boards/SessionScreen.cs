using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Match.Boards;

/// <summary>How the match stands, shown for some seconds between the innings and when rain stops play.</summary>
public sealed partial class SessionScreen : Component
{
    public delegate void CALLBACK();

    // One for each innings played, the first first.
    readonly List<InningsSummary> summaries = [];

    CALLBACK? callback;
    double due;

    public bool IsShown { get; private set; }
    public string InningsInfo { get; private set; } = "";
    public string SessionInfo { get; private set; } = "";

    /// <summary>Whole seconds until it closes.</summary>
    public int TimeLeft { get; private set; }

    public void Reset() => summaries.Clear();

    public void SetInningsInfo(string text) => InningsInfo = text;

    public void SetSessionInfo(string text) => SessionInfo = text;

    public void BuildSummaryPanel(InningsSummary summary) => summaries.Add(summary);

    public void Show(float waitTime, CALLBACK closed)
    {
        (IsShown, callback, due) = (true, closed, Time.Now + waitTime);
        TimeLeft = (int)MathF.Ceiling(waitTime);
    }

    /// <summary>Closes it before its time.</summary>
    public void Skip() => due = 0;

    protected override void OnFrame()
    {
        if (!IsShown)
            return;
        TimeLeft = (int)Math.Ceiling(due - Time.Now);
        if (TimeLeft > 0)
            return;
        IsShown = false;
        callback?.Invoke();
    }

    /// <summary>An innings in short, with its best batsmen and bowlers as names and figures.</summary>
    public sealed record InningsSummary(
        string TeamInfo,
        string Flag,
        string ScoreInfo,
        (string Name, string Data)[] Batsmen,
        (string Name, string Data)[] Bowlers
    );
}
