using Zorvanta.Game.BallPlay;

namespace Zorvanta.Game.Presentation;

/// <summary>The dismissed batsman walks off, with his card beside him.</summary>
public interface IBatsmanExitCutScene
{
    void StartBatsmenExitScene(string flag, BatsmanScore card, Action callback);
}
