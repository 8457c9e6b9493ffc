/*
 * Checks when a button fires, for mouse, touch, keys and pad. Buttons builds a Stage with PLAY at
 * x 100 to 400 and STAY at x 500 to 800, whose callback counts into plays and stays; so (250, 130)
 * is on the first and (650, 130) on the second. Most tests run one frame to lay the buttons out,
 * then move a hand and read the counts. A press belongs to the button on which it began and counts
 * when the hand lets go.
 */
using System.Numerics;
using Zorvanta.Platform.Input;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Platform.Tests.Interface;

public class PressingTests
{
    int plays;
    int stays;

    Stage Buttons() =>
        new(ui =>
        {
            if (ui.Button("PLAY", new Box(100, 100, 300, Space.Control)))
                plays++;
            if (ui.Button("STAY", new Box(500, 100, 300, Space.Control)))
                stays++;
        });

    [Fact]
    public void A_button_fires_when_it_is_let_go_and_not_before()
    {
        var stage = Buttons();
        stage.Frame();
        stage.Point(250, 130);
        stage.Down();
        stage.Frames(5);
        Assert.Equal(0, plays);
        stage.Up();
        Assert.Equal(1, plays);
        // Further frames show that one release fires once and not in each frame that follows.
        stage.Frames(5);
        Assert.Equal(1, plays);
    }

    [Fact]
    public void Sliding_off_a_button_cancels_the_press_and_presses_nothing_else()
    {
        var stage = Buttons();
        stage.Frame();
        stage.Point(250, 130);
        stage.Down();
        // Here the hand is seen beside the button before it lets go, which cancels the press.
        // STAY, now under the hand, had no press begin on it.
        stage.Point(650, 130);
        stage.Up();
        Assert.Equal((0, 0), (plays, stays));
    }

    [Fact]
    public void A_press_that_began_beside_a_button_does_not_fire_it()
    {
        var stage = Buttons();
        stage.Frame();
        stage.Point(250, 600);
        stage.Down();
        stage.Point(250, 130);
        stage.Up();
        Assert.Equal(0, plays);
    }

    [Theory]
    [InlineData(400, 1)]
    [InlineData(900, 0)] // only a touch or a pen moves a pointer this far, and it has pressed nothing
    public void A_click_whose_hand_leaves_the_button_within_its_frame_still_counts(float y, int presses)
    {
        var stage = Buttons();
        stage.Frame();
        stage.Point(250, 130);
        // Press, release and movement all arrive in one frame, so the button has to be found from
        // where the pointer was before. The row with 400 ends 270 away and counts, the one with
        // 900 ends 770 away and doesn't.
        stage.Frame(hands =>
        {
            hands.Mouse.Press(MouseButton.Left);
            hands.Mouse.Release(MouseButton.Left);
            hands.Pointer = new(250, y);
        });
        Assert.Equal((presses, 0), (plays, stays));
    }

    [Fact]
    public void A_hand_that_leaves_the_button_in_the_frame_in_which_it_lets_go_still_presses_it()
    {
        var stage = Buttons();
        stage.Frame();
        stage.Point(250, 130);
        stage.Down();
        // The release comes together with the new place, so the hand was last seen on PLAY while
        // it was down. PLAY fires, and STAY under the new place doesn't.
        stage.Frame(hands =>
        {
            hands.Mouse.Release(MouseButton.Left);
            hands.Pointer = new(650, 130);
        });
        Assert.Equal((1, 0), (plays, stays));
    }

    /// <summary>
    /// The first row presses DRINK with a hand at rest in a sudden panel and gets nothing. It
    /// counts if the panel isn't sudden, if the hand lies on the primary PLAY, or if it has moved,
    /// be it by 10 from 130 to 140.
    /// </summary>
    [Theory]
    [InlineData(130, true, 0)]
    [InlineData(130, false, 1)]
    [InlineData(430, true, 1)]
    [InlineData(130, true, 1, 140f)] // a player who moves has seen it
    public void What_opens_by_itself_answers_a_hand_at_rest_only_on_its_main_button(
        float y,
        bool isSudden,
        int presses,
        float? movesTo = null
    )
    {
        int pressed = 0;
        bool isDrinkFramed = false;
        var stage = new Stage(ui =>
        {
            ui.BeginPanel("kit bag", isSudden: isSudden);
            if (ui.Button("DRINK", new Box(100, 100, 300, Space.Control)))
                pressed++;
            if (ui.Button("PLAY", new Box(100, 400, 300, Space.Control), Weight.Primary))
                pressed++;
            isDrinkFramed = ui.Focus == "DRINK";
            ui.EndPanel();
        });
        // The hand has to be in place before the first frame, so that the panel opens under it.
        stage.Point(250, y);
        stage.Frames(2);
        if (movesTo is { } place)
            stage.Point(250, place);
        stage.Down();
        stage.Up();
        // DRINK has the focus just in the rows in which it was pressed; a hand that is ignored
        // mustn't move the focus there either.
        Assert.Equal((presses, presses == 1 && y == 130), (pressed, isDrinkFramed));
    }

    [Fact]
    public void Keys_and_pad_fire_the_focused_button_on_release()
    {
        var stage = Buttons();
        stage.Frame();
        // Neither button is primary, so this first direction brings the focus to PLAY rather than
        // past it.
        stage.Key(Key.Right);
        stage.Frame(static c => c.Keys.Press(Key.Enter));
        Assert.Equal(0, plays);
        stage.Frame(static c => c.Keys.Release(Key.Enter));
        Assert.Equal(1, plays);

        // The stick moves the focus on to STAY and goes back to rest before the pad's button is
        // pressed.
        stage.Frame(static c => c.LeftStick = new Vector2(1, 0));
        stage.Frame(static c => c.LeftStick = default);
        stage.Frame(static c => c.Pad.Press(PadButton.A));
        stage.Frame(static c => c.Pad.Release(PadButton.A));
        Assert.Equal(1, stays);
    }

    [Fact]
    public void Two_fingers_press_two_buttons_at_once()
    {
        var stage = Buttons();
        stage.Frame();
        // Both fingers land in one frame and lift in one, so each press has to be kept by its own
        // finger.
        stage.Frame(static c => c.Touches.AddRange([new(0, new(250, 130), Landed: true), new(1, new(650, 130), Landed: true)]));
        stage.Frame();
        stage.Frame(static c =>
        {
            c.Touches[0] = c.Touches[0] with { Lifted = true };
            c.Touches[1] = c.Touches[1] with { Lifted = true };
        });
        Assert.Equal((1, 1), (plays, stays));
    }

    [Fact]
    public void Buttons_with_the_same_words_are_pressed_one_by_one()
    {
        var pressed = new List<int>();
        var stage = new Stage(ui =>
        {
            for (int i = 0; i < 3; i++)
                if (ui.Button("UNLOCK", new Box(100, 100 + i * 100, 300, Space.Control)))
                    pressed.Add(i);
        });
        stage.Frame();
        // Names that repeat are numbered from the second on: "unlock 2" is the button with i = 1,
        // and the bare name is the first. Capitals don't matter.
        stage.Press("unlock 2");
        stage.Press("Unlock");
        Assert.Equal([1, 0], pressed);
    }

    [Fact]
    public void Pressing_what_is_not_there_says_what_is()
    {
        var stage = Buttons();
        stage.Frame();
        // The message names what could have been pressed, in the order shown, so a misspelt name
        // in a test is quickly found.
        var fault = Assert.Throws<InvalidOperationException>(() => stage.Ui.Press("Bat"));
        Assert.Contains("PLAY, STAY", fault.Message);
    }
}
