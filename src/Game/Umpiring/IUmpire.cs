using System.Numerics;
using Zorvanta.Game.BallPlay.Deliveries;

namespace Zorvanta.Game.Umpiring;

/// <summary>The umpires, as the match engine directs them.</summary>
interface IUmpire
{
    /// <summary>The main umpire's head: there appeals go.</summary>
    Vector3 LookTarget { get; }

    void Enable(bool enable);
    void Ready();
    void Reset();

    /// <summary>Sends the second umpire to square leg.</summary>
    void SetLegUmpire(bool isLeftHandBatsman);

    void BowlingSideChanged(BowlingSide side);

    /// <summary>Both change their clothes; their places stay.</summary>
    void SwapUmpires();

    /// <summary>The bowler is on his way: both bend forward to see the ball.</summary>
    void BowlerStartedBowling();

    void BatsmanRunning();
    void BatsmanReachedCrease();

    /// <summary>After a delay the umpire shows these signals in turn, then calls back. A new request cancels the running one.</summary>
    void ShowSignal(Action callback, float delay, params Umpire.Signal[] signals);
}
