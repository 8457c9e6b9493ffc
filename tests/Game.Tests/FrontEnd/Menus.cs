/*
 * Runs the game on a silent device and acts as its player. The constructor prepares the data
 * folder, creates the host, installs the game and, unless the player is a newcomer, stores what an
 * earlier visit would have left. The actions return the same object so that they can be chained,
 * and they let frames pass after the input, so Scene, Words and CanPress show its effect. Opening
 * a scene comes before pressing in it.
 */
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Tests.Online;
using Zorvanta.Platform;
using Zorvanta.Platform.Devices;
using Zorvanta.Platform.Input;

namespace Zorvanta.Game.Tests.FrontEnd;

/// <summary>The whole game without a window, and a player who presses and reads. He has been here before, unless told otherwise.</summary>
sealed class Menus
{
    const float Frame = 1 / 30f;

    /// <param name="before">An earlier run on the same machine.</param>
    /// <param name="settings">What the player's own settings.json says.</param>
    public Menus(bool isNewcomer = false, Menus? before = null, string? settings = null)
    {
        string? data = before?.Host.Data.Path;
        if (settings != null)
        {
            // A folder is made only if no earlier run brings one. The settings have to be in it
            // before the host is created and the game installed.
            data ??= Directory.CreateTempSubdirectory("menus-").FullName;
            File.WriteAllText(Path.Combine(data, "settings.json"), settings);
        }
        // The new host reads the same folder, so preferences that the earlier run holds only in
        // memory have to be written first.
        before?.Host.Preferences.Save();
        Device = before?.Device ?? new() { ApplicationVersion = "1.2.0" };
        Host = new Host(
            new()
            {
                Device = Device,
                DataPath = data,
                Seed = 1,
            }
        );
        // The clock stands still at one moment, so what depends on the date doesn't change from
        // run to run.
        Host.Time.Calendar = static () => TestServer.Noon;
        ZorvantaGame.Install(Host);
        // An empty scene takes the match's name, so tests can see that a match would begin without
        // playing it.
        Host.Scenes.Register(new(SceneNames.Match, static _ => { }));
        // A newcomer keeps untouched preferences. A run that continues another one gets the lines
        // below again, so all stadiums are unlocked anew and a test about locked ones has to set
        // its list once more.
        if (isNewcomer)
            return;
        this[GameData.PREFS_CLEAR_STATES] = 1;
        this[GameData.PREFS_COMMENTARY_POPUP_SHOWN] = 1;
        PreferenceUtility.UnlockAllStadiums();
    }

    public SilentDevice Device { get; }
    public Host Host { get; }
    public string Scene => Host.Scenes.Current;
    public IReadOnlyList<string> Words => Host.Ui.Words;

    public int Coins
    {
        get => this[GameData.S_PREFS_TOTAL_COINS];
        set => this[GameData.S_PREFS_TOTAL_COINS] = value;
    }

    /// <summary>
    /// A missing key reads as 0 and can't be told from a stored 0.
    /// </summary>
    public int this[string key]
    {
        get => Host.Preferences.Get(key, 0);
        set => Host.Preferences.Set(key, value);
    }

    public string Text(string key) => Host.Preferences.Get(key, "");

    /// <summary>An empty scene stands for each of these modes, so that only the way there is tried.</summary>
    public Menus WithEmpty(params string[] scenes)
    {
        foreach (string name in scenes)
            Host.Scenes.Register(new(name, static _ => { }));
        return this;
    }

    public Menus WithTeams(string type, string team, string opponent)
    {
        Host.Preferences.Set(GameData.PREFS_LAST_SEL_PLAYER_TEAM_TYPE, type);
        Host.Preferences.Set(GameData.PREFS_LAST_SEL_OPPONENT_TEAM_TYPE, type);
        Host.Preferences.Set(GameData.PREFS_LAST_SEL_PLAYER_TEAM, team);
        Host.Preferences.Set(GameData.PREFS_LAST_SEL_OPPONENT_TEAM, opponent);
        return this;
    }

    public Menus Open(string scene)
    {
        Host.Scenes.Load(scene);
        return Wait();
    }

    public Menus Press(params string[] names)
    {
        foreach (string name in names)
        {
            Host.Ui.Press(name);
            // The next name may stand on a page that this press opens, so frames have to pass in
            // between.
            Wait();
        }
        return this;
    }

    public Menus Hit(params Key[] keys)
    {
        foreach (var key in keys)
        {
            Host.Ui.Hands.Press(key);
            Wait();
        }
        return this;
    }

    /// <summary>Replaces what stands in a field.</summary>
    public Menus Type(string field, string text)
    {
        // From the end of the field 24 backspaces clear up to 24 characters; a longer text would
        // keep its beginning. The keys are worked off over several frames, hence the loop until
        // the hands are free.
        Press(field).Hit(Key.End);
        for (int i = 0; i < 24; i++)
            Host.Ui.Hands.Press(Key.Backspace);
        Host.Ui.Hands.Type(text);
        while (Host.Ui.Hands.AreBusy)
            Wait();
        return Wait();
    }

    public Menus Wait(float seconds = 0.7f)
    {
        // Time passes in whole frames, rounded up, so a positive wait runs at least one and zero
        // runs none. BeginFrame comes before the frame that uses the input.
        for (float passed = 0; passed < seconds; passed += Frame)
        {
            Host.Controls.BeginFrame();
            Host.Frame(Frame);
        }
        return this;
    }

    /// <summary>
    /// False for a disabled control as well as for one that isn't there.
    /// </summary>
    public bool CanPress(string name) => Host.Ui.Find(name) is { IsEnabled: true };
}
