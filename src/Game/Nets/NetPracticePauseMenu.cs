/*
 * Draws the pause menu, which holds time while it is open. Resuming closes it, going home hands
 * over to the manager, and changing the set-up swaps it for the selector. Each swap opens the next
 * screen before closing the last, so one that holds time is open throughout.
 */
using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Handling;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Screens;

namespace Zorvanta.Game.Nets;

/// <summary>The pause in the nets. The set-up panel opens from here and returns here, so play goes on only from this menu.</summary>
sealed class NetPracticePauseMenu() : Screen(ScreenLayer.Panel, holdsTime: true)
{
    const float MenuWidth = 520;
    const float SheetWidth = 836;
    const float ButtonHeight = 96;

    NetPracticeManager Manager => field ??= Require<NetPracticeManager>();
    NetPracticePlayerSelector Selector => field ??= Require<NetPracticePlayerSelector>();

    protected override void Draw(Ui ui)
    {
        var menu = Layout.Content.Inset(0, Space.Wide).AtLeft(MenuWidth);
        ui.Fill(new Dim(0.45f), Arrived);
        ui.Sheet(SheetWidth, Arrived);
        ui.Header("PAUSED", width: MenuWidth);
        using var entering = Enter(1);
        if (
            ui.Button("RESUME", menu.CutTop(ButtonHeight + Space.Near, Space.Wide), Weight.Primary, Icon.Play) || ui.WasUsed(Shortcut.Pause)
        )
            Close();
        if (ui.Button("CHANGE SET-UP", menu.CutTop(ButtonHeight), icon: Icon.Bat))
            OnSelectorClicked();
        if (ui.Button("HOME", menu.CutTop(ButtonHeight), icon: Icon.Home))
            Manager.GoHome();
    }

    void OnSelectorClicked()
    {
        // These callbacks replace the ones the manager gave at the start, so going back leads here
        // and not home.
        Selector.Show(
            (play, batsman, bowler) =>
            {
                Manager.SetUp(play, batsman, bowler);
                // SetUp has already begun a new ball, but this menu holds time until the player
                // resumes.
                Open();
            },
            onLeave: () =>
            {
                Open();
                // The selector closes itself after OK, but not after going back.
                Selector.Close();
            }
        );
        Close();
    }
}
