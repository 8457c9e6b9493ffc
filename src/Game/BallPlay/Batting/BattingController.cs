using System.Numerics;
using Zorvanta.Game.BallPlay.BattingInput;
using Zorvanta.Game.BallPlay.Confidence;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Game.BallPlay.Shots;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.BallPlay.Batting;

/// <summary>
/// The batting side, as the referee and the fielders see it. <see cref="Lineup"/> knows who bats, and <see cref="Running"/> counts the
/// runs.
/// </summary>
public sealed partial class BattingController : Component, IBattingController
{
    // The swipe for an off drive, by which a learner is told when to hit the ball.
    const float OffDriveAngle = 205;

    IAIBattingController? plan;

    BallLength ballLength;
    BowlingType bowlingType;
    bool isBatsmanReady;
    bool isBallDelivered;
    bool isBallFaced;

    public BattingLineup Lineup { get; private set; } = null!;
    public RunningBetweenWickets Running { get; private set; } = null!;

    public ShotBook Book { get; private set; } = null!;

    internal IStrikeRules Rules => field ??= Require<IStrikeRules>();

    /// <summary>Where the striker takes guard. Fielders measure every angle from here.</summary>
    public Place StrikerPlace { get; } = new(0, 0, Creases.Popping, 180);

    public bool IsOverComplete => Rotation.IsOverComplete;
    public StrikeController.Result LastStrikeResult { get; private set; }

    public bool HasMissed => Striker.Strokes.HasMissed;

    /// <summary>Where the ball struck the striker's body.</summary>
    public Vector3 BallImpactPoint { get; private set; }

    /// <summary>Where the ball met the bat.</summary>
    public Vector3 BallStrikePoint { get; private set; }

    /// <summary>Whether the player bats, and this ball hasn't passed him yet.</summary>
    public bool IsPlayerFacing => isBatsmanReady && !isBallFaced && !Striker.IsAutoPlay;

    // During a pause, the player's presses are meant for its menu.
    bool CanPlayerBat => !Striker.IsAutoPlay && Referee.IsGameUIShown;

    /// <summary>Whether the ball is on its way from the bowler's hand to the striker.</summary>
    public bool IsBallComing => isBallDelivered && !isBallFaced;

    /// <summary>How a drive would be timed now, and how far the ball still has to fly until its timing is perfect.</summary>
    internal (ActionTime Timing, float UntilPerfect) Drive
    {
        get
        {
            var strokes = Striker.Strokes;
            return strokes.GetPlayProperty(GetPlayType(OffDriveAngle, isLoft: false, isLeftHandBatsman: false)) is { hitTrigger: var drive }
                ? (strokes.GetActionTime(drive.GrabPoint), strokes.UntilPerfect(drive.GrabPoint))
                : default;
        }
    }

    /// <summary>Whether the last shot took the edge.</summary>
    public bool IsBallCaughtOut => LastStrikeResult == StrikeController.Result.Nick;

    public XMLGamePlayers.Team BattingTeam => Lineup.BattingTeam;
    public bool IsRunMade => Running.IsRunMade;
    public bool IsRunUnderWay => Running.IsUnderWay;

    Batsman Striker => Lineup.Striker;

    StrikeRotation Rotation => field ??= new(Lineup);

    IReferee Referee => field ??= Require<IReferee>();
    IScorecard Score => field ??= Require<IScorecard>();
    IConfidenceMeter Confidence => field ??= Require<IConfidenceMeter>();
    StrikeController Strikes => field ??= Require<StrikeController>();
    BattingControls Controls => field ??= Require<BattingControls>();

    public Batsman GetStriker() => Striker;

    public Batsman GetNonStriker() => Lineup.NonStriker;

    IBatsman IBattingController.GetStriker() => Striker;

    IBatsman IBattingController.GetNonStriker() => Lineup.NonStriker;

    public IBatsman GetNextStriker() => Rotation.NextStriker;

    public IReadOnlyList<XMLGamePlayers.Player> GetBatsmenList() => BattingTeam.players;

    public int GetBattingOrder(int batsmanId) => Lineup.GetBattingOrder(batsmanId);

    public void ChooseTeam(Team team) => Lineup.ChooseTeam(team);

    public void FetchPlayers(XMLGamePlayers players) => Lineup.FetchPlayers(players);

    public void StartInnings() => Lineup.StartInnings();

    public void SelectBatsman(bool enableSelection, bool enableManualSelection) =>
        Lineup.SelectBatsman(enableSelection, enableManualSelection);

    public void AssignFaceToOpeningBatsmen(XMLGamePlayers.Player striker, XMLGamePlayers.Player nonStriker) =>
        Lineup.AssignFaceToOpeningBatsmen(striker, nonStriker);

    public void UpdateBatsmenScore() => Lineup.UpdateBatsmenScore();

    public void SetControlType(ControlType controlType) => Lineup.SetControlType(controlType);

    public void SetMode(Mode mode) => Lineup.SetMode(mode);

    public void ConfigureAIPartner(int playerControlledBatsmanId) => Lineup.ConfigureAIPartner(playerControlledBatsmanId);

    public float GetCurBatsmanConfidence() => Confidence.GetStrikerConfidence();

    public void ImproveStrikerConfidence(Batsman batsman) => Confidence.IncrementBatsmanConfidence(batsman);

    public bool IsFirstBall() => Score.BallsComplete == 0;

    public void Enable(bool enable) => Object.IsOn = enable;

    // From ball to ball.

    public void Ready()
    {
        plan?.Ready();
        LastStrikeResult = StrikeController.Result.None;
        BallStrikePoint = default;
        isBallFaced = isBatsmanReady = isBallDelivered = false;
        Running.Ready();
        Strikes.History.Ready();
        SetStrikerAndNonStriker();
        Rotation.BeginBall();
        Controls.Ready();
    }

    /// <summary>
    /// Both take guard at the ends where the last ball has left them. After a wicket, this also happens before the next ball is readied.
    /// </summary>
    public void SetStrikerAndNonStriker()
    {
        Rotation.TakeEnds();
        Each(static batsman => batsman.Ready());
    }

    public void StartBatting() => isBatsmanReady = true;

    public void SetBatsmanNotReady() => isBatsmanReady = false;

    public void PlayStrikerIdleAnim() => Striker.PlayStrikerIdleAnim();

    public void Reset() => Each(static batsman => batsman.Reset());

    public void RestoreBatsmen() => Rotation.GoBack();

    public void SetBallComplete(int ballNumber, BallType ballType, int runs) => Strikes.History.SetBallComplete(runs);

    public void OverComplete()
    {
        if (Lineup.Mode == Mode.StrikerOnly)
            return;
        Rotation.ChangeEnds();
        Strikes.History.Clear();
    }

    public void InningsComplete() => Strikes.History.Clear();

    // From the run-up to the bat.

    public void BowlerSideChanged(BowlingSide side) => Running.BowlerSideChanged(side);

    public void BowlerDecidedBallPitchAndDirection(
        IBall ball,
        Vector3 pitch,
        Vector3 target,
        BallLength ballLength,
        BowlingType bowlingType,
        bool freeHit
    )
    {
        this.ballLength = ballLength;
        this.bowlingType = bowlingType;
        Each(static batsman => batsman.BowlerRunsIn());
        Striker.AI?.BowlerDecidedBallPitchAndDirection(pitch, target, ballLength, freeHit);
    }

    public void MoveStriker(SwipeController.Touch direction)
    {
        if (isBatsmanReady && !isBallDelivered && CanPlayerBat)
            Striker.Footwork.Move(direction);
    }

    public void BallDelivered(IBall ball, bool noball)
    {
        isBallDelivered = true;
        Each(static batsman => batsman.BallDelivered());
    }

    public PlayType GetPlayType(float swipeAngle, bool isLoft, bool isLeftHandBatsman) =>
        Book.GetPlayType(ballLength, swipeAngle, isLoft, isLeftHandBatsman);

    /// <summary>Plays the player's swipe. An angle of 0 points up the screen, behind the striker, and 90 to the right.</summary>
    /// <param name="ballSeenAt">Where the ball was when the player began the swipe, if it took a moment.</param>
    public void PlayShot(float swipeAngle, Vector3? ballSeenAt = null)
    {
        if (!IsBallComing || !CanPlayerBat)
            return;
        swipeAngle = ShotBook.WithinCircle(swipeAngle);
        var playType = GetPlayType(swipeAngle, Controls.LoftButton.IsWanted, Striker.IsLeftHand);
        if (Referee.CanBatsmanPlayShot(playType, swipeAngle))
            Striker.Strokes.PlayShot(playType, swipeAngle, ballSeenAt);
    }

    /// <summary>The bat has met the ball, or should have. The rules decide which, and the referee hears of it.</summary>
    internal void Strike(Batsman batsman, Ball ball, Vector3 hitPosition, SelectedShot shot)
    {
        bool isLoft = Rules.IsLoftDrive(shot.PlayType);
        isBallFaced = true;
        BallStrikePoint = ball.Position;
        ball.GroundPitchCount = 0;
        if (ShotBook.IsDefence(shot.PlayType))
            Confidence.BatsmanDefended();
        LastStrikeResult = Rules.HandleBall(batsman, ball, hitPosition, shot, bowlingType, ballLength);
        EnableRun(ball.Thrower == PlayerType.Batsman); // a ball that beats the bat may still strike him, and then nobody runs
        if (LastStrikeResult == StrikeController.Result.Nick)
            ball.Object.Get<BallSounds>()?.HitEdge();
        Require<HitPause>().BallStruck(LastStrikeResult);
        Referee.BallPlayed(ball, isLoft, shot.shotAngle, LastStrikeResult);
    }

    internal StrikeController.Result Foresee(Batsman batsman, SelectedShot shot) => Rules.Foresee(batsman, shot, bowlingType, ballLength);

    internal void BallLeft() => Referee.BallLeftByBatsman();

    internal void BatsmanHitByBall(Batsman batsman, Ball ball, BodyPart bodyPart, Vector3 impactPoint)
    {
        isBallFaced = true;
        BallImpactPoint = impactPoint;
        EnableRun(false);
        if (bodyPart == BodyPart.Leg)
            Referee.BatsmanLegHitByBall(batsman.Id, ball);
        else
            Referee.BatsmanHurt(ball, bodyPart);
    }

    public void BallFaced()
    {
        isBallFaced = true;
        Each(static batsman => batsman.BallFaced());
        Controls.BallFaced();
    }

    // In the field.

    public void EnableRun(bool enable) => Controls.EnableRun(enable);

    public bool BatsmanInsideCrease(StumpLocation end) => Running.BatsmanInsideCrease(end);

    public float BatsmanCreaseDistance(StumpLocation end) => Running.SqrDistanceToCrease(end);

    public IBatsman GetBatsman(StumpLocation end) => Running.GetBatsman(end);

    public Vector3 GetThrowTarget(IFielder fielder, bool enableOverthrow) => Running.GetThrowTarget(fielder, enableOverthrow);

    public void BallCaughtByFielder(IFielder fielder, IBall ball)
    {
        Striker.AI?.BallCaughtByFielder();
        Strikes.History.BallStopped();
    }

    public void BallThrownToStump() => Each(static batsman => batsman.Runner.BallReachingStump());

    public void BallReachedGaurd()
    {
        EnableRun(false);
        BallThrownToStump();
        Each(static batsman => batsman.BallIsBack());
    }

    public void OverThrow()
    {
        Running.OverThrow();
        EnableRun(true);
        Striker.AI?.OverThrow();
    }

    public void StumpHit(IStump stump)
    {
        isBallFaced = true;
        Controls.BallFaced();
        StopCalling();
        Each(static batsman => batsman.StumpHit());
    }

    public void Bowled() => Striker.Bowled();

    public void BallReachedBoundary(IBall ball)
    {
        Rotation.VoidRuns();
        Running.BallReachedBoundary();
        if (Striker.Strokes.HasPlayed && ball.Thrower != PlayerType.Bowler) // He has missed a ball that still is the bowler's.
            Striker.EnjoyBoundary(isSix: !ball.HasBounced);
        StopCalling();
        Strikes.History.BallStopped();
    }

    public void GiveUpRun() => Running.GiveUpRun();

    public void VoidRuns() => Rotation.VoidRuns();

    public void Wicket(int batsmanId)
    {
        Running.Wicket();
        EnableRun(false);
        Each(static batsman => batsman.Wicket());
        plan?.BatsmanOut(batsmanId);
    }

    protected override void OnCreate()
    {
        plan = Object.Get<IAIBattingController>();
        Book = new ShotBook(Host);
        Lineup = new BattingLineup(Object);
        Running = new RunningBetweenWickets(this, Referee, Require<IStumpController>());
    }

    protected override void OnStart() => Each(static batsman => batsman.UpdateSide());

    protected override void OnPhysicsStep() => Running.WatchCreases(Time.Now);

    void StopCalling()
    {
        EnableRun(false);
        Striker.AI?.StopCalling();
    }

    void Each(Action<Batsman> action) => Array.ForEach(Lineup.Both, action);
}
