using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Files;
using Zorvanta.Game.Foundation.Services;
using Zorvanta.Game.Match.Rules.Engine;
using Zorvanta.Game.Match.Rules.Partners;

namespace Zorvanta.Game.Match.Rules.Results;

/// <summary>Counts sixes from match to match, and offers a reward for every ten.</summary>
sealed class SixCount(MatchEngine engine) : EnginePart(engine)
{
    const int SixesForReward = 10;

    int Sixes
    {
        get => Preferences.Get(Mode.SixCountKey, 0);
        set => Preferences.Set(Mode.SixCountKey, value);
    }

    /// <summary>In a duel the opponent must not wait, so there the reward comes in a later match.</summary>
    public bool IsRewardDue => Sixes >= SixesForReward && !Mode.IsLive;

    public void Count() => Sixes++;

    /// <summary>The next delivery waits for the player's answer.</summary>
    public void ShowSixerCountClaimReward()
    {
        Sixes = 0;
        Screens.SixReward.Offer(hasBats: Progress.PlayerBats);
    }

    public void WatchVideoForSixRewardClaim() => MyPluginManager.instance?.ShowIronsourceRewardedVideo(GameData.WATCH_VIDEO_SIX_COUNT);

    public void WatchVideoSuccessForSixCount(string id)
    {
        var reward = Screens.SixReward;
        if (id != GameData.WATCH_VIDEO_SIX_COUNT || !reward.IsOpen)
            return;
        Engine.Purchases.Settle(() => Give(reward));
        CloseSixerCountClaimReward();
    }

    void Give(ISixReward reward)
    {
        if (reward.CurrentItemId > 0)
        {
            Batting.GetStriker().SetBat(reward.CurrentItemId);
            return;
        }
        // Like the pay for a match, the coins also count on the beach.
        PreferenceUtility.AddCoins(reward.CurrentCoinReward);
        new PrefsStateSaver().AddCoins(reward.CurrentCoinReward);
    }

    public void CloseSixerCountClaimReward()
    {
        Screens.SixReward.Close();
        Engine.Flow.EndStep();
    }
}
