namespace Zorvanta.Platform.Sound;

/// <summary>One sound that was started. When it is over, or never sounded, whatever is asked of it does nothing.</summary>
public readonly record struct Voice(int Channel, long Number);
