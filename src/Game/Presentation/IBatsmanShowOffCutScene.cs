using Zorvanta.Game.BallPlay;

namespace Zorvanta.Game.Presentation;

/// <summary>A batsman celebrates his fifty or his hundred.</summary>
public interface IBatsmanShowOffCutScene
{
    void StartBatsmanShowOffScene(BatsmanShowOffCutScene.Century century, string flag, BatsmanScore card, Action callback);

    /// <summary>Stands in where there is no such scene.</summary>
    sealed class Silent : IBatsmanShowOffCutScene
    {
        public void StartBatsmanShowOffScene(BatsmanShowOffCutScene.Century century, string flag, BatsmanScore card, Action callback) =>
            callback();
    }
}
