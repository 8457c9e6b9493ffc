using System.Numerics;
using Zorvanta.Game.BallPlay.Confidence;
using Zorvanta.Game.BallPlay.Shots;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.BallPlay.Batting;

/// <summary>The batting side: two batsmen, who of them faces the ball, and all that the match engine, the fielders and the player want of them.</summary>
public sealed partial class BattingController : Component, IBattingController
{
    Batsman batsman1 = null!,
        batsman2 = null!,
        striker = null!,
        nonStriker = null!;
    StrikeController strikes = null!;
    IStumpController stumps = null!;
    IConfidenceMeter confidence = null!;
    IReplayStatus? replays;
    IAIBattingController plan = null!;
    IReferee? match;

    bool isBatsmanReady,
        isBallDelivered,
        isBallFaced,
        isHit,
        mustRestore;

    /// <summary>Every shot there is.</summary>
    public ShotBook Book { get; private set; } = null!;

    /// <summary>Where the striker takes guard. Fielders measure every angle from here.</summary>
    public Place StrikerPlace { get; } = new(0, 0, Creases.Popping, 180);

    public bool IsOverComplete { get; private set; }
    public StrikeController.Result LastStrikeResult { get; private set; }

    /// <summary>Where the ball struck a batsman's body.</summary>
    public Vector3 BallImpactPoint { get; private set; }

    /// <summary>Where the ball was when the bat met it.</summary>
    public Vector3 BallStrikePoint { get; private set; }

    internal bool IsReplayPlaying => replays?.IsReplayPlaying == true;

    protected override void OnCreate()
    {
        Book = new ShotBook(Host);
        strikes = Object.Get<StrikeController>()!;
        plan = Object.Get<IAIBattingController>() ?? new IAIBattingController.Silent();
        stumps = Host.Scenes.Find<IStumpController>() ?? new IStumpController.Silent();
        confidence = Host.Scenes.Find<IConfidenceMeter>() ?? new IConfidenceMeter.Silent();
        replays = Host.Scenes.Find<IReplayStatus>();
        match = Host.Scenes.Find<IReferee>();
        score = Host.Scenes.Find<IScorecard>();
        (striker, nonStriker) = (batsman1, batsman2) = Object
            .Children.Select(static child => child.Get<Batsman>())
            .OfType<Batsman>()
            .ToArray()
            is [var one, var two]
            ? (one, two)
            : throw new InvalidOperationException("A batting side needs two batsmen.");
        LookForControls();
    }

    protected override void OnStart()
    {
        batsman1.UpdateSide(bowlingSide);
        batsman2.UpdateSide(bowlingSide);
    }

    // From ball to ball.

    /// <summary>Forgets the last ball, and puts both batsmen where they belong.</summary>
    public void Ready()
    {
        plan.Ready();
        LastStrikeResult = StrikeController.Result.None;
        BallStrikePoint = default;
        if (mustRestore || (mode == Mode.StrikerOnly && IsRunMade))
            RestoreBatsmen();
        isHit = isBallFaced = isBatsmanReady = isBallDelivered = mustRestore = false;
        ReadyToRun();
        strikes.Ready();
        SetStrikerAndNonStriker();
        IsOverComplete = false;
        ReadyControls();
        EnableRun(false);
    }

    public void SetStrikerAndNonStriker()
    {
        // A wicket can fall when one has turned for another run and the other hasn't.
        if (batsman1.NextDestination == batsman2.NextDestination)
            batsman2.StandAt(
                batsman1.NextDestination == Batsman.Destination.StrikerPoint
                    ? Batsman.Destination.NonStrikerPoint
                    : Batsman.Destination.StrikerPoint
            );
        batsman1.Ready();
        batsman2.Ready();
    }

    public void StartBatting() => isBatsmanReady = true;

    public void SetBatsmanNotReady() => isBatsmanReady = false;

    public void PlayStrikerIdleAnim() => striker.PlayStrikerIdleAnim();

    public void Reset()
    {
        batsman1.Reset();
        batsman2.Reset();
    }

    public void SetBallComplete(int ballNumber, BallType ballType, int runs) => strikes.SetBallComplete(runs);

    public void OverComplete()
    {
        if (mode == Mode.StrikerOnly)
            return;
        if (mustRestore)
            RestoreBatsmen();
        mustRestore = false;
        batsman1.SwapDestinations();
        batsman2.SwapDestinations();
        IsOverComplete = true;
        strikes.OverComplete();
    }

    public void InningsComplete() => strikes.OverComplete();

    // What happens to the ball.

    public void BallDelivered(IBall ball, bool noball)
    {
        isBallDelivered = true;
        batsman1.BallDelivered(noball);
        batsman2.BallDelivered(noball);
    }

    /// <summary>The ball is done with the striker.</summary>
    public void BallFaced()
    {
        isBallFaced = true;
        batsman1.BallFaced();
        batsman2.BallFaced();
        LoftButton.IsShown = false;
    }

    public void BallLeft() => match?.BallLeftByBatsman();

    public void BatsmanHitByBall(Batsman batsman, Ball ball, BodyPart bodyPart, Vector3 impactPoint)
    {
        isHit = isBallFaced = true;
        BallImpactPoint = impactPoint;
        if (bodyPart == BodyPart.Leg)
        {
            match?.BatsmanLegHitByBall(batsman.Id, ball);
            return;
        }
        EnableRun(false);
        match?.BatsmanHurt(ball, bodyPart);
    }

    public void BallCaughtByFielder(IFielder fielder, IBall ball)
    {
        batsman1.AI.BallCaughtByFielder(fielder.Position);
        batsman2.AI.BallCaughtByFielder(fielder.Position);
        strikes.BallStopped((Ball)ball);
    }

    public void BallMissedByFielder()
    {
        batsman1.AI.BallMissedByFielder();
        batsman2.AI.BallMissedByFielder();
    }

    public void BallReachedBoundary(IBall ball)
    {
        mustRestore = isBallAtBoundary = true;
        EnableRun(false);
        batsman1.AI.BallReachedBoundary();
        batsman2.AI.BallReachedBoundary();
        strikes.BallStopped((Ball)ball);
    }

    public void Wicket(int batsmanId)
    {
        hasWicketFallen = true;
        RunButton.Wicket();
        batsman1.Wicket();
        batsman2.Wicket();
        plan.BatsmanOut(batsmanId);
    }
}
