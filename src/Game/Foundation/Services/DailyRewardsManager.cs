using Zorvanta.Platform;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Foundation.Services;

/// <summary>The back button of a page of daily rewards. The game has no such page yet.</summary>
sealed class DailyRewardsManager : Component
{
    public void LoadHome() => Host.Scenes.Load(SceneNames.Home);
}
