using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Presentation.CutScenes;

namespace Zorvanta.Game.Presentation;

/// <summary>A batsman celebrates his fifty or his hundred.</summary>
public interface IBatsmanShowOffCutScene
{
    void StartBatsmanShowOffScene(BatsmanShowOffCutScene.Century century, string flag, BatsmanScore card, Action callback);
}
