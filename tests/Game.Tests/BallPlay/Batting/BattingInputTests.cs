/*
 * Feeds pointer, key and pad states to a batting net, frame by frame, and checks which stroke the
 * striker selects and how it is timed. Timing tells how a stroke begun now would be judged, so the
 * tests can act inside or outside the perfect window on purpose. Only the test of camera views
 * goes through the whole game, with a new player in the nets.
 */
using System.Numerics;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Shots;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Tests.Nets;
using Zorvanta.Platform.Input;
using static Zorvanta.Game.Nets.NetPracticePlayerSelector;

namespace Zorvanta.Game.Tests.BallPlay.Batting;

/// <summary>What the hands of real players do: they are slow, hold buttons down, and try things too early.</summary>
public class BattingInputTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)] // his finger has lain there for a while, and waited for the ball
    public void A_swipe_is_timed_by_its_beginning(bool isHeldBefore)
    {
        var net = new Net();
        net.Bowl(BowlingType.RightArmMediumFast, BallLength.Full);
        net.Frame(static hands => hands.Pointer = new(900, 500));
        if (isHeldBefore)
            net.Frame(static hands => hands.Mouse.Press(MouseButton.Left));
        // Both conditions must hold before it goes on: perfect timing, and a ball that has come to
        // z 40 or further.
        while (Timing(net) != ActionTime.Perfect || net.Ball.Position.Z < 40)
            net.Frame();
        if (!isHeldBefore)
            net.Frame(static hands => hands.Mouse.Press(MouseButton.Left));
        // The swipe goes on until the window has closed, so the release comes too late to be
        // perfect. Only a stroke timed by the start of the movement passes, even when the button
        // went down long before.
        while (Timing(net) == ActionTime.Perfect)
            net.Frame(static hands => hands.Pointer += new Vector2(30, 5));
        net.Frame(static hands => hands.Mouse.Release(MouseButton.Left));
        Assert.Equal(ActionTime.Perfect, net.Striker.Strokes.Selected?.actionTime);
    }

    /// <summary>
    /// The first ball measures how many frames the perfect window lasts. The second stops 4 frames
    /// before its end, about 0.07 seconds, and then a single slow step of 0.2 seconds jumps past
    /// it. The key pressed in that step must still count as perfect.
    /// </summary>
    [Fact]
    public void On_a_slow_machine_a_key_is_timed_by_the_ball_that_the_player_saw()
    {
        const float slow = 0.2f;
        var net = new Net();
        int perfectFrames = 0;
        AwaitPerfect();
        while (Timing(net) == ActionTime.Perfect)
        {
            net.Frame();
            perfectFrames++;
        }
        net.Ready();
        AwaitPerfect();
        for (int frame = 0; frame < perfectFrames - 4; frame++)
            net.Frame();
        Assert.Equal(ActionTime.Perfect, Timing(net));
        net.Host.CatchUp(slow, static hands => hands.Keys.Press(Key.Up));
        Assert.NotEqual(ActionTime.Perfect, Timing(net));
        net.Advance(0.1f);
        Assert.Equal(ActionTime.Perfect, net.Striker.Strokes.Selected?.actionTime);

        void AwaitPerfect()
        {
            net.Bowl(BowlingType.RightArmMediumFast, BallLength.Full);
            while (Timing(net) != ActionTime.Perfect)
                net.Frame();
        }
    }

    /// <summary>
    /// The trigger goes down once, before the loop, and is not released between the balls. For each
    /// ball the stick is first pushed and let go while no ball is coming, which must leave the
    /// later push its shot.
    /// </summary>
    [Fact]
    public void A_held_trigger_lofts_every_ball_and_a_stick_tried_out_before_the_ball_uses_up_no_shot()
    {
        var net = new Net();
        net.Host.Controls.HasPad = true;
        net.Frame(static hands => hands.Pad.Press(PadButton.RightTrigger));
        for (int ball = 0; ball < 2; ball++)
        {
            net.Ready();
            net.Host.Controls.RightStick = Vector2.UnitX;
            net.Advance(0.3f);
            net.Host.Controls.RightStick = default;
            net.Bowl(BowlingType.RightArmMediumFast, BallLength.Full);
            net.Advance(0.3f);
            net.Host.Controls.RightStick = Vector2.UnitY;
            net.Advance(0.25f);
            Assert.True(net.Batting.Book.IsLoftDrive(net.Striker.Strokes.Selected!.shot.playType));
        }
    }

    [Fact]
    public void A_pad_that_is_pulled_out_stops_the_striker_whom_it_moved()
    {
        var net = new Net();
        net.Ready();
        float start = net.Striker.Object.Position.X;
        net.Host.Controls.HasPad = true;
        net.Host.Controls.LeftStick = Vector2.UnitX;
        net.Advance(0.2f);
        net.Host.Controls.HasPad = false;
        // He gets 0.3 seconds to come to rest before his place is read, then must keep it for
        // another half second.
        net.Advance(0.3f);
        float left = net.Striker.Object.Position.X;
        Assert.NotEqual(start, left);
        net.Advance(0.5f);
        Assert.Equal(left, net.Striker.Object.Position.X, 0.01f);
    }

    [Theory]
    [InlineData(1, 270)]
    [InlineData(2, 90)]
    public void The_pad_bats_the_way_the_player_looks(int view, float shot)
    {
        // The view is set while the game is being prepared. The same push of the stick must then
        // give opposite shots, 270 and 90, half a turn apart.
        var player = Newcomer.InNets(host => host.Preferences.Set(GameData.PREFS_BATSMAN_CAM_ID, view));
        player.Press(nameof(Play.Batting), "OK");
        player.Host.Controls.HasPad = true;
        player.WaitUntil(() => player.Batting.IsBallComing);
        player.Wait(0.2f);
        player.Host.Controls.RightStick = Vector2.UnitX;
        player.WaitUntil(() => player.Batting.GetStriker().Strokes.Selected != null, seconds: 1);
        Assert.Equal(shot, player.Batting.GetStriker().Strokes.Selected!.shotAngle);
    }

    /// <summary>
    /// Judged by the grab point of the cover drive, whichever stroke is played later, so perfect
    /// here means perfect for that drive.
    /// </summary>
    static ActionTime Timing(Net net) =>
        net.Striker.Strokes.GetActionTime(net.Striker.Strokes.GetPlayProperty(PlayType.Stroke_CoverDrive)!.hitTrigger.GrabPoint);
}
