using Zorvanta.Platform.Storage;

namespace Zorvanta.Game.Foundation;

/// <summary>Preferences that are only on or off. They are stored as 1 and 0.</summary>
static class Switches
{
    public static bool IsOn(this PreferenceStore store, string key, bool otherwise = false) => store.Get(key, otherwise ? 1 : 0) != 0;

    public static void Switch(this PreferenceStore store, string key, bool on) => store.Set(key, on ? 1 : 0);

    /// <summary>For what one screen tells the next only once. Returns whether the preference was on.</summary>
    public static bool TurnOff(this PreferenceStore store, string key)
    {
        bool wasOn = store.IsOn(key);
        if (wasOn)
            store.Switch(key, false);
        return wasOn;
    }
}
