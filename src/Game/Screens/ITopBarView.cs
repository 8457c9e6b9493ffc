using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.Screens;

/// <summary>The bar with what the player owns. If a scene has one, each of its <see cref="MenuPage"/>s shows it.</summary>
interface ITopBarView
{
    void Show(Ui ui, Box slot);
}
