/*
 * Builds a Host on a fresh data folder, writes the choice of sides, overs and toss into its
 * preferences, and loads a match scene in which scripted components bat, bowl and play. The
 * constructor runs one frame before it returns, so a test can look up components at once. From
 * there time moves in two ways: Wait, and Press through it, run frames and leave the screens
 * alone, while PlayUntil also confirms whatever stands in its way. Words and Reads give a test
 * what is on the display at that moment.
 */
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Services;
using Zorvanta.Game.Match;
using Zorvanta.Game.Match.Rules;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Game.Match.Screens.Boards;
using Zorvanta.Game.Match.Screens.Selection;
using Zorvanta.Game.Match.Screens.Store;
using Zorvanta.Game.Presentation;
using Zorvanta.Game.Screens.Adverts;
using Zorvanta.Game.Tests.Match.Doubles;
using Zorvanta.Game.Tests.WholeGame;
using Zorvanta.Platform;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Tests.Match.Screens;

/// <summary>A match between the two sides with the longest names, scripted balls, and somebody who reads and presses.</summary>
sealed class ScreenGround
{
    public const string Striker = "VISHNUVARDHAN POLISETTY";

    public ScreenGround(
        int overs = 20,
        bool playerBats = true,
        bool isBeach = true,
        (int Width, int Height)? window = null,
        int seed = 4,
        bool hasToss = false,
        Action<SceneDirector>? add = null
    )
    {
        // A folder of its own keeps the preferences and coins of one ground out of the next. The
        // settings have to be written before the host is built on it.
        string data = Directory.CreateTempSubdirectory("screens-").FullName;
        if (!isBeach)
            File.WriteAllText(Path.Combine(data, "settings.json"), "{\"beachProfile\":false}");
        Host = new(new() { DataPath = data, Seed = seed });
        Host.Time.PlayScale = GameData.DEFAULT_TIME_SCALE;
        (Host.Controls.WindowWidth, Host.Controls.WindowHeight) = window ?? (1280, 720);
        // The preferences must be set before the scene is loaded below, since the match is made
        // from them.
        foreach (
            var (key, value) in ((string, string)[])
                [
                    (GameData.PREFS_LAST_SEL_PLAYER_TEAM, "NESO"),
                    (GameData.PREFS_LAST_SEL_OPPONENT_TEAM, "MYSF"),
                    (GameData.PREFS_LAST_SEL_PLAYER_TEAM_TYPE, "STATE"),
                    (GameData.PREFS_LAST_SEL_OPPONENT_TEAM_TYPE, "STATE"),
                ]
        )
            Host.Preferences.Set(key, value);
        Host.Preferences.Set(GameData.PREFS_MATCH_FORMAT, GameData.QUICK_MATCH);
        Host.Preferences.Set(GameData.PREFS_MATCH_OVERS, overs);
        Host.Preferences.Set(GameData.PREFS_MATCH_TOSS, playerBats ? GameData.TOSS_BATTING : GameData.TOSS_BOWLING);
        MyPluginManager.AddTo(Host.Scenes, new HouseAdverts());
        // The scene is filled by this callback when it is loaded. The extra components of a test
        // come after the scripted ones and before BareGround.
        Host.Scenes.Register(new(SceneNames.Match, scene =>
            {
                MatchScene.AddTo(scene);
                var field = scene.Add("field");
                if (hasToss)
                    field.Add<IntroToToss>();
                field.Add<ScriptedBatting>();
                field.Add<ScriptedBowling>();
                field.Add<ScriptedPlay>(play => play.Seed = seed);
                add?.Invoke(scene);
                BareGround.AddTo(scene);
            }));
        AllScenes.KeepLoading(Host.Scenes);
        Host.Scenes.Load(SceneNames.Match);
        // A frame of no length brings the scene in without letting any time pass.
        Host.Frame(0);
    }

    public Host Host { get; }
    public MatchManager Match => Find<MatchManager>();
    public ScoreController Score => Find<ScoreController>();
    public IReadOnlyList<string> Words => Host.Ui.Words;

    /// <summary>
    /// The ! silences the compiler only: a component that is not in the scene fails where the
    /// caller first uses it.
    /// </summary>
    public T Find<T>()
        where T : class => Host.Scenes.Find<T>()!;

    /// <summary>
    /// Finds the text inside a single line and minds upper and lower case. A sentence broken over
    /// two lines is not found.
    /// </summary>
    public bool Reads(string text) => Words.Any(line => line.Contains(text, StringComparison.Ordinal));

    /// <summary>Lets wall-clock time pass, without a hand on the controls.</summary>
    public void Wait(float seconds = 0.5f)
    {
        // Rounds up to whole frames of a thirtieth of a second: Wait(0.05f) runs two.
        for (float passed = 0; passed < seconds; passed += 1 / 30f)
        {
            Host.Controls.BeginFrame();
            Host.Frame(1 / 30f);
        }
    }

    /// <summary>Presses what has this name or these words on it once the screen stands still, and waits for the answer.</summary>
    public void Press(string nameOrWords)
    {
        Wait(0.9f);
        Host.Ui.Press(nameOrWords);
        Wait(0.4f);
    }

    /// <summary>Plays on, confirming every screen, until this holds.</summary>
    public void PlayUntil(Func<bool> condition)
    {
        // The first four are called whether or not their screen is open; the last two look first.
        Action[] confirm =
        [
            () => Find<BatsmanSelector>().OnOK(),
            () => Find<BowlerSelector>().OnOK(),
            () => Find<ScoreBoard>().OnOK(),
            () => Find<SessionScreen>().Skip(),
            () =>
            {
                if (Find<GameSceneStoreManager>().IsPanelKitsActive())
                    Find<GameSceneStoreManager>().CloseKitsPanel();
            },
            () =>
            {
                if (Find<SixCountReward>().IsOpen)
                    Match.CloseSixerCountClaimReward();
            },
        ];
        // A condition that holds already costs no frame. The limit of 100,000 frames of 0.1
        // seconds turns a match that never gets there into a failure instead of an endless loop.
        for (int frames = 0; !condition(); frames++)
        {
            Assert.True(frames < 100_000, "The match never gets there.");
            Host.Frame(0.1f);
            // Asks again before each confirmation, so that the screen a test waits for isn't
            // closed under it. A condition can thus run seven times a frame, which matters if it
            // counts or gathers.
            for (int i = 0; i < confirm.Length && !condition(); i++)
                confirm[i]();
        }
    }

    /// <summary>
    /// At least this many balls of the innings are complete, possibly more, because the display
    /// must be up as well.
    /// </summary>
    public void PlayToBall(int balls, bool isChase = false) =>
        PlayUntil(() => Score.Innings == (isChase ? 2 : 1) && Score.BallsComplete >= balls && Match.IsGameUIShown);

    /// <summary>A match intro whose player goes to the toss at once.</summary>
    sealed class IntroToToss : Component, IMatchIntroScene
    {
        public void StartCamAnim() => Host.Scenes.Find<MatchManager>()!.EnableTossScene();
    }
}
