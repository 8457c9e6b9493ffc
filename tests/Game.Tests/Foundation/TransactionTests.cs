/*
 * Checks that a payment and what it pays for reach the disk together or not at all. The tests
 * change the preferences of a Menus host and then read through OnDisk, which opens a new store on
 * the same folder at each use and so sees only what has been written. Tokens lie in a separate
 * file, the wallet, so a duel's credit has to keep two files in step.
 */
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Files;
using Zorvanta.Game.Foundation.Services;
using Zorvanta.Game.FrontEnd.Home;
using Zorvanta.Game.Multiplayer.Contest;
using Zorvanta.Game.Online.Login;
using Zorvanta.Game.Tests.FrontEnd;
using Zorvanta.Platform.Storage;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Tests.Foundation;

public class TransactionTests
{
    readonly Menus menus = new();

    /// <summary>What a game that was killed just now would find.</summary>
    PreferenceStore OnDisk => new(new DataFolder(menus.Host.Data.Path));

    [Fact]
    public void What_was_paid_for_is_on_the_disk_with_its_price()
    {
        // Saving puts the starting balance on the disk. Nothing saves after Buy or after the two
        // rewards below, so these have to write their results themselves.
        menus.Coins = 350_000;
        menus.Host.Preferences.Save();
        new TournamentUnlocks(menus.Host.Preferences).Buy(GameData.WORLD_CUP_50);
        int coinsLeft = 350_000 - TournamentUnlocks.CostOf(GameData.WORLD_CUP_50);
        Assert.Equal(coinsLeft, OnDisk.Get(GameData.S_PREFS_TOTAL_COINS, 0));
        Assert.Contains($"{GameData.WORLD_CUP_50}", OnDisk.GetList(GameData.PREFS_TOURNAMENTS_UNLOCKSTATUS));

        menus[GameData.PREFS_TOTAL_ENERGY] = 1;
        MyPluginManager.instance!.RewardVideoSucess("RewardCoins");
        MyPluginManager.instance.RewardVideoSucess("EnergyReward");
        Assert.Equal(coinsLeft + GameData.WATCH_VIDEO_REWARD_COINS, OnDisk.Get(GameData.S_PREFS_TOTAL_COINS, 0));
        Assert.Equal(2, OnDisk.Get(GameData.PREFS_TOTAL_ENERGY, 0));
    }

    [Fact]
    public void A_duel_that_cant_be_entered_whole_pays_nothing()
    {
        var wallet = new MyXMLPrefs();
        // The fee of 2 comes on top of the 3 tokens saved here, which makes 5.
        wallet.SavePrefsTokens(3);
        DuelOutcome.Won(runs: 20, fee: 2).Credit(menus.Host.Preferences, 20, 12);
        Assert.Equal((200, 5), (OnDisk.Get(GameData.S_PREFS_TOTAL_COINS, 0), wallet.GetPrefsTokens()));

        // The exception comes after both stores have been changed, so both have to be taken back.
        Assert.Throws<InvalidOperationException>(static () =>
            Transaction.Run(static () =>
            {
                PreferenceUtility.AddCoins(100);
                new MyXMLPrefs().AddTokens(1);
                throw new InvalidOperationException();
            })
        );
        // Without this save the test would miss coins that were left in memory only and would
        // reach the disk later.
        menus.Host.Preferences.Save();
        Assert.Equal((200, 5), (OnDisk.Get(GameData.S_PREFS_TOTAL_COINS, 0), wallet.GetPrefsTokens()));
    }

    [Fact]
    public void Who_has_spent_his_last_coin_keeps_what_he_bought_when_he_logs_in_again()
    {
        // Experience and matches are equal on both sides, so only the coins differ: 0 here after
        // the purchase, 20000 in the record. The local 0 has to win and be copied into the record.
        menus[GameData.S_PREFS_TOTAL_XPS] = menus[GameData.S_MATCHES_PLAYED] = 40;
        menus.Coins = TournamentUnlocks.CostOf(GameData.PLC);
        new TournamentUnlocks(menus.Host.Preferences).Buy(GameData.PLC);
        var record = new UserSettings
        {
            current_coins = "20000",
            current_xps = "40",
            matches_played = "40",
        };
        Assert.True(StatisticsMerge.Run(record, menus.Host.Preferences));
        Assert.Equal(("0", 0), (record.current_coins, menus.Coins));
        Assert.True(new TournamentUnlocks(menus.Host.Preferences).IsTournamentUnlocked(GameData.PLC));
    }
}
