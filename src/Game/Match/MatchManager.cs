using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Fielding;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Game.Umpiring;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Match;

/// <summary>
/// The referee of a match. The play components find it with Host.Scenes.Find&lt;MatchManager&gt;() and report what happens; it finds
/// them in the scene by their interfaces (IBattingController and so on), and asks them for the next step.
/// </summary>
public sealed partial class MatchManager : Component
{
    public State CurrentState => States[^1];
    public IReadOnlyList<State> States { get; } = [State.Ready];
    public bool FreeHit { get; set; }
    public GameStatus CurrentGameStatus { get; }
    public Team PlayerTeam { get; }
    public MatchOvers CurrentMatchOvers { get; }
    public bool IsOver => false;

    public bool IsFreeHit() => FreeHit;
    public bool IsPlayerTeamBatting() => PlayerTeam == Team.Batting;
    public bool IsPlayerTeamBowling() => PlayerTeam == Team.Bowling;
    public bool IsAITeamBatting() => PlayerTeam == Team.Bowling;
    public bool IsMultiplayerMode() => false;
    public bool IsBeachMode() => true;
    public bool IsStreetMatch() => false;
    public bool IsNonTechnicalMatch() => false;
    public bool IsRaining() => false;
    public int GetCurrentMatchFormat() => 1;
    public Innings GetCurrentInnings() => Innings.First;
    public MatchDifficulty GetMatchDifficulty() => MatchDifficulty.Easy;
    public string GetPlayerTeamId() => "";
    public string GetOpponentTeamId() => "";
    public string GetPlayerTeamType() => "ODI";
    public int GetCareerBatsmanId() => 6;
    public int GetNextAIBatsmanId() => 0;
    public float GetCurrentBatPower() => 0;
    public Score.BatsmanScore GetStrikerPlayerScoreInfo() => new();

    public void StartGame() { }
    public void EnableTossScene() { }
    public void SetTossStatus(string status) { }
    public void TossComplete(Team playerDesignatedTeam) { }
    public void EnableGameUI(bool enable) { }
    public void EnableSkipUI(bool enable) { }

    public void BatsmenSelected(XMLGamePlayers.Player striker, XMLGamePlayers.Player nonStriker, ControlType controlType) { }
    public void NewBatsmanSelected(XMLGamePlayers.Player newBatsman, XMLGamePlayers.Player oldBatsman, ControlType controlType) { }
    public void BowlerSelected(XMLGamePlayers.Player bowlerProfile, Bowling.BowlingType bowlingType, ControlType controlType, bool hotUpdate) { }

    public void PlayerSelectedPitchAndDirection() { }
    public void PlayerSelectedBowlingSpeed() { }
    public void BowlerStartedBowling() { }
    public void BowlerSideChanged(BowlingSideController.BowlingSide side) { }
    public void BowlerDecidedBallPitchAndDirection(
        IBall ball, Vector3 pitch, Vector3 target, BallLengthIndicator.BallLength ballLength, Bowling.BowlingType bowlingType)
    { }

    public void EnableAttackBallButton(bool enable) { }
    public void BallDelivered(IBall ball, bool noball) { }
    public bool CanBatsmanPlayShot(BattingController.PlayType playType, float swipeAngle) => true;
    public void BallPlayed(IBall ball, bool isLoft, float shotAngle, StrikeController.Result strikeResult) { }
    public void BallLeftByBatsman() { }
    public void BatsmanHurt(IBall ball, BodyHitDetector.BodyPart bodyPart) { }
    public void BatsmanLegHitByBall(int batsmanId, IBall ball) { }
    public void BallOutOfPitch(IBall ball) { }
    public void BallReached(IBall ball) { }
    public void BatsmenRunning() { }
    public void BatsmanReachedCrease() { }
    public void AddRuns(int runs) { }
    public void SetStriker(int id) { }
    public void SetNonStriker(int id) { }
    public void BallCaughtByFielder(IFielder fielder, IBall ball) { }
    public void BallMissedByFielder(float fielderBallSqrRange) { }
    public void OverThrow(IBall ball) { }
    public void BallReachedBoundary(IBall ball) { }
    public void StumpHit(IStump stump, IBall ball) { }
    public void DRSResult(DRSController.Result result, DRSController.Result umpireDecision, int batsmanId, WicketType wicketType) { }
}
