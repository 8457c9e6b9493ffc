using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.FrontEnd.StartUp;

/// <summary>
/// Deletes every preference when its scene begins. No scene has it: a developer may add it to one, to start as on a new installation.
/// </summary>
sealed class DelAll : Component
{
    protected override void OnCreate() => Host.Preferences.DeleteAll();
}
