/*
 * Lays out working samples of the controls in two columns, under a block of buttons in their
 * different states. A control gets its present value as an argument and returns the outcome, so
 * the fields here hold what the player has chosen, and Show must store the results for the next
 * call. The buttons in States are painted as looks with a given state, so they show every state at
 * once, whatever the player does.
 */
using Zorvanta.Game.Art.Signs;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Handling;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Desktop.Interface.Style;

/// <summary>Every control at work, and the four states of a button.</summary>
sealed class WidgetPage
{
    static readonly string[] lengths = ["5", "10", "20", "50"];
    static readonly string[] levels = ["EASY", "MEDIUM", "HARD"];
    static readonly string[] parts = ["GAME", "CONTROLS", "PICTURE"];

    int part;
    /// <summary>
    /// An index into lengths, not a number of overs: 2 stands for "20".
    /// </summary>
    int overs = 2;
    int level = 1;
    int music = 6;
    int crowd = 8;
    bool vibrates = true;
    bool hints;
    string name = "Ravi Marlow";
    string password = "secret";

    public void Show(Ui ui)
    {
        ui.Ground(Tone.Raised);
        ui.Header("WIDGETS", "Normal, focused, pressed, disabled");
        part = ui.Tabs(parts, part, new Box(976, 48, 880, Space.Control));
        States(ui, 168);

        const float left = Space.Margin;
        // The right column ends at 976 + 880 = 1856. Boxes that share a row keep to that edge: 448
        // + 432 and 560 + 320 both make 880.
        const float right = 976;
        const float width = 880;
        const float step = 88;
        const float top = 496;
        music = ui.Slider("Music", music, 10, new Box(left, top, width, Space.Control));
        crowd = ui.Slider("Crowd", crowd, 10, new Box(left, top + step, width, Space.Control));
        vibrates = ui.Switch("Vibration", vibrates, new Box(left, top + 2 * step, width, Space.Control));
        hints = ui.Switch("Hints while playing", hints, new Box(left, top + 3 * step, width, Space.Control));
        // The value is a constant and the result is dropped, so this switch stays off.
        ui.Switch("Replays", false, new Box(left, top + 4 * step, width, Space.Control), enabled: false);

        level = ui.Choice("Difficulty", levels, level, new Box(right, top, width, Space.Control));
        // Unlike a slider or a switch, the stepper returns a change, which is added to the index.
        // The two conditions keep the index inside lengths: at 0 it may not go down, and at 3, the
        // last of four, it may not go up. Without them the lookup lengths[overs] would fail in the
        // next call.
        overs += ui.Stepper("OVERS", lengths[overs], new Box(right, top + step, 432, Space.Large), overs > 0, overs < lengths.Length - 1);
        ui.Stepper("GROUND", "HARBOUR BOWL", new Box(right + 448, top + step, 432, Space.Large), canMore: false);
        name = ui.TextField("USER NAME", name, new Box(right, top + 2 * step + 16, 432, Space.Large));
        password = ui.TextField("PASSWORD", password, new Box(right + 448, top + 2 * step + 16, 432, Space.Large), isSecret: true);
        ui.Progress(0.62f, new Box(right, top + 3 * step + 48, width, 24));
        ui.IconButton("store", Icon.Store, new Box(right, top + 4 * step, 90, Space.Control));
        ui.IconButton("person", Icon.Person, new Box(right + 96, top + 4 * step, 90, Space.Control));
        ui.IconButton("gear", Icon.Gear, new Box(right + 192, top + 4 * step, 90, Space.Control), Weight.Quiet);
        if (
            ui.Button(
                "NOTICE",
                new Box(right + 560, top + 4 * step, 320, Space.Control),
                shortcut: new(Platform.Input.Key.N, Platform.Input.PadButton.Y)
            )
        )
            ui.Notice("Please check your internet connection!");
    }

    static void States(Ui ui, float top)
    {
        // Each state has a column of 292: a button of 268 and a gap of 24. The third row splits
        // the same 268 into 172, a gap of 6 and 90. The state's number chooses the column, so a
        // further state would need room before the two samples fixed at 1256.
        foreach (var state in Enum.GetValues<ControlState>())
        {
            float x = Space.Margin + (int)state * 292;
            ui.Show(new ButtonLook("PLAY", Icon.Next, Weight.Primary, state), x, top, 268, 88);
            ui.Show(new ButtonLook("SCORECARD", null, Weight.Plain, state), x, top + 112, 268, 72);
            ui.Show(new ButtonLook("LEAVE", Icon.Close, Weight.Danger, state), x, top + 208, 172, 72);
            ui.Show(new ButtonLook("", Icon.Gear, Weight.Quiet, state), x + 178, top + 208, 90, 72);
        }
        ui.Show(new ButtonLook("BACK", Icon.Back, Weight.Plain, ControlState.Normal, "ESC"), 1256, top, 268, 88);
        ui.Show(new ButtonLook("LOFT", Icon.Loft, Weight.Plain, ControlState.Normal, "RT"), 1256, top + 112, 268, 72);
    }
}
