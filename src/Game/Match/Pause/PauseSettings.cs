using Zorvanta.Game.Foundation.Sound;
using Zorvanta.Game.Match.Looks;
using Zorvanta.Platform;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.Match.Pause;

/// <summary>What a player wants to change in the middle of a match: how loud everything is.</summary>
sealed class PauseSettings
{
    const int Steps = 20;

    /// <summary>Returns false when the player goes back.</summary>
    public bool Show(Ui ui)
    {
        ui.Header("SETTINGS");
        Volume(ui, "MUSIC", 240, BGMManager.VolumeKey, 1, BGMManager.instance is { } music ? music.SetVolume : null);
        Volume(ui, "EFFECTS", 328, SFXManager.VolumeKey, 1, SFXManager.instance is { } effects ? effects.SetVolume : null);
        Volume(ui, "CROWD", 416, SoundManager.CrowdVolumeKey, 0.4f, null);
        return !ui.BackButton().Clicks();
    }

    static void Volume(Ui ui, string name, float y, string key, float usual, Action<float>? set)
    {
        var preferences = Host.Current.Preferences;
        int now = (int)MathF.Round(preferences.Get(key, usual) * Steps), chosen = ui.Slider(name, now, Steps, Space.Margin, y, 1100);
        if (chosen == now) return;
        preferences.Set(key, chosen / (float)Steps);
        set?.Invoke(chosen / (float)Steps);
    }
}
