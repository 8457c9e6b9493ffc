/*
 * Plays one fixed script through the runner, which gets the caller's callback directly.
 */
namespace Zorvanta.Game.Presentation.CutScenes;

/// <summary>The bowler celebrates a hat-trick.</summary>
sealed class BowlerShowOffCutScene : CutScene, IBowlerShowOffCutScene
{
    public void StartBowlerShowOffScene(Action callback) => Runner.Play("BowlerShowOff_HatrickWickets", callback);
}
