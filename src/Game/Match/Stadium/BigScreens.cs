using Zorvanta.Game.Art.Grounds;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Match.Stadium;

/// <summary>Keeps the screens of the stadium in step with the score strip. They are painted on another core.</summary>
public sealed class BigScreens : Component
{
    ScorePanel? panel;
    ScoreLines? shown;
    Task<PictureData>? painting;

    protected override void OnStart() => panel = Host.HasWindow ? Host.Scenes.Find<ScorePanel>() : null;

    protected override void OnFrame()
    {
        if (panel == null) return;
        if (painting is { IsCompletedSuccessfully: true }) (Host.View.BigScreen, painting) = (painting.Result, null);
        if (painting != null || IsShown(panel)) return;
        string note = panel.IsSecondInnings ? panel.Target : panel.CurrentRunRate;
        var lines = shown = new ScoreLines(panel.Team, panel.RunsWickets, panel.OversBalls, panel.Batsman1.Name, panel.Batsman1.Runs, panel.Batsman2.Name, panel.Batsman2.Runs, note);
        var color = Host.View.Crowd.Home;
        painting = Task.Run(() => ScoreScreen.Paint(lines, color));
    }

    protected override void OnDestroy() => Host.View.BigScreen = null;

    bool IsShown(ScorePanel now) => shown != null && shown.Score == now.RunsWickets && shown.Overs == now.OversBalls && shown.Team == now.Team
        && shown.Striker == now.Batsman1.Name && shown.StrikerRuns == now.Batsman1.Runs && shown.Partner == now.Batsman2.Name && shown.PartnerRuns == now.Batsman2.Runs;
}
