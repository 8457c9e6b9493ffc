using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.Screens;

/// <summary>The bar with what the player owns. A scene that has one sees it on each of its <see cref="MenuPage"/>s.</summary>
interface ITopBarView
{
    void Show(Ui ui, Box slot);
}
