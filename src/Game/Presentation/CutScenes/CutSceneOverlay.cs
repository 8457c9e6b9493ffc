/*
 * Draws whatever caption the runner gives for the current moment and passes the player's wish to
 * skip back to it.
 */
using Zorvanta.Game.Presentation.CutScenes.Captions;
using Zorvanta.Game.Umpiring;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Screens;

namespace Zorvanta.Game.Presentation.CutScenes;

/// <summary>The caption of a cut scene, and the button that skips it.</summary>
sealed class CutSceneOverlay() : Screen(ScreenLayer.Overlay)
{
    ICaption? shown;

    CutSceneRunner Runner => field ??= Require<CutSceneRunner>();
    SkipPrompt Prompt => field ??= Require<SkipPrompt>();
    IBroadcastMatch Match => field ??= Require<IBroadcastMatch>();

    /// <summary>
    /// While the match can be paused, going back is not taken as a skip here.
    /// </summary>
    protected override bool CanGoBack => Runner.CanSkip && !Match.CanBePaused;

    public override void GoBack() => Runner.Skip();

    protected override void Draw(Ui ui)
    {
        var caption = Runner.Caption;
        // A gap between captions sets shown to null, so even the same caption enters afresh when
        // it returns.
        if (caption != null && caption != shown)
            EnterAgain();
        shown = caption;
        caption?.Show(ui, Layout.Hud(ui), Age);
        if (!Runner.CanSkip)
            return;
        if (Prompt.Button(ui) || ui.Field.Began || SkipInput.IsWanted(Host))
            Runner.Skip();
    }
}
