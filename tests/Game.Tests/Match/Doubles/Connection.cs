using Zorvanta.Game.Online;
using Zorvanta.Platform.Scenes;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Tests.Match.Doubles;

/// <summary>A server that is always there, and forgets what it is told.</summary>
sealed class Connection : Component, IGameClientManager
{
    public void IsInterentAvailable(Action<bool> answer) => answer(true);

    public void PushCurUserDataToServer() { }

    public void UpdateLiveEventMatchResult(string myTeamId, string winningTeamId) { }

    public void UpdateMyCareerMatchResult(MyCareerUserData packed) { }
}
