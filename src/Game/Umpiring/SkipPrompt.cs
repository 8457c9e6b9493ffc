using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Umpiring;

/// <summary>
/// Shows how to skip only while somebody is at the controls, as every film player does. Whoever moves or presses anything sees it for three
/// seconds, now or when something can next be skipped; whoever sits back has the picture to himself. What fades here still takes presses.
/// </summary>
sealed class SkipPrompt : Component
{
    const float ShownFor = 3;

    // Whoever has started the match is still there.
    float left = ShownFor;
    float seen;
    bool isAsked;

    /// <summary>What is shown inside <c>using (prompt.Fade(ui))</c> is the prompt.</summary>
    public Shift Fade(Ui ui)
    {
        isAsked = true;
        return ui.Fade(seen);
    }

    protected override void OnShow(Ui ui)
    {
        if (Host.Controls.AreUsed)
            left = ShownFor;
        else if (isAsked)
            left -= ui.Seconds;
        isAsked = false;
        seen = ui.Opened("skip prompt", left > 0);
    }
}
