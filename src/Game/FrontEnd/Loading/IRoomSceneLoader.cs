namespace Zorvanta.Game.FrontEnd.Loading;

/// <summary>The duel's way into a match: both players of a room load it together.</summary>
interface IRoomSceneLoader
{
    void LoadInStep(string sceneName);
}
