using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.Match.Screens;

/// <summary>The adverts of a match, for which the pause and the ground's big screens keep a place.</summary>
interface IMatchAdverts
{
    /// <summary>The small advert that opens the large one. Offline and in a duel the box stays empty.</summary>
    void ShowButton(Ui ui, Box box);

    /// <summary>The board's picture, on the interface's canvas. It can be painted on any thread.</summary>
    ILook Board { get; }

    /// <summary>The board has gone up before the crowd.</summary>
    void OnBoardShown();
}
