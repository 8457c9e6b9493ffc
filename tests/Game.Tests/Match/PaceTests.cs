using Zorvanta.Game.Match.Headless;
using Zorvanta.Game.Match.Rules;
using Zorvanta.Game.Presentation.CutScenes;
using Zorvanta.Game.Umpiring.Replays;
using Zorvanta.Platform;

namespace Zorvanta.Game.Tests.Match;

public class PaceTests
{
    const float Frame = 1 / 60f;
    const int Balls = 80;

    // What he waits then, in seconds by the clock on the wall.
    const double AfterPress = 2.5;

    [Theory]
    [InlineData(SeenMatch.Role.Bats)]
    [InlineData(SeenMatch.Role.Bowls)]
    [InlineData(SeenMatch.Role.Watches)]
    public void Balls_follow_each_other_soon_and_after_a_boundary_or_a_wicket_one_press_leads_on(SeenMatch.Role role)
    {
        var folder = Directory.CreateTempSubdirectory("pace-");
        var host = Open(folder.FullName, role);
        var match = new SeenMatch(host, role, seed: 6) { SkipsAfter = 2.5 };
        var (scenes, engine) = (host.Scenes.Require<CutSceneRunner>(), host.Scenes.Require<MatchManager>().Engine);
        scenes.ShowsScenes = host.Scenes.Require<ReplayController>().ShowsReplays = true;
        List<double> everyday = [];
        List<double> pressedOn = [];
        double released = 0;
        bool hadSceneToWatch = false;
        for (var (ball, balls) = (engine.InPlay, 0); balls < Balls; )
        {
            host.Controls.BeginFrame();
            (bool wasBowled, double pressed) = (ball.WasBowled, match.PressedAt);
            bool isNext = match.Step(Frame);
            hadSceneToWatch |= scenes.MustBeWatched;
            if (isNext && engine.Scorer.BallsCompletePerOver > 0 && !hadSceneToWatch)
                if (pressed > 0)
                    pressedOn.Add(host.Time.Wall - pressed);
                else if (ball.RunsSinceOverThrow < 2)
                    everyday.Add(host.Time.Wall - released);
            if (isNext)
                (ball, balls, hadSceneToWatch) = (engine.InPlay, balls + 1, false);
            else if (ball.WasBowled && !wasBowled)
                released = host.Time.Wall;
        }
        folder.Delete(recursive: true);
        // From the release to when the next bowler is at his mark; his run-up takes three seconds.
        Assert.InRange(everyday.Order().ElementAt(everyday.Count / 2), 2, 9);
        Assert.True(pressedOn.Count > 3 && pressedOn.Max() < AfterPress, $"After a press: {string.Join(", ", pressedOn)} s.");
    }

    static Host Open(string folder, SeenMatch.Role role)
    {
        var host = new Host(new() { DataPath = folder, Seed = 6 });
        ZorvantaGame.LetComputerPlay(host);
        ZorvantaGame.Install(host);
        SeenMatch.Choose(host, role, overs: 20, "IND", "AUS");
        host.Scenes.Load(SceneNames.Match);
        while (host.Scenes.Current != SceneNames.Match)
        {
            host.Frame(Frame);
            Thread.Sleep(1);
        }
        return host;
    }
}
