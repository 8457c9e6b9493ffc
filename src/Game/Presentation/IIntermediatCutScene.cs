using Zorvanta.Game.Presentation.CutScenes.BetweenBalls;

namespace Zorvanta.Game.Presentation;

/// <summary>The small scenes between two balls; a new one cancels the running one.</summary>
public interface IIntermediatCutScene
{
    void StartScene(IntermediatCutScene.Scene scene, Action callback);
}
