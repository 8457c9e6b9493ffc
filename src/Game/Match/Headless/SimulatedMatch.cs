using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Headless.People;
using Zorvanta.Game.Match.Rules;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Game.Match.Screens.Results;
using Zorvanta.Game.Presentation.CutScenes;
using Zorvanta.Platform;

namespace Zorvanta.Game.Match.Headless;

/// <summary>A whole match of the computer against itself or a simulated person, played as fast as the processor allows.</summary>
/// <param name="Difficulty">1 easy, 2 medium, 3 hard.</param>
public sealed record SimulatedMatch(int Seed, int Overs, int Difficulty, string FirstTeam, string SecondTeam)
{
    // A match is given up after so long without a ball.
    const double LongestWaitSeconds = 600;

    /// <summary>The skill of the simulated person who plays the first team. Without one, the computer plays both.</summary>
    public Skill? Player { get; init; }

    public Habits Habits { get; init; } = new();

    /// <summary>Whether every screen and cut scene runs as well, though nobody sees them, and warnings aren't printed.</summary>
    public bool IsWarmUp { get; init; }

    /// <summary>Plays on this thread until there is a result.</summary>
    /// <exception cref="TimeoutException">The match stands still.</exception>
    public (MatchRecord Record, Score Card) Play()
    {
        string data = Directory.CreateTempSubdirectory("zorvanta-").FullName;
        try
        {
            var host = new Host(
                new()
                {
                    DataPath = data,
                    Seed = Seed,
                    Console = IsWarmUp ? null : Console.Error,
                    ShowsScreens = IsWarmUp || Player != null,
                }
            );
            Choose(host.Preferences);
            ZorvantaGame.LetComputerPlay(host);
            ZorvantaGame.Begin(host, SceneNames.Match);
            EnterMatch(host);
            if (IsWarmUp)
                LeaveAndResume(host);
            return PlayOut(host);
        }
        finally
        {
            Directory.Delete(data, recursive: true);
        }
    }

    static void EnterMatch(Host host)
    {
        while (host.Scenes.Coming != null)
        {
            host.Frame(FastForward.ShortFrameSeconds);
            Thread.Sleep(1); // Worker threads are making the ground.
        }
    }

    // Runs the code that resumes a saved match.
    void LeaveAndResume(Host host)
    {
        var scorer = host.Scenes.Require<ScoreController>();
        PlayUntil(host, () => scorer.GetScore().ThisOver.Count > 0);
        host.Scenes.Load(SceneNames.Match);
        EnterMatch(host);
    }

    (MatchRecord, Score) PlayOut(Host host)
    {
        var log = host.Scenes.Add("ball log").Add<BallLog>();
        var result = host.Scenes.Require<StatsMenu>();
        PlayUntil(host, () => result.IsOpen);
        var card = host.Scenes.Require<ScoreController>().GetScore();
        var innings = log.Teams.Select(team => InningsRecord.Of(card.GetTeam(team), log));
        return (new(Seed, Overs, Difficulty, result.Info, [.. innings]), card);
    }

    void PlayUntil(Host host, Func<bool> isOver)
    {
        var match = host.Scenes.Require<MatchManager>();
        if (!IsWarmUp)
            match.Engine.Saving.Saver = null;
        host.Scenes.Require<CutSceneRunner>().ShowsScenes = IsWarmUp;
        var fastForward = new FastForward(host, match.Engine) { HasPlayer = Player != null };
        var person = Player == null ? null : new SimulatedPerson(host, Player, Habits, Seed);
        if (person != null)
            host.Scenes.Require<AutoPilot>().PlaysToo = false;
        using var strokes = new FirstStrokes();
        double lastBall = 0;
        while (!isOver())
        {
            host.Controls.BeginFrame();
            person?.Play(FastForward.ShortFrameSeconds);
            fastForward.Frame();
            if (IsWarmUp)
                host.Ui.Draw(strokes);
            if (match.CurrentState == MatchManager.State.BallDelivered)
                lastBall = host.Time.Wall;
            if (host.Time.Wall > lastBall + LongestWaitSeconds)
                throw new TimeoutException(
                    $"The match stands still after {string.Join(", ", match.States)}. {string.Join(" | ", host.Ui.Words)}"
                );
        }
    }

    void Choose(Platform.Storage.PreferenceStore store)
    {
        // The sides bat first in turn from seed to seed, because the difficulty favours one of them.
        MatchSetup.Choose(
            store,
            playerTeamId: FirstTeam,
            opponentTeamId: SecondTeam,
            overs: Overs,
            difficulty: Difficulty,
            playerBatsFirst: Seed % 2 == 1
        );
        store.Switch(GameData.PREFS_TUTORIALS, false);
        store.Switch(GameData.PREFS_TUTORIALS_BATTING, true);
        store.Switch(GameData.PREFS_TUTORIALS_BOWLING, true);
    }
}
