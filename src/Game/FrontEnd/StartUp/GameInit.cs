using Zorvanta.Game.Foundation;
using Zorvanta.Game.Screens.Settings;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.FrontEnd.StartUp;

/// <summary>Sets the frame rate and the player's graphics level when the program starts.</summary>
sealed class GameInit : Component
{
    protected override void OnStart()
    {
        Host.Device.FrameRate = GameData.TARGET_FPS;
        if (GraphicsLevel.IsChosen(Host))
            GraphicsLevel.Apply(Host, GraphicsLevel.Stored(Host));
    }
}
