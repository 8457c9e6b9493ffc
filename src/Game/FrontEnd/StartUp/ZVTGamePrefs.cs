using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.FrontEnd.StartUp;

/// <summary>Opens the first stadium on a new installation, and after all preferences were deleted.</summary>
sealed class ZVTGamePrefs : Component
{
    public int IsFreshInstall { get; private set; }

    protected override void OnStart()
    {
        IsFreshInstall = Host.Preferences.Get(GameData.PREFS_FRESH_INSTALL, 0);
        if (IsFreshInstall == 0)
            ResetAllPrefs();
    }

    public void ResetAllPrefs() => PreferenceUtility.OpenFirstStadium();
}
