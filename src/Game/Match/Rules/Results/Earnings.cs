using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Scorecard;

namespace Zorvanta.Game.Match.Rules.Results;

/// <summary>The coins and the experience points that a match brings the player.</summary>
/// <param name="IsInternetRewarded">Whether the coins are doubled because he is online.</param>
public readonly record struct Earnings(int Coins, int Xps, bool IsInternetRewarded = false)
{
    // In a match in which the player has one batsman.
    const int CoinsPerRun = 5;
    const int CoinsOfBestPlayer = 150;
    const int XpsOfBestPlayer = 50;

    internal static Earnings OfTeam(MatchTotals totals, bool isWon, int difficulty, int totalOvers, bool isConnected)
    {
        int forWinning = isWon ? totalOvers * Score.BALLS_PER_OVER * GameData.MATCH_WINNING_REWARD_PER_BALL : 0;
        int coins = difficulty * (forWinning + ForBoundaries(totals.Fours, totals.Sixes));
        int xps = 3 * totals.Wickets + totals.Runs * (isWon ? difficulty : 1);
        return new(isConnected ? Doubled(coins) : coins, xps, isConnected);
    }

    /// <summary>For a match in which the player has one batsman.</summary>
    internal static Earnings OfBatsman(BatsmanScore card, bool isTied, bool isManOfTheMatch, int difficulty)
    {
        int forRuns = isTied ? (int)MathF.Round(card.runs * CoinsPerRun / 2f) : card.runs * CoinsPerRun;
        int coins = difficulty * (forRuns + ForBoundaries(card.fours, card.sixes));
        int xps = card.runs + 2 * card.fours + 3 * card.sixes;
        return isManOfTheMatch ? new(coins + CoinsOfBestPlayer, xps + XpsOfBestPlayer) : new(coins, xps);
    }

    /// <summary>The coins are doubled for a player who is online, and once more if he then watches an advert.</summary>
    internal static int Doubled(int coins) => coins * 2;

    static int ForBoundaries(int fours, int sixes) => fours * GameData.MATCH_REWARD_FOR_FOUR + sixes * GameData.MATCH_REWARD_FOR_SIXER;
}
