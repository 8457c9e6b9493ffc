/*
 * Drives the settings screen through Menus: a test opens a scene, presses the words on it and
 * reads back the stored preferences, the device, the saved files or the clock's speed. Most tests
 * go in from the home scene; the career test adds a SettingsUIManager to a match scene instead.
 * xUnit builds a new instance for each test, so the menus field starts afresh.
 */
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Sound;
using Zorvanta.Game.Screens.Settings;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Input;

namespace Zorvanta.Game.Tests.FrontEnd;

public sealed class SettingsTests
{
    const float VolumeStep = 0.05f;

    readonly Menus menus = new();

    [Fact]
    public void Every_choice_works_at_once()
    {
        menus
            .Open(SceneNames.Home)
            .Press("settings", "MEDIUM", "COMMENTARY", "HINDI", "MISC", "Wagon wheel", "AUDIO", "Crowd volume")
            .Hit(Key.Right);
        Assert.Equal(Quality.Medium, menus.Device.Quality);
        // The fallback for the wagon wheel is 1, so the 0 shows that the press was stored and not
        // that the key is missing.
        Assert.Equal(
            (GameData.COMM_HINDI, 0),
            (menus[GameData.PREFS_COMMENTARY_LANG], menus.Host.Preferences.Get(GameData.PREFS_WAGON_WHEEL, 1))
        );
        Assert.Equal(SoundManager.DefaultCrowdVolume + VolumeStep, Volume("PREFS_CROWD_VOL")); // the key under which players have it stored
        Assert.False(menus.Host.Preferences.HasChanged); // all is on the disk, should the game end now
    }

    [Fact]
    public void Keys_alone_reach_every_volume()
    {
        menus.Open(SceneNames.Home).Press("settings", "AUDIO", "Sound effects volume");
        // Left lowers the volume in focus and Down moves on to the next, so four volumes each drop
        // one step, from 1 to 0.95 for the three that start full.
        menus.Hit(Key.Left, Key.Down, Key.Left, Key.Down, Key.Left, Key.Down, Key.Left);
        string[] loudAtFirst = [SFXManager.VolumeKey, BGMManager.VolumeKey, GameData.PREFS_COMM_VOL];
        Assert.All(loudAtFirst, key => Assert.Equal(1 - VolumeStep, Volume(key)));
        Assert.Equal(SoundManager.DefaultCrowdVolume - VolumeStep, Volume(SoundManager.CrowdVolumeKey));
    }

    [Fact]
    public void A_camera_that_there_is_not_counts_as_the_broadcast_view()
    {
        menus[GameData.PREFS_BATSMAN_CAM_ID] = 9;
        menus.Open(SceneNames.Home).Press("settings", "CAMERA", "WHEN YOU BAT more"); // from the broadcast view to the other one
        Assert.Equal(GameData.BATSMAN_PRO_CAM, menus[GameData.PREFS_BATSMAN_CAM_ID]);
    }

    [Fact]
    public void Clearing_the_saved_matches_asks_first()
    {
        menus.Open(SceneNames.Home).Host.Data.Write(StateFiles.Career, [1]);
        // Escape leaves the question unanswered, so the file must still be there and the button
        // has to be pressed again.
        menus.Press("settings", "MISC", "CLEAR SAVED MATCHES").Hit(Key.Escape);
        Assert.True(menus.Host.Data.Exists(StateFiles.Career));
        Assert.Contains("ALL SAVED MATCHES ARE CLEARED!", menus.Press("CLEAR SAVED MATCHES", "CLEAR").Words);
        Assert.False(menus.Host.Data.Exists(StateFiles.Career));
    }

    [Fact]
    public void In_a_career_match_the_game_stands_still_and_nothing_can_be_cleared_or_taught()
    {
        menus[GameData.PREFS_MATCH_FORMAT] = GameData.MY_CAREER_MATCH;
        SettingsUIManager.AddTo(menus.Open(SceneNames.Match).Host.Scenes, isGameScene: true).Open();
        menus.Wait().Press("MISC");
        Assert.Equal(0, menus.Host.Time.Scale);
        Assert.False(menus.CanPress("Tutorials") || menus.CanPress("CLEAR SAVED MATCHES"));
        Assert.Equal(GameData.DEFAULT_TIME_SCALE, menus.Hit(Key.Escape).Host.Time.Scale);
    }

    /// <summary>
    /// A missing key reads as 0, so it cannot pass for an expected 0.95.
    /// </summary>
    float Volume(string key) => menus.Host.Preferences.Get(key, 0f);
}
