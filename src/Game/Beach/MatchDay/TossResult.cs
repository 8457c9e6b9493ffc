namespace Zorvanta.Game.Beach.MatchDay;

enum TossResult
{
    Won,
    OpponentBats,
    OpponentBowls,
}
