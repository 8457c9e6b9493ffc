using System.Numerics;

namespace Zorvanta.Platform.Motion;

/// <summary>A moment of a clip that others wait for, such as the bat meeting the ball.</summary>
/// <param name="Time">Seconds from the clip's start at normal speed.</param>
/// <param name="Place">In world units, as seen from where the body stood at the clip's start.</param>
public sealed record ClipEvent(string Name, float Time, Vector3 Place);
