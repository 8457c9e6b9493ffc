using Zorvanta.Game.Online.Events;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Online;

/// <summary>The scene of the live events. The login scene is registered with the title, because it shows the same stadium.</summary>
static class OnlineScenes
{
    public static void Register(SceneDirector scenes) => scenes.Register(new(SceneNames.Events, LiveEventsManager.AddTo));
}
