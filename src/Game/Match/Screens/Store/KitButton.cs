/*
 * Draws one tool button with a shortcut, and passes its press on to
 * GameSceneStoreManager.OpenKitBag.
 */
using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.Match.Rules;
using Zorvanta.Game.Match.Screens.Hud;
using Zorvanta.Platform.Input;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Handling;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Screens;

namespace Zorvanta.Game.Match.Screens.Store;

/// <summary>Opens the kit bag while the player bats.</summary>
sealed class KitButton() : Screen(ScreenLayer.Overlay)
{
    static readonly Shortcut key = new(Key.K, PadButton.Y);

    MatchManager Match => field ??= Require<MatchManager>();

    protected override void Draw(Ui ui)
    {
        using var _ = ui.Fade(HudLayout.ToolsSeen(ui));
        // The checks run from left to right. While the game UI is hidden or the other team bats,
        // IconButton isn't called, so its shortcut gets no answer either.
        if (
            Match.IsGameUIShown
            && Match.IsPlayerTeamBatting()
            && ui.IconButton("kits", Icon.Bat, HudLayout.Tool(ui, 1), Weight.Quiet, shortcut: key, meaning: "Kit bag")
        )
            Require<GameSceneStoreManager>().OpenKitBag();
    }
}
