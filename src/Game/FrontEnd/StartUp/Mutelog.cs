using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.FrontEnd.StartUp;

/// <summary>Silences the log from its scene on, until the program ends. No scene has it now.</summary>
sealed class Mutelog : Component
{
    protected override void OnCreate() => Host.Log.IsMuted = true;
}
