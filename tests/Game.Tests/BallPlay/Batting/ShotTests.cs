/*
 * Plays the batsman's side of a delivery from input to stroke: swipes, arrows and the loft button
 * choose a shot, the ball's distance gives its timing, and advice and motions follow. Most tests
 * take a Net, bowl, let game time pass, ask for a shot, and then read Striker.Strokes.Selected,
 * which is null when no shot was chosen. Tests that bowl several balls on one Net call Ready
 * before each if the last one's shot must not linger. Ball.Thrower tells whether the bat met the
 * ball, since it changes from Bowler to Batsman. Directions are in degrees, with 180 straight, 90
 * towards rising x and 270 towards falling x.
 */
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.BattingInput;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Shots;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Match.Screens.Hud;
using Zorvanta.Platform.Input;

namespace Zorvanta.Game.Tests.BallPlay.Batting;

public class ShotTests
{
    /// <summary>
    /// Rows sit close to the edges of the bands: on level 2, 999 is Late and 1001 Perfect, 9999 is
    /// Perfect and 10001 Good. Level 3 is stricter, as 9500 is already just Good there.
    /// </summary>
    [Theory]
    [InlineData(2, 999, ActionTime.Late)]
    [InlineData(2, 1001, ActionTime.Perfect)]
    [InlineData(2, 9999, ActionTime.Perfect)]
    [InlineData(2, 10001, ActionTime.Good)]
    [InlineData(2, 13001, ActionTime.Early)]
    [InlineData(2, 15001, ActionTime.TooEarly)]
    [InlineData(3, 9500, ActionTime.Good)]
    [InlineData(3, 12500, ActionTime.Early)]
    public void A_shot_is_timed_by_how_far_the_ball_still_is(int difficulty, float squaredDistance, ActionTime timing)
    {
        var net = new Net(difficulty);
        var bat = net.Striker.Strokes.GetPlayProperty(PlayType.Stroke_CoverDrive)!.hitTrigger.GrabPoint;
        // The rows hold squared distances, so the root gives the real one: 9999 and 10001 put the
        // ball about 99.995 and 100.005 in front of the bat.
        net.Ball.SetPosition(bat.Position + bat.Forward * MathF.Sqrt(squaredDistance));
        Assert.Equal(timing, net.Striker.Strokes.GetActionTime(bat));
        // One unit behind the bat the ball is as close as can be, yet the answer must be TooLate
        // and not Late: the side counts as well as the distance.
        net.Ball.SetPosition(bat.Position - bat.Forward);
        Assert.Equal(ActionTime.TooLate, net.Striker.Strokes.GetActionTime(bat));
    }

    [Theory]
    [InlineData(270, -1, PlayType.Stroke_SquareDrive)]
    [InlineData(90, 1, PlayType.Stroke_SweepShot)]
    [InlineData(180, 0, PlayType.Stroke_StraightDrive)]
    public void A_swipe_sends_the_ball_its_way(float degrees, int side, PlayType shot)
    {
        var net = new Net();
        net.Bowl(BowlingType.RightArmMediumFast, BallLength.Full);
        net.Advance(0.4f);
        net.Host.Ui.Swipe(degrees);
        net.Wait();
        Assert.Equal(shot, net.Striker.Strokes.Selected?.shot.playType);
        net.Advance(0.2f);
        var way = net.Ball.Position - net.Batting.BallStrikePoint;
        // The x share of the way is rounded to -1, 0 or 1, so a ball passes as square when more
        // than half its way is sideways, and as straight when less than half is.
        Assert.Equal(side, MathF.Round(way.X / way.Length()));
    }

    [Theory]
    [InlineData(false, 270, 270, SwipeController.Touch.Left)]
    [InlineData(true, 90, 270, SwipeController.Touch.Left)]
    [InlineData(true, 180, 0, SwipeController.Touch.Up)]
    public void From_behind_the_batsman_everything_lies_the_other_way_round(
        bool isReversed,
        float drag,
        float shot,
        SwipeController.Touch step
    )
    {
        var ui = new Net().Host.Ui;
        // This controller stands apart from the one in the game and is fed by hand below.
        // Reversed, a drag is turned by half a circle: 90 becomes 270, and 180 becomes 0.
        var swipes = new SwipeController { ReverseAngle = isReversed };
        List<SwipeController.Touch> steps = [];
        float? angle = null;
        swipes.Moved += steps.Add;
        swipes.Swiped += swiped => angle = swiped;
        ui.Swipe(drag);
        var hands = new Controls();
        while (angle == null)
        {
            hands.BeginFrame();
            ui.Frame(hands, 1 / 60f);
            swipes.CheckInput(ui.Field);
        }
        Assert.Equal(shot, angle.Value, 0.1f);
        // A drag reports its step many times over, so repeats are dropped and just the order of
        // first appearance is compared.
        Assert.Equal([SwipeController.Touch.Begin, step, SwipeController.Touch.End], steps.Distinct());
    }

    [Fact]
    public void Arrows_step_to_the_line_and_then_choose_the_shot()
    {
        var net = new Net();
        float guard = net.Striker.Object.Position.X;
        net.Frame(static hands => hands.Keys.Press(Key.Right));
        net.Advance(0.3f);
        net.Frame(static hands => hands.Keys.Release(Key.Right));
        // Before a ball is bowled the arrow moves the batsman himself, here by more than 2 units
        // in 0.3 seconds; after Bowl the same kind of key picks a shot.
        Assert.True(net.Striker.Object.Position.X > guard + 2);
        net.Bowl(BowlingType.RightArmMediumFast, BallLength.Full);
        net.Advance(0.4f);
        // Shift, Left and Down go down in successive frames and stay down. The answer is 225,
        // halfway between 270 and 180, so Left alone must not be settled as a shot before Down
        // arrives, and Shift makes it a loft.
        net.Frame(static hands => hands.Keys.Press(Key.Shift));
        net.Frame(static hands => hands.Keys.Press(Key.Left));
        net.Frame(static hands => hands.Keys.Press(Key.Down));
        Assert.Equal(225, net.Striker.Strokes.Selected?.shotAngle);
        Assert.Equal(PlayType.Loft_LoftedUpperCoverDrive, net.Striker.Strokes.Selected?.shot.playType);
    }

    [Theory]
    [InlineData(1 / 60f)]
    [InlineData(0.2f)]
    [InlineData(0.33f)]
    public void However_late_an_arrow_is_pressed_it_is_a_shot_or_counts_as_too_late(float picture)
    {
        // About thirty moments, 0.02 seconds apart, each get a new Net, so that a press is never
        // judged by what an earlier one left behind.
        for (float moment = 0.5f; moment < 1.1f; moment += 0.02f)
        {
            var net = new Net();
            net.Bowl(BowlingType.RightArmMediumFast, BallLength.Full);
            net.Advance(moment);
            // The key goes down within one picture of up to 0.33 seconds, and six more pictures
            // follow to let the answer come. Either a shot is selected or the press is marked as
            // too late; neither would mean that it got lost.
            net.Host.CatchUp(picture, static hands => hands.Keys.Press(Key.Down));
            for (int i = 0; i < 6; i++)
                net.Host.CatchUp(picture, static hands => hands.Keys.Release(Key.Down));
            var strokes = net.Striker.Strokes;
            Assert.True(strokes.Selected != null || strokes.WasAskedTooLate, $"The arrow after {moment} s is lost.");
        }
    }

    [Fact]
    public void A_touch_on_a_button_plays_no_shot_and_the_loft_button_lofts_the_next()
    {
        var net = new Net();
        net.Frame();
        net.Bowl(BowlingType.RightArmOffSpin, BallLength.Full);
        net.Host.Ui.Press("LOFT");
        net.Advance(0.2f);
        // The touch on the button lands while the ball is on its way, when a swipe would count, so
        // it must switch the loft on without being taken for a shot.
        Assert.Null(net.Striker.Strokes.Selected);
        Assert.True(net.Controls.LoftButton.IsOn);
        net.Advance(0.2f);
        net.Host.Ui.Swipe(180);
        net.Advance(0.2f);
        Assert.True(net.Batting.Book.IsLoftDrive(net.Striker.Strokes.Selected!.shot.playType));
        // Getting ready for the next ball has to clear the loft, or it would carry over to a ball
        // for which nobody asked for it.
        net.Ready();
        Assert.False(net.Controls.LoftButton.IsOn);
    }

    [Theory]
    [InlineData(false, "No shot in time")]
    [InlineData(true, "Swiped too late")]
    public void Who_swipes_when_the_ball_is_past_is_told_that_it_was_too_late(bool swipes, string lesson)
    {
        var net = new Net();
        net.Bowl(BowlingType.RightArmMediumFast, BallLength.Full);
        // Runs up to the first frame in which a shot is too late, so the swipe below can't earn
        // one. Selected is null in both rows, and the lesson alone tells the late swipe from no
        // swipe.
        while (!net.Striker.Strokes.IsTooLate)
            net.Frame();
        if (swipes)
            net.Host.Ui.Swipe(180);
        net.Advance(0.4f);
        Assert.Null(net.Striker.Strokes.Selected);
        Assert.Equal(lesson, ShotAdvice.OfWicket(net.Striker, BallLength.Full, WicketType.Bowled));
    }

    [Theory]
    [InlineData(BallLength.Full, 180, 60, "Full ball: hit it straight")]
    [InlineData(BallLength.Short, 90, 20, "Short ball: hit it square")]
    public void Who_swipes_in_time_learns_which_way_the_ball_goes_farther(BallLength length, float good, float poor, string lesson)
    {
        var net = new Net();
        // Each direction is tried with its mirror image: the short ball gives 90, 270, 20 and 340.
        // For the full ball 180 is its own mirror image and is bowled twice.
        foreach (float way in (float[])[good, 360 - good, poor, 360 - poor])
        {
            net.Ready();
            net.Bowl(BowlingType.RightArmMediumFast, length);
            Assert.True(net.SwipeWhen(ActionTime.Perfect, way));
            var shot = net.Striker.Strokes.Selected!;
            var ways = GoodDirections.Of(net.Batting, net.Striker, shot);
            var told = ShotAdvice.OfShot(shot, length, ways, ShotFate.OnItsWay, areLoftsRisky: false);
            // The timing is perfect all four times, so the word stays the same and the direction
            // alone decides whether there is a lesson.
            Assert.Equal(("PERFECT", way == good || way == 360 - good ? "" : lesson), (told.Word, told.Advice));
        }
    }

    [Fact]
    public void A_left_hander_plays_the_mirrored_shot_where_it_was_swiped()
    {
        var net = new Net();
        net.Striker.SetProfile(new XMLGamePlayers.Player { id = 7, battingStyle = "Left" });
        net.Ready();
        net.Bowl(BowlingType.RightArmMediumFast, BallLength.Full, line: 1.5f);
        Assert.True(net.SwipeWhen(ActionTime.Perfect, 90));
        // For a right-hander the square drive belongs to 270 and sends the ball to falling x. The
        // left-hander gets it at 90, and below the ball must go more than 10 units towards rising
        // x.
        Assert.Equal(PlayType.Stroke_SquareDrive, net.Striker.Strokes.Selected?.shot.playType);
        net.Wait();
        net.Advance(0.2f);
        Assert.True(net.Ball.Position.X > net.Batting.BallStrikePoint.X + 10);
    }

    [Fact]
    public void Every_swipe_all_the_way_round_finds_a_shot_off_every_length()
    {
        var net = new Net();
        foreach (var length in Enum.GetValues<BallLength>().Where(static length => length != BallLength.UnKnown))
        {
            net.Bowl(BowlingType.LeftArmFast, length);
            // Both 0 and 360 are included, so the seam of the circle is covered from either side.
            // The remainder is 0 at 0, 10, 20 and so on, which makes every fourth angle a loft.
            for (float angle = 0; angle <= 360; angle += 2.5f)
                foreach (bool isLeftHand in new[] { false, true })
                    Assert.NotNull(net.Striker.Strokes.GetPlayProperty(net.Batting.GetPlayType(angle, angle % 2 == 0, isLeftHand)));
        }
    }

    [Fact]
    public void Only_one_shot_can_be_played_at_a_ball_and_none_before_it_comes()
    {
        var net = new Net();
        // Nothing has been bowled yet, so this request must leave no shot behind that the next
        // ball could pick up.
        net.Batting.PlayShot(180);
        Assert.Null(net.Striker.Strokes.Selected);
        net.Bowl(BowlingType.RightArmFast, BallLength.Good);
        net.SwipeWhen(ActionTime.Good, 180);
        // The shot at 180 is already chosen, so this second request has to be ignored rather than
        // replace it.
        net.Batting.PlayShot(90);
        Assert.Equal(180, net.Striker.Strokes.Selected?.shotAngle);
    }

    [Theory]
    [InlineData(BowlingType.RightArmFast, BallLength.Yorker)]
    [InlineData(BowlingType.LeftArmFast, BallLength.VeryShort)]
    [InlineData(BowlingType.RightArmMediumFast, BallLength.Full)]
    [InlineData(BowlingType.RightArmOffSpin, BallLength.Good)]
    public void Who_swipes_at_once_or_a_fifth_of_a_second_after_the_ring_is_green_is_on_time(BowlingType type, BallLength length)
    {
        const int latest = 14; // frames of game time
        var net = new Net();
        net.Controls.ShowsTiming = true;
        // Fifteen balls, each played one frame later after the ring turns green than the one
        // before, from 0 to 14 frames.
        for (int frames = 0; frames <= latest; frames++)
        {
            net.Ready();
            net.Bowl(type, length, speed: 1);
            // Waits for the countdown to stand at exactly 0, the moment at which the player is
            // told to swipe.
            while (net.Controls.UntilSwipe != 0)
                net.Frame();
            for (int i = 0; i < frames; i++)
                net.Frame();
            // Even delays play at 225 and odd ones at 90, so both directions are tried across the
            // whole span.
            net.Batting.PlayShot(frames % 2 == 0 ? 225 : 90);
            Assert.InRange(net.Striker.Strokes.Selected!.actionTime, ActionTime.Good, ActionTime.Perfect);
        }
    }

    [Theory]
    [InlineData(BowlingType.RightArmFast, BallLength.Good)]
    [InlineData(BowlingType.RightArmMediumFast, BallLength.Full)]
    [InlineData(BowlingType.RightArmOffSpin, BallLength.Good)]
    public void Every_press_from_the_release_to_the_bat_is_a_shot_with_the_timing_of_its_moment(BowlingType type, BallLength length)
    {
        var net = new Net();
        List<ActionTime> bands = [];
        // Each ball is pressed one frame later than the last, which walks the press along the
        // ball's whole way. The loop has no limit of its own and ends at the break below.
        for (int frames = 0; ; frames++)
        {
            net.Ready();
            net.Bowl(type, length, line: -5);
            for (int i = 0; i < frames; i++)
                net.Frame();
            // The ball flies towards rising z, so this holds once it is less than 5 units in front
            // of the striker or past him. Up to there a press must find a shot.
            if (net.Ball.Position.Z > net.Striker.Object.Position.Z - 5)
                break;
            net.Batting.PlayShot(225);
            var shot = net.Striker.Strokes.Selected;
            Assert.True(shot != null, $"No answer to a press with the ball at {net.Ball.Position}.");
            bands.Add(shot.actionTime);
            net.Wait(2);
            // A well-timed shot also has to meet the ball, which shows in the thrower changing to
            // the batsman; for the other timings contact is left open.
            if (shot.actionTime is ActionTime.Good or ActionTime.Perfect)
                Assert.Equal(PlayerType.Batsman, net.Ball.Thrower);
        }
        // Later presses were added later, so the list must already be in enum order: waiting
        // longer never gives an earlier timing.
        Assert.Equal(bands.Order(), bands);
        // These four timings must turn up at least once. Early may be missing, and further ones
        // are allowed.
        Assert.Superset(
            new HashSet<ActionTime> { ActionTime.TooEarly, ActionTime.Good, ActionTime.Perfect, ActionTime.Late },
            bands.ToHashSet()
        );
    }

    [Fact]
    public void A_ball_that_beats_the_bat_can_still_strike_the_pads()
    {
        var net = new Net(difficulty: 3);
        int struck = 0;
        // Six lines from -1 to 4 and five angles from 95 to 275 make thirty balls. One of them
        // striking the body after a shot was chosen is enough.
        for (float line = -1; line <= 4; line++)
        for (float angle = 95; angle < 290; angle += 45)
        {
            net.Ready();
            net.Bowl(BowlingType.RightArmMediumFast, BallLength.Yorker, line);
            net.SwipeWhen(ActionTime.Late, angle, isLoft: true);
            net.Advance(0.5f);
            if (net.Striker is { IsHit: true, Strokes.Selected: not null })
                struck++;
        }
        Assert.NotEqual(0, struck);
    }

    [Theory]
    [InlineData(180)]
    [InlineData(270)]
    public void After_a_good_stroke_the_striker_soon_takes_his_bat_down_and_watches_the_ball(float angle)
    {
        var net = new Net();
        net.Bowl(BowlingType.RightArmMediumFast, BallLength.Full);
        Assert.True(net.SwipeWhen(ActionTime.Perfect, angle));
        // Waits for the bat to meet the ball, for at most 90 frames, so that the times below count
        // from the contact.
        for (int frame = 0; frame < 90 && net.Ball.Thrower != PlayerType.Batsman; frame++)
            net.Frame();
        string stroke = net.Striker.Body.Motion.Current;
        net.Advance(0.5f);
        Assert.Equal(stroke, net.Striker.Body.Motion.Current);
        // The stroke still runs 0.5 seconds after the contact and must have given way by 1.2
        // seconds, so the change has to fall in between.
        net.Advance(0.7f);
        Assert.Equal("bat_watch", net.Striker.Body.Motion.Current);
    }

    [Fact]
    public void A_ball_that_nobody_plays_at_is_left_alone()
    {
        var net = new Net();
        net.Bowl(BowlingType.RightArmFast, BallLength.Good);
        net.Advance(1);
        Assert.Equal("bat_leave", net.Striker.Object.Get<Actor>()!.Motion.Current);
        // The thrower is still the bowler, so the ball went by without touching the bat.
        Assert.Equal(PlayerType.Bowler, net.Ball.Thrower);
    }
}
