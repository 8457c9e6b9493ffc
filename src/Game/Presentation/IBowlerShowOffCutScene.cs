namespace Zorvanta.Game.Presentation;

/// <summary>The bowler celebrates a hat-trick.</summary>
public interface IBowlerShowOffCutScene
{
    void StartBowlerShowOffScene(Action callback);

    /// <summary>Stands in where there is no such scene.</summary>
    sealed class Silent : IBowlerShowOffCutScene
    {
        public void StartBowlerShowOffScene(Action callback) => callback();
    }
}
