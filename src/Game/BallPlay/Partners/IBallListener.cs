using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Shots;
using Zorvanta.Game.BallPlay.Stumps;

namespace Zorvanta.Game.BallPlay.Partners;

/// <summary>Hears from the referee what happens to a ball, in this order. Whoever has no use for a call leaves it out.</summary>
public interface IBallListener
{
    /// <summary>Everybody goes to his place for the next ball.</summary>
    void Ready() { }

    void BowlerSideChanged(BowlingSide side) { }

    /// <summary>The bowler is on his way.</summary>
    void BowlerStartedBowling() { }

    void BallDelivered(IBall ball, bool noball) { }

    void BallPlayed(IBall ball, bool isLoft, float shotAngle, StrikeController.Result strikeResult) { }

    /// <summary>The ball is past the striker: played, missed or left.</summary>
    void BallFaced() { }

    void StumpHit(IStump stump) { }

    void BallReachedBoundary(IBall ball) { }

    /// <summary>The ball is over: everybody forgets it.</summary>
    void Reset() { }

    void InningsComplete() { }
}
