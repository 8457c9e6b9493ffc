namespace Zorvanta.Platform.Motion;

/// <summary>How a motion is taken over from another: where to, how fast, and whether in the mirror.</summary>
readonly record struct Copying(GroundPlace Place, float Speed, bool Mirrored);
