/*
 * Stands between the scene and the rules: reports from players, stumps, umpires and screens come
 * in here and are passed to a part of MatchEngine, while questions are answered from the engine's
 * current state. The match itself is kept in the engine, which is created on first use. OnCreate
 * prepares squads and set-up, and OnStart shuts the curtain and, three seconds later, has the mode
 * start the match or calls it off. Switching off stops the flow and ends the ball in play.
 */
using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Game.BallPlay.Shots;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Game.Fielding;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Services;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Match.Rules.Engine;
using Zorvanta.Game.Match.Rules.Modes;
using Zorvanta.Game.Match.Rules.Rain;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Game.Presentation;
using Zorvanta.Game.Umpiring.Reviews;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Scenes;
using DRS = Zorvanta.Game.Umpiring.Reviews.DRSController;
using Shot = Zorvanta.Game.BallPlay.Shots.StrikeController.Result;

namespace Zorvanta.Game.Match.Rules;

/// <summary>
/// Hears from players, stumps, umpire and screens what happens. Each report goes to the part of <see cref="MatchEngine"/> that decides what
/// it means, and is explained there.
/// </summary>
public sealed partial class MatchManager : Component, IReferee, IFieldingReferee, IReviewReferee, IBroadcastMatch
{
    /// <summary>
    /// Created by whoever asks first, and the same one from then on. Its constructor requires
    /// things from the scene and reads the preferences, so it can't be asked for before the host is
    /// there.
    /// </summary>
    internal MatchEngine Engine => field ??= new(this);
    internal MatchMode Mode => Engine.Mode;

    // How the match stands.

    public State CurrentState => Engine.InPlay.State;
    /// <summary>
    /// Belongs to one ball only. The engine replaces InPlay for a new delivery, so a list kept from
    /// earlier tells nothing about the next ball. Before the first delivery a ball of no delivery
    /// stands in, so there is no null to check.
    /// </summary>
    public IReadOnlyList<State> States => Engine.InPlay.States;
    public bool IsNoBall => Engine.InPlay.IsNoBall;
    public bool IsWide => Engine.InPlay.IsWide;
    /// <summary>
    /// True for whatever isn't the second innings, since IsChase compares with Innings.Second
    /// alone.
    /// </summary>
    public bool IsFirstInnings => !Engine.Progress.IsChase;

    /// <summary>Whether the last ball completed its over.</summary>
    public bool IsOver => Engine.IsOverComplete;

    /// <summary>
    /// GameEnded means that an innings is over, not necessarily the match. ReadyChase sets it back
    /// to GameNotStarted.
    /// </summary>
    public GameStatus CurrentGameStatus => Engine.Progress.Status;
    public Team PlayerTeam => Engine.Progress.PlayerTeam;
    /// <summary>
    /// Setup is replaced as a whole while the match is being prepared and again when it begins, so
    /// read it here each time and don't keep an early answer.
    /// </summary>
    public MatchOvers CurrentMatchOvers => Engine.Setup.MatchOvers;
    public string TossStatus => Engine.Progress.TossStatus;
    public bool IsGameUIShown => Engine.View.IsGameUIShown;

    /// <summary>
    /// False before play and after an innings has ended, and throughout a live match.
    /// PauseIfPlaying asks for more: the screens of play must be shown, and no curtain event, panel
    /// or pause menu may be in the way.
    /// </summary>
    public bool CanBePaused => CurrentGameStatus == GameStatus.GameStarted && !Mode.IsLive;
    public bool IsAutoScoreQueued => Engine.SkippedOvers.Queued != null;
    public string UmpireDress => Mode.UmpireDress;
    public (int Wins, int Losses)? SeriesScore => Mode.SeriesScore;
    public Weather Weather => Engine.Rain.Weather;
    public float RainProbability => Weather.Probability;
    public int DlsNewTarget => Engine.Rain.DlsNewTarget;
    public float DlsNewTotOvers => Engine.Rain.DlsNewTotOvers;

    /// <summary>
    /// Shared with the rules through MatchProgress, so setting it here changes what they see.
    /// ReadyChase clears it, so that a free hit isn't carried into the second innings.
    /// </summary>
    public bool FreeHit
    {
        get => Engine.Progress.FreeHit;
        set => Engine.Progress.FreeHit = value;
    }

    public bool IsFreeHit() => FreeHit;

    public bool IsPlayerTeamBatting() => Engine.Progress.PlayerBats;

    /// <summary>
    /// The plain opposite of batting, so that one of the two is true at each moment, even before a
    /// side has been chosen.
    /// </summary>
    public bool IsPlayerTeamBowling() => !Engine.Progress.PlayerBats;

    public bool IsAITeamBatting() => IsPlayerTeamBowling();

    /// <summary>
    /// The same flag also rules out pausing and the bat kit button.
    /// </summary>
    public bool IsMultiplayerMode() => Mode.IsLive;

    public bool IsBeachMode() => Engine.HasBeachRules;

    public bool IsRaining() => Weather.IsRaining;

    public bool IsPauseMenuActive() => Engine.Screens.IsPauseOpen;

    public int GetCurrentMatchFormat() => Engine.Setup.Format;

    public Innings GetCurrentInnings() => Engine.Progress.Innings;

    public string GetPlayerTeamId() => Engine.Setup.PlayerTeamId;

    public string GetPlayerTeamType() => Engine.Setup.PlayerTeamType;

    public string GetOpponentTeamId() => Engine.Setup.OpponentTeamId;

    public ScoreController GetScoreController() => Engine.Scorer;

    public IBatsman GetStriker() => Engine.Participants.Batting.GetStriker();

    /// <summary>
    /// Follows the scorecard's striker, not the batsman on the field whom GetStriker returns. The
    /// two agree only while SetStriker is kept up to date.
    /// </summary>
    public BatsmanScore GetStrikerPlayerScoreInfo() => Engine.Scorer.GetBatsmanScore(Engine.Scorer.StrikerId);

    /// <summary>How much sooner the ball comes for the striker's bat, in percent.</summary>
    public float GetCurrentBatPower() => BatsmanGear.BAT_POWER[GetStriker().GetCurrentBatId() - 1];

    /// <summary>
    /// An id other than the batting side's counts as the bowling side. With the card in innings 2,
    /// the batting side gets 2 and the other 3 - 2 = 1.
    /// </summary>
    public int InningsOf(string teamId) => Engine.Summaries.InningsOf(teamId);

    public int GetNextAIBatsmanId() => Engine.Selections.GetNextAIBatsmanId();

    public int GetTopWicketTakerId(string teamId) => Engine.Summaries.TopWicketTakerOf(teamId);

    public int GetTopEconomicalBowlerId(string teamId) => Engine.Summaries.CheapestBowlerOf(teamId);

    /// <summary>
    /// During the chase this is the finished first innings, because the side now bowling batted
    /// then.
    /// </summary>
    public string GetBowlingTeamScoreText() => Engine.Summaries.GetTeamRunInfo(Engine.Participants.Bowling.BowlingTeam.id);

    public int RunsNeeded => GetScoreController().RunsNeeded;

    public void CaptureScreenshot(float delay, int mode) => Engine.Photos.CaptureScreenshot(delay, mode);

    // The career batsman, where there is one.

    public CareerFigures CareerFigures => Mode.CareerBatsman?.Figures ?? default;

    /// <summary>
    /// 0 stands for no career batsman, so don't use the result as a player's id without checking
    /// it.
    /// </summary>
    public int GetCareerBatsmanId() => Mode.CareerBatsman?.Id ?? 0;

    /// <summary>
    /// The team is compared too, as an id only picks out a player within his team's card. Without a
    /// career batsman the right-hand id is null, which equals no number, so the answer is false.
    /// </summary>
    public bool IsMyCareerBatsman(XMLGamePlayers.Player batsman) =>
        batsman.teamId == GetPlayerTeamId() && batsman.id == Mode.CareerBatsman?.Id;

    public bool IsMyCareerBatsmanRetired() => Mode.CareerBatsman is { IsRetired: true };

    /// <summary>
    /// Needs all three: a career batsman, the second innings, and the player's side bowling. In the
    /// first innings it is false even while the opponents bat.
    /// </summary>
    public bool IsMYCOpponentBatting() => Mode.CareerBatsman != null && Engine.Progress is { IsChase: true, PlayerBats: false };

    public bool IsStreetMatch() => Mode.CareerBatsman != null && GetPlayerTeamType() == "STREET";

    /// <summary>
    /// The comparison is exact, capitals included, so "odi" would not match.
    /// </summary>
    public bool IsDressingRoomCelebMatch() => GetPlayerTeamType() is "ODI" or "BSL" or "PPL" or "PLC" or "U19";

    // The intro and the toss.

    public void SetRainProbability() => Engine.Rain.SetRainProbability();

    /// <summary>
    /// Only the two overcast times change the sky. Others are ignored.
    /// </summary>
    public void SetOverCastSkybox(int matchTime) => Engine.View.SetOverCastSkybox(matchTime);

    /// <summary>
    /// The way in without a toss: the side comes from the set-up. With a toss, TossComplete
    /// supplies it instead.
    /// </summary>
    public void StartGame() => Engine.Start.StartGame();

    public void EnableTossScene() => Engine.Start.EnableTossScene();

    public void SetTossStatus(string status) => Engine.Progress.TossStatus = status;

    /// <summary>
    /// Takes what the player's side will do first, batting or bowling, and not which team won. It
    /// meets StartGame in the same call to the mode.
    /// </summary>
    public void TossComplete(Team playerDesignatedTeam) => Mode.StartInnings(playerDesignatedTeam, Innings.First);

    // Who bats and who bowls.

    public void BatsmenSelected(XMLGamePlayers.Player striker, XMLGamePlayers.Player nonStriker, ControlType controlType) =>
        Engine.Selections.BatsmenSelected(striker, nonStriker);

    /// <summary>
    /// The old batsman is the partner who stays in. The match is saved once the new pair is on the
    /// card, and only then does the flow go on.
    /// </summary>
    public void NewBatsmanSelected(XMLGamePlayers.Player newBatsman, XMLGamePlayers.Player oldBatsman, ControlType controlType) =>
        Engine.Selections.NewBatsmanSelected(newBatsman, oldBatsman);

    /// <summary>
    /// A hot update reaches the selections as mid-over: the bowler and his field are set, but the
    /// flow's step is not ended, because he only carries on with his over.
    /// </summary>
    public void BowlerSelected(XMLGamePlayers.Player bowlerProfile, BowlingType bowlingType, ControlType controlType, bool hotUpdate) =>
        Engine.Selections.BowlerSelected(bowlerProfile, bowlingType, hotUpdate);

    public void SetStriker(int id) => Engine.Scorer.SetStriker(id);

    public void SetNonStriker(int id) => Engine.Scorer.SetNonStriker(id);

    // The delivery.

    public void EnableAttackBallButton(bool enable) => Engine.Screens.AttackBalls.EnableAttackBallButton(enable);

    public void SetAttackBall() => Engine.Participants.Bowling.SetBowlingDiffType();

    public void PlayerSelectedPitchAndDirection() => Engine.Participants.Tutorial.PlayerSelectedPitchAndDirection();

    public void PlayerSelectedBowlingSpeed() => Engine.Participants.Tutorial.PlayerSelectedBowlingSpeed();

    public void BowlerSideChanged(BowlingSide side) => Engine.NextDelivery.BowlerSideChanged(side);

    public void BowlerStartedBowling() => Engine.NextDelivery.BowlerStartedBowling();

    /// <summary>
    /// Adds the free hit as it stands at this moment, which the bowler's report doesn't carry. It
    /// must therefore be settled before he decides on his pitch.
    /// </summary>
    public void BowlerDecidedBallPitchAndDirection(
        IBall ball,
        Vector3 pitch,
        Vector3 target,
        BallLength ballLength,
        BowlingType bowlingType
    ) => Engine.Participants.Batting.BowlerDecidedBallPitchAndDirection(ball, pitch, target, ballLength, bowlingType, FreeHit);

    public void BallDelivered(IBall ball, bool noball) => Engine.NextDelivery.BallDelivered(ball, noball);

    // What happens to the ball.

    public bool CanBatsmanPlayShot(PlayType playType, float swipeAngle) =>
        Engine.Participants.Tutorial.CanBatsmanPlayShot(playType, swipeAngle);

    public void BallPlayed(IBall ball, bool isLoft, float shotAngle, Shot strikeResult) =>
        Engine.ShotRules.BallPlayed(ball, isLoft, shotAngle, strikeResult);

    public void BallLeftByBatsman() => Engine.Participants.Commentary.Play(Comment.WellLeft);

    public void BallReached(IBall ball) => Engine.ShotRules.BallReached();

    public void BallOutOfPitch(IBall ball) => Engine.ShotRules.BallOutOfPitch();

    public void BatsmanHurt(IBall ball, BodyPart bodyPart) => Engine.ShotRules.BatsmanHurt(bodyPart);

    public void BatsmanLegHitByBall(int batsmanId, IBall ball) => Engine.LegBeforeWicket.BatsmanLegHitByBall(batsmanId, ball);

    public void BatsmenRunning() => Engine.RunRules.BatsmenRunning();

    public void BatsmanReachedCrease() => Engine.RunRules.BatsmanReachedCrease();

    public void AddRuns(int runs) => Engine.RunRules.AddRuns(runs);

    public void BallCaughtByFielder(IFielder fielder, IBall ball) => Engine.GatheredBalls.BallCaughtByFielder(fielder, ball);

    /// <summary>The ball just rolls on.</summary>
    public void BallMissedByFielder(float fielderBallSqrRange) { }

    public void FielderCheckStumpHit(IFielder fielder, IBall ball, bool noball) => Engine.GatheredBalls.FielderCheckStumpHit(fielder, ball);

    public void FielderThrowBallToStump(IFielder fielder, IBall ball, bool enableOverthrow) =>
        Engine.GatheredBalls.FielderThrowBallToStump(fielder, ball, enableOverthrow);

    public void OverThrow(IBall ball) => Engine.RunRules.OverThrow(ball);

    public void BallReachedBoundary(IBall ball) => Engine.Boundaries.BallReachedBoundary(ball);

    public void StumpHit(IStump stump, IBall ball) => Engine.StumpHits.StumpHit(stump);

    public void DRSResult(DRS.Result result, DRS.Result umpireDecision, int batsmanId, WicketType wicketType) =>
        Engine.ReviewVerdicts.DRSResult(result, umpireDecision, batsmanId, wicketType);

    // What the screens ask for.

    public void EnableGameUI(bool enable) => Engine.View.EnableGameUI(enable);

    /// <summary>
    /// A live match overrules the caller: asking for true still leaves the button disabled.
    /// </summary>
    public void EnableBatKitButton(bool enable) => Engine.Screens.EnableBatKitButton(enable && !Mode.IsLive);

    public void OnPause() => Engine.Screens.OpenPause();

    public void PlayerAutoPlay(bool isAutoPlay) => Engine.InningsStart.PlayerAutoPlay(isAutoPlay);

    public void QueueAutoScore(bool autoScoreQueued, int mode) => Engine.SkippedOvers.QueueAutoScore(autoScoreQueued, mode);

    public void ShowScoreBoard(string teamId, Action callback) => Engine.Screens.ShowScoreBoard(teamId, callback, isAskedFor: true);

    public void SaveMatchAndExit() => Engine.Saving.SaveMatchAndExit();

    public void ClearMatchState() => Engine.Saving.ClearMatchState();

    public void WatchVideoForSixRewardClaim() => Engine.Sixes.WatchVideoForSixRewardClaim();

    public void CloseSixerCountClaimReward() => Engine.Sixes.CloseSixerCountClaimReward();

    public void OnRainOver() => Engine.Rain.OnRainOver();

    public void ResumeAfterRain() => Engine.Rain.ResumeAfterRain();

    /// <summary>
    /// Comes before OnStart, because other components rely on the loaded squads and the set-up when
    /// they start.
    /// </summary>
    protected override void OnCreate() => Engine.Start.Prepare();

    protected override void OnStart() => Engine.Start.Begin();

    protected override void OnShow(Ui ui)
    {
        Engine.OutcomeShow.OfferHurry();
        // AwaitPlayer sets this flag again as long as the pause menu hasn't opened, so the attempt
        // is repeated at later shows until it succeeds. While the computer plays for him, it
        // returns before touching the flag.
        if (Host.IsLeftAlone)
            Engine.View.AwaitPlayer();
    }

    protected override void OnBackground(bool away)
    {
        // Coming back does nothing here, so a menu opened on leaving stays until the player closes
        // it.
        if (away)
            Engine.View.PauseIfPlaying();
    }

    /// <summary>
    /// Paired with the removal in OnSwitchedOff. Without that, the event would keep this match's
    /// six count alive and call it after the scene is gone.
    /// </summary>
    protected override void OnSwitchedOn() => MyPluginManager.OnRewardedAdsCompleteEvent += Engine.Sixes.WatchVideoSuccessForSixCount;

    protected override void OnSwitchedOff()
    {
        // Takes off the same handler that was added, since the engine keeps one SixCount and
        // delegates are equal when target and method are.
        MyPluginManager.OnRewardedAdsCompleteEvent -= Engine.Sixes.WatchVideoSuccessForSixCount;
        Engine.Flow.Stop();
        // Otherwise a ball is ended by the one that replaces it. No other follows here, so it has
        // to be ended by hand.
        Engine.InPlay.End();
    }
}
