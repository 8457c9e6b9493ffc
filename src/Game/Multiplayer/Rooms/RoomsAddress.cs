using System.Net;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Multiplayer.Rooms;

/// <summary>Where the rooms service is, and what it wants to see.</summary>
public sealed record RoomsAddress(Uri Server, ServiceCredential Credential)
{
    /// <summary>The player's session, on a server that keeps accounts.</summary>
    public CookieContainer Cookies { get; init; } = new();

    /// <summary>The service runs inside this copy of the game.</summary>
    public bool IsOwn { get; init; }
}
