namespace Zorvanta.Protocol;

/// <summary>The cookie by which the server recognises a machine that somebody has logged in from before.</summary>
public static class DeviceCookie
{
    public const string Name = "zorvanta_device";
}
