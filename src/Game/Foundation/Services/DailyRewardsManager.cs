using Zorvanta.Platform;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Foundation.Services;

/// <summary>The way back from a page of daily rewards.</summary>
sealed class DailyRewardsManager : Component
{
    public void LoadHome() => Host.Scenes.Load(SceneNames.Home);
}
