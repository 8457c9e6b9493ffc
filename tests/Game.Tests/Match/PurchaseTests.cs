/*
 * Buys things in the middle of a match and checks that they outlast a restart, a change of ends or
 * a skip of overs. Restarted stands for a game that was killed and opened again on the same stored
 * data, so whatever was bought has to be stored at once and not at the end of the ball. The last
 * two tests deal with the reward for ten sixes: where its coins go, and that it gives the
 * opponents nothing.
 */
using Zorvanta.Game.Art.Bodies;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Files;
using Zorvanta.Game.Match.Rules;
using Zorvanta.Game.Match.Screens.Pause;
using Zorvanta.Game.Match.Screens.Store;
using Zorvanta.Game.Tests.Fielding;

namespace Zorvanta.Game.Tests.Match;

/// <summary>What was bought in a match is there as long as the match is.</summary>
public class PurchaseTests
{
    [Fact]
    public void Overs_that_were_paid_for_are_played_after_a_kill_in_the_same_ball()
    {
        var first = new MatchGround(10, choose: static chosen => chosen.Set(GameData.S_PREFS_TOTAL_COINS, 700));
        first.PlayUntil(() => first.Score.BallsComplete == 3 && first.Match.CurrentState == MatchManager.State.BallDelivered);
        var offer = first.Host.Scenes.Find<AutoScoreMenu>()!;
        offer.Show(true);
        offer.OnAutoScore5OversClicked();
        offer.PerformAutoScore();

        // Restarts straight after paying, before the ball in the air is finished, so the queued
        // overs exist in the stored data alone.
        using var again = first.Restarted();
        Assert.Equal(700 - 500, PreferenceUtility.GetCurrentCoins());
        again.PlayUntil(() => again.Play.IsBowlerReady);
        const int balls = 2 + 5 * 6; // the third ball was cut short, and isn't counted
        Assert.Equal(balls, again.Score.BallsComplete);
        // Once played, the overs must leave the queue.
        Assert.False(again.Match.IsAutoScoreQueued);

        var third = again.Restarted();
        third.PlayUntil(() => third.Play.IsBowlerReady);
        // A further restart must not play the paid overs again, which would make 62 balls instead
        // of 32.
        Assert.Equal(balls, third.Score.BallsComplete);
    }

    [Fact]
    public void Headgear_bat_and_confidence_come_back_with_their_man()
    {
        // The purse holds exactly both prices, so 0 coins at the end show that each was paid once
        // and that the restart charged nothing.
        const int priceOfBoth = 500 + 750;
        const int baseballBat = 5;
        var first = new MatchGround(10, choose: static chosen => chosen.Set(GameData.S_PREFS_TOTAL_COINS, priceOfBoth));
        first.PlayUntil(() => first.Play.IsBowlerReady && first.Score.BallsComplete == 2);
        var store = first.Host.Scenes.Find<GameSceneStoreManager>()!;
        var striker = first.Host.Scenes.Find<ScriptedBatting>()!.GetStriker();
        Buy(GameSceneStoreManager.ITEM_HAT);
        Buy(GameSceneStoreManager.ITEM_BAT2);
        store.UseItem(baseballBat);
        for (int adverts = 0; adverts < 2; adverts++)
            store.SetChosenBat();
        Assert.Equal((Headgear.SunHat, baseballBat), (striker.Gear.Headgear, striker.Gear.BatId));

        using var again = first.Restarted();
        again.PlayUntil(() => again.Play.IsBowlerReady);
        var batting = again.Host.Scenes.Find<ScriptedBatting>()!;
        // The batsmen may have changed ends since, so the man is found by his number and not by
        // his place.
        var same = batting.GetStriker().Id == striker.Id ? batting.GetStriker() : batting.GetNonStriker();
        Assert.Equal((striker.Id, striker.Gear), (same.Id, same.Gear));
        Assert.Equal(0, PreferenceUtility.GetCurrentCoins());

        // Asking for an item opens a question. A frame has to pass before its YES can be pressed,
        // and the time after that lets the purchase finish.
        void Buy(int item)
        {
            store.UnlockItem(item);
            first.Host.Frame(0.1f);
            first.Host.Ui.Press("YES");
            first.Host.Advance(0.5f);
        }
    }

    [Fact]
    public void A_special_bat_stays_with_its_man_when_overs_are_skipped()
    {
        using var ground = new FieldingGround(overs: 5);
        Assert.True(ground.PlayUntil(() => ground.Match.IsGameUIShown, 600));
        var lineup = ground.Host.Scenes.Find<BattingController>()!.Lineup;
        // The numbers are kept before the two change places below, as Striker and NonStriker may
        // then mean other men.
        var (striker, partner) = (lineup.Striker.Id, lineup.NonStriker.Id);
        lineup.Striker.SetBat(5);
        // Handing over the pair in reverse order swaps the two, as may happen when overs are
        // skipped. The bat must follow the man and not the place.
        lineup.AssignFaceToOpeningBatsmen(lineup.NonStriker.GetProfile(), lineup.Striker.GetProfile());
        Assert.Equal((5, 1), (BatOf(striker), BatOf(partner)));

        int BatOf(int id) => lineup.Both.Single(batsman => batsman.Id == id).GetCurrentBatId();
    }

    [Fact]
    public void The_coins_for_ten_sixes_come_to_both_purses()
    {
        using var ground = new MatchGround();
        // The second purse is the beach record, which has to exist before coins can be added to
        // it.
        PreferenceUtility.EnsureBeachRecord();
        ground.PlayUntil(() => ground.Play.IsBowlerReady);
        var screen = ground.Host.Scenes.Find<SixCountReward>()!;
        // An offer may be an item or coins. It is repeated until the item number is negative,
        // which leaves the coins.
        do screen.Offer(hasBats: true);
        while (screen.CurrentItemId >= 0);
        ground.Match.Engine.Sixes.WatchVideoSuccessForSixCount(GameData.WATCH_VIDEO_SIX_COUNT);
        Assert.Equal((500, 500), (PreferenceUtility.GetCurrentCoins(), new PrefsStateSaver().GetPrefsTotalCoins()));
    }

    [Fact]
    public void Ten_sixes_never_arm_the_opponents()
    {
        using var ground = new MatchGround(playerBats: false, choose: static chosen => chosen.Set(GameData.QM_SIX_COUNT, 10));
        ground.PlayUntil(() => ground.Host.Scenes.Find<SixCountReward>()!.IsOpen || ground.Play.BallsBowled > 0);
        // Offers vary, so a single one without an item would prove little; twenty in a row must
        // each give -1 when the player's side does not bat.
        for (int i = 0; i < 20; i++)
        {
            var reward = ground.Host.Scenes.Find<SixCountReward>()!;
            reward.Offer(hasBats: false);
            Assert.Equal(-1, reward.CurrentItemId);
        }
    }
}
