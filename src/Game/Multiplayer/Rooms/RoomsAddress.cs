using System.Net;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Multiplayer.Rooms;

/// <summary>The address of the rooms service, and the credential that it asks for.</summary>
public sealed record RoomsAddress(Uri Server, ServiceCredential Credential)
{
    /// <summary>The player's session, for a server with accounts.</summary>
    public CookieContainer Cookies { get; init; } = new();

    /// <summary>Whether the service runs inside this copy of the game.</summary>
    public bool IsOwn { get; init; }
}
