namespace Zorvanta.Game.Match.Rules.Partners;

/// <summary>The screen that offers a reward for ten sixes.</summary>
interface ISixReward
{
    bool IsOpen { get; }

    /// <summary>The bat on offer, or -1 when it is coins.</summary>
    int CurrentItemId { get; }

    int CurrentCoinReward { get; }

    /// <param name="hasBats">False while the player bowls: a bat would be his opponent's.</param>
    void Offer(bool hasBats);

    void Close();
}
