namespace Zorvanta.Platform.Motion;

/// <summary>The mood that brows, lids and mouth show, whatever the body is doing.</summary>
public enum Mood
{
    Calm,
    Glad,
    Intent,

    /// <summary>His eyes are wide open for a ball that may come to him.</summary>
    Alert,
    Downcast,

    /// <summary>He gives all his strength.</summary>
    Strained,

    /// <summary>He sees that it goes wrong.</summary>
    Alarmed,

    /// <summary>He has a plan, and grins at whom it is for.</summary>
    Sly,

    /// <summary>He decides, and nobody shall see whom it pleases.</summary>
    Stern,
}
