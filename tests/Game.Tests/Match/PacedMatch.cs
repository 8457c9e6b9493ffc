using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Headless;
using Zorvanta.Game.Match.Headless.People;
using Zorvanta.Game.Match.Rules;
using Zorvanta.Game.Match.Screens.Results;
using Zorvanta.Game.Presentation.CutScenes;
using Zorvanta.Game.Umpiring.Replays;
using Zorvanta.Platform;
using Zorvanta.Platform.Sound;

namespace Zorvanta.Game.Tests.Match;

/// <summary>A real match in which every second passes as in a window, with somebody in the stand who knows the laws.</summary>
sealed class PacedMatch : IDisposable
{
    const float Frame = 1 / 60f;

    // Seconds of the game: nobody waits longer for the next ball.
    const double LongestWait = 300;

    readonly string folder = Directory.CreateTempSubdirectory("paced-").FullName;
    SimulatedPerson? person;

    public int Seed { get; init; } = 1;
    public int Overs { get; init; } = 2;
    public int Difficulty { get; init; } = GameData.DIFF_MEDIUM;
    public bool IsBeach { get; init; } = true;

    /// <summary>The player sees every scene and every replay.</summary>
    public bool IsWatched { get; init; }

    /// <summary>The skill of the person who plays one side; the computer when left out.</summary>
    public Skill? Player { get; init; }
    public Habits Habits { get; init; } = new();
    public ISpeakers? Speakers { get; init; }

    public Host Host { get; private set; } = null!;
    public LawWatcher Watcher { get; private set; } = null!;
    public MatchManager Match => Host.Scenes.Require<MatchManager>();
    public StatsMenu Result => Host.Scenes.Require<StatsMenu>();

    public void Dispose() => Directory.Delete(folder, recursive: true);

    /// <summary>Opens the match, or goes on with it.</summary>
    public void Begin()
    {
        if (!IsBeach)
            File.WriteAllText(Path.Combine(folder, "settings.json"), """{ "beachProfile": false }""");
        Host = new(
            new()
            {
                DataPath = folder,
                Seed = Seed,
                Speakers = Speakers,
            }
        );
        if (!Host.Preferences.Has(GameData.PREFS_MATCH_FORMAT))
            Choose();
        ZorvantaGame.LetComputerPlay(Host);
        ZorvantaGame.Begin(Host, SceneNames.Match);
        Host.AwaitScene(SceneNames.Match);
        Watcher = new(Host);
        person = Player == null ? null : new(Host, Player, Habits, Seed);
        Host.Scenes.Require<AutoPilot>().PlaysToo = Player == null;
        Host.Scenes.Require<CutSceneRunner>().ShowsScenes = IsWatched;
        Host.Scenes.Require<ReplayController>().ShowsReplays = IsWatched;
    }

    /// <summary>Plays until the result is shown, or for so many seconds. Returns whether it is.</summary>
    public bool Play(double seconds = double.MaxValue)
    {
        double end = Host.Time.Wall + seconds;
        return PlayUntil(() => Host.Time.Wall >= end);
    }

    /// <summary>Plays until this holds, or the result is shown. Returns whether it is.</summary>
    public bool PlayUntil(Func<bool> isReached)
    {
        int balls = Watcher.Balls;
        double lastBall = Host.Time.Wall;
        while (!Result.IsOpen && !isReached())
        {
            Host.Controls.BeginFrame();
            person?.Play(Frame);
            Host.Frame(Frame);
            Watcher.Look();
            if (balls != Watcher.Balls)
            {
                balls = Watcher.Balls;
                lastBall = Host.Time.Wall;
            }
            Assert.True(
                Host.Time.Wall < lastBall + LongestWait,
                $"The match stands still after {string.Join(' ', Match.States)}. {string.Join(" | ", Host.Ui.Words)}"
            );
        }
        return Result.IsOpen;
    }

    /// <summary>Nobody plays: frames go by, also while the game is held.</summary>
    public void Wait(int frames)
    {
        for (int i = 0; i < frames; i++)
        {
            Host.Controls.BeginFrame();
            Host.Frame(Frame);
        }
    }

    void Choose()
    {
        MatchSetup.Choose(
            Host.Preferences,
            playerTeamId: "IND",
            opponentTeamId: "AUS",
            format: GameData.QUICK_MATCH,
            overs: Overs,
            difficulty: Difficulty,
            playerBatsFirst: Seed % 2 == 1
        );
        Host.Preferences.Set(GameData.PREFS_TUTORIALS, 0);
        Host.Preferences.Set(GameData.PREFS_TUTORIALS_BATTING, 1);
        Host.Preferences.Set(GameData.PREFS_TUTORIALS_BOWLING, 1);
    }
}
