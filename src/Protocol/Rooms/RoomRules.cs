namespace Zorvanta.Protocol;

/// <summary>The rules that the game and the rooms service share.</summary>
public static class RoomRules
{
    /// <summary>Follows the service's base address.</summary>
    public const string Path = "/rooms";

    /// <summary>The hub's method that takes a <see cref="RoomRequest"/>, and the client's that takes a <see cref="RoomEvent"/>.</summary>
    public const string Ask = nameof(Ask);
    public const string Hear = nameof(Hear);

    /// <summary>Seconds for which a player may keep the other waiting.</summary>
    public const int LongestSilence = 38;

    /// <summary>In letters, of a player, a room or an argument.</summary>
    public const int LongestName = 64;

    /// <summary>In bytes. The largest message, an introduction, has about 500.</summary>
    public const int LargestMessage = 4096;

    /// <summary>Both ends show at this interval that they are there.</summary>
    public static readonly TimeSpan Heartbeat = TimeSpan.FromSeconds(3);

    /// <summary>A line that carries nothing for so long is cut. It is noticed before a wait for the opponent can run out.</summary>
    public static readonly TimeSpan DeadLine = TimeSpan.FromSeconds(24);

    /// <summary>JSON may bring a null where none is declared.</summary>
    internal static bool IsName(string? text) => text is { Length: <= LongestName };
}
