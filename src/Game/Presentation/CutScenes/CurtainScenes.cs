using Zorvanta.Game.Screens;
using Zorvanta.Game.Umpiring.Replays;

namespace Zorvanta.Game.Presentation.CutScenes;

/// <summary>The hero of the moment, in the part of the picture that the curtain leaves him.</summary>
sealed class CurtainScenes : CutScene, ICurtainScenes
{
    public void Show(Curtain.EventType eventType)
    {
        if (Runner.IsWatched)
            Runner.PutOn($"Curtain_{eventType}");
    }
}
