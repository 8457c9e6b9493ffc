/*
 * Mirrors the score strip onto the ground's big screens. On each frame OnFrame first collects a
 * finished painting and then compares four strings from the strip with those last sent. On a
 * change it starts one background painting, of the score if the strip has a flag, otherwise of the
 * two sides. The picture reaches the view only on a later frame, so the view is touched from
 * OnFrame alone.
 */
using Zorvanta.Game.Art.Grounds;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Match.Looks;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Match.Hud;

/// <summary>
/// Brings the score to the big screens of the ground, and before the first ball the two sides. They are painted on another core,
/// once a change.
/// </summary>
public sealed class BigScreen : Component
{
    ScorePanel strip = null!;
    Task<PictureData>? painting;
    (string Score, string Overs, string Striker, string Note) shown;

    protected override void OnStart() => strip = Host.Scenes.Find<ScorePanel>()!;

    protected override void OnFrame()
    {
        // While a painting runs, changes wait; the comparison afterwards sees just the newest
        // values.
        if (!Host.HasWindow || painting is { IsCompleted: false }) return;
        if (painting is { IsCompletedSuccessfully: true }) Host.View.BigScreen = painting.Result;
        painting = null;
        var now = (strip.RunsWickets, strip.OversBalls, strip.Batsman1.Name, strip.IsSecondInnings ? strip.Target : strip.CurrentRunRate);
        if (now == shown) return;
        shown = now;
        if (strip.Flag.Length > 0) Paint(TeamBadge.Of(Host, strip.Flag), Score(now.Item4));
        else if (Host.Scenes.Find<XMLGamePlayers>() is { } players) Welcome(players.GetMyCurrentTeam(), players.GetMyOpponentTeam());
    }

    ScoreLines Score(string note)
    {
        var (first, second) = (strip.Batsman1, strip.Batsman2);
        // "3.2 (5)" has its bracket at 4 and keeps "3.2 "; without a bracket, -1 becomes 0 and the
        // text is empty.
        int bracket = strip.OversBalls.IndexOf('(');
        return new(TeamBadge.Of(Host, strip.Flag).Id, strip.RunsWickets, strip.OversBalls[..Math.Max(bracket, 0)],
            Initials.Of(first.Name), first.Runs, Initials.Of(second.Name), second.Runs, note);
    }

    void Welcome(XMLGamePlayers.Team home, XMLGamePlayers.Team guests) =>
        Paint(TeamBadge.Of(Host, home.flag), new(home.id, guests.id, "", home.country, "", guests.country, "", "WELCOME"));

    void Paint(TeamBadge team, ScoreLines lines)
    {
        var color = new Rgba(team.Dusk.Red, team.Dusk.Green, team.Dusk.Blue);
        painting = Task.Run(() => ScoreScreen.Paint(lines, color));
    }
}
