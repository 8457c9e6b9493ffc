using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Match.Boards;

/// <summary>A short message.</summary>
public sealed partial class PopUp : Component
{
    const float ShowTime = 2.5f;

    /// <summary>Empty while there is none.</summary>
    public string Message { get; private set; } = "";

    public void Show(string msg)
    {
        Message = msg;
        CancelCalls();
        After(ShowTime, () => Message = "");
    }
}
