using Zorvanta.Game.BallPlay;

namespace Zorvanta.Game.Presentation;

/// <summary>The next over's bowler is introduced.</summary>
public interface IBowlerIntroCutScene
{
    void StartBowlerIntroScene(string flag, IPlayer bowler, Action callback);

    /// <summary>Stands in where there is no such scene.</summary>
    sealed class Silent : IBowlerIntroCutScene
    {
        public void StartBowlerIntroScene(string flag, IPlayer bowler, Action callback) => callback();
    }
}
