namespace Zorvanta.Game.Umpiring;

/// <summary>The other player of a duel. He isn't kept waiting by a replay.</summary>
interface IOpponentWaiting
{
    bool IsOpponentWaiting { get; }

    /// <summary>Whether the player loses if the other has to wait much longer.</summary>
    bool IsClockRunning { get; }
}
