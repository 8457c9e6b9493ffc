/*
 * Plays a headless game as a person would, by the words on the screen, its controls, keys and
 * swipes. InMatch and InNets are the ways to get one: they write the preferences, begin the scene
 * and wait for it. After that, the game moves on as Wait steps Host frame by frame, and WaitUntil,
 * Press, Hit and Touch all rest on it. An action therefore returns only after the frames in which
 * the game could react.
 */
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Headless;
using Zorvanta.Platform;
using Zorvanta.Platform.Input;

namespace Zorvanta.Game.Tests.Nets;

/// <summary>Somebody with the shipped game before him, who reads, presses and swipes.</summary>
sealed class Newcomer
{
    const float Frame = 1 / 60f;

    Newcomer(int format, string scene, int seed, Action<Host>? prepare)
    {
        Host = new(new() { Seed = seed });
        Host.Preferences.Set(GameData.PREFS_MATCH_FORMAT, format);
        // This comes before Begin, so that the scene starts with its preferences in place.
        prepare?.Invoke(Host);
        ZorvantaGame.Begin(Host, scene);
        Host.AwaitScene(scene);
    }

    public Host Host { get; }
    public BattingController Batting => Find<BattingController>();
    public Ball Ball => Find<Ball>();

    /// <summary>At the first ball of a quick match: the computer has seen him through the screens before it.</summary>
    public static Newcomer InMatch(bool bats, int seed = 4, int ballsOfLesson = 0, bool canBat = false)
    {
        var player = new Newcomer(GameData.QUICK_MATCH, SceneNames.Match, seed, host =>
        {
            host.Preferences.Set(GameData.PREFS_LAST_SEL_PLAYER_TEAM, "IND");
            host.Preferences.Set(GameData.PREFS_LAST_SEL_OPPONENT_TEAM, "AUS");
            host.Preferences.Set(GameData.PREFS_MATCH_OVERS, 2);
            host.Preferences.Set(GameData.PREFS_TUTORIALS_BALLS, ballsOfLesson);
            host.Preferences.Set(GameData.PREFS_TUTORIALS_BATTING, canBat ? 1 : 0);
            host.Preferences.Set(GameData.PREFS_MATCH_DIFFICULTY, GameData.DIFF_EASY);
            host.Preferences.Set(GameData.PREFS_MATCH_TOSS, bats ? GameData.TOSS_BATTING : GameData.TOSS_BOWLING);
        });
        player.Host.Scenes.Add("usher").Add<AutoPilot>(static pilot => pilot.PlaysToo = false);
        return player;
    }

    /// <summary>Before the set-up panel.</summary>
    public static Newcomer InNets(Action<Host>? prepare = null)
    {
        var player = new Newcomer(GameData.NET_PRACTICE, SceneNames.Nets, seed: 4, prepare);
        player.Wait(1);
        return player;
    }

    public T Find<T>()
        where T : class => Host.Scenes.Require<T>();

    public bool Reads(string text) => Host.Ui.Words.Contains(text);

    public void Wait(float seconds = 0.4f, float frame = Frame)
    {
        // Part of a frame counts as a whole one: 0.04 seconds takes three frames of 1/60.
        for (float passed = 0; passed < seconds; passed += frame)
        {
            Host.Controls.BeginFrame();
            Host.Frame(frame);
        }
    }

    public void WaitUntil(Func<bool> condition, float seconds = 90, float frame = Frame)
    {
        // The condition is checked before each frame, so one that already holds costs no time.
        // Tests also act and assert inside it; time they spend there doesn't count towards the
        // limit.
        for (float passed = 0; !condition(); passed += frame)
        {
            if (passed >= seconds)
                Assert.Fail($"It never comes to that. The screen reads: {string.Join(" | ", Host.Ui.Words)}");
            // With both arguments equal, Wait steps exactly one frame.
            Wait(frame, frame);
        }
    }

    public void WaitFor(string text) => WaitUntil(() => Reads(text));

    public void Press(params string[] names)
    {
        foreach (string name in names)
        {
            Host.Ui.Press(name);
            // Gives the next screen time to appear before its control is pressed by name.
            Wait(0.6f);
        }
    }

    public void Hit(Key key, float thenWait = 0.4f)
    {
        Host.Ui.Hands.Press(key);
        Wait(thenWait);
    }

    /// <summary>A short swipe, which plays a shot.</summary>
    public void PlayShot() => Touch(seconds: 0.1f, degrees: 300, length: 60);

    /// <summary>On the open field, for so long.</summary>
    public void Touch(float seconds = 0.05f, float degrees = 0, float length = 0)
    {
        Host.Ui.Swipe(degrees, length, seconds);
        // Without this, the next action could begin while the finger is still down.
        WaitUntil(() => !Host.Ui.Hands.AreBusy);
    }
}
