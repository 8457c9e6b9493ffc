/*
 * Checks the batting and bowling hints by playing matches through a Newcomer: when a hint appears,
 * when it holds the clock, what ends it and what the preferences remember. Many tests start from
 * AtFirstFreeze, where a batting match stands still at its first hint, and then swipe or press
 * keys until the next hint or a count of balls. Conditions given to WaitUntil often assert and act
 * as well, so those checks run before every frame. Time.IsHeld is how the tests tell a hint that
 * stops the game from one that is merely shown.
 */
using System.Numerics;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.BattingInput;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Shots;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Rules;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Game.Match.Screens.FieldSetting;
using Zorvanta.Game.Nets.Tutorials;
using Zorvanta.Platform.Input;
using Zorvanta.Platform.Scenes;
using static Zorvanta.Game.Nets.Tutorials.BattingTutorial;
using static Zorvanta.Game.Nets.Tutorials.BowlingTutorial;

namespace Zorvanta.Game.Tests.Nets;

public class TutorialTests
{
    [Fact]
    public void A_batsman_is_told_how_to_hit_and_then_his_first_ball_hangs_in_the_air_until_he_swipes()
    {
        var player = AtFirstFreeze();
        // The first hint comes before the delivery, so the clock is held with no ball bowled yet.
        Assert.False(player.Find<MatchManager>().Engine.InPlay.WasBowled);
        player.Touch(seconds: 1.2f, degrees: 90, length: 40); // The player still drags when the game goes on: that is no shot.
        WaitForFreeze(player, BALL_DELIVERED_TEXT);
        // The first freeze gives up after some eight seconds, but this one must outlast twelve,
        // then a pause opened and closed, then a tap. The ball's position shows whether any play
        // slipped through.
        var hanging = player.Ball.Position;
        player.Wait(12);
        player.Hit(Key.Escape);
        player.Hit(Key.Escape);
        player.Touch(); // A tap has no direction.
        Assert.Equal(hanging, player.Ball.Position);

        player.PlayShot();
        WaitForFreeze(player, RUN_TEXT);
        // A swipe made while the ball hangs counts as perfectly timed.
        Assert.Equal(ActionTime.Perfect, player.Batting.GetStriker().Strokes.Selected!.actionTime);
        player.Hit(Key.Space);
        Assert.Equal(Batsman.State.Run, player.Batting.GetStriker().CurrentState);
    }

    [Fact]
    public void A_ball_that_isnt_in_the_picture_flies_on()
    {
        var player = AtFirstFreeze();
        // The camera must be turned away before the touch lets the game go on, or the ball would
        // be in view when it is time to hang.
        player.Host.Scenes.Add("stray camera").Add<StrayCamera>();
        player.Touch();
        player.WaitUntil(() =>
        {
            // Asserted before every frame until the ball is complete, so even a brief freeze fails
            // the test.
            Assert.False(player.Host.Time.IsHeld);
            return player.Find<ScoreController>().BallsComplete == 1;
        });
    }

    [Fact]
    public void After_his_first_ball_only_the_first_run_stops_the_play()
    {
        var player = AtFirstFreeze();
        player.Touch();
        WaitForFreeze(player, BALL_DELIVERED_TEXT);
        player.PlayShot();
        // Lets the freeze of the first ball end, since the loop below accepts no held clock except
        // at the run hint.
        player.Wait();
        foreach (string hint in (string[])[MOVE_STRIKER_TEXT, LOFT_SELECTION_TEXT])
            player.WaitUntil(() =>
            {
                // The clock may be held only while the board shows the run hint. The touch below
                // then answers it, so that play reaches the hints awaited here.
                Assert.True(!player.Host.Time.IsHeld || player.Find<HintBoard>().Text == RUN_TEXT);
                if (player.Host.Time.IsHeld)
                    player.Touch();
                return player.Reads(hint);
            });
    }

    [Fact]
    public void A_lesson_that_was_left_goes_on_in_the_next_match_and_ends_with_the_first_run()
    {
        // Two balls of the lesson are already on record, so it resumes with the loft hint instead
        // of starting from the first one.
        var player = Newcomer.InMatch(bats: true, ballsOfLesson: 2);
        player.WaitFor(LOFT_SELECTION_TEXT);
        player.WaitUntil(() => player.Find<ScoreController>().BallsComplete == 2);
        // Balls alone don't end the lesson: two more have been completed here and it is still on.
        // It ends only after the run below.
        Assert.True(player.Find<TutorialController>().IsTutorialEnabled);
        player.WaitUntil(() =>
        {
            // Swipes whenever the countdown stands at zero, to get a hit that brings up the run
            // hint.
            if (player.Find<BattingControls>().UntilSwipe == 0)
                player.PlayShot();
            return player.Reads(RUN_TEXT);
        });
        player.Hit(Key.Space);
        player.WaitUntil(() => !player.Find<TutorialController>().IsTutorialEnabled);
    }

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(800, 600)]
    public void No_hint_lies_over_bowler_batsman_or_ball(int width, int height)
    {
        // Heights above a player's position. Together with the position itself they give three
        // points on each player that a hint must leave free.
        var (chest, head) = (new Vector3(0, 13, 0), new Vector3(0, 17, 0));
        var player = Newcomer.InMatch(bats: true);
        foreach (string hint in (string[])[SwipeInTime, BALL_DELIVERED_TEXT, MOVE_STRIKER_TEXT, LOFT_SELECTION_TEXT])
        {
            player.WaitUntil(() =>
            {
                player.Host.Controls.WindowWidth = width;
                player.Host.Controls.WindowHeight = height;
                Vector3 bowler = player.Find<Bowler>().Object.Position;
                Vector3 striker = player.Batting.GetStriker().Object.Position;
                // Both the hint's own text and the title above it must keep clear.
                var words = player.Host.Ui.Writings.Where(writing => writing.Text == hint || writing.Text == "TUTORIAL").ToList();
                // When the batsman isn't facing there is nothing to check: the empty array lets
                // the frame pass.
                Vector3[] places = player.Batting.IsPlayerFacing
                    ? [bowler, bowler + chest, bowler + head, striker, striker + chest, striker + head, player.Ball.Position]
                    : [];
                foreach (var place in places)
                    Assert.DoesNotContain(words, writing => writing.Box.Contains(Seen(place).X, Seen(place).Y));
                // The run hint can come up between the awaited ones and would hold the game, so it
                // is answered at once.
                if (player.Reads(RUN_TEXT))
                    player.Touch();
                return player.Reads(hint);
            });
            // Only a hint that holds the clock needs an answer; after the others play goes on by
            // itself.
            if (player.Host.Time.IsHeld)
                player.PlayShot();
        }

        // Brings a place in the world into the units of the writings' boxes. Project gives
        // fractions of the window, which are scaled to pixels and then to the canvas: (0.5, 0.5)
        // in a window of 1280 by 720 is pixel (640, 360).
        Vector2 Seen(Vector3 place) =>
            player.Host.Ui.ToCanvas(player.Host.View.Camera.Project(place, width / (float)height).AsVector2() * new Vector2(width, height));
    }

    [Fact]
    public void Who_lofts_a_good_length_as_the_hint_says_is_not_caught()
    {
        var player = AtFirstFreeze();
        player.Touch();
        player.Press("loft");
        WaitForFreeze(player, BALL_DELIVERED_TEXT);
        // The premise of the test. If another length is bowled, it fails here and not at the
        // result.
        Assert.Equal(BallLength.Good, player.Find<BowlingController>().Planner.BallLength);
        player.PlayShot();
        // The default value means that nothing has been struck yet.
        player.WaitUntil(() => player.Batting.LastStrikeResult != default);
        // The range goes by the order of the enum's values, so a result moved or added between
        // these two changes what passes.
        Assert.InRange(player.Batting.LastStrikeResult, StrikeController.Result.Single_Level_1, StrikeController.Result.Six_Level_5);
    }

    [Fact]
    public void Who_has_switched_loft_on_isnt_asked_to_press_it()
    {
        var player = AtFirstFreeze();
        player.WaitUntil(() =>
        {
            // Set again before every frame, so the test doesn't depend on the switch keeping its
            // state from ball to ball.
            player.Find<LoftToggle>().IsOn = true;
            if (player.Host.Time.IsHeld)
                player.PlayShot();
            Assert.False(player.Reads(LOFT_SELECTION_TEXT));
            return player.Find<ScoreController>().BallsComplete == 4;
        });
    }

    [Fact]
    public void A_newcomer_is_told_once_a_ball_that_it_is_time_to_swipe()
    {
        var player = Newcomer.InMatch(bats: true);
        // The call to swipe has to appear even with the tutorial switched off.
        player.Find<TutorialController>().EnableTutorial(false);
        var engine = player.Find<MatchManager>().Engine;
        player.WaitUntil(() => engine.InPlay.WasBowled);
        // Kept to tell when this ball is over: InPlay is then a different object.
        var ball = engine.InPlay;
        // Only changes are recorded, beginning with no word. Thirty frames of the call add one
        // entry, and a second call within the same ball would make five entries instead of three.
        List<string> told = [""];
        player.WaitUntil(() =>
        {
            string word = player.Host.Ui.Words.FirstOrDefault(static text => text == "NOW!", "");
            if (word != told[^1])
                told.Add(word);
            return engine.InPlay != ball;
        });
        Assert.Equal(["", "NOW!", ""], told);
    }

    [Theory]
    [InlineData(true, SwipeInTime)]
    [InlineData(false, ChooseSide)]
    public void One_press_on_a_hint_ends_them_all(bool bats, string hint)
    {
        var player = Newcomer.InMatch(bats);
        player.WaitFor(hint);
        player.Press("NO MORE HINTS");
        Assert.False(player.Host.Time.IsHeld || player.Find<HintBoard>().IsInUse);
        // The default of 1 makes the check fail if the choice was never stored.
        Assert.Equal(0, player.Host.Preferences.Get(GameData.PREFS_TUTORIALS, 1));
        // A bowler can open the field at once, with no hint left in the way. For a batsman the
        // selector must stay closed.
        if (!bats)
            player.Press("FIELD");
        Assert.Equal(!bats, player.Find<FieldingProfileSelector>().IsOpen);
    }

    [Theory]
    [InlineData(true, SwipeInTime)]
    [InlineData(false, ChooseSide)]
    public void The_key_that_ends_all_hints_works_where_any_key_goes_on(bool bats, string hint)
    {
        var player = Newcomer.InMatch(bats);
        // Waits until a mere tap would answer the hint, because there the key might be taken for
        // any other key and end this hint alone.
        player.WaitUntil(() => player.Find<HintBoard>().WaitsForTap && player.Reads(hint));
        player.Hit(Key.H);
        Assert.False(player.Find<TutorialController>().IsTutorialEnabled || player.Find<HintBoard>().IsInUse);
    }

    [Fact]
    public void Only_the_first_ball_hangs_unless_the_hints_are_switched_on_again()
    {
        var player = AtFirstFreeze();
        Assert.Equal(1, HintsIn(balls: 4));
        player.Find<TutorialController>().EnableTutorial(true);
        Assert.InRange(HintsIn(balls: 4), 3, 4); // They may have been switched on too late for the first ball.

        // Counts how often the ball hangs by counting the changes from not hanging to hanging, so
        // a freeze of many frames counts once.
        int HintsIn(int balls)
        {
            int hints = 0;
            bool wasHanging = false;
            // Counted from the balls already bowled: if the first call ends at 4, the second runs
            // until 8.
            int last = player.Find<ScoreController>().BallsComplete + balls;
            player.WaitUntil(() =>
            {
                bool isHanging = player.Find<HintBoard>().Text == BALL_DELIVERED_TEXT;
                if (isHanging && !wasHanging)
                    hints++;
                wasHanging = isHanging;
                // Each freeze is answered with a shot, or the ball would hang until WaitUntil
                // gives up.
                if (player.Host.Time.IsHeld)
                    player.PlayShot();
                return player.Find<ScoreController>().BallsComplete >= last;
            });
            return hints;
        }
    }

    [Fact]
    public void Who_has_learnt_to_bat_isnt_stopped_because_he_has_yet_to_learn_to_bowl()
    {
        // Only the batting lesson is marked as learnt. The bowling lesson is still open, yet the
        // board must stay unused for two balls.
        var player = Newcomer.InMatch(bats: true, canBat: true);
        player.WaitUntil(() =>
        {
            Assert.False(player.Find<HintBoard>().IsInUse);
            return player.Find<ScoreController>().BallsComplete == 2;
        });
    }

    [Fact]
    public void A_freeze_ends_by_itself_and_the_pause_neither_counts_nor_ends_it()
    {
        var player = AtFirstFreeze();
        // Twelve seconds pass in the pause and eight outside it, and the hint still stands. It
        // then has to go within another 0.8 seconds. Had the pause counted, the freeze would have
        // been over long before.
        player.Hit(Key.Escape, thenWait: 12);
        player.Hit(Key.Escape, thenWait: 8);
        Assert.True(player.Host.Time.IsHeld && player.Reads(SwipeInTime));
        player.WaitUntil(() => !player.Host.Time.IsHeld, seconds: 0.8f);
    }

    [Fact]
    public void A_swipe_that_comes_too_soon_earns_a_warning_and_a_late_shot()
    {
        var player = AtFirstFreeze();
        player.Touch();
        player.WaitUntil(() => player.Batting.IsBallComing);
        // The key stands in for a swipe, pressed as soon as the ball is on its way and well before
        // it is time.
        player.Hit(Key.Down, thenWait: 0.1f);
        player.WaitFor(SHOT_TOO_EARLY_TEXT);
        player.WaitUntil(() => player.Batting.GetStriker().Strokes.Selected != null, seconds: 1);
        Assert.Equal(ActionTime.Late, player.Batting.GetStriker().Strokes.Selected!.actionTime);
        player.WaitUntil(() => !player.Batting.IsBallComing);
        player.Wait();
        // The verdict on the shot must not linger once the ball is over.
        Assert.False(player.Reads("LATE"));
    }

    [Fact]
    public void Switched_off_it_lets_the_game_run_and_comes_back_once_for_the_other_side()
    {
        var player = AtFirstFreeze();
        player.Hit(Key.Escape, thenWait: 1);
        player.Press("TUTORIALS", "RESUME");
        player.WaitUntil(() => player.Find<ScoreController>().BallsComplete == 2);
        Assert.False(player.Find<TutorialController>().IsTutorialEnabled);

        // A second game with a Host of its own, so what the first one stored is carried over by
        // hand. That has to follow InMatch, which itself writes the batting preference.
        var bowler = Newcomer.InMatch(bats: false);
        bowler.Host.Preferences.Set(GameData.PREFS_TUTORIALS, player.Host.Preferences.Get(GameData.PREFS_TUTORIALS, 1));
        bowler.Host.Preferences.Set(GameData.PREFS_TUTORIALS_BATTING, player.Host.Preferences.Get(GameData.PREFS_TUTORIALS_BATTING, 0));
        bowler.WaitFor(ChooseSide);
        bowler.Wait();
        bowler.Hit(Key.Escape, thenWait: 1);
        // Switches the hints off through the settings this time, then opens the field to show that
        // nothing blocks it.
        bowler.Press("SETTINGS", "MISC", "Tutorials", "BACK", "RESUME", "FIELD");
        Assert.True(bowler.Find<FieldingProfileSelector>().IsOpen);
        // Switching the hints off while bowling also marks the bowling lesson as done.
        Assert.Equal(1, bowler.Host.Preferences.Get(GameData.PREFS_TUTORIALS_BOWLING, 0));
    }

    [Fact]
    public void A_bowler_is_walked_through_his_first_ball_and_before_the_second_to_his_field()
    {
        var player = Newcomer.InMatch(bats: false);
        // The first ball has its hints, the field comes between, and the second ball has the same
        // hints again. From the third on there are none.
        Bowl();
        player.WaitFor(SELECT_FIELDER_SETUP_TEXT);
        player.Wait();
        player.Press("FIELD");
        player.Wait(2);
        player.Press("DONE");
        Bowl();
        player.WaitUntil(() => player.Find<PitchIndicator>().IsOpen);
        // Gives a hint time to appear, so that its absence means something.
        player.Wait(1);
        Assert.False(player.Reads("TUTORIAL"));

        // Bowls one ball by following the hints: side, pitch and direction, then speed. Nothing is
        // touched between the first two, so the second must follow by itself. Once the ball is
        // coming, the title must be gone.
        void Bowl()
        {
            player.WaitFor(ChooseSide);
            player.WaitFor(SELECT_PITCH_AND_DIRECTION_TEXT);
            player.Touch(seconds: 0.7f);
            player.WaitFor(ChooseSpeed);
            player.Touch();
            player.WaitUntil(() => player.Batting.IsBallComing);
            Assert.False(player.Reads("TUTORIAL"));
        }
    }

    [Fact]
    public void The_key_that_answers_the_first_hint_does_nothing_else()
    {
        var player = Newcomer.InMatch(bats: false);
        player.WaitFor(ChooseSide);
        player.Wait();
        // The key should only dismiss the hint. If it also reached the game, it could settle the
        // next choice, and the hint for pitch and direction would no longer be there a second
        // later.
        player.Hit(Key.Enter, thenWait: 1);
        Assert.True(player.Reads(SELECT_PITCH_AND_DIRECTION_TEXT));
    }

    [Fact]
    public void Nothing_is_explained_while_the_computer_plays_for_him()
    {
        var player = AtFirstFreeze();
        player.Find<MatchManager>().PlayerAutoPlay(true);
        // The freeze was still on when the computer took over; this leaves time for the board to
        // clear before it is watched.
        player.Wait(1);
        player.WaitUntil(() =>
        {
            Assert.False(player.Find<HintBoard>().IsInUse);
            return player.Find<ScoreController>().BallsComplete == 2;
        });
    }

    /// <summary>
    /// Points the camera straight up in every late step, which keeps the ball out of the picture.
    /// </summary>
    sealed class StrayCamera : Component
    {
        protected override void OnLateStep() => Host.View.Camera.LookAt(Host.View.Camera.Position + Vector3.UnitY);
    }

    /// <summary>
    /// Starts a batting match and stops at its first hint, with the clock held and no ball bowled.
    /// </summary>
    static Newcomer AtFirstFreeze()
    {
        var player = Newcomer.InMatch(bats: true);
        WaitForFreeze(player, SwipeInTime);
        return player;
    }

    /// <summary>
    /// Both parts are needed: a hint can be read while the game runs, and the clock can be held by
    /// another hint.
    /// </summary>
    static void WaitForFreeze(Newcomer player, string hint) => player.WaitUntil(() => player.Host.Time.IsHeld && player.Reads(hint));
}
