/*
 * Repaints the stadium's picture of the score when the team or the score snapshot has changed.
 * OnFrame first puts a finished picture on the view and then, if no painting is under way, starts
 * one. Changes that come during a painting aren't queued: the next comparison sees only the latest
 * state.
 */
using Zorvanta.Game.Art.Grounds;
using Zorvanta.Game.Match.Hud;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Match.Stadium;

/// <summary>Keeps the screens of the stadium in step with the score strip. They are painted on a background thread.</summary>
public sealed class BigScreens : Component
{
    (string Team, ScoreSnapshot Score) painted;
    /// <summary>
    /// Set from the start of a painting until its picture is taken over, which keeps it to one at a
    /// time.
    /// </summary>
    Task<PictureData>? painting;

    ScorePanel Strip => field ??= Require<ScorePanel>();
    ShownScore Shown => field ??= Require<ShownScore>();

    protected override void OnFrame()
    {
        // Result is read only after completion, so the frame doesn't wait for it.
        if (painting is { IsCompletedSuccessfully: true })
            (Host.View.BigScreen, painting) = (painting.Result, null);
        var now = Shown.Now;
        if (!Host.HasWindow || painting != null || Strip.Team == "" || painted == (Strip.Team, now))
            return;
        painted = (Strip.Team, now);
        string note = Strip.IsSecondInnings ? Strip.Target : now.CurrentRunRate;
        Paint(
            new(
                Strip.Team,
                now.RunsWickets,
                now.Played,
                Initials.Of(now.First.Name),
                now.First.Runs,
                Initials.Of(now.Second.Name),
                now.Second.Runs,
                note
            )
        );
    }

    void Paint(ScoreLines lines)
    {
        // Read before the task starts, so that the background thread doesn't touch Host.
        var color = Host.View.Crowd.Home;
        painting = Task.Run(() => ScoreScreen.Paint(lines, color));
    }

    protected override void OnDestroy() => Host.View.BigScreen = null;
}
