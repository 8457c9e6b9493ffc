using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Foundation.Sound;

/// <summary>Starts the game's music when its scene begins.</summary>
sealed class InitBGM : Component
{
    protected override void OnStart() => BGMManager.instance?.PlayGameIntroLoop();
}
