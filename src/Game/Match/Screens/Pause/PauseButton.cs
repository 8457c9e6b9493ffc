using Zorvanta.Game.Match.Rules;
using Zorvanta.Game.Match.Screens.Hud;
using Zorvanta.Game.Presentation.CutScenes;
using Zorvanta.Platform.Input;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Handling;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Screens;

namespace Zorvanta.Game.Match.Screens.Pause;

/// <summary>The way from live play to the pause. In a signal, a replay and a scene between two balls only its keys are left.</summary>
sealed class PauseButton() : Screen(ScreenLayer.Overlay)
{
    static readonly Shortcut escape = new(Key.Escape, PadButton.None);

    CutSceneRunner? scenes;

    MatchManager Match => field ??= Require<MatchManager>();

    // What comes of a ball is shown until it has ended. Reviews go their own way.
    bool IsSomethingShown =>
        scenes is { Playing: not null } || Match.Engine.InPlay is { IsDecided: true, HasEnded: false, IsAppealed: false };

    protected override void OnStart() => scenes = Host.Scenes.Find<CutSceneRunner>();

    protected override void Draw(Ui ui)
    {
        if (!Match.IsGameUIShown)
        {
            if (Match.CanBePaused && IsSomethingShown && (ui.WasUsed(Shortcut.Pause) || ui.WasUsed(escape)))
                Match.OnPause();
            return;
        }

        // Also between the moments in which bat or ball take the keys: a late arrow key must not put the focus on this button.
        ui.Field.TakeKeys();
        using var _ = ui.Fade(HudLayout.ToolsSeen(ui));
        if (ui.IconButton("pause", Icon.Pause, HudLayout.Tool(ui, 0), Weight.Quiet, shortcut: Shortcut.Pause) || ui.WasUsed(escape))
            Match.OnPause();
    }
}
