namespace Zorvanta.Game.FrontEnd.Loading;

/// <summary>Loads the match of a duel for both players of a room together.</summary>
interface IRoomSceneLoader
{
    void LoadInStep(string sceneName);
}
