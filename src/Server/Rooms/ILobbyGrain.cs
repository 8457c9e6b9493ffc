namespace Zorvanta.Server.Rooms;

/// <summary>Brings players with the same version of the game together. Two fill a room, so at most one room is waiting.</summary>
interface ILobbyGrain : IGrainWithStringKey
{
    /// <summary>The name of the waiting room, or an empty text.</summary>
    Task<string> Listed();

    /// <summary>
    /// Removes the waiting room and returns its name. If none waits, keeps the offered one and returns "". If the waiting room belongs to
    /// the same account, it isn't returned, and an offered room replaces it.
    /// </summary>
    Task<string> Take(string offered, long? accountId);
}
