namespace Zorvanta.Game.Umpiring;

/// <summary>The other player of a duel. He isn't kept waiting by a replay.</summary>
interface IOpponentWaiting
{
    bool IsWaiting { get; }

    /// <summary>Whether the player will lose if he makes him wait much longer.</summary>
    bool IsClockRunning { get; }
}
