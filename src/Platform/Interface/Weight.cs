namespace Zorvanta.Platform.Interface;

/// <summary>
/// Primary: the one way forward, once a screen. Plain: everything else. Quiet: small tools. Danger: leaving, losing, deleting.
/// </summary>
public enum Weight
{
    Primary,
    Plain,
    Quiet,
    Danger,
}
