using Zorvanta.Game.Foundation;
using Zorvanta.Game.Screens.Settings;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.FrontEnd.StartUp;

/// <summary>Sets the pace of the window once, and the graphics that the player left it with.</summary>
sealed class GameInit : Component
{
    protected override void OnStart()
    {
        Host.Device.FrameRate = GameData.TARGET_FPS;
        if (GraphicsLevel.IsChosen(Host))
            GraphicsLevel.Apply(Host, GraphicsLevel.Stored(Host));
    }
}
