using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.FrontEnd.StartUp;

/// <summary>A scene that carries it asks for a quicker pace than <see cref="GameInit"/> does. The last one to ask decides.</summary>
sealed class GameController : Component
{
    const int FrameRate = 100;

    protected override void OnCreate() => Host.Device.FrameRate = FrameRate;
}
