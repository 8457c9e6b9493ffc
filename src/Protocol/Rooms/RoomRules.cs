namespace Zorvanta.Protocol;

/// <summary>The rules that the game and the rooms service share.</summary>
public static class RoomRules
{
    /// <summary>Below the service's base address.</summary>
    public const string Path = "/rooms";

    /// <summary>The service's method that takes a <see cref="RoomRequest"/>.</summary>
    public const string Ask = nameof(Ask);

    /// <summary>The client's method that takes a <see cref="RoomEvent"/>.</summary>
    public const string Hear = nameof(Hear);

    /// <summary>Seconds for which a player may keep the other waiting.</summary>
    public const int LongestSilence = 38;

    /// <summary>The most letters in the name of a player or a room, or in an argument.</summary>
    public const int LongestName = 64;

    /// <summary>In bytes. The largest message, an introduction, has about 500.</summary>
    public const int LargestMessage = 4096;

    /// <summary>Both ends send a sign of life at this interval.</summary>
    public static readonly TimeSpan Heartbeat = TimeSpan.FromSeconds(3);

    /// <summary>A connection that is silent for so long is closed. This is shorter than the longest wait for an opponent.</summary>
    public static readonly TimeSpan DeadLine = TimeSpan.FromSeconds(24);

    /// <summary>The text can be null, although none is declared so, because it comes from JSON.</summary>
    internal static bool IsName(string? text) => text is { Length: <= LongestName };
}
