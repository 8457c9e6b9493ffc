/*
 * Opens the screens of a match through the scene list of a MatchGround and works them by calling
 * the methods behind their buttons. Each test first brings the match to the moment it needs, with
 * PlayUntil or with balls scripted in Bowl, and then compares what a screen says with the score,
 * the purse or the clock. Screens that choose players are reset, initialized and shown in that
 * order, and hand their choice to a callback. Matches that need no stored state are made with
 * saves: false.
 */
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Rules;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Game.Match.Screens.Boards;
using Zorvanta.Game.Match.Screens.Pause;
using Zorvanta.Game.Match.Screens.Selection;
using Zorvanta.Game.Screens;

namespace Zorvanta.Game.Tests.Match;

/// <summary>What the screens of a match do when they are used.</summary>
public sealed class MatchScreenTests
{
    [Fact]
    public void The_game_stands_still_from_the_pause_through_the_offer_until_overs_are_queued()
    {
        // Finishing the innings costs 500, so 700 coins leave the 200 that are checked below.
        using var ground = new MatchGround(5, saves: false, choose: chosen => chosen.Set(GameData.S_PREFS_TOTAL_COINS, 700));
        var (pause, offer, time) = (ground.Host.Scenes.Find<PauseMenu>()!, ground.Host.Scenes.Find<AutoScoreMenu>()!, ground.Host.Time);
        ground.PlayUntil(() => ground.Match.CurrentState == MatchManager.State.BallDelivered);
        ground.Match.OnPause();
        // Game time must not move during the two advances of three seconds, one under the pause
        // menu and one under the offer that replaces it.
        double stopped = time.Now;
        ground.Host.Advance(3);
        pause.OnAutoScore();
        ground.Host.Advance(3);
        Assert.Equal((stopped, false, true), (time.Now, pause.IsOpen, offer.IsActive()));
        Assert.False(offer.CanPlayFiveOvers); // The ball in the air leaves 29.

        offer.OnAutoScoreCompleteInningsClicked();
        offer.PerformAutoScore();
        // Performing the offer takes the coins, queues the overs and lets time run at its usual
        // scale again.
        Assert.Equal(
            (200, true, GameData.DEFAULT_TIME_SCALE),
            (PreferenceUtility.GetCurrentCoins(), ground.Match.IsAutoScoreQueued, time.Scale)
        );
        ground.Match.OnPause();
        // Overs are queued already, so a second pause must not sell them again.
        Assert.False(pause.CanAutoScore);
        pause.Resume();
        ground.PlayUntil(() => ground.Score.Innings == 2);
        // All 30 balls of the five overs count as faced, but just the one that was in the air was
        // really bowled; the other 29 were worked out without play.
        Assert.Equal((30, 1), (ground.Score.GetTeam("IND").totalBallsFaced, ground.Play.BallsBowled));
    }

    [Fact]
    public void Overs_are_not_played_for_coins_that_the_player_does_not_have()
    {
        // One coin short of the price. The purse must stay as it is, the screen must say that it
        // is not enough, and nothing may be queued.
        using var ground = new MatchGround(10, saves: false, choose: chosen => chosen.Set(GameData.S_PREFS_TOTAL_COINS, 499));
        var offer = ground.Host.Scenes.Find<AutoScoreMenu>()!;
        offer.Show(true);
        offer.OnAutoScoreCompleteInningsClicked();
        offer.PerformAutoScore();
        Assert.Equal((499, true, false), (PreferenceUtility.GetCurrentCoins(), offer.IsNotEnoughShown, ground.Match.IsAutoScoreQueued));
    }

    [Fact]
    public void The_player_may_change_the_computers_choice_of_batsmen_and_bowlers()
    {
        using var ground = new MatchGround(20, saves: false);
        ground.PlayUntil(() => ground.Play.BallsBowled > 6 && ground.Score.BallsComplete % 6 == 1);
        // A card made by hand, on which each player has an empty score and so nobody is out,
        // whatever has happened in the match so far.
        var card = new Score.Team { team = ground.Score.GetScore().GetBattingTeam() };
        foreach (var player in card.team.players)
            card.batsmenScore[player.id] = new() { id = player.id };
        var batsmen = ground.Host.Scenes.Find<BatsmanSelector>()!;
        var chosen = new List<int>();
        // Puts the striker's number first, so the order in the list tells who takes which end.
        batsmen.BatsmenSelected = (striker, nonStriker) => chosen.AddRange([striker.id, nonStriker.id]);
        batsmen.Reset();
        batsmen.InitializeBatsmenSelectionScreen(card, enableManualSelection: true, enableSelection: true);
        batsmen.Show(true);
        batsmen.ItemSelected(batsmen.Items[0]); // The first opener is let go, and the fifth man takes his place.
        // With one opener let go a single batsman is left, and a pair is needed to confirm.
        Assert.False(batsmen.CanConfirm);
        batsmen.ItemSelected(batsmen.Items[4]);
        batsmen.OnOK();
        // The fifth man takes the place that came free, the striker's, and the second opener keeps
        // his own.
        Assert.Equal([5, 2], chosen);

        var bowlers = ground.Host.Scenes.Find<BowlerSelector>()!;
        var cards = ground.Score.GetTeam("AUS");
        foreach (var (id, bowler) in cards.bowlersInfo)
        {
            bowler.isBowling = false;
            // Number 28 gets the four overs that are passed below as the limit; the others stay
            // well under it with one.
            bowler.overs = id == 28 ? 4 : 1;
        }
        bowlers.Reset();
        bowlers.InitializeBowlerSelectionScreen(cards, 27, 4, enableSelection: true, bowler => chosen.Add(bowler.id), displayOnly: false);
        // 27 is refused although he has one over, because he is passed in as the man who may not
        // go on, and 28 because his four overs are used up.
        Assert.Equal([27, 28], bowlers.Items.Where(item => !bowlers.MayChoose(item)).Select(item => item.Profile.id));
        bowlers.Show(true);
        bowlers.ItemSelected(bowlers.GetItem(31)!);
        // Choosing a man who is refused must leave the earlier choice of 31 standing.
        bowlers.ItemSelected(bowlers.GetItem(27)!);
        bowlers.OnOK();
        // The list still holds the two batsmen from above, so the bowler is its last entry.
        Assert.Equal(31, chosen[^1]);
    }

    [Fact]
    public void The_board_and_the_strip_say_what_the_card_says()
    {
        using var ground = new MatchGround(2, saves: false);
        // Three balls follow: a wide for 1, a no-ball hit for four for 1 + 4, and a bye for 1.
        // That makes 7 runs, of which 3 are extras and 4 belong to the batsman, from one ball that
        // counts, hence 0.1 overs.
        ground.Bowl(play =>
        {
            play.Deliver();
            play.PassWide();
            play.Gather(play.Keeper());
        });
        ground.Bowl(play =>
        {
            play.Deliver(noball: true);
            play.Hit();
            play.Boundary();
        });
        ground.Bowl(play =>
        {
            play.Deliver();
            play.Pass();
            play.Run(1);
            play.Gather(play.Keeper());
        });
        var board = ground.Host.Scenes.Find<ScoreBoard>()!;
        ground.Match.ShowScoreBoard("IND", () => { });
        Assert.Equal(("7-0 (0.1)", "3 ([B]1, [LB]0, [W]1, [NB]1)", "1st Innings"), (board.Score, board.Extras, board.Innings));
        // The third man has faced no ball, and his strike rate must read 0.0 rather than fail on a
        // division by zero.
        Assert.Equal(
            ("NOT OUT", 4, 1, "0.0"),
            (board.Items[0].WicketInfo, board.Items[0].Runs, board.Items[0].Fours, board.Items[2].StrikeRate)
        );
        var strip = ground.Host.Scenes.Find<ScorePanel>()!;
        // The single bye made the batsmen change ends, so the star has moved to the second one.
        Assert.Equal(("P1", "P2*"), (strip.Batsman1.Name, strip.Batsman2.Name));
        // Wides and no-balls take an item of their own, so three are filled after one counted
        // ball. The no-ball shows its own run and the four together as 5.
        Assert.Equal(
            ["Wd", "5", "1", "", "-", "-"],
            ground.Host.Scenes.Find<BallInformationPanel>()!.GeBallInfoItems().Select(item => item.GetText())
        );
    }

    /// <summary>An over that was played out unseen words some of them in another way.</summary>
    [Theory]
    [InlineData("LBW [B] ASHA RAO", "lbw b A. RAO")]
    [InlineData("[LBW] ASHA RAO", "lbw b A. RAO")]
    [InlineData("RUNOUT ASHA RAO/MILO DUNMORE", "run out A. RAO/M. DUNMORE")]
    [InlineData("[RUNOUT] ASHA RAO/MILO DUNMORE", "run out A. RAO/M. DUNMORE")]
    [InlineData("[C]&[B] ASHA RAO", "c & b A. RAO")]
    public void A_dismissal_reads_as_on_any_card(string kept, string shown) => Assert.Equal(shown, CardWords.Of(Initials.Of(kept)));

    [Fact]
    public void The_board_that_is_opened_before_the_batsman_has_walked_off_knows_that_he_is_out()
    {
        using var ground = new MatchGround(2, saves: false);
        ground.Bowl(play =>
        {
            play.Deliver();
            play.BreakWicket();
            // Stops between the decision and the moment the wicket is entered, when it is still
            // pending. The screens have to add it to the card themselves.
            ground.PlayUntil(() => ground.Match.Engine.InPlay is { IsDecided: true, PendingWicket: not null });
            ground.Match.ShowScoreBoard("IND", () => { });
            var board = ground.Host.Scenes.Find<ScoreBoard>()!;
            Assert.Equal(("0-1 (0.1)", false), (board.Score, board.Items[0].IsIn));
            Assert.StartsWith("[B] ", board.Items[0].WicketInfo);
            board.OnOK();
            var bowlers = ground.Host.Scenes.Find<BowlerSelector>()!;
            ground.Host.Scenes.Find<BowlerSelector>()!.ShowFigures("AUS", () => { });
            // The pending wicket must stand in the bowlers' figures too, and exactly once.
            Assert.Equal(1, bowlers.Items.Sum(static bowler => bowler.Wickets));
            bowlers.OnOK();

            // The other side's players have the same numbers.
            ground.Match.ShowScoreBoard("AUS", () => { });
            // A pending wicket looked up by player number alone would also put out the first man
            // of this side, who has not batted.
            Assert.Equal(("0-0 (0.0)", ""), (board.Score, board.Items[0].WicketInfo));
            board.OnOK();
            ground.Host.Scenes.Find<BowlerSelector>()!.ShowFigures("IND", () => { });
            Assert.DoesNotContain(bowlers.Items, static bowler => bowler.Wickets > 0 || bowler.WhyNot != null);
        });
    }

    /// <summary>Every match is a beach match, unless the build says otherwise.</summary>
    [Theory]
    [InlineData(true, GameData.PITCH_DEAD, GameData.TIME_DUSK, 1, 0)]
    [InlineData(false, GameData.PITCH_GREEN, GameData.TIME_DAY, 0, 100)]
    public void The_beach_profile_goes_over_what_was_chosen(bool isBeach, int pitch, int time, int replays, int referrals)
    {
        // The choices below differ from the beach values in pitch, time and replays, so the test
        // can tell whether they were overwritten.
        using var ground = new MatchGround(isBeach: isBeach, choose: chosen =>
        {
            chosen.Set(GameData.PREFS_PITCH_TYPE, GameData.PITCH_GREEN);
            chosen.Set(GameData.PREFS_MATCH_TIME, GameData.TIME_DAY);
            chosen.Set(GameData.PREFS_ACTION_REPLAY, 0);
        });
        var store = ground.Host.Preferences;
        // A beach match writes its own values into the preferences and sets the chance of a
        // referral to 0. Otherwise the choices stay and the chance is 100.
        Assert.Equal(
            (isBeach, pitch, time, replays, referrals),
            (
                ground.Match.IsBeachMode(),
                store.Get(GameData.PREFS_PITCH_TYPE, 0),
                store.Get(GameData.PREFS_MATCH_TIME, 0),
                store.Get(GameData.PREFS_ACTION_REPLAY, 0),
                ground.Match.Engine.RunOuts.UMPIRE_REQUEST_REPLAY_CHANCE
            )
        );
    }
}
