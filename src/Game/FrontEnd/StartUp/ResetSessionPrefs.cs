using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.FrontEnd.StartUp;

/// <summary>
/// Forgets what holds for one run only: that an update was put off, which home the player was in, and the campaigns of the last run.
/// </summary>
sealed class ResetSessionPrefs : Component
{
    protected override void OnStart()
    {
        Host.Preferences.Set(GameData.PREFS_UPDATE_LATER, 0);
        Host.Preferences.Set(GameData.PREFS_BEACH_HOME, 0);
        Host.Preferences.Set(GameData.PREFS_AD_DATA, "");
    }
}
