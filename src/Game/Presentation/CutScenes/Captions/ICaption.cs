using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.Presentation.CutScenes.Captions;

/// <summary>Words over a scene.</summary>
public interface ICaption
{
    /// <summary>The part of the picture that it covers.</summary>
    /// <param name="room">The picture inside its margins.</param>
    Box Place(Box room);

    /// <param name="age">Wall-clock seconds since it came up, for its parts to arrive one after the other.</param>
    void Show(Ui ui, Box room, float age);
}
