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

/// <summary>Opens the pause during play. During signals, replays and cut scenes the button is hidden, but its keys still work.</summary>
sealed class PauseButton() : Screen(ScreenLayer.Overlay)
{
    static readonly Shortcut escape = new(Key.Escape, PadButton.None);

    CutSceneRunner? scenes;

    MatchManager Match => field ??= Require<MatchManager>();

    // From its decision to its end, the outcome of a ball is shown. Reviews can't be paused.
    bool IsSomethingShown =>
        scenes is { Playing: not null } || Match.Engine.InPlay is { IsDecided: true, HasEnded: false, IsAppealed: false };

    public static bool WasKeyPressed(Ui ui) => ui.WasUsed(Shortcut.Pause) || ui.WasUsed(escape);

    protected override void OnStart() => scenes = Host.Scenes.Find<CutSceneRunner>();

    protected override void Draw(Ui ui)
    {
        if (!Match.IsGameUIShown)
        {
            if (Match.CanBePaused && IsSomethingShown && WasKeyPressed(ui))
                Match.OnPause();
            return;
        }

        // An arrow key that is pressed too late for a shot must not move the focus to this button.
        ui.Field.TakeKeys();
        using var _ = ui.Fade(HudLayout.ToolsSeen(ui));
        if (ui.IconButton("pause", Icon.Pause, HudLayout.Tool(ui, 0), Weight.Quiet, shortcut: Shortcut.Pause) || ui.WasUsed(escape))
            Match.OnPause();
    }
}
