using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Beach;

/// <summary>
/// Creates the beach's record of a new player, once per installation. An existing record stays, so that it isn't lost if only the
/// preferences are.
/// </summary>
sealed class KVR_InitPrefs : Component
{
    protected override void OnStart()
    {
        if (Host.Preferences.IsOn(GameData.PREFS_FIRST_INIT))
            return;
        PreferenceUtility.EnsureBeachRecord();
        Host.Preferences.Switch(GameData.PREFS_FIRST_INIT, true);
    }
}
