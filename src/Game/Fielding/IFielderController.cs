using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Squads;

namespace Zorvanta.Game.Fielding;

/// <summary>The fielding side, as the match engine directs it. A stand-in leaves out the orders that it has no use for.</summary>
interface IFielderController : IBallListener
{
    IFielder? GetBowler();

    /// <summary>Tells which side is the player's. Fielders needn't know, since they hear it again with their players.</summary>
    void Enable(bool enable) { }

    /// <summary>Dresses the eleven as the players of the bowling side, and gives them their names and faces.</summary>
    void AssignFaceToPlayers(XMLGamePlayers players, Team playerTeam) { }

    void AssignPlayers(XMLGamePlayers players, XMLGamePlayers.Player bowler, Team playerTeam) { }

    void OverComplete(BowlingType bowlingType, MatchOvers oversType, int oversComplete) { }

    void ThrowToTarget(IFielder fielder, IBall ball, Vector3 target) { }

    /// <summary>The last throw can't become an over-throw any more.</summary>
    void CancelOverThrowCheck() { }

    /// <summary>A throw has gone past the stumps, and somebody has to fetch it.</summary>
    void OverThrow(IBall ball) { }

    /// <summary>The ball needn't be fetched any more.</summary>
    void CancelRetrieve() { }

    void StopFielding() { }

    /// <summary>The ball is on the pads, and there is nothing to appeal for.</summary>
    void BallHitPads() { }

    void Appeal(Vector3 target, AppealType appealType) { }

    /// <summary>This fielder has got somebody out, and the others celebrate with him.</summary>
    void WicketByFielder(IFielder fielder) { }

    /// <summary>The same for whoever holds the ball. If nobody does, the wicket is the bowler's.</summary>
    void WicketCelebrate() { }
}
