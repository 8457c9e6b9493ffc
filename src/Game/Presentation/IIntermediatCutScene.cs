namespace Zorvanta.Game.Presentation;

/// <summary>The small scenes between two balls; a new one cancels the running one.</summary>
public interface IIntermediatCutScene
{
    void StartScene(IntermediatCutScene.Scene scene, Action callback);

    /// <summary>Stands in where there is no such scene.</summary>
    sealed class Silent : IIntermediatCutScene
    {
        public void StartScene(IntermediatCutScene.Scene scene, Action callback) => callback();
    }
}
