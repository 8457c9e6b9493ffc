/*
 * Goes on to SceneName on start, so the name must be set before then.
 */
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.FrontEnd.Loading;

/// <summary>Loads another scene at once.</summary>
sealed class LoadSceneDirectly : Component
{
    public string SceneName { get; set; } = "";

    protected override void OnStart() => Host.Scenes.Load(SceneName);
}
