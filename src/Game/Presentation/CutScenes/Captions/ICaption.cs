using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.Presentation.CutScenes.Captions;

/// <summary>Words over a cut scene.</summary>
public interface ICaption
{
    Box Place(Box room);

    /// <param name="age">For how many seconds on the wall clock it has been shown. Its parts may arrive one by one.</param>
    void Show(Ui ui, Box room, float age);
}
