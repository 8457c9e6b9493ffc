using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.Presentation.CutScenes.Captions;

/// <summary>Words over a scene.</summary>
public interface ICaption
{
    /// <param name="room">The picture inside its margins.</param>
    /// <param name="age">Wall-clock seconds since it came up, for its parts to arrive one after the other.</param>
    void Show(Ui ui, Box room, float age);
}
