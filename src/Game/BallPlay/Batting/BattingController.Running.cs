using System.Numerics;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Platform.Scenes;
using Side = Zorvanta.Game.BallPlay.Deliveries.BowlingSide;

namespace Zorvanta.Game.BallPlay.Batting;

// Runs: starting them, turning back, counting them, and what fielders want to know of the creases.
public sealed partial class BattingController
{
    const int MAX_RUN_TAKES_PER_BALL = 4;

    // How far beside the wicket the batsmen run, and the non-striker stands behind his crease.
    const float Lane = 14,
        BackingUp = 91;

    readonly CreaseDetector strikerCrease = new(StumpLocation.Upper),
        nonStrikerCrease = new(StumpLocation.Lower);
    Side bowlingSide = Side.Left;
    int arrivals,
        runsMade;
    bool isBallAtBoundary,
        hasWicketFallen;

    /// <summary>The non-striker keeps out of the bowler's way, and the lanes with him.</summary>
    public RunLane NonStrikerLane => new(bowlingSide == Side.Left ? Lane : -Lane);
    public RunLane StrikerLane => new(-NonStrikerLane.X);
    public Place NonStrikerPlace => new(NonStrikerLane.X, 0, -BackingUp);

    /// <summary>Completed on this ball since it was bowled, or since the last over-throw.</summary>
    public int RunsTaken { get; private set; }

    public bool IsRunMade { get; private set; }
    public bool AreBatsmenRunning => batsman1.CurrentState == Batsman.State.Run || batsman2.CurrentState == Batsman.State.Run;

    /// <summary>The runs that the quicker of the two has set off for: the other follows.</summary>
    internal int MostRunsStarted => Math.Max(batsman1.RunCount, batsman2.RunCount);

    /// <summary>Both set off for a run, or for the next one.</summary>
    public void Run()
    {
        if (!CanReRun())
            return;
        IsRunMade = true;
        runsMade++;
        batsman1.Run();
        batsman2.Run();
        match?.BatsmenRunning();
    }

    public bool CanReRun() => !isBallAtBoundary && runsMade < MAX_RUN_TAKES_PER_BALL && batsman1.CanReRun() && batsman2.CanReRun();

    /// <summary>Both turn back.</summary>
    public void CancelRun()
    {
        if (!CanCancelRun())
            return;
        batsman1.CancelRun();
        batsman2.CancelRun();
        runsMade--;
    }

    public bool CanCancelRun() => batsman1.CanCancelRun() && batsman2.CanCancelRun();

    public void EnableRun(bool enable) => RunButton.Enable(enable && controlType == ControlType.Manual);

    /// <summary>One of them has made his ground. With the second, the run counts.</summary>
    public void BatsmanReachedCrease()
    {
        if (isBallAtBoundary || hasWicketFallen)
            return;
        if (++arrivals % 2 == 0)
        {
            RunsTaken++;
            if (RunsTaken % MAX_RUN_TAKES_PER_BALL == 0)
                EnableRun(false);
            match?.AddRuns(1);
        }
        match?.BatsmanReachedCrease();
    }

    public void OverThrow()
    {
        RunsTaken = runsMade = 0;
        EnableRun(true);
        batsman1.AI.OverThrow();
        batsman2.AI.OverThrow();
    }

    public void BallThrownToStump()
    {
        batsman1.BallReachingStump();
        batsman2.BallReachingStump();
    }

    public void BallReachedGaurd()
    {
        EnableRun(false);
        BallThrownToStump();
    }

    public void StumpHit()
    {
        isBallFaced = true;
        LoftButton.IsShown = false;
        EnableRun(false);
        batsman1.AI.StumpHit();
        batsman2.AI.StumpHit();
    }

    public void Bowled() => striker.Bowled();

    public void RestoreBatsmen()
    {
        batsman1.RestoreDestination();
        batsman2.RestoreDestination();
    }

    public void BowlerSideChanged(Side side)
    {
        if (side == bowlingSide)
            return;
        bowlingSide = side;
        batsman1.UpdateSide(side);
        batsman2.UpdateSide(side);
    }

    // The creases.

    public bool BatsmanInsideCrease(StumpLocation end) => Crease(end).IsBatsmanInside;

    /// <summary>The game time at which a batsman last came home there.</summary>
    public double BatsmanCreaseEnterTime(StumpLocation end) => Crease(end).BatsmanEnterTime;

    public Batsman GetBatsman(StumpLocation end) => batsman1.TargetStump == end ? batsman1 : batsman2;

    IBatsman IBattingController.GetBatsman(StumpLocation end) => GetBatsman(end);

    /// <summary>0 when nobody heads for that end.</summary>
    public float BatsmanCreaseDistance(StumpLocation end)
    {
        var batsman = GetBatsman(end);
        var lane = batsman.IsNonStriker ? NonStrikerLane : StrikerLane;
        return batsman.TargetStump == end ? Vector3.DistanceSquared(batsman.BatTip, lane.Crease(end)) : 0;
    }

    /// <summary>The nearer end; from the middle the one whose batsman is farther from home.</summary>
    public StumpLocation GetRunOutTargetStump(IFielder fielder)
    {
        if (mode == Mode.StrikerOnly)
            return striker.TargetStump;
        float upper = Vector3.DistanceSquared(fielder.Position, stumps.GetUpperStumpTarget(fielder, enableOverthrow: false));
        float lower = Vector3.DistanceSquared(fielder.Position, stumps.GetLowerStumpTarget(fielder, enableOverthrow: false));
        if (upper == lower)
            return BatsmanInsideCrease(StumpLocation.Upper) ? StumpLocation.Lower : StumpLocation.Upper;
        return upper < lower ? StumpLocation.Upper : StumpLocation.Lower;
    }

    internal Vector3 StumpTarget(StumpLocation end) =>
        end == StumpLocation.Upper ? stumps.UpperStumpBallHitTargetPosition : stumps.LowerStumpBallHitTargetPosition;

    protected override void OnPhysicsStep()
    {
        strikerCrease.Watch(batsman1, batsman2, Time.Now);
        nonStrikerCrease.Watch(batsman1, batsman2, Time.Now);
    }

    void ReadyToRun()
    {
        arrivals = RunsTaken = runsMade = 0;
        IsRunMade = isBallAtBoundary = hasWicketFallen = false;
    }

    CreaseDetector Crease(StumpLocation end) => end == StumpLocation.Upper ? strikerCrease : nonStrikerCrease;
}
