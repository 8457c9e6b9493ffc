/*
 * Follows whole matches on a ScreenGround and compares three things: the words on the display, the
 * score that ShownScore gives out, and the state of the ball in the match engine. Many tests wait
 * for a narrow moment, such as a ball that is decided but has not ended, because that is where
 * display and scorecard can differ. PlayUntil finds such a moment and confirms the screens on the
 * way; Wait and Press then run frames without confirming anything. Other tests go through the
 * pause, the store and the result, and check whether game time is held and how many coins are
 * left.
 */
using System.Text.RegularExpressions;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Rules;
using Zorvanta.Game.Match.Screens.Boards;
using Zorvanta.Game.Match.Screens.Hud;
using Zorvanta.Game.Match.Screens.Pause;
using Zorvanta.Game.Match.Screens.Results;
using Zorvanta.Game.Match.Screens.Selection;
using Zorvanta.Game.Match.Screens.Store;
using Zorvanta.Game.Screens;
using Zorvanta.Game.Umpiring;
using Zorvanta.Platform.Input;

namespace Zorvanta.Game.Tests.Match.Screens;

/// <summary>What a player reads and presses from the first ball to the last.</summary>
public class PlayedMatchScreenTests
{
    [Fact]
    public void A_chase_can_be_followed_from_the_strip_alone()
    {
        var ground = new ScreenGround(overs: 5);
        ground.PlayToBall(2, isChase: true);
        // Goes on to a moment between balls, when the manager is Ready and the display is up, so
        // that no ball is changing the score while it is compared.
        ground.PlayUntil(() => ground.Match is { IsGameUIShown: true, CurrentState: MatchManager.State.Ready });
        ground.Host.Time.Hold(ground);
        ground.Wait();
        var score = ground.Score;

        Assert.True(ground.Reads($"{score.RunsTaken}-{score.Wickets}"));
        Assert.True(ground.Reads($"{score.TotalOversComplete}.{score.BallsCompletePerOver}"));
        Assert.Single(ground.Words, line => line.EndsWith('*'));
        // Asks for a whole line equal to this text, which is stricter than Reads, where a part of
        // a line is enough.
        Assert.Contains($"NEEDED {score.RunsNeeded} RUNS IN {score.BallsRemaining} BALLS", ground.Words);
    }

    [Fact]
    public void Arrows_and_enter_in_live_play_never_press_a_button_of_the_display()
    {
        var ground = new ScreenGround(overs: 5);
        ground.PlayToBall(1);
        ground.PlayUntil(() => ground.Match is { IsGameUIShown: true, CurrentState: MatchManager.State.Ready });
        // With time held, play itself can't take the display away, so a change in IsGameUIShown
        // could only come from the keys.
        ground.Host.Time.Hold(ground);
        // Each arrow is followed by Enter: had the arrow put the focus on a button, Enter would
        // press it. Focus must be empty after each of the four keys.
        foreach (var key in (Key[])[Key.Up, Key.Enter, Key.Left, Key.Enter])
        {
            ground.Host.Ui.Hands.Press(key);
            ground.Wait();
            Assert.True(ground.Match.IsGameUIShown && ground.Host.Ui.Focus.IsNone);
        }
    }

    [Fact]
    public void Enter_on_the_man_who_is_already_chosen_sends_him_in()
    {
        var ground = new ScreenGround(overs: 20);
        var screen = ground.Find<BatsmanSelector>();
        // An item labelled OUT shows that a wicket has fallen, so this is the choice of the next
        // man and not of the opening pair.
        ground.PlayUntil(() => screen.IsOpen && screen.Items.Any(static item => item.Label == "OUT"));
        int last = screen.Items.Count - 1;
        // The second press falls on a man who is already chosen. It must neither drop him nor
        // close the screen.
        for (int i = 0; i < 2; i++)
        {
            ground.Press($"batsmen {last}");
            Assert.True(screen.IsOpen && screen.Items[last].IsChosen);
        }
        // Goes to the keyboard directly, since ground.Press looks for a control by name or words.
        ground.Host.Ui.Hands.Press(Key.Enter);
        ground.Wait();
        Assert.False(screen.IsOpen);
    }

    /// <summary>The scorecard counts balls and runs that it may take back, and a wicket only when the batsman walks off.</summary>
    [Fact]
    public void The_score_on_show_is_the_one_before_the_ball_or_the_one_after_it()
    {
        var ground = new ScreenGround(overs: 20, isBeach: false);
        ground.PlayToBall(1);
        var shown = ground.Find<ShownScore>();
        var engine = ground.Match.Engine;
        int wicketsAnnounced = 0;
        // Stops with an over to go or at nine wickets, so that the innings doesn't end inside the
        // loop, where the wait for a fresh ball relies on another one coming.
        while (ground.Score is { BallsRemaining: > 6, Wickets: < 9 })
        {
            // Both snapshots below have to be taken before the ball is bowled, or they would not
            // be the score before it.
            ground.PlayUntil(() => !engine.InPlay.WasBowled && !engine.InPlay.HasEnded);
            string before = Card();
            string pausedBefore = CardInPause();
            // Kept in a variable because engine.InPlay may already be the next ball when this one
            // has ended.
            var ball = engine.InPlay;
            bool wasFreeHit = ground.Match.FreeHit;
            HashSet<string> seen = [];
            HashSet<string> seenInPause = [];
            // The condition doubles as the probe: PlayUntil calls it after each frame and again
            // before each confirmation, so every score on show at those moments is gathered until
            // the ball has ended.
            ground.PlayUntil(() =>
            {
                seen.Add($"{shown.Now.Runs}-{shown.Now.Wickets} {shown.Now.Overs}.{shown.Now.Balls}");
                seenInPause.Add(ground.Find<ShownScore>().Now.InWords);
                // Counts samples, not wickets, so one dismissal can add many. Only whether it
                // stays at zero matters.
                if (ball is { IsDecided: true, PendingWicket: not null } && shown.Now.ThisBall is { IsWicket: true })
                    wicketsAnnounced++;
                // The free hit on show must stay as it was before the ball while the ball is live.
                // Once it has ended, the value is compared with itself and so no longer checked.
                Assert.Equal(wasFreeHit, ball.HasEnded ? wasFreeHit : shown.IsFreeHit);
                return ball.HasEnded;
            });
            // Every score seen must be the one before or the one after. For a single off a ball at
            // 12-1 3.2, only 12-1 3.2 and 13-1 3.3 may appear; 13-1 3.2 would mean that the runs
            // were shown without the ball.
            Assert.Subset(new HashSet<string> { before, Card() }, seen);
            Assert.Subset(new HashSet<string> { pausedBefore, CardInPause() }, seenInPause);
        }
        // Without this, a run of balls in which no wicket was ever shown would pass and say
        // nothing about wickets.
        Assert.NotEqual(0, wicketsAnnounced);

        string Card() =>
            $"{ground.Score.RunsTaken}-{ground.Score.Wickets} {ground.Score.TotalOversComplete}.{ground.Score.BallsCompletePerOver}";

        string CardInPause() => engine.Summaries.GetTeamRunInfo(engine.Participants.Batting.BattingTeam.id);
    }

    [Fact]
    public void Who_is_out_and_how_is_told_before_a_press_leads_on_and_again_after_it()
    {
        var ground = new ScreenGround(overs: 20);
        var engine = ground.Match.Engine;
        // The wicket is still pending here: the ball is decided but not over, which also makes the
        // Value below certain to exist.
        ground.PlayUntil(() => engine.InPlay is { IsDecided: true, HasEnded: false, PendingWicket: not null });
        string how = CardWords.Of(
            Initials.Of(engine.Dismissals.SeenCard.GetBatsmanScore(engine.InPlay.PendingWicket!.Value.BatsmanId).wicketBy)
        );
        // The words must be up by the time GraceSeconds have passed. PlayUntil then confirms its
        // way to the choice of the next batsman, where the same words must be found again.
        ground.Wait(SkipInput.GraceSeconds);
        Assert.True(ground.Reads(how), how);
        ground.PlayUntil(() => ground.Find<BatsmanSelector>().IsOpen);
        Assert.True(ground.Reads(how), how);
    }

    [Fact]
    public void Runs_are_on_show_before_anybody_is_glad_of_them()
    {
        var ground = new ScreenGround(overs: 20);
        // Looks for a ball on its way back with runs already made but nothing decided yet.
        ground.PlayUntil(() => ground.Match.Engine.InPlay is { IsBeingReturned: true, RunsSinceOverThrow: > 0, IsDecided: false });
        var ball = ground.Match.Engine.InPlay;
        ground.Wait(0.1f);
        // Comparing a pair proves both at once: after the short wait the ball is still undecided,
        // and the runs on show already equal those of the score.
        Assert.Equal((false, ground.Score.RunsTaken), (ball.IsDecided, ground.Find<ShownScore>().Now.Runs));
    }

    [Fact]
    public void The_last_ball_of_an_over_completes_it_for_the_bowler_at_once()
    {
        var ground = new ScreenGround(overs: 20);
        var engine = ground.Match.Engine;
        // The over is complete but its last ball has not ended, so the bowler's own figures don't
        // include this over yet.
        ground.PlayUntil(() => engine is { IsOverComplete: true, InPlay: { WasBowled: true, IsDecided: true, HasEnded: false } });
        var bowler = ground.Score.GetBowlerInfo(ground.Score.BowlerId);
        var shown = ground.Find<ShownScore>().Now.Bowler;
        // A bowler with 2 overs behind him must be shown with 3 overs and 0 balls at this moment,
        // not with 2 overs and some balls.
        Assert.Equal((bowler.overs + 1, 0), (shown.Overs, shown.Balls));
    }

    [Fact]
    public void After_an_advert_for_a_cap_the_ball_waits_for_the_player()
    {
        var ground = new ScreenGround();
        ground.PlayUntil(() => ground.Find<GameSceneStoreManager>().IsPanelKitsActive());
        ground.Press("OPEN THE KIT BAG");
        ground.Press("CAP");
        ground.Press("WATCH VIDEO");
        // Six seconds have to be enough for the video to end. By then the panel is gone but time
        // is still held, and only PLAY ON lets it go.
        ground.Wait(6);
        Assert.Equal((false, true), (ground.Find<GameSceneStoreManager>().IsPanelKitsActive(), ground.Host.Time.IsHeld));

        ground.Press("PLAY ON");
        Assert.False(ground.Host.Time.IsHeld);
    }

    [Fact]
    public void Nothing_plays_on_while_the_pause_leads_home()
    {
        var ground = new ScreenGround();
        // The task of this loader is never completed, so the way home stays under way for the rest
        // of the test and there is time to press Escape during it.
        ground.Host.Scenes.Register(new(SceneNames.LoadingHome, static _ => { }, static (_, _) => new TaskCompletionSource().Task));
        ground.PlayToBall(1);
        ground.Match.OnPause();
        ground.Press("SAVE & EXIT");
        ground.Host.Ui.Hands.Press(Key.Escape);
        ground.Wait();
        // Escape must neither call off the coming scene nor release the time that the pause holds.
        Assert.Equal((true, true), (ground.Host.Scenes.Coming != null, ground.Host.Time.IsHeld));
    }

    [Fact]
    public void The_pause_shows_a_card_comes_back_and_lets_the_ball_fly_on()
    {
        var ground = new ScreenGround();
        ground.PlayToBall(2);
        ground.Wait(0.1f);
        ground.Host.Ui.Hands.Press(Key.Escape);
        ground.Wait();
        Assert.True(ground.Reads("PAUSED"));

        // Four presses of about 1.3 seconds and the 12 seconds of reading make some 17 seconds of
        // frames, during which the game clock must stand exactly still.
        double stopped = ground.Host.Time.Now;
        ground.Press("SCORECARD");
        ground.Wait(12); // The player reads it for as long as he likes.
        Assert.True(ground.Reads("TOTAL"));
        ground.Press("CONTINUE");
        ground.Press("BOWLING");
        Assert.True(ground.Reads("BOWLING STYLE"));
        ground.Press("OK");
        Assert.Equal(stopped, ground.Host.Time.Now);

        ground.Press("RESUME");
        // RESUME is followed by 0.4 seconds of frames within Press, enough for the clock to have
        // moved on.
        Assert.True(ground.Host.Time.Now > stopped);
        Assert.Equal(GameData.DEFAULT_TIME_SCALE, ground.Host.Time.Scale);
    }

    [Fact]
    public void The_card_of_the_side_that_batted_first_is_one_press_away()
    {
        var ground = new ScreenGround(overs: 2, playerBats: false);
        ground.PlayToBall(1, isChase: true);
        ground.PlayUntil(() => ground.Find<ScoreBoard>().IsOpen);
        ground.Wait();
        Assert.True(ground.Reads("2nd Innings"));
        // A match of 2 overs has 12 balls a side, so the 6 left mean that the board came up after
        // the first over of the chase.
        Assert.True(ground.Reads($"need {ground.Score.RunsNeeded} runs in 6 balls"));

        ground.Press(ground.Words.First(line => Regex.IsMatch(line, @"^MYSURU FORESTERS \d")));
        Assert.True(ground.Reads("1st Innings"));
        ground.Press("CONTINUE");
        Assert.False(ground.Find<ScoreBoard>().IsOpen);
    }

    [Fact]
    public void The_player_opens_with_the_pair_he_presses()
    {
        var ground = new ScreenGround();
        ground.PlayUntil(() => ground.Find<BatsmanSelector>().IsOpen);
        var items = ground.Find<BatsmanSelector>().Items;

        // The first two items are chosen beforehand; this press frees one place and the next fills
        // it. That is why item 1, which is never pressed, ends up as the non-striker.
        ground.Press("batsmen 0");
        Assert.False(ground.Find<BatsmanSelector>().CanConfirm);
        ground.Press("batsmen 4");
        ground.Press("OK");

        Assert.Equal(items[4].Profile.id, ground.Score.StrikerId);
        Assert.Equal(items[1].Profile.id, ground.Score.NonStrikerId);
    }

    [Theory]
    [InlineData(0.1f)] // The list still slides in.
    [InlineData(0.9f)]
    public void The_player_gives_the_over_to_the_bowler_he_presses(float after)
    {
        var ground = new ScreenGround(playerBats: false);
        ground.PlayUntil(() => ground.Find<BowlerSelector>().IsOpen);
        var items = ground.Find<BowlerSelector>().Items;
        int wanted = items[0].IsChosen ? 1 : 0;

        ground.Wait(after);
        // Presses through the Ui because ground.Press first waits 0.9 seconds, by which time the
        // case of 0.1 would no longer meet a moving list.
        ground.Host.Ui.Press($"bowlers {wanted}");
        ground.Press("OK");

        Assert.Equal(items[wanted].Profile.id, ground.Score.BowlerId);
    }

    [Fact]
    public void An_offered_kit_bag_holds_nobody_up_and_gives_way_to_the_pause()
    {
        var ground = new ScreenGround();
        var store = ground.Find<GameSceneStoreManager>();
        // PlayUntil would close this panel itself, but it asks the condition again before each
        // confirmation and so leaves the panel open here.
        ground.PlayUntil(store.IsPanelKitsActive);
        Assert.False(ground.Host.Time.IsHeld);
        // Wait confirms nothing, so the panel must have gone away of its own accord.
        ground.Wait(5);
        Assert.False(store.IsPanelKitsActive());

        // A new match, because the panel of the first one has already been and gone.
        ground = new ScreenGround();
        store = ground.Find<GameSceneStoreManager>();
        ground.PlayUntil(store.IsPanelKitsActive);
        ground.Wait(1);
        ground.Host.Ui.Hands.Press(Key.P);
        ground.Wait(1);
        Assert.Equal((false, true), (store.IsPanelKitsActive(), ground.Match.IsPauseMenuActive()));
    }

    [Fact]
    public void A_hat_costs_coins_that_the_player_must_have()
    {
        var ground = new ScreenGround();
        ground.PlayUntil(() => ground.Find<GameSceneStoreManager>().IsPanelKitsActive());
        PreferenceUtility.AddCoins(400);
        ground.Press("OPEN THE KIT BAG");
        ground.Press("HAT");
        Assert.True(ground.Reads("NOT ENOUGH COINS"));
        ground.Press("OK");

        PreferenceUtility.AddCoins(200);
        ground.Press("HAT");
        ground.Press("YES");
        // 400 + 200 - 500 leaves 100. The purchase alone doesn't set play going: time stays held
        // until PLAY ON.
        Assert.Equal((100, true), (PreferenceUtility.GetCurrentCoins(), ground.Host.Time.IsHeld));

        ground.Press("PLAY ON");
        Assert.False(ground.Host.Time.IsHeld);
    }

    [Fact]
    public void Overs_are_played_ahead_for_coins()
    {
        var ground = new ScreenGround();
        ground.PlayToBall(1);
        PreferenceUtility.AddCoins(700);
        ground.Match.OnPause();
        ground.Press("AUTO SCORE");
        ground.Press("FIVE OVERS");
        ground.Press("500 COINS");

        // 700 - 500 leaves 200. The overs are only queued at this point, not yet played.
        Assert.Equal(200, PreferenceUtility.GetCurrentCoins());
        Assert.True(ground.Match.IsAutoScoreQueued);
        Assert.True(ground.Reads("AUTOSCORE IS QUEUED!"));
        Assert.False(ground.Find<AutoScoreMenu>().IsActive());
    }

    [Fact]
    public void Nobody_pays_for_overs_when_the_last_ball_is_coming()
    {
        var ground = new ScreenGround(overs: 1);
        // Waits for Ready with one ball left, so that the pause comes before the last ball is
        // bowled and not during it.
        ground.PlayUntil(() =>
            ground.Score.BallsRemaining == 1 && ground.Match is { IsGameUIShown: true, CurrentState: MatchManager.State.Ready }
        );
        ground.Match.OnPause();
        Assert.False(ground.Find<PauseMenu>().CanAutoScore);
    }

    [Fact]
    public void Whoever_is_offered_double_coins_may_read_the_card_and_go_on_without_an_answer()
    {
        const string offer = "Watch a video and double your coins?";
        var ground = new ScreenGround(overs: 1);
        ground.PlayUntil(() => ground.Reads(offer));
        ground.Press("SCORECARD");
        Assert.True(ground.Find<ScoreBoard>().IsOpen);
        // This CONTINUE only closes the card and leads back to the offer. The one after it leaves
        // the result with the offer unanswered, which must credit the plain earnings.
        ground.Press("CONTINUE");
        Assert.True(ground.Reads(offer));
        ground.Press("CONTINUE");
        Assert.Equal(ground.Find<StatsMenu>().CoinsEarned, PreferenceUtility.GetCurrentCoins());
    }

    [Fact]
    public void The_result_tells_what_was_earned_and_credits_it_on_the_way_out()
    {
        var ground = new ScreenGround(overs: 1);
        ground.PlayUntil(() => ground.Find<StatsMenu>().IsOpen);
        var result = ground.Find<StatsMenu>();
        // The offer may or may not come up within this time. If it does, it is declined so that
        // the sums on show stay those of the match.
        ground.Wait(3);
        if (ground.Reads("double your coins"))
            ground.Press("NO THANKS");

        Assert.True(ground.Reads($"+{result.CoinsEarned:N0}"));
        Assert.True(ground.Reads($"+{result.XpsEarned:N0}"));
        Assert.True(ground.Reads(result.Info));
        ground.Press("CONTINUE");
        Assert.Equal(result.CoinsEarned, PreferenceUtility.GetCurrentCoins());
    }
}
