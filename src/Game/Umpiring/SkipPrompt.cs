using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Handling;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Umpiring;

/// <summary>
/// Shows how to skip only while somebody is at the controls, as every film player does. Whoever moves or presses anything sees it for three
/// seconds, now or when something can next be skipped; whoever sits back has the picture to himself. What fades here still takes presses.
/// </summary>
sealed class SkipPrompt : Component
{
    const float ShownFor = 3;

    // Until he does something, it is no more than a hint in the corner.
    const float Hint = 0.5f;

    public const float ButtonWidth = 168;
    const float ButtonHeight = 52;

    // Whoever has started the match is still there.
    float left = ShownFor;
    float seen;
    float strength = Hint;
    bool isAsked;
    bool isUsed;

    /// <summary>Nobody has started this by hand: the hint waits until somebody does something.</summary>
    public void Rest() => left = 0;

    /// <summary>What is shown inside <c>using (prompt.Fade(ui))</c> is the prompt.</summary>
    public Shift Fade(Ui ui)
    {
        isAsked = true;
        return ui.Fade(seen);
    }

    /// <summary>The button in the lower right corner of a scene; true when it was pressed.</summary>
    public bool Button(Ui ui, string text = "SKIP")
    {
        isAsked = true;
        var box = Layout.Hud(ui).AtBottom(ButtonHeight).AtRight(ButtonWidth);
        var state = ui.Control(text, box, out bool isPressed);
        if (state != ControlState.Normal && ui.LastUsed == InputDevice.Pointer)
            (left, isUsed) = (ShownFor, true); // it rests there
        using (ui.Fade(seen * strength))
            ui.Show(new ButtonLook(text, Icon.Next, Weight.Quiet, state), box);
        return isPressed;
    }

    protected override void OnShow(Ui ui)
    {
        if (Host.Controls.IsAnythingUsed)
            (left, isUsed) = (ShownFor, true);
        else if (isAsked)
            left -= ui.Seconds;
        isUsed &= left > 0;
        isAsked = false;
        seen = ui.Opened("skip prompt", left > 0);
        strength = float.Lerp(Hint, 1, ui.Opened("skip prompt in use", isUsed));
    }
}
