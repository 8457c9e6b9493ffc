using System.Numerics;
using Zorvanta.Game.BallPlay.Partners;

namespace Zorvanta.Game.Umpiring;

/// <summary>Both umpires, as the match engine directs them.</summary>
interface IUmpire : IBallListener
{
    /// <summary>The head of the umpire at the bowler's end. Fielders appeal to him.</summary>
    Vector3 LookTarget { get; }

    void Enable(bool enable) { }

    void SetLegUmpire(bool isLeftHandBatsman) { }

    /// <summary>Both umpires change their clothes, but not their places.</summary>
    void SwapUmpires() { }

    void BatsmanRunning() { }
    void BatsmanReachedCrease() { }

    /// <summary>
    /// After a delay, the umpire gives these signals one by one, and then calls back. A new request cancels the last one.
    /// </summary>
    void ShowSignal(Action callback, float delay, params Umpire.Signal[] signals);
}
