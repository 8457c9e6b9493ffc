using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Foundation.Services;

/// <summary>Finds out whether a page on the internet really answers.</summary>
interface IConnectionProbe
{
    /// <param name="owner">No answer comes once it is gone.</param>
    void IsInternetConnected(Action<bool> answer, Component? owner = null);
}
