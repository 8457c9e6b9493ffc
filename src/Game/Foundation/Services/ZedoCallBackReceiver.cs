using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Foundation.Services;

/// <summary>
/// Gives the reward for an advert of a second network, which the game doesn't use yet. The screen that asked settles a match fee itself.
/// </summary>
sealed class ZedoCallBackReceiver : Component
{
    public enum RewardType
    {
        HomeRewardCoins,
        QuickMatchFee,
    }

    public RewardType rewardType { get; set; }

    public void AdShownSuccessfull()
    {
        if (rewardType != RewardType.HomeRewardCoins)
            return;
        Transaction.Run(static () =>
        {
            PreferenceUtility.IncrementRewardVideoCount();
            PreferenceUtility.AddCoins(GameData.WATCH_VIDEO_REWARD_COINS);
        });
    }
}
