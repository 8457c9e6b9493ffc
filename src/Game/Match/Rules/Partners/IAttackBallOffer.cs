namespace Zorvanta.Game.Match.Rules.Partners;

/// <summary>Offers the player attack balls, and counts those that he has left.</summary>
interface IAttackBallOffer
{
    /// <param name="isResumed">Whether the bowler was in the middle of an over when the match was resumed.</param>
    void BowlerSelected(bool isResumed);

    void Ready(bool overBegins);

    void EnableAttackBallButton(bool enable);
}
