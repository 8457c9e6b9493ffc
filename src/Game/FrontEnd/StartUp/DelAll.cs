using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.FrontEnd.StartUp;

/// <summary>For developers: a scene that carries it wipes every preference, as on a new installation.</summary>
sealed class DelAll : Component
{
    protected override void OnCreate() => Host.Preferences.DeleteAll();
}
