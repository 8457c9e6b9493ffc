using Zorvanta.Game.Foundation;
using Zorvanta.Platform;

namespace Zorvanta.Game.FrontEnd.Home;

/// <summary>The game has two homes, the stadium and the beach. Every road home leads to the one that the player left.</summary>
public static class Homes
{
    public static bool IsAtBeach(Host host) =>
        host.Preferences.Get(GameData.PREFS_BEACH_HOME, 0) == 1 && host.Scenes.Knows(SceneNames.BeachHome);

    public static void GoToBeach(Host host) => Go(host, 1);

    public static void GoToStadium(Host host) => Go(host, 0);

    static void Go(Host host, int home)
    {
        host.Preferences.Set(GameData.PREFS_BEACH_HOME, home);
        host.Scenes.Load(SceneNames.LoadingHome);
    }
}
