using Zorvanta.Game.Art.Grounds;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Match.Stadium;

/// <summary>Keeps the screens of the stadium in step with the score strip. They are painted on another core.</summary>
public sealed class BigScreens : Component
{
    ScorePanel? panel;
    (string Team, string Score, string Overs, string Striker, string StrikerRuns, string Partner, string PartnerRuns) shown;
    Task<PictureData>? painting;

    protected override void OnStart() => panel = Host.HasWindow ? Host.Scenes.Find<ScorePanel>() : null;

    protected override void OnFrame()
    {
        if (panel == null)
            return;
        if (painting is { IsCompletedSuccessfully: true })
            (Host.View.BigScreen, painting) = (painting.Result, null);
        var (first, second) = (panel.Batsman1, panel.Batsman2);
        var now = (panel.Team, panel.RunsWickets, panel.Played, first.Name, first.Runs, second.Name, second.Runs);
        if (painting != null || shown == now)
            return;
        shown = now;
        string note = panel.IsSecondInnings ? panel.Target : panel.CurrentRunRate;
        var lines = new ScoreLines(
            panel.Team,
            panel.RunsWickets,
            panel.Played,
            Initials.Of(first.Name),
            first.Runs,
            Initials.Of(second.Name),
            second.Runs,
            note
        );
        Paint(lines);
    }

    void Paint(ScoreLines lines)
    {
        var color = Host.View.Crowd.Home;
        painting = Task.Run(() => ScoreScreen.Paint(lines, color));
    }

    protected override void OnDestroy() => Host.View.BigScreen = null;
}
