/*
 * Checks which gestures belong to the field and which to the controls lying over it. Match builds
 * a Stage whose callback shows the controls and then writes down in seen what the field reports;
 * the tests move hands and compare that list. The callback reads paused in every frame, so a test
 * opens the panel by setting it. The first frame lays out the controls, so it has to come before a
 * hand goes down.
 */
using System.Numerics;
using Zorvanta.Platform.Input;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Handling;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Platform.Tests.Interface;

public class FieldTests
{
    readonly List<string> seen = [];
    bool paused;

    Stage Match() =>
        new(ui =>
        {
            ui.IconButton("pause", Icon.Pause, new Box(100, 100, 90, Space.Control));
            ui.Surface("score strip", new Box(0, 980, 1920, 100));
            if (paused && ui.Message("PAUSED", "", Tone.Ball, Icon.Pause, "GO ON") >= 0)
                paused = false;
            if (ui.Field.Began)
                seen.Add("began");
            if (ui.Field.Ended)
                seen.Add(ui.Field.WasTapped ? "tapped" : $"swiped {ui.Field.Swipe.X:0} {ui.Field.Swipe.Y:0}");
        });

    /// <summary>
    /// The first point lies on the pause button, the second on the score strip, which does nothing
    /// when pressed but still keeps the gesture to itself.
    /// </summary>
    [Theory]
    [InlineData(130, 130)]
    [InlineData(900, 1000)]
    public void A_gesture_that_starts_on_a_control_never_reaches_the_field(float x, float y)
    {
        var stage = Match();
        stage.Frame();
        stage.Point(x, y);
        stage.Down();
        stage.Point(900, 500);
        stage.Up();
        Assert.Empty(seen);
    }

    [Fact]
    public void A_swipe_that_ends_on_a_control_belongs_to_the_field()
    {
        var stage = Match();
        stage.Frame();
        stage.Point(530, 430);
        stage.Down();
        stage.Point(130, 130);
        stage.Up();
        // From (530, 430) to (130, 130) makes -400 and -300; where the gesture began decides, not
        // the pause button under its end.
        Assert.Equal(["began", "swiped -400 -300"], seen);
    }

    /// <summary>
    /// A swipe is measured from PressedAt if that is given, else from where the pointer was before:
    /// 760 - 500 = 260, but 760 - 860 = -100.
    /// </summary>
    [Theory]
    [InlineData(null, "swiped 260 -50")]
    [InlineData(860, "swiped -100 -50")]
    public void A_flick_that_is_over_within_one_frame_has_its_way_too(int? pressedAt, string swipe)
    {
        var stage = Match();
        stage.Frame();
        stage.Point(500, 500);
        stage.Frame(c =>
        {
            c.Mouse.Press(MouseButton.Left);
            c.PressedAt = pressedAt is { } x ? new Vector2(x, 500) : null;
            c.Pointer = new Vector2(760, 450);
            c.Mouse.Release(MouseButton.Left);
        });
        Assert.Equal(["began", swipe], seen);
    }

    [Fact]
    public void A_scripted_swipe_takes_its_time_and_goes_its_way()
    {
        var stage = Match();
        float seconds = 0;
        stage.Frame();
        // Direction 90 goes to the right, so a length of 200 gives 200 and 0.
        stage.Ui.Swipe(90, 200, 0.2f);
        while (stage.Ui.Hands.AreBusy)
        {
            stage.Frame();
            seconds = stage.Ui.Field.Seconds;
        }
        Assert.Equal(["began", "swiped 200 0"], seen);
        // A swipe ends on a whole frame, so the time may be a little over 0.2.
        Assert.InRange(seconds, 0.19f, 0.25f);
    }

    [Fact]
    public void A_second_finger_presses_a_control_while_the_first_swipes()
    {
        int lofts = 0;
        var stage = new Stage(ui =>
        {
            if (ui.Button("LOFT", new Box(1500, 800, 200, Space.Control)))
                lofts++;
            if (ui.Field.Ended)
                seen.Add($"{ui.Field.Swipe.X:0}");
        });
        stage.Frame();
        // Finger 0 lands on the free field and finger 1 on LOFT. Each has to keep its own gesture,
        // so the lifting of finger 1 presses the button while finger 0 swipes on by 800 - 500 =
        // 300.
        stage.Frame(static c => c.Touches.Add(new(0, new(500, 500), Landed: true)));
        stage.Frame(static c => c.Touches.Add(new(1, new(1600, 830), Landed: true)));
        stage.Frame(static c => c.Touches[1] = c.Touches[1] with { Lifted = true });
        stage.Frame(static c => c.Touches[0] = c.Touches[0] with { Place = new Vector2(800, 500), Lifted = true });
        Assert.Equal(1, lofts);
        Assert.Equal(["300"], seen);
    }

    [Fact]
    public void Keys_that_play_press_no_buttons()
    {
        int pauses = 0;
        var stage = new Stage(ui =>
        {
            // Called in each frame, this leaves the arrows and Enter to the game: no button gets
            // the focus, though a shortcut such as P still works.
            ui.Field.TakeKeys();
            if (ui.IconButton("pause", Icon.Pause, new Box(100, 100, 90, Space.Control), shortcut: Shortcut.Pause))
                pauses++;
            if (paused && ui.Message("PAUSED", "", Tone.Ball, Icon.Pause, "GO ON") >= 0)
                paused = false;
        });
        stage.Frame();
        stage.Key(Key.Right);
        stage.Key(Key.Enter);
        Assert.Equal((true, 0), (stage.Ui.Focus.IsNone, pauses));
        stage.Key(Key.P);
        Assert.Equal(1, pauses);
        paused = true;
        stage.Frames(3);
        // An open panel has its keys back, although the field goes on asking for them.
        stage.Key(Key.Enter);
        Assert.False(paused);
    }

    [Fact]
    public void A_panel_that_opens_drops_the_gesture_and_keeps_the_field_still()
    {
        var stage = Match();
        stage.Frame();
        stage.Point(900, 500);
        stage.Down();
        // The panel opens while the hand is down. The gesture has been reported as begun and gets
        // no end, and the press that follows over the panel adds nothing either.
        paused = true;
        stage.Frames(2);
        Assert.False(stage.Ui.Field.IsHeld);
        stage.Up();
        stage.Down();
        stage.Up();
        Assert.Equal(["began"], seen);
    }
}
