using Zorvanta.Game.Online;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Tests.Match.Doubles;

/// <summary>A server that is always there, and forgets what it is told.</summary>
sealed class Connection : Component, IGameClientManager
{
    public void IsInterentAvailable(Action<bool> answer) => answer(true);
}
