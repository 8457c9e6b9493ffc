using System.Numerics;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Stumps;

namespace Zorvanta.Game.BallPlay.Partners;

/// <summary>One of the eleven fielders, including bowler and keeper.</summary>
public interface IFielder : IPlayer
{
    bool IsBowler { get; }
    bool IsKeeper { get; }

    /// <summary>Whether he stands inside the ring, not in the deep.</summary>
    bool IsInField { get; }

    Vector3 Position { get; }

    /// <summary>The wicket that he guards as keeper or bowler, or in place of one of them.</summary>
    StumpLocation? GuardedEnd =>
        IsKeeper ? StumpLocation.Upper
        : IsBowler ? StumpLocation.Lower
        : null;

    /// <summary>Called when somebody who guards a wicket holds the ball. He breaks the wicket if a batsman isn't home.</summary>
    void CheckStumpHit(IBall ball) { }

    /// <summary>He holds the ball until a batsman leaves his crease, and then throws. He throws after a while in any case.</summary>
    void WaitToRunOut(IBall ball, bool enableOverThrow) { }

    void UmpireDecision(bool isOut) { }
}
