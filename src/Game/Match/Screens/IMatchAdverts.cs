using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.Match.Screens;

/// <summary>The adverts in the pause menu and on the ground's big screens.</summary>
interface IMatchAdverts
{
    /// <summary>Shows a small advert that opens the large one. Offline and in a duel, the box stays empty.</summary>
    void ShowButton(Ui ui, Box box);

    /// <summary>The picture on the big screens. It can be painted on any thread.</summary>
    ILook Board { get; }

    void OnBoardShown();
}
