namespace Zorvanta.Game.Beach.MatchDay;

/// <summary>How the toss ended for the player. If he has lost it, the opponent has chosen already.</summary>
enum TossResult
{
    Won,
    OpponentBats,
    OpponentBowls,
}
