using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Shots;
using Zorvanta.Game.BallPlay.Stumps;

namespace Zorvanta.Game.BallPlay.Partners;

/// <summary>Hears from the referee what happens to a ball, in this order. A listener leaves out the calls that it has no use for.</summary>
public interface IBallListener
{
    /// <summary>The next ball is prepared.</summary>
    void Ready() { }

    void BowlerSideChanged(BowlingSide side) { }

    void BowlerStartedBowling() { }

    void BallDelivered(IBall ball, bool noball) { }

    /// <summary>The bat has met the ball, or should have. The result tells which.</summary>
    void BallPlayed(IBall ball, bool isLoft, float shotAngle, StrikeController.Result strikeResult) { }

    /// <summary>The striker can't play the ball any more: he has done so, or it has gone past him or has struck him.</summary>
    void BallFaced() { }

    void StumpHit(IStump stump) { }

    void BallReachedBoundary(IBall ball) { }

    /// <summary>The ball is over, and all that was shown after it.</summary>
    void Reset() { }

    void InningsComplete() { }
}
