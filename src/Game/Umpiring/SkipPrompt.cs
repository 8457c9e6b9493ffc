using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Handling;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Umpiring;

/// <summary>Shows how to skip, but only while somebody is at the game. The button works even when it can't be seen.</summary>
sealed class SkipPrompt : Component
{
    const float ShownSeconds = 3;

    // How clearly the button is seen until the player does something.
    const float HintStrength = 0.7f;

    public const float ButtonWidth = 168;
    const float ButtonHeight = 52;

    // How long the prompt is still shown. At first it is, because whoever has just started the match is still there.
    float secondsLeft = ShownSeconds;

    float seen;
    float strength = HintStrength;

    // Whether a screen has shown the prompt in this frame.
    bool isWanted;

    // Whether the player has done something lately.
    bool isUsed;

    /// <summary>Whatever is shown inside <c>using (prompt.Fade(ui))</c> fades with the prompt.</summary>
    public Shift Fade(Ui ui)
    {
        isWanted = true;
        return ui.Fade(seen);
    }

    /// <summary>The button in the lower right corner of a scene. Returns true when it was pressed.</summary>
    public bool Button(Ui ui, string text = "SKIP")
    {
        isWanted = true;
        var box = Layout.Hud(ui).AtBottom(ButtonHeight).AtRight(ButtonWidth);
        var state = ui.Control(text, box, out bool isPressed);
        if (state != ControlState.Normal && ui.LastUsed == InputDevice.Pointer)
            (secondsLeft, isUsed) = (ShownSeconds, true); // the mouse rests on it
        using (ui.Fade(seen * strength))
            ui.Show(new ButtonLook(text, Icon.Next, Weight.Quiet, state), box);
        return isPressed;
    }

    protected override void OnShow(Ui ui)
    {
        if (Host.Controls.IsAnythingUsed)
            (secondsLeft, isUsed) = (ShownSeconds, true);
        else if (isWanted)
            secondsLeft -= ui.Seconds;
        isUsed = isUsed && secondsLeft > 0;
        isWanted = false;
        seen = ui.Opened("skip prompt", secondsLeft > 0);
        strength = float.Lerp(HintStrength, 1, ui.Opened("skip prompt in use", isUsed));
    }
}
