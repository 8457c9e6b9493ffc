namespace Zorvanta.Game.Match.Rules.Partners;

/// <summary>Offers the player's bowler a ball that is hard to play, and counts those that he has left.</summary>
interface IAttackBallOffer
{
    /// <param name="hotUpdate">He was bowling already when the match was resumed.</param>
    void BowlerSelected(bool hotUpdate);

    void Ready(bool overBegins);

    void EnableAttackBallButton(bool enable);
}
