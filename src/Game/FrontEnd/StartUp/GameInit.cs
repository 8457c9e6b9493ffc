using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.FrontEnd.StartUp;

/// <summary>Sets the pace of the window once.</summary>
public sealed class GameInit : Component
{
    protected override void OnStart() => Host.Device.FrameRate = GameData.TARGET_FPS;
}
