using Zorvanta.Game.Umpiring;

namespace Zorvanta.Game.Presentation.CutScenes;

/// <summary>The umpire's signals, and behind him somebody who is glad of it or not.</summary>
sealed class SignalScenes : CutScene, ISignalScenes
{
    public void Show(Umpire.Signal signal)
    {
        if (Runner.IsWatched)
            Runner.PutOn($"Signal_{signal}");
    }
}
