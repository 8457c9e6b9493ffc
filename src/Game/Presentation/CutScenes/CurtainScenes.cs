using Zorvanta.Game.Screens;
using Zorvanta.Game.Umpiring;
using Zorvanta.Game.Umpiring.Replays;

namespace Zorvanta.Game.Presentation.CutScenes;

/// <summary>The hero of the moment, in the part of the picture that the curtain leaves him.</summary>
sealed class CurtainScenes : CutScene, ICurtainScenes
{
    public void Show(Curtain.EventType eventType)
    {
        // Who has hit a four is seen already, with the umpire's signal.
        if (Runner.IsWatched && !(eventType == Curtain.EventType.Four && Runner.IsOn($"Signal_{Umpire.Signal.Boundary}")))
            Runner.PutOn($"Curtain_{eventType}");
    }
}
