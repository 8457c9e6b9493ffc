namespace Zorvanta.Game.Presentation.CutScenes.Scripts;

/// <summary>One camera move without a cut.</summary>
/// <param name="Subject">The role to whose feet the camera's target is relative. Null means the stage.</param>
/// <param name="GoesAlong">Whether the camera's own place is relative to him, too.</param>
public sealed record CameraShot(CameraMove Move, string? Subject = null, bool GoesAlong = false)
{
    /// <summary>A role. If he is left-handed, the camera is on the other side of the stage.</summary>
    public string? Across { get; init; }
}
