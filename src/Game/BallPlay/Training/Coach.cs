/*
 * Answers everything the nets ask a referee with fixed values, and does nothing on each report of
 * play. The virtual members are the places where a subclass adds the rules of its own practice;
 * the others stay the same for every practice. The class isn't abstract, so a scene such as the
 * trainer's can use it as it is.
 */
using System.Numerics;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Game.BallPlay.Shots;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.BallPlay.Training;

/// <summary>
/// The referee in the nets. It lets every shot be played and decides nothing. Each kind of practice answers the reports that it needs.
/// </summary>
class Coach : Component, IReferee
{
    /// <summary>
    /// The player bats unless a subclass says otherwise. A practice in bowling has to override
    /// this.
    /// </summary>
    public virtual Team PlayerTeam => Team.Batting;
    public virtual bool IsNoBall => false;
    public virtual bool IsWide => false;

    /// <summary>False while a menu holds the practice.</summary>
    public bool IsGameUIShown => !Time.IsHeld;

    /// <summary>
    /// The nets count as beach mode although the format is NET_PRACTICE, so code that asks only
    /// this question treats them like a beach match.
    /// </summary>
    public bool IsBeachMode() => true;

    public bool IsStreetMatch() => false;

    public bool IsMultiplayerMode() => false;

    public int GetCurrentMatchFormat() => GameData.NET_PRACTICE;

    /// <summary>
    /// Zero here, as for the bat power below, is a fixed answer and isn't read from any profile.
    /// </summary>
    public int GetCareerBatsmanId() => 0;

    public float GetCurrentBatPower() => 0;

    public string GetPlayerTeamType() => "ODI";

    public string UmpireDress => "plc";

    /// <summary>
    /// This and the two button methods below aren't virtual, so a subclass can't react to them
    /// through an override.
    /// </summary>
    public void EnableGameUI(bool enable) { }

    public void EnableAttackBallButton(bool enable) { }

    public void EnableBatKitButton(bool enable) { }

    /// <summary>
    /// From here on the reports have empty bodies. An override therefore loses nothing if it
    /// doesn't call the base method, as long as it derives directly from this class.
    /// </summary>
    public virtual void BowlerSelected(
        XMLGamePlayers.Player bowlerProfile,
        BowlingType bowlingType,
        ControlType controlType,
        bool hotUpdate
    ) { }

    public virtual void BowlerSideChanged(BowlingSide side) { }

    public virtual void PlayerSelectedPitchAndDirection() { }

    public virtual void PlayerSelectedBowlingSpeed() { }

    public virtual void BowlerStartedBowling() { }

    public virtual void BowlerDecidedBallPitchAndDirection(
        IBall ball,
        Vector3 pitch,
        Vector3 target,
        BallLength ballLength,
        BowlingType bowlingType
    ) { }

    public virtual void BallDelivered(IBall ball, bool noball) { }

    public virtual void BatsmenSelected(XMLGamePlayers.Player striker, XMLGamePlayers.Player nonStriker, ControlType controlType) { }

    public virtual void NewBatsmanSelected(XMLGamePlayers.Player newBatsman, XMLGamePlayers.Player oldBatsman, ControlType controlType) { }

    public virtual void SetStriker(int id) { }

    public virtual void SetNonStriker(int id) { }

    /// <summary>
    /// True for every play type and swipe angle. A practice that allows only certain shots must
    /// override this, since nothing else here holds a shot back.
    /// </summary>
    public virtual bool CanBatsmanPlayShot(PlayType playType, float swipeAngle) => true;

    public virtual void BallPlayed(IBall ball, bool isLoft, float shotAngle, StrikeController.Result strikeResult) { }

    public virtual void BallLeftByBatsman() { }

    public virtual void BatsmanHurt(IBall ball, BodyPart bodyPart) { }

    public virtual void BatsmanLegHitByBall(int batsmanId, IBall ball) { }

    public virtual void BatsmenRunning() { }

    public virtual void BatsmanReachedCrease() { }

    public virtual void AddRuns(int runs) { }

    public virtual void StumpHit(IStump stump, IBall ball) { }

    public virtual void BallReached(IBall ball) { }

    public virtual void BallOutOfPitch(IBall ball) { }

    public virtual void BallReachedBoundary(IBall ball) { }
}
