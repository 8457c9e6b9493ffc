namespace Zorvanta.Game.Match.Rules.Partners;

/// <summary>The screen that offers a reward for ten sixes.</summary>
interface ISixReward
{
    bool IsOpen { get; }

    /// <summary>The id of the bat on offer, or -1 if coins are offered.</summary>
    int CurrentItemId { get; }

    int CurrentCoinReward { get; }

    /// <param name="hasBats">False while the player bowls, because his opponent would get the bat.</param>
    void Offer(bool hasBats);

    void Close();
}
