namespace Zorvanta.Platform.Motion;

/// <summary>The mood that brows, lids and mouth show, whatever the body is doing.</summary>
public enum Mood
{
    Calm,
    Glad,
    Intent,

    /// <summary>Wide-eyed for a ball that may come his way.</summary>
    Alert,
    Downcast,

    Strained,

    /// <summary>Seeing that it goes wrong.</summary>
    Alarmed,

    /// <summary>With a plan, and a grin for whoever it is meant for.</summary>
    Sly,

    /// <summary>Deciding, and showing nobody whether he likes it.</summary>
    Stern,
}
