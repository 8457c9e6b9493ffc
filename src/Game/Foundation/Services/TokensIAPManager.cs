using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Foundation.Services;

/// <summary>Lets the player earn a duel token with an advert.</summary>
sealed class TokensIAPManager : Component
{
    public void WatchVideo() => MyPluginManager.instance?.ShowIronsourceRewardedVideo("RewardToken");
}
