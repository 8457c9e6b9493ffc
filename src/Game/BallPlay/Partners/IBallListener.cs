using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Shots;
using Zorvanta.Game.BallPlay.Stumps;

namespace Zorvanta.Game.BallPlay.Partners;

/// <summary>Hears from the referee what happens to a ball, in this order. A listener leaves out the calls that it has no use for.</summary>
public interface IBallListener
{
    void Ready() { }

    void BowlerSideChanged(BowlingSide side) { }

    void BowlerStartedBowling() { }

    void BallDelivered(IBall ball, bool noball) { }

    void BallPlayed(IBall ball, bool isLoft, float shotAngle, StrikeController.Result strikeResult) { }

    void BallFaced() { }

    void StumpHit(IStump stump) { }

    void BallReachedBoundary(IBall ball) { }

    void Reset() { }

    void InningsComplete() { }
}
