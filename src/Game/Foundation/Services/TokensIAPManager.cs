using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Foundation.Services;

/// <summary>Lets the player earn a duel token with an advert. No scene has it yet.</summary>
sealed class TokensIAPManager : Component
{
    public void WatchVideo() => MyPluginManager.instance?.ShowIronsourceRewardedVideo("RewardToken");
}
