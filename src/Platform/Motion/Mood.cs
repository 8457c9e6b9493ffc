namespace Zorvanta.Platform.Motion;

/// <summary>What brows, lids and mouth tell, whatever the body is doing.</summary>
public enum Mood
{
    Calm,
    Glad,
    Intent,
    Downcast,
}
