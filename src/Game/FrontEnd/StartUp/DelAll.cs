using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.FrontEnd.StartUp;

/// <summary>For developers: deletes every preference when its scene begins, as on a new installation.</summary>
sealed class DelAll : Component
{
    protected override void OnCreate() => Host.Preferences.DeleteAll();
}
