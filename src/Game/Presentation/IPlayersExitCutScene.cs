/*
 * Starts the common exit from a reason, a result text and a callback.
 */
using Zorvanta.Game.Presentation.CutScenes;

namespace Zorvanta.Game.Presentation;

/// <summary>Everybody leaves the field.</summary>
public interface IPlayersExitCutScene
{
    void StartPlayersExitScene(PlayersExitCutScene.ExitType exitType, string resultInfo, Action callback);
}
