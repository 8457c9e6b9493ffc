using System.Numerics;

namespace Zorvanta.Platform.Motion;

/// <summary>A moment of a clip that others wait for: the bat meets the ball, a foot lands, a hand lets go.</summary>
/// <param name="Time">Seconds from the clip's start at normal speed.</param>
/// <param name="Place">Where it happens, in world units as seen from where the body stood at the clip's start.</param>
public sealed record ClipEvent(string Name, float Time, Vector3 Place);
