namespace Zorvanta.Game.Presentation;

/// <summary>Everybody leaves the field.</summary>
public interface IPlayersExitCutScene
{
    void StartPlayersExitScene(PlayersExitCutScene.ExitType exitType, string resultInfo, Action callback);

    /// <summary>Stands in where there is no such scene.</summary>
    sealed class Silent : IPlayersExitCutScene
    {
        public void StartPlayersExitScene(PlayersExitCutScene.ExitType exitType, string resultInfo, Action callback) => callback();
    }
}
