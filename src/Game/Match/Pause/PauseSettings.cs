/*
 * Draws the settings page and writes each change to the preferences in the frame in which it is
 * made. Show is called for every frame and its result tells the caller whether to keep the page
 * open. Volumes are also handed to the running sound manager, while the switches only change their
 * stored value.
 */
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Sound;
using Zorvanta.Platform;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.Match.Pause;

/// <summary>What can be changed in the middle of a match: everything here works from the next ball on.</summary>
sealed class PauseSettings
{
    const int Steps = 20;
    const float Width = 1100;

    /// <summary>Returns false when the player goes back.</summary>
    public bool Show(Ui ui)
    {
        ui.Header("SETTINGS");
        Volume(ui, "MUSIC", 240, BGMManager.VolumeKey, BGMManager.instance is { } music ? music.SetVolume : null);
        Volume(ui, "EFFECTS", 328, SFXManager.VolumeKey, SFXManager.instance is { } effects ? effects.SetVolume : null);
        Option(ui, "ACTION REPLAYS", 416, GameData.PREFS_ACTION_REPLAY);
        Option(ui, "BALL TRAIL", 504, GameData.PREFS_ENABLE_BALLTRAIL);
        return !ui.BackButton();
    }

    static void Volume(Ui ui, string name, float y, string key, Action<float>? set)
    {
        var preferences = Host.Current.Preferences;
        // The stored share becomes a whole step: 0.33 * 20 = 6.6 shows as 7. An unset key reads as
        // 1, the full 20 steps.
        int now = (int)MathF.Round(preferences.Get(key, 1f) * Steps),
            chosen = ui.Slider(name, now, Steps, Space.Margin, y, Width);
        // Without a move nothing is written, so a stored 0.33 is not rounded to 0.35 just by
        // opening the page.
        if (chosen == now)
            return;
        preferences.Set(key, chosen / (float)Steps);
        // With no manager instance set is null; the preference is stored all the same.
        set?.Invoke(chosen / (float)Steps);
    }

    static void Option(Ui ui, string name, float y, string key)
    {
        var preferences = Host.Current.Preferences;
        // An unset key counts as on, and a value other than 1 as off.
        bool isOn = preferences.Get(key, 1) == 1;
        if ((ui.Switch(name, isOn, Space.Margin, y, Width) != isOn))
            preferences.Set(key, isOn ? 0 : 1);
    }
}
