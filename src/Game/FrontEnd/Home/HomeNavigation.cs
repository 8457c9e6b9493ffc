using Zorvanta.Game.Foundation;
using Zorvanta.Platform;

namespace Zorvanta.Game.FrontEnd.Home;

/// <summary>The game has two homes, the stadium and the beach. Every road home leads to the one that the player left.</summary>
static class HomeNavigation
{
    const string LeftFormatKey = "PREFS_LEFT_FORMAT";

    public static bool IsAtBeach(Host host) =>
        host.Preferences.Get(GameData.PREFS_BEACH_HOME, 0) == 1 && host.Scenes.Knows(SceneNames.BeachHome);

    public static void GoToBeach(Host host) => Go(host, 1);

    public static void GoToStadium(Host host) => Go(host, 0);

    /// <summary>Home, to the list in which a format was chosen.</summary>
    public static void GoBackFrom(Host host, int format)
    {
        Remember(host, format);
        host.Scenes.Load(SceneNames.LoadingHome);
    }

    /// <summary>The next way home leads to that list.</summary>
    public static void Remember(Host host, int format) => host.Preferences.Set(LeftFormatKey, format);

    /// <summary>The format from which the player has just gone back, or 0. Answers once.</summary>
    public static int TakeLeftFormat(Host host)
    {
        int format = host.Preferences.Get(LeftFormatKey, 0);
        if (format != 0)
            host.Preferences.Set(LeftFormatKey, 0);
        return format;
    }

    static void Go(Host host, int home)
    {
        host.Preferences.Set(GameData.PREFS_BEACH_HOME, home);
        host.Scenes.Load(SceneNames.LoadingHome);
    }
}
