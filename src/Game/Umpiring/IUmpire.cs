using System.Numerics;
using Zorvanta.Game.BallPlay.Partners;

namespace Zorvanta.Game.Umpiring;

/// <summary>The umpires, as the match engine directs them.</summary>
interface IUmpire : IBallListener
{
    /// <summary>The main umpire's head: there appeals go.</summary>
    Vector3 LookTarget { get; }

    void Enable(bool enable);

    /// <summary>Sends the second umpire to square leg.</summary>
    void SetLegUmpire(bool isLeftHandBatsman);

    /// <summary>Both change their clothes; their places stay.</summary>
    void SwapUmpires();

    void BatsmanRunning();
    void BatsmanReachedCrease();

    /// <summary>After a delay the umpire shows these signals in turn, then calls back. A new request cancels the running one.</summary>
    void ShowSignal(Action callback, float delay, params Umpire.Signal[] signals);
}
