/*
 * Offer picks the prize, keeps it in CurrentItemId and CurrentCoinReward, and shows a box whose
 * two answers go to MatchManager. The prize isn't handed out here.
 */
using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Rules;
using Zorvanta.Game.Match.Rules.Partners;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Match.Screens.Store;

/// <summary>The reward for ten sixes: a bat or coins, for a watched advert.</summary>
sealed class SixCountReward : Component, ISixReward
{
    const int CoinStep = 500;

    /// <summary>
    /// Special bat ids, offered in turn. currentBatRewardId is an index into this table, not an id:
    /// it goes 0, 1, 2 and back to 0, and moves on even if the offer is refused.
    /// </summary>
    static readonly int[] rewardBats = [4, 5, 6];

    int currentBatRewardId;
    MessageBox? offer;

    public bool IsOpen => offer is { IsOpen: true };

    /// <summary>
    /// Below zero, the prize is coins.
    /// </summary>
    public int CurrentItemId { get; private set; } = -1;

    /// <summary>Grows with every offer of a match.</summary>
    public int CurrentCoinReward { get; private set; }

    public void Offer(bool hasBats)
    {
        if (hasBats && LooksRandom.Chance(50))
        {
            CurrentItemId = rewardBats[currentBatRewardId];
            currentBatRewardId = (currentBatRewardId + 1) % rewardBats.Length;
        }
        else
        {
            CurrentItemId = -1;
            // Only an offer of coins raises the amount. Two of them with a bat in between are
            // worth 500 and 1000.
            CurrentCoinReward += CoinStep;
        }
        var match = Require<MatchManager>();
        string prize =
            CurrentItemId < 0 ? $"{CurrentCoinReward} coins" : $"the {GameSceneStoreManager.NameOfBat(CurrentItemId).ToLowerInvariant()}";
        string text = $"They earn you {prize}. Watch a short video to take the reward.";
        Answer refuse = new("NO THANKS", match.CloseSixerCountClaimReward);
        // The box stays open after this answer, until Close is called.
        Answer watch = new("WATCH VIDEO", match.WatchVideoForSixRewardClaim) { Closes = false, Costs = true };
        offer = MessageBox.Show(Host, "TEN SIXES!", text, Tone.Coin, Icon.Gift, refuse, watch).HoldingTime();
    }

    public void Close() => offer?.Close();
}
