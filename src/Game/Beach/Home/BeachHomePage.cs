using Zorvanta.Game.FrontEnd.Home;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.Beach.Home;

/// <summary>A page of the beach's home. It leaves its right side free for the batsman in the background.</summary>
abstract class BeachHomePage : HomePage
{
    const float Width = 1040;

    protected abstract void DrawColumn(Ui ui, Box column);

    protected sealed override void DrawGround(Ui ui) => BeachStyle.ShowFrame(ui);

    protected sealed override void DrawContent(Ui ui, Box content) => DrawColumn(ui, content.AtLeft(Width));
}
