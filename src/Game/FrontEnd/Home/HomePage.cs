using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Screens;

namespace Zorvanta.Game.FrontEnd.Home;

/// <summary>A page that opens in place of the home screen, and leads back to it.</summary>
abstract class HomePage() : MenuPage(ScreenLayer.Panel)
{
    /// <summary>Whether the page leaves its right side free for the batsman in the background.</summary>
    protected virtual bool ShowsBatsman => false;

    public override void GoBack() => SwitchTo(Require<HomeScreen>());

    protected override void DrawGround(Ui ui)
    {
        if (ShowsBatsman)
            ui.Fill(new Veil(0.95f, 0.05f, IsSideways: true));
        else
            ui.Ground(WaitingBatsman.TeamOf(Host).Dusk);
    }
}
