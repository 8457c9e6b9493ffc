using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.StartUp;
using Zorvanta.Platform;

namespace Zorvanta.Game;

/// <summary>Teaches a host the game: all of its scenes, and where it begins.</summary>
public static class ZorvantaGame
{
    public static void Begin(Host host, string firstScene = SceneNames.Start)
    {
        host.Time.PlayScale = GameData.DEFAULT_TIME_SCALE;
        StartUpScenes.Register(host.Scenes);
        host.Scenes.Load(firstScene);
    }
}
