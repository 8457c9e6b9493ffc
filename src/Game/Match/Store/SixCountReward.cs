using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Match.Store;

/// <summary>The reward for ten sixes: a bat or coins, for a watched advert.</summary>
public sealed partial class SixCountReward : Component
{
    const int CoinStep = 500;

    static readonly int[] rewardBats = [4, 5, 6];

    int currentBatRewardId;

    public bool IsShown { get; private set; }

    /// <summary>The bat on offer, or -1 when it is coins.</summary>
    public int CurrentItemId { get; private set; } = -1;

    /// <summary>Grows with every offer of a match.</summary>
    public int CurrentCoinReward { get; private set; }

    public void Offer()
    {
        Time.Hold(this);
        IsShown = true;
        if (Variety.Chance(50))
        {
            CurrentItemId = rewardBats[currentBatRewardId];
            currentBatRewardId = (currentBatRewardId + 1) % rewardBats.Length;
        }
        else
        {
            CurrentItemId = -1;
            CurrentCoinReward += CoinStep;
        }
    }

    public void Close()
    {
        IsShown = false;
        Time.LetGo(this);
    }
}
