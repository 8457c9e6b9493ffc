using Zorvanta.Game.BallPlay;

namespace Zorvanta.Game.Presentation;

/// <summary>The next over's bowler is introduced.</summary>
public interface IBowlerIntroCutScene
{
    void StartBowlerIntroScene(string flag, IPlayer bowler, Action callback);
}
