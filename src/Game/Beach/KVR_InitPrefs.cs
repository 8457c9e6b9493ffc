using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Beach;

/// <summary>
/// Gives a new player his purse, once per install. Matches, leagues and coins that are there already stay: when a preference is lost,
/// they needn't be lost too.
/// </summary>
sealed class KVR_InitPrefs : Component
{
    protected override void OnStart()
    {
        if (Host.Preferences.Get(GameData.PREFS_FIRST_INIT, 0) != 0)
            return;
        PreferenceUtility.EnsureBeachRecord();
        Host.Preferences.Set(GameData.PREFS_FIRST_INIT, 1);
    }
}
