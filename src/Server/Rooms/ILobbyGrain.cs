namespace Zorvanta.Server.Rooms;

/// <summary>Brings strangers of one game version together. As two fill a room, at most one room is ever waiting.</summary>
interface ILobbyGrain : IGrainWithStringKey
{
    /// <summary>The name of the waiting room, or an empty text.</summary>
    Task<string> Listed();

    /// <summary>
    /// Strikes the waiting room off and returns its name. If none waits, lists the offered one and returns "". Nobody meets himself: a
    /// room of the asking account stays, or gives way to the one that it offers now.
    /// </summary>
    Task<string> Take(string offered, long? accountId);
}
