using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.Beach;

/// <summary>A page that leaves the beach behind it in the sun.</summary>
public abstract class BeachPage() : MenuPage(ScreenLayer.Panel)
{
    protected override void DrawGround(Ui ui) => Seaside.ShowFrame(ui);
}
