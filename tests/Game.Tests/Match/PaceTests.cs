/*
 * Plays balls of a computer-run match frame by frame, with scenes and replays switched on, and
 * measures the wait until the next ball is ready. Open prepares the host, PlayBall steps one ball
 * to its end, and the test sorts the waits into those counted from the release and those counted
 * from a press that skips. Balls with a scene that must be watched, or that end an over, are left
 * out because they may take longer.
 */
using Zorvanta.Game.Match.Headless;
using Zorvanta.Game.Match.Rules;
using Zorvanta.Game.Match.Rules.Balls;
using Zorvanta.Game.Presentation.CutScenes;
using Zorvanta.Game.Umpiring.Replays;
using Zorvanta.Platform;

namespace Zorvanta.Game.Tests.Match;

/// <summary>How long somebody who sees every scene and replay waits for the next ball, in real seconds.</summary>
public sealed class PaceTests : IDisposable
{
    const int Balls = 80;
    const double LongestWaitAfterSkip = 2.5;

    readonly string folder = Directory.CreateTempSubdirectory("pace-").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Theory]
    [InlineData(SeenMatch.Role.Bats)]
    [InlineData(SeenMatch.Role.Bowls)]
    [InlineData(SeenMatch.Role.Watches)]
    public void Balls_follow_each_other_soon_and_after_a_boundary_or_a_wicket_one_press_leads_on(SeenMatch.Role role)
    {
        var host = Open(role);
        var match = new SeenMatch(host, role, seed: 6) { SkipsAfter = 2.5 };
        var engine = host.Scenes.Require<MatchManager>().Engine;
        List<double> fromRelease = [];
        List<double> fromSkip = [];
        for (int balls = 0; balls < Balls; balls++)
        {
            // Taken before the ball is played, because afterwards the engine may already hold the
            // next one.
            var ball = engine.InPlay;
            bool hadSceneToWatch = PlayBall(host, match);
            bool isNewOver = engine.Scorer.BallsCompletePerOver == 0;
            if (hadSceneToWatch || isNewOver)
                continue;
            var (released, skipped, nextReady) = match.LastBall;
            // After a press the wait counts from the press, since the time before it was the
            // viewer's own. Without one it counts from the release, unless a long run held
            // everybody up.
            if (skipped != null)
                fromSkip.Add(nextReady - skipped.Value);
            else if (released != null && !HasLongRun(ball))
                fromRelease.Add(nextReady - released.Value);
        }
        // The run-up of the next ball takes another three seconds.
        Assert.InRange(fromRelease.Order().ElementAt(fromRelease.Count / 2), 2, 9);
        // The count comes first: it proves that presses really happened, and it keeps Max from
        // throwing on an empty list.
        Assert.True(fromSkip.Count > 3 && fromSkip.Max() < LongestWaitAfterSkip, $"After a press: {string.Join(", ", fromSkip)} s.");
    }

    /// <summary>Returns whether it had a scene that can't be skipped.</summary>
    static bool PlayBall(Host host, SeenMatch match)
    {
        var scenes = host.Scenes.Require<CutSceneRunner>();
        bool hadSceneToWatch = false;
        bool isOver = false;
        while (!isOver)
        {
            host.Controls.BeginFrame();
            isOver = match.Step(1 / 60f);
            // One such frame is enough to mark the whole ball.
            hadSceneToWatch |= scenes.MustBeWatched;
        }
        return hadSceneToWatch;
    }

    // Everybody waits while the batsmen run twice or more.
    static bool HasLongRun(BallInPlay ball) => ball.RunsSinceOverThrow > 1;

    Host Open(SeenMatch.Role role)
    {
        var host = new Host(new() { DataPath = folder, Seed = 6 });
        ZorvantaGame.LetComputerPlay(host);
        ZorvantaGame.Install(host);
        // The teams and overs have to be chosen before the scene loads, and the runner and the
        // replays are switched on once it is there.
        SeenMatch.Choose(host, role, overs: 20, "IND", "AUS");
        host.Scenes.Load(SceneNames.Match);
        host.AwaitScene(SceneNames.Match);
        host.Scenes.Require<CutSceneRunner>().ShowsScenes = true;
        host.Scenes.Require<ReplayController>().ShowsReplays = true;
        return host;
    }
}
