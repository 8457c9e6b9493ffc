using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Foundation.Sound;

/// <summary>A scene that carries this begins with the game's music.</summary>
sealed class InitBGM : Component
{
    protected override void OnStart() => BGMManager.instance?.PlayGameIntroLoop();
}
