using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Files;
using Zorvanta.Game.Match.Rules.Results;
using Zorvanta.Platform.Storage;

namespace Zorvanta.Game.Multiplayer.Contest;

/// <summary>How a duel has ended for the player, and what he gets for it.</summary>
/// <param name="Info">Why the duel ended, unless the runs decided it.</param>
sealed record DuelOutcome(PlayerResult Result, string Info, int Coins = 0, int Xps = 0, int Tokens = 0)
{
    public static DuelOutcome Won(int runs, int fee, string info = "") => new(PlayerResult.Win, info, 5 * runs + 100, runs + 25, fee);

    /// <summary>A player who doesn't finish his duel gets nothing.</summary>
    public static DuelOutcome GivenUp(string info) => new(PlayerResult.Loose, info);

    /// <summary>Only the runs count, not wickets or balls.</summary>
    public static DuelOutcome ByRuns(int runs, int othersRuns, int fee) =>
        runs > othersRuns ? Won(runs, fee)
        : runs < othersRuns ? new(PlayerResult.Loose, "", runs, 5)
        : new(PlayerResult.Tied, "", 2 * runs + 50, runs + 10);

    /// <summary>Pays the player, and counts the duel in his statistics.</summary>
    public void Credit(PreferenceStore account, int runs, int balls) => Transaction.Run(() => Enter(account, runs, balls));

    void Enter(PreferenceStore account, int runs, int balls)
    {
        string column = Result switch
        {
            PlayerResult.Win => GameData.S_MATCHES_WON,
            PlayerResult.Tied => GameData.S_MATCHES_TIED,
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
