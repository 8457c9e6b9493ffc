using Zorvanta.Game.FrontEnd.Home;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Screens;

namespace Zorvanta.Game.Beach;

/// <summary>A page that leaves the beach behind it in the sun.</summary>
abstract class BeachPage() : MenuPage(ScreenLayer.Panel)
{
    // A player who has come from the stadium's home would take the beach's coins for his own.
    protected override bool HasTopBar => HomeNavigation.IsAtBeach(Host);

    protected override void DrawGround(Ui ui) => BeachStyle.ShowFrame(ui);
}
