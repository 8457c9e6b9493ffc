using Zorvanta.Game.Foundation;
using Zorvanta.Platform;

namespace Zorvanta.Game.FrontEnd.Home;

/// <summary>The game has two home screens, the stadium's and the beach's. The player always comes back to the one that he left.</summary>
static class HomeNavigation
{
    const string RememberedFormatKey = "PREFS_LEFT_FORMAT";

    public static bool IsAtBeach(Host host) => host.Preferences.IsOn(GameData.PREFS_BEACH_HOME) && host.Scenes.Knows(SceneNames.BeachHome);

    public static void GoToBeach(Host host) => Go(host, toBeach: true);

    public static void GoToStadium(Host host) => Go(host, toBeach: false);

    /// <summary>Goes home, to the list in which a format was chosen.</summary>
    public static void GoBackFrom(Host host, int format)
    {
        Remember(host, format);
        host.Scenes.Load(SceneNames.LoadingHome);
    }

    /// <summary>Makes the home screen open the list of this format when the player comes back.</summary>
    public static void Remember(Host host, int format) => host.Preferences.Set(RememberedFormatKey, format);

    /// <summary>The format from which the player has just come back, or 0. The next call returns 0.</summary>
    public static int TakeRememberedFormat(Host host)
    {
        int format = host.Preferences.Get(RememberedFormatKey, 0);
        if (format != 0)
            host.Preferences.Set(RememberedFormatKey, 0);
        return format;
    }

    static void Go(Host host, bool toBeach)
    {
        host.Preferences.Switch(GameData.PREFS_BEACH_HOME, toBeach);
        host.Scenes.Load(SceneNames.LoadingHome);
    }
}
