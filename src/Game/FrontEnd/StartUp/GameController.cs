using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.FrontEnd.StartUp;

/// <summary>Asks for a higher frame rate than <see cref="GameInit"/> when its scene begins. No scene has it now.</summary>
sealed class GameController : Component
{
    const int FrameRate = 100;

    protected override void OnCreate() => Host.Device.FrameRate = FrameRate;
}
