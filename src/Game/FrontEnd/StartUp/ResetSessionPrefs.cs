using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.FrontEnd.StartUp;

/// <summary>Resets the preferences that hold until the program ends: a refused update, the beach's home, and the campaigns.</summary>
sealed class ResetSessionPrefs : Component
{
    protected override void OnStart()
    {
        Host.Preferences.Switch(GameData.PREFS_UPDATE_LATER, false);
        Host.Preferences.Switch(GameData.PREFS_BEACH_HOME, false);
        Host.Preferences.Set(GameData.PREFS_AD_DATA, "");
    }
}
