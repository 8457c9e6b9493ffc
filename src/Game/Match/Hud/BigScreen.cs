using Zorvanta.Game.Art.Grounds;
using Zorvanta.Game.Match.Looks;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Match.Hud;

/// <summary>Brings the score to the big screens of the ground. They are painted on another core, once a change.</summary>
public sealed class BigScreen : Component
{
    ScorePanel? strip;
    Task<PictureData>? painting;
    (string Score, string Overs, string Striker, string Note) shown;

    protected override void OnStart() => strip = Host.Scenes.Find<ScorePanel>();

    protected override void OnFrame()
    {
        if (painting is { IsCompletedSuccessfully: true }) Host.View.BigScreen = painting.Result;
        if (painting is { IsCompleted: false } || strip == null || strip.Flag.Length == 0 || !Host.HasWindow) return;
        var now = (strip.RunsWickets, strip.OversBalls, strip.Batsman1.Name, strip.IsSecondInnings ? strip.Target : strip.CurrentRunRate);
        painting = null;
        if (now == shown) return;
        shown = now;
        Paint(strip, now.Item4);
    }

    void Paint(ScorePanel strip, string note)
    {
        var team = TeamBadge.Of(Host, strip.Flag);
        var (first, second) = (strip.Batsman1, strip.Batsman2);
        int brackets = strip.OversBalls.IndexOf('(');
        var lines = new ScoreLines(team.Id, strip.RunsWickets, brackets < 0 ? strip.OversBalls : strip.OversBalls[..brackets],
            Initials.Of(first.Name), first.Runs, Initials.Of(second.Name), second.Runs, note);
        var color = new Rgba(team.First.Red, team.First.Green, team.First.Blue);
        painting = Task.Run(() => ScoreScreen.Paint(lines, color));
    }
}
