using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Files;
using Zorvanta.Game.Tests.Match;
using Zorvanta.Game.Tournaments;
using Zorvanta.Game.Tournaments.Fixtures;
using Zorvanta.Game.Tournaments.Kinds;
using Zorvanta.Game.Tournaments.Saving;
using Zorvanta.Platform;
using Zorvanta.Platform.Storage;

namespace Zorvanta.Game.Tests.Tournaments;

/// <summary>Somebody at one tournament's screens, whose game can be killed and started again at any moment.</summary>
sealed class Visitor : IDisposable
{
    readonly string data = MemoryFolder.Create("cup");
    readonly bool playsMatches;
    int seed;

    public Visitor(TournamentKind kind, int seed = 1, bool playsMatches = false)
    {
        Kind = kind;
        this.playsMatches = playsMatches;
        this.seed = seed * 1000;
        Restart();
        PreferenceUtility.EnsureBeachRecord();
    }

    public TournamentKind Kind { get; }
    public Host Host { get; private set; } = null!;
    public PreferenceStore Store => Host.Preferences;
    public string Scene => Host.Scenes.Current;
    public IReadOnlyList<string> Words => Host.Ui.Words;
    public FixtureManager Manager => Host.Scenes.Require<FixturesScreen>().Manager!;
    public (int Account, int Beach) Coins => (PreferenceUtility.GetCurrentCoins(), new PrefsStateSaver().GetPrefsTotalCoins());

    public void Dispose() => Directory.Delete(data, recursive: true);

    /// <summary>Only what has reached the disk is left.</summary>
    public void Restart()
    {
        Host = new(new() { DataPath = data, Seed = seed++ });
        Host.Controls.WindowWidth = 1280;
        Host.Controls.WindowHeight = 720;
        ZorvantaGame.Install(Host);

        if (playsMatches)
        {
            Host.Scenes.Register(MatchGround.Scripted(seed));
            return;
        }

        // The roads out of the tournament end where they begin.
        foreach (string scene in new[] { SceneNames.LoadingHome, SceneNames.LoadingMatch, SceneNames.TournamentSettings })
            Host.Scenes.Register(new(scene, _ => { }));
    }

    /// <summary>As the home screen's list does it.</summary>
    public void Enter()
    {
        Store.Set(GameData.PREFS_MATCH_FORMAT, Kind.Format);
        Open(SceneNames.LoadingTeams);
    }

    public void ComeBackAnotherDay()
    {
        Restart();
        Enter();
        Press("CONTINUE");
    }

    /// <summary>Begins a tournament with what the set-up screen opens on.</summary>
    public void Begin()
    {
        Enter();
        Press("NEXT", "NEXT");
    }

    public void Open(string scene)
    {
        Host.Scenes.Load(scene);
        Wait();
    }

    public void Press(params string[] controls)
    {
        foreach (string control in controls)
        {
            Host.Ui.Press(control);
            Wait();
        }
    }

    /// <summary>Hands a result over as the match does: W, L or T.</summary>
    public void Book(char result)
    {
        var writer = new TournamentResultWriter(Kind);
        Action book = result switch
        {
            'W' => writer.UpdateMyWin,
            'L' => writer.UpdateMyLose,
            _ => writer.UpdateMyTie,
        };
        book();
    }

    public void Wait(float seconds = 1.2f)
    {
        for (float passed = 0; passed < seconds; passed += 0.1f)
        {
            Host.Controls.BeginFrame();
            Host.Frame(0.1f);
        }
    }
}
