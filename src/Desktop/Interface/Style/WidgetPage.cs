using Zorvanta.Game.Art.Signs;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Desktop.Interface.Style;

/// <summary>Every control, at work, and the four states of a button.</summary>
sealed class WidgetPage
{
    static readonly string[] lengths = ["5", "10", "20", "50"],
        levels = ["EASY", "MEDIUM", "HARD"],
        parts = ["GAME", "CONTROLS", "PICTURE"];

    int part,
        overs = 2,
        level = 1,
        music = 6,
        crowd = 8;
    bool vibrates = true,
        hints;
    string name = "Ravi Marlow",
        password = "secret";

    public void Show(Ui ui)
    {
        ui.Ground(Tone.Raised);
        ui.Header("WIDGETS", "Normal, focused, pressed, disabled");
        part = ui.Tabs(parts, part, 976, 48, 880);
        States(ui, 168);

        const float left = Space.Margin,
            right = 976,
            width = 880,
            step = 88,
            top = 496;
        music = ui.Slider("Music", music, 10, left, top, width);
        crowd = ui.Slider("Crowd", crowd, 10, left, top + step, width);
        vibrates = ui.Switch("Vibration", vibrates, left, top + 2 * step, width);
        hints = ui.Switch("Hints while playing", hints, left, top + 3 * step, width);
        ui.Switch("Replays", false, left, top + 4 * step, width, enabled: false);

        level = ui.Choice("Difficulty", levels, level, right, top, width);
        overs += ui.Stepper("OVERS", lengths[overs], right, top + step, 432, overs > 0, overs < lengths.Length - 1);
        ui.Stepper("GROUND", "HARBOUR BOWL", right + 448, top + step, 432, canMore: false);
        name = ui.TextField("USER NAME", name, right, top + 2 * step + 16, 432);
        password = ui.TextField("PASSWORD", password, right + 448, top + 2 * step + 16, 432, isSecret: true);
        ui.Progress(0.62f, right, top + 3 * step + 48, width);
        ui.IconButton("store", Icon.Store, right, top + 4 * step);
        ui.IconButton("person", Icon.Person, right + 96, top + 4 * step);
        ui.IconButton("gear", Icon.Gear, right + 192, top + 4 * step, Weight.Quiet);
        if (ui.Button("NOTICE", right + 560, top + 4 * step, 320, shortcut: new(Platform.Input.Key.N, Platform.Input.PadButton.Y)))
            ui.Notice("Please check your internet connection!");
    }

    static void States(Ui ui, float top)
    {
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
