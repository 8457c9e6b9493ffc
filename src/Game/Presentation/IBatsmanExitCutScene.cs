using Zorvanta.Game.BallPlay;

namespace Zorvanta.Game.Presentation;

/// <summary>The dismissed batsman walks off, with his card beside him.</summary>
public interface IBatsmanExitCutScene
{
    void StartBatsmenExitScene(string flag, BatsmanScore card, Action callback);

    /// <summary>Stands in where there is no such scene.</summary>
    sealed class Silent : IBatsmanExitCutScene
    {
        public void StartBatsmenExitScene(string flag, BatsmanScore card, Action callback) => callback();
    }
}
