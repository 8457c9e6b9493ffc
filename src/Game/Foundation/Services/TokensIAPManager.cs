using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Foundation.Services;

/// <summary>What stands behind a button that earns a duel token with an advert.</summary>
sealed class TokensIAPManager : Component
{
    public void WatchVideo() => MyPluginManager.instance?.ShowIronsourceRewardedVideo("RewardToken");
}
