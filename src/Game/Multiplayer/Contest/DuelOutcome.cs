using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Files;
using Zorvanta.Platform.Storage;
using static Zorvanta.Game.Match.Screens.Results.StatsMenu;

namespace Zorvanta.Game.Multiplayer.Contest;

/// <summary>How a duel has ended for the player, and what that pays.</summary>
/// <param name="Info">Why, unless the runs have decided it.</param>
sealed record DuelOutcome(Result Result, string Info, int Coins = 0, int Xps = 0, int Tokens = 0)
{
    public static DuelOutcome Won(int runs, int fee, string info = "") => new(Result.Win, info, 5 * runs + 100, runs + 25, fee);

    /// <summary>A duel that wasn't played out pays its loser nothing.</summary>
    public static DuelOutcome GivenUp(string info) => new(Result.Loose, info);

    /// <summary>Wickets and balls play no part.</summary>
    public static DuelOutcome ByRuns(int runs, int othersRuns, int fee) =>
        runs > othersRuns ? Won(runs, fee)
        : runs < othersRuns ? new(Result.Loose, "", runs, 5)
        : new(Result.Tied, "", 2 * runs + 50, runs + 10);

    /// <summary>Pays it out, and counts it in the account's statistics.</summary>
    public void Credit(PreferenceStore account, int runs, int balls) => Transaction.Settle(() => Enter(account, runs, balls));

    void Enter(PreferenceStore account, int runs, int balls)
    {
        string column = Result switch
        {
            Result.Win => GameData.S_MATCHES_WON,
            Result.Tied => GameData.S_MATCHES_TIED,
            _ => GameData.S_MATCHES_LOST,
        };
        PreferenceUtility.AddCoins(Coins);
        PreferenceUtility.AddXPs(Xps);
        new MyXMLPrefs().AddTokens(Tokens);
        Add(GameData.S_MATCHES_PLAYED, 1);
        Add(column, 1);
        Add(GameData.S_TOTAL_RUNS, runs);
        Add(GameData.S_TOTAL_BALLS, balls);

        void Add(string key, int amount) => account.Set(key, account.Get(key, 0) + amount);
    }
}
