using System.Numerics;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Stumps;

namespace Zorvanta.Game.BallPlay.Partners;

/// <summary>One of the eleven who field, the bowler and the keeper included.</summary>
public interface IFielder : IPlayer
{
    bool IsBowler { get; }
    bool IsKeeper { get; }

    /// <summary>He stands in the inner field.</summary>
    bool IsInField { get; }

    Vector3 Position { get; }

    /// <summary>
    /// The wicket that he looks after: the keeper's or the bowler's, also for a man who has taken the place of one of them.
    /// </summary>
    StumpLocation? GuardedEnd =>
        IsKeeper ? StumpLocation.Upper
        : IsBowler ? StumpLocation.Lower
        : null;

    /// <summary>The man who looks after a wicket holds the ball: he breaks the wicket if somebody is out of his ground.</summary>
    void CheckStumpHit(IBall ball);

    /// <summary>He holds the ball as long as both batsmen are home, then throws.</summary>
    void WaitToRunOut(IBall ball, bool enableOverThrow);

    void UmpireDecision(bool isOut);
}
