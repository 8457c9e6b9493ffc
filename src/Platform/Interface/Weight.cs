namespace Zorvanta.Platform.Interface;

/// <summary>
/// How much a button stands out. Primary is the one way forward, once a screen; Danger is for leaving, losing and deleting.
/// </summary>
public enum Weight
{
    Primary,
    Plain,
    Quiet,
    Danger,
}
