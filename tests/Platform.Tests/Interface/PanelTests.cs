/*
 * Checks how panels, messages, notices and wipes share the screen with what lies beneath.
 * ScreenUnderMessage builds a Stage that shows a message while asks is set, then a PLAY button and
 * a way back; its callback counts presses in the fields, which the tests read. Answers are
 * numbered from 0, so STAY is 0 and LEAVE is 1.
 */
using Zorvanta.Platform.Input;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Platform.Tests.Interface;

public class PanelTests
{
    bool asks;
    int plays;
    int backs;
    int answer = -1;

    // The message is shown first, as by a component that is older than the screen.
    Stage ScreenUnderMessage() =>
        new(ui =>
        {
            // Message gives -1 until there is an answer. Clearing asks ends the message, since it
            // stays only as long as it is called; the rest of the screen still runs in this frame.
            if (
                asks
                && ui.Message("LEAVE?", "The energy for this match is spent.", Tone.Danger, Icon.Info, "STAY", "LEAVE")
                    is >= 0
                        and var pressed
            )
            {
                answer = pressed;
                asks = false;
            }
            if (ui.Button("PLAY", new Box(64, 936, 400, Space.Control), Weight.Primary))
                plays++;
            if (ui.Back())
                backs++;
        });

    [Fact]
    public void Nothing_behind_a_message_can_be_used()
    {
        asks = true;
        var stage = ScreenUnderMessage();
        stage.Frames(30);
        stage.Press("Play");
        stage.Key(Key.Up);
        stage.Key(Key.Down);
        Assert.Equal(0, plays);
        stage.Press("Leave");
        Assert.Equal((1, 0), (answer, plays));
        // A frame without the message has to pass before the screen can be used again.
        stage.Frame();
        stage.Press("Play");
        Assert.Equal(1, plays);
    }

    [Fact]
    public void Escape_closes_what_lies_on_top_and_only_that()
    {
        asks = true;
        var stage = ScreenUnderMessage();
        stage.Frames(30);
        stage.Key(Key.Escape);
        // Escape gives the first answer, and the screen's own Back, called later in the same
        // frame, must not get the key as well.
        Assert.Equal((0, 0), (answer, backs));
        stage.Frame();
        stage.Key(Key.Escape);
        Assert.Equal(1, backs);
    }

    [Fact]
    public void A_message_can_be_answered_as_soon_as_it_is_seen_and_then_the_focus_returns_to_where_it_was()
    {
        var stage = ScreenUnderMessage();
        stage.Frame();
        Assert.Equal("PLAY", stage.Ui.Focus);
        asks = true;
        stage.Frame();
        // After a single frame, Enter already goes to LEAVE, the primary answer, and not to PLAY,
        // which had the focus until then.
        stage.Key(Key.Enter);
        stage.Frames(2);
        Assert.Equal((1, 0), (answer, plays));
        Assert.Equal("PLAY", stage.Ui.Focus);
    }

    [Fact]
    public void Of_two_screens_that_ask_only_the_later_goes_back()
    {
        var went = new List<string>();
        var stage = new Stage(ui =>
        {
            // Both calls run in every frame, and the later one counts as lying on top.
            if (ui.Back())
                went.Add("page");
            if (ui.Back())
                went.Add("tray on the page");
        });
        stage.Frame();
        stage.Key(Key.Escape);
        Assert.Equal(["tray on the page"], went);
    }

    [Fact]
    public void A_notice_leaves_the_screen_in_use_and_goes_by_itself()
    {
        var stage = ScreenUnderMessage();
        stage.Frame();
        stage.Ui.Notice("Please check your internet connection!");
        stage.Frames(30);
        Assert.Contains("PLEASE CHECK YOUR INTERNET CONNECTION!", stage.Ui.Words);
        stage.Press("Play");
        Assert.Equal(1, plays);
        // By now the notice has run out, and its words are gone without anybody closing it.
        stage.Frames(180);
        Assert.Equal(["PLAY"], stage.Ui.Words);
    }

    [Fact]
    public void A_notice_lies_above_what_opens_after_it()
    {
        var stage = ScreenUnderMessage();
        stage.Ui.Notice("Saved");
        stage.Frames(5);
        asks = true;
        stage.Frames(30);
        // The words come in the order of drawing, so the last one lies on top, although the
        // message opened after the notice.
        Assert.Equal("SAVED", stage.Ui.Words[^1]);
    }

    [Fact]
    public void A_wipe_changes_the_screen_once_while_it_covers_it()
    {
        var wipe = new Wipe();
        int changes = 0;
        var stage = new Stage(wipe.Show);
        wipe.Start(() => changes++);
        stage.Frame();
        // Neither Start nor the first frame may make the change, as the screen isn't covered yet
        // and the player would see it jump.
        Assert.Equal(0, changes);
        stage.Frames(60);
        Assert.Equal((1, false), (changes, wipe.IsPassing));
    }
}
