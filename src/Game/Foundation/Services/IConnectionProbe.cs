using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Foundation.Services;

/// <summary>The component that knows whether a page out in the network really answers.</summary>
interface IConnectionProbe
{
    /// <param name="owner">No answer comes once it is gone.</param>
    void IsInternetConnected(Action<bool> answer, Component? owner = null);
}
