namespace Zorvanta.Game.Presentation;

/// <summary>The bowler celebrates a hat-trick.</summary>
public interface IBowlerShowOffCutScene
{
    void StartBowlerShowOffScene(Action callback);
}
