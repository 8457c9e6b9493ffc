using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Foundation.StartUp;

/// <summary>Sets the pace of the window once.</summary>
public sealed class GameInit : Component
{
    protected override void OnStart() => Host.Device.FrameRate = GameData.TARGET_FPS;
}
