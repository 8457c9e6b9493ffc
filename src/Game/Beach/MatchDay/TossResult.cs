namespace Zorvanta.Game.Beach.MatchDay;

public enum TossResult
{
    Won,
    OpponentBats,
    OpponentBowls,
}
