using System.Numerics;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.Foundation.Squads;

namespace Zorvanta.Game.BallPlay.Partners;

/// <summary>Reports from the bowling side, from the choice of a bowler to the release.</summary>
interface IDeliveryReferee
{
    /// <param name="hotUpdate">Whether he was bowling already, and a resumed or simulated match only puts him back on the field.</param>
    void BowlerSelected(XMLGamePlayers.Player bowlerProfile, BowlingType bowlingType, ControlType controlType, bool hotUpdate);

    void BowlerSideChanged(BowlingSide side);

    void PlayerSelectedPitchAndDirection();

    void PlayerSelectedBowlingSpeed();

    void BowlerStartedBowling();

    /// <summary>The bowler runs in, and everybody may know where his ball is going to pitch.</summary>
    void BowlerDecidedBallPitchAndDirection(IBall ball, Vector3 pitch, Vector3 target, BallLength ballLength, BowlingType bowlingType);

    void BallDelivered(IBall ball, bool noball);
}
