namespace Zorvanta.Platform.Motion;

/// <summary>The mood that brows, lids and mouth show, whatever the body is doing.</summary>
public enum Mood
{
    Calm,
    Glad,
    Intent,
    Downcast,

    /// <summary>He gives all his strength.</summary>
    Strained,

    /// <summary>He sees that it goes wrong.</summary>
    Alarmed,
}
