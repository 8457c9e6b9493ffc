namespace Zorvanta.Game.Presentation.CutScenes.Scripts;

/// <summary>One move of the camera, without a cut.</summary>
/// <param name="Subject">The role from whose feet the camera's target is measured; null for the stage.</param>
/// <param name="GoesAlong">The camera's own place is measured from him as well.</param>
public sealed record CameraShot(CameraMove Move, string? Subject = null, bool GoesAlong = false)
{
    /// <summary>If he is left-handed, the camera is on the other side of the stage.</summary>
    public string? Across { get; init; }
}
