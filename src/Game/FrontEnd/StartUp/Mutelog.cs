using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.FrontEnd.StartUp;

/// <summary>A scene that carries it silences the log for the rest of the run.</summary>
sealed class Mutelog : Component
{
    protected override void OnCreate() => Host.Log.IsMuted = true;
}
