using Zorvanta.Game.FrontEnd.Home;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Screens;

namespace Zorvanta.Game.Beach;

/// <summary>A page over a view of the beach.</summary>
abstract class BeachPage() : MenuPage(ScreenLayer.Panel)
{
    // The top bar shows the beach's coins. A player who comes from the stadium's home would take them for those of his account.
    protected override bool HasTopBar => HomeNavigation.IsAtBeach(Host);

    protected override void DrawGround(Ui ui) => BeachStyle.ShowFrame(ui);
}
