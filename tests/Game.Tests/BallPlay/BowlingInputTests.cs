/*
 * Checks how a player's hands become a delivery: a drag or the arrows set the line on the marker,
 * letting go or Enter confirms it, and a second press stops the speed meter. StartManual brings
 * the ground to the point where the marker takes input, and input given to Ui.Hands takes effect
 * as Play or PlayUntil runs frames. xUnit makes a new instance for each test, so each starts with
 * its own ground. Further tests cover the computer's meter and the naming of lengths.
 */
using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Platform.Input;
using Direction = Zorvanta.Game.BallPlay.Deliveries.PitchIndicator.Direction;

namespace Zorvanta.Game.Tests.BallPlay;

/// <summary>How a player bowls.</summary>
public class BowlingInputTests
{
    readonly BowlingGround ground = new();

    [Theory]
    [InlineData(1 / 30f, 1920, 1080)]
    [InlineData(1 / 144f, 1280, 720)]
    public void A_drag_moves_the_marker_alike_at_every_frame_rate_and_in_every_window(float frame, int width, int height)
    {
        ground.Host.Controls.WindowWidth = width;
        ground.Host.Controls.WindowHeight = height;
        StartManual();
        var start = ground.Marker.Position;
        // Scales the drag to the window's height: at 1080 it is 30 pixels right and 15 up, at 720
        // it is 20 and 10. Both must move the marker by 3.5 in x and 1.75 in z.
        float pixels = height / 1080f;
        ground.Host.Ui.Hands.Swipe(new Vector2(900, 600) * pixels, new Vector2(930, 585) * pixels, 0.3f);
        Play(0.5f, frame);
        Assert.Equal(3.5f, ground.Marker.Position.X - start.X, 0.1f);
        Assert.Equal(1.75f, ground.Marker.Position.Z - start.Z, 0.1f);
        Assert.True(ground.Marker.IsOpen && ground.Marker.WasLetGoTooSoon, "a short touch chooses nothing, and says so");
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Letting_go_and_Enter_choose_the_line_that_is_shown_and_the_meter_makes_the_speed(bool byKeys)
    {
        StartManual();
        if (byKeys)
            ground.Host.Ui.Hands.Press(Key.Enter);
        else
            ground.Host.Ui.Hands.Swipe(new(900, 600), new(901, 600), 0.7f);
        // One second outlasts the touch of 0.7 seconds, which is long enough to choose the line,
        // unlike the 0.3 seconds in the drag test.
        Play(1);
        Assert.False(ground.Marker.IsOpen);
        var pitch = ground.Marker.Position;
        Assert.Equal(pitch, ground.Bowling.Pitch);

        var meter = ground.Host.Scenes.Find<BowlingSpeedIndicator>()!;
        // Stops in a band of 0.06 on the meter, and the speed range below allows for where in it
        // the press lands.
        Assert.True(ground.PlayUntil(() => meter.Ratio is > 0.42f and < 0.48f, 3));
        if (byKeys)
            ground.Host.Ui.Hands.Press(Key.Enter);
        else
            ground.Host.Ui.Hands.Tap(new(900, 600));
        Assert.True(ground.PlayUntil(() => !ground.Ball.IsStopped, 4), "nobody bowls");
        Assert.InRange(ground.Bowling.GetLastBallSpeed(), 138, 142);
    }

    [Fact]
    public void A_meter_stopped_in_the_red_is_a_no_ball_and_the_foot_lands_over_the_line()
    {
        float good = ReleaseOf(0.6f);
        // The ball stopped at 0.94 is let go 5.75 further down the pitch than the one at 0.6,
        // because z rises towards the batsman.
        Assert.Equal(good + 5.75f, ReleaseOf(0.94f), 0.2f);

        // The z at which the bowler lets the ball go when the meter is stopped at this speed.
        float ReleaseOf(float speed)
        {
            // Called twice on the same ground, so each call starts the whole delivery anew, with
            // the marker open and the meter not yet running.
            StartManual();
            ground.Host.Ui.Hands.Press(Key.Enter);
            Play(0.5f);
            var meter = ground.Host.Scenes.Find<BowlingSpeedIndicator>()!;
            Assert.True(ground.PlayUntil(() => meter.Ratio > speed, 3));
            ground.Host.Ui.Hands.Press(Key.Enter);
            Assert.True(ground.PlayUntil(() => !ground.Ball.IsStopped, 4));
            return ground.Bowler.BallReleasePoint.Z;
        }
    }

    [Fact]
    public void On_a_slow_machine_the_meter_stops_where_the_player_saw_it()
    {
        StartManual();
        ground.Host.Ui.Hands.Press(Key.Enter);
        Play(0.5f);
        var meter = ground.Host.Scenes.Find<BowlingSpeedIndicator>()!;
        Assert.True(ground.PlayUntil(() => meter.Ratio > 0.8f, 3));
        float seen = meter.Ratio;
        // The key falls into a single picture of 0.2 seconds. The ratio must equal the one seen
        // before it exactly, so none of that time may still move the meter.
        ground.Host.CatchUp(0.2f, static controls => controls.Keys.Press(Key.Enter));
        Assert.Equal((false, seen), (meter.WaitsForPlayer, meter.Ratio));
    }

    [Fact]
    public void The_computers_meter_stops_short_of_the_red()
    {
        var meter = ground.Host.Scenes.Find<BowlingSpeedIndicator>()!;
        meter.Show(true);
        meter.SetAutoMeter(BowlingSpeedIndicator.NoBallValue);
        Play(3, frame: 1 / 20f);
        // The match is exact although the frames are coarse, so the meter has to land on the value
        // itself and not on the first step beyond it.
        Assert.Equal(BowlingSpeedIndicator.NoBallValue, meter.Ratio);
    }

    [Theory]
    [InlineData(0, 80, false, BallLength.Yorker)]
    [InlineData(0, 60, false, BallLength.Full)]
    [InlineData(6, 50, false, BallLength.Good)]
    [InlineData(0, 38.4f, false, BallLength.Short)]
    [InlineData(0, 38.4f, true, BallLength.Good)] // a spinner's ball doesn't get up
    [InlineData(0, 25, false, BallLength.VeryShort)]
    [InlineData(0, 15, false, BallLength.UnKnown)]
    [InlineData(0, 90, false, BallLength.UnKnown)]
    public void The_length_follows_from_the_distance_to_the_batting_crease(float x, float z, bool isSpin, BallLength length) =>
        Assert.Equal(length, BallLengthIndicator.GetBallLength(new(x, 0, z), isSpin));

    [Fact]
    public void The_arrows_go_to_and_fro_and_rest_on_the_outer_lines()
    {
        StartManual();
        ground.Marker.SetManualBowlingDirections([Direction.Left, Direction.Straight, Direction.Right]);
        // Starts with Left at 0 frames, so the first line counts even if no frame has passed on it
        // yet.
        var shown = new List<(Direction Line, int Frames)> { (Direction.Left, 0) };
        for (int i = 0; i < 400; i++)
        {
            // Runs exactly one frame of 0.01 seconds, since after it the time passed is already
            // more than 0.005. The 400 rounds make 4 seconds.
            Play(0.005f, 0.01f);
            var now = ground.Marker.CurrentDirection;
            if (now == shown[^1].Line)
                shown[^1] = (now, shown[^1].Frames + 1);
            else
                shown.Add((now, 1));
        }
        Assert.Equal(
            [Direction.Left, Direction.Straight, Direction.Right, Direction.Straight, Direction.Left],
            shown.Take(5).Select(step => step.Line)
        );
        // Compares the first stay on the middle line with the stay on the outer line after it,
        // which must last twice as long, give or take two frames.
        Assert.Equal(2 * shown[1].Frames, shown[2].Frames, 2f);
    }

    void StartManual()
    {
        // The control type is set before Ready and StartBowling, so that the delivery begins under
        // the player's hand.
        ground.Bowling.SetControlType(ControlType.Manual);
        ground.Bowling.Ready();
        ground.Bowling.StartBowling();
        Play(0.5f); // sooner, Enter would still mean what he has skipped
    }

    void Play(float seconds, float frame = 1 / 60f)
    {
        // Whole frames are played until the time is reached, so the last may run over, and any
        // time above 0 gives at least one frame.
        for (float passed = 0; passed < seconds; passed += frame)
        {
            ground.Host.Controls.BeginFrame();
            ground.Host.Frame(frame);
        }
    }
}
