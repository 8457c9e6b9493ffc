/*
 * Checks where the focus goes when a direction is pressed, and how sliders and steppers use the
 * same keys. Each test shows a few buttons at fixed places, sends keys through the Stage and reads
 * the focus or the value. The first test shares one static Stage among its rows, which works
 * because each row sets the focus itself before its key.
 */
using Zorvanta.Platform.Input;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Platform.Tests.Interface;

public class FocusTests
{
    // A wide list on the left, tools on the right, a sign in the corner above them, buttons at the foot:
    //                        sign
    //   row 1 ########   tool
    //   row 2 ########
    //   card  ########
    //   back       play
    static readonly Stage stage = new(static ui =>
    {
        ui.Button("row 1", new Box(64, 200, 1000, Space.Control));
        ui.Button("row 2", new Box(64, 280, 1000, Space.Control));
        ui.Button("sign", new Box(1720, 40, 100, Space.Control));
        ui.Button("tool", new Box(1400, 200, 100, Space.Control));
        // It lies right below the tool but can't be used, so Down from there has to pass over it
        // to play, and Right from row 2 has to find the tool.
        ui.Button("shut", new Box(1400, 280, 100, Space.Control), enabled: false);
        ui.Button("card", new Box(64, 640, 1000, 264));
        ui.Button("back", new Box(64, 936, 232, Space.Control));
        ui.Button("play", new Box(1496, 936, 360, Space.Control), Weight.Primary);
    });

    /// <summary>
    /// Where nothing lies in the direction, the focus stays, as with back to the left. From row 1,
    /// Right takes the tool at the same height and not the sign above it.
    /// </summary>
    [Theory]
    [InlineData("row 1", Key.Down, "row 2")]
    [InlineData("row 1", Key.Right, "tool")]
    [InlineData("row 2", Key.Right, "tool")]
    [InlineData("row 2", Key.Down, "card")]
    [InlineData("card", Key.Down, "back")]
    [InlineData("tool", Key.Down, "play")]
    [InlineData("tool", Key.Left, "row 1")]
    [InlineData("back", Key.Right, "play")]
    [InlineData("back", Key.Up, "card")]
    [InlineData("back", Key.Left, "back")]
    [InlineData("play", Key.Right, "play")]
    [InlineData("play", Key.Up, "tool")]
    public void The_focus_goes_to_the_nearest_control_that_can_be_used(string from, Key way, string to)
    {
        stage.Frame();
        stage.Ui.Focus = from;
        stage.Key(way);
        Assert.Equal(to, stage.Ui.Focus);
    }

    [Fact]
    public void The_primary_button_has_the_focus_until_the_player_moves_it()
    {
        var stage = new Stage(static ui =>
        {
            ui.Button("back", new Box(64, 936, 232, Space.Control));
            ui.Button("play", new Box(1496, 936, 360, Space.Control), Weight.Primary);
        });
        stage.Frame();
        Assert.Equal("play", stage.Ui.Focus);
        stage.Key(Key.Left);
        // Further frames show that the primary button doesn't take the focus back.
        stage.Frames(3);
        Assert.Equal("back", stage.Ui.Focus);
    }

    [Fact]
    public void A_held_direction_repeats_and_stops_at_the_end_of_a_slider()
    {
        int volume = 7;
        var stage = new Stage(ui =>
        {
            volume = ui.Slider("Music", volume, 10, new Box(64, 200, 800, Space.Control));
            ui.Button("beside", new Box(1000, 200, 300, Space.Control));
        });
        stage.Frame();
        stage.Ui.Focus = "Music";
        // The key stays down until it is released below. The first frame takes one step, from 7 to
        // 8.
        stage.Frame(static c => c.Keys.Press(Key.Right));
        Assert.Equal(8, volume);
        // Held on, the slider reaches its maximum of 10 and the focus stays on it; otherwise a
        // player who holds the key too long would slip to the next control.
        stage.Frames(60);
        Assert.Equal((10, "Music"), (volume, stage.Ui.Focus.ToString()));
        stage.Frame(static c => c.Keys.Release(Key.Right));
        // A fresh press at the end of the slider does move on.
        stage.Key(Key.Right);
        Assert.Equal("beside", stage.Ui.Focus);
    }

    [Fact]
    public void Pressing_on_at_the_lowest_value_changes_nothing()
    {
        // This is a place in the list and not a number of overs: 2 stands for "10" and 0 for "2".
        int overs = 2;
        var stage = new Stage(ui => overs = ui.Stepper("OVERS", ["2", "5", "10"], overs, new Box(700, 300, 376, Space.Large)));
        stage.Frame();
        stage.Key(Key.Left); // the arrow to the left has the focus now
        // Two presses lead from 2 to 0, and the other two must neither go below nor jump round to
        // the end.
        for (int i = 0; i < 4; i++)
            stage.Key(Key.Enter);
        Assert.Equal(0, overs);
        stage.Key(Key.Right);
        stage.Key(Key.Enter);
        Assert.Equal(1, overs);
    }
}
