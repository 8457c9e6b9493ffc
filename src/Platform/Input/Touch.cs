using System.Numerics;

namespace Zorvanta.Platform.Input;

/// <summary>
/// One finger on the window, from its landing until the frame in which it is lifted. Places are pixels from the upper left.
/// </summary>
public record struct Touch(int Finger, Vector2 Place, bool Landed = false, bool Lifted = false);
