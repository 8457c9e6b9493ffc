namespace Zorvanta.Game.Umpiring;

/// <summary>Another player, if the match has one. Nobody is kept waiting by a replay.</summary>
interface IOpponentWaiting
{
    bool IsWaiting { get; }

    /// <summary>The player loses if he keeps him waiting much longer.</summary>
    bool IsClockRunning { get; }
}
