using System.Numerics;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.BallPlay.Batting;

/// <summary>The runs of one ball: starts them, calls them back and counts them, and tells the fielders who is in his ground.</summary>
public sealed class RunningBetweenWickets(BattingController batting, IBattingReferee referee, IStumpController stumps)
{
    const int MAX_RUN_TAKES_PER_BALL = 4;

    // How far beside the wicket the batsmen run, and the non-striker waits out of the bowler's way; and how far he is from the middle of the
    // pitch.
    const float LaneAside = 23;
    const float BackingUp = 91;

    // He who backs up waits as near to the pitch as he can without hiding anybody from the camera behind the bowler.
    const float WaitsAside = 24;

    // Seconds to turn for another run.
    const float TurnTime = 0.9f;

    readonly CreaseDetector strikerCrease = new(StumpLocation.Upper);
    readonly CreaseDetector nonStrikerCrease = new(StumpLocation.Lower);

    int arrivals;
    int runsMade;
    int completed;
    bool isBallAtBoundary;
    bool hasWicketFallen;

    public BowlingSide BowlingSide { get; private set; } = BowlingSide.Left;

    /// <summary>The non-striker keeps out of the bowler's way, and the lanes with him.</summary>
    public RunLane NonStrikerLane => new(BowlingSide == BowlingSide.Left ? LaneAside : -LaneAside);
    public RunLane StrikerLane => new(-NonStrikerLane.X);
    public Place NonStrikerPlace => new(WaitsAside * MathF.Sign(NonStrikerLane.X), 0, -BackingUp);

    /// <summary>Completed on this ball since it was bowled, or since the last over-throw.</summary>
    public int RunsTaken { get; private set; }

    public bool IsRunMade { get; private set; }

    /// <summary>Somebody is on his way, and what he runs will count.</summary>
    public bool IsUnderWay => !isBallAtBoundary && !hasWicketFallen && (IsOnHisWay(First) || IsOnHisWay(Second));

    public bool AreBatsmenRunning => First.CurrentState == Batsman.State.Run || Second.CurrentState == Batsman.State.Run;

    /// <summary>The runs that the quicker of the two has set off for: the other follows.</summary>
    internal int MostRunsStarted => Math.Max(First.Runner.RunCount, Second.Runner.RunCount);

    /// <summary>Seconds that the slower of the two needs from crease to crease.</summary>
    internal float RunTime => MathF.Max(First.Runner.RunTime, Second.Runner.RunTime);

    float TimeForRun => RunTime + (AreBatsmenRunning ? TurnTime : 0);

    IField Field => field ??= batting.Host.Scenes.Require<IField>();
    Batsman First => batting.Lineup.Batsman1;
    Batsman Second => batting.Lineup.Batsman2;

    public bool CanReRun() => !isBallAtBoundary && runsMade < MAX_RUN_TAKES_PER_BALL && First.Runner.CanReRun() && Second.Runner.CanReRun();

    /// <summary>How many seconds to spare the batsmen would have, if they set off now, before a wicket can be broken.</summary>
    public bool IsRunThere(float spare) => Field.LeavesTime(TimeForRun + spare);

    /// <summary>The same as a promise: it holds if a fielder does better than expected.</summary>
    public bool IsRunSafe(float spare) => Field.SurelyLeavesTime(TimeForRun + spare);

    /// <summary>Only a ball that may still be fielded is worth a run.</summary>
    public bool IsWorthRunning => !Field.IsSixCertain;

    /// <summary>Both set off for a run, or for the next one.</summary>
    public void Run()
    {
        if (!CanReRun())
            return;
        IsRunMade = true;
        runsMade++;
        First.Runner.Run();
        Second.Runner.Run();
        referee.BatsmenRunning();
    }

    public bool CanCancelRun() => First.Runner.CanCancelRun() && Second.Runner.CanCancelRun();

    /// <summary>Both turn back.</summary>
    public void CancelRun()
    {
        if (!CanCancelRun())
            return;
        First.Runner.CancelRun();
        Second.Runner.CancelRun();
        runsMade--;
    }

    // The creases.

    public bool BatsmanInsideCrease(StumpLocation end) => Crease(end).IsBatsmanInside;

    /// <summary>The game time at which a batsman last came home there.</summary>
    public double BatsmanCreaseEnterTime(StumpLocation end) => Crease(end).BatsmanEnterTime;

    /// <summary>The batsman who stands at that end or runs to it.</summary>
    public Batsman GetBatsman(StumpLocation end) => First.Ends.TargetStump == end ? First : Second;

    /// <summary>Squared, from the tip of his bat; 0 when nobody heads for that end.</summary>
    public float BatsmanCreaseDistance(StumpLocation end)
    {
        var batsman = GetBatsman(end);
        return batsman.Ends.TargetStump == end ? Vector3.DistanceSquared(batsman.Body.BatTip, LaneOf(batsman).Crease(end)) : 0;
    }

    /// <summary>The end that is nearer to the fielder; from the very middle, the one that is open.</summary>
    public StumpLocation GetRunOutTargetStump(IFielder fielder)
    {
        if (batting.Lineup.Mode == BattingController.Mode.StrikerOnly)
            return batting.GetStriker().Ends.TargetStump;
        float upper = Vector3.DistanceSquared(fielder.Position, stumps.GetUpperStumpTarget(fielder, enableOverthrow: false));
        float lower = Vector3.DistanceSquared(fielder.Position, stumps.GetLowerStumpTarget(fielder, enableOverthrow: false));
        if (upper == lower)
            return BatsmanInsideCrease(StumpLocation.Upper) ? StumpLocation.Lower : StumpLocation.Upper;
        return upper < lower ? StumpLocation.Upper : StumpLocation.Lower;
    }

    /// <summary>The man who guards that end, or its stumps.</summary>
    public Vector3 GetThrowTarget(IFielder fielder, bool enableOverthrow) =>
        GetRunOutTargetStump(fielder) == StumpLocation.Lower
            ? stumps.GetLowerStumpTarget(fielder, enableOverthrow)
            : stumps.GetUpperStumpTarget(fielder, enableOverthrow);

    /// <summary>The middle of the stumps.</summary>
    public Vector3 StumpTarget(StumpLocation end) =>
        end == StumpLocation.Upper ? stumps.UpperStumpBallHitTargetPosition : stumps.LowerStumpBallHitTargetPosition;

    internal RunLane LaneOf(Batsman batsman) => batsman.IsNonStriker ? NonStrikerLane : StrikerLane;

    // Reports that the batting side passes on.

    internal void Ready()
    {
        arrivals = RunsTaken = runsMade = completed = 0;
        IsRunMade = isBallAtBoundary = hasWicketFallen = false;
    }

    internal void BowlerSideChanged(BowlingSide side)
    {
        if (side == BowlingSide)
            return;
        BowlingSide = side;
        First.UpdateSide();
        Second.UpdateSide();
    }

    /// <summary>One of them has made his ground. With the second, the run counts.</summary>
    internal void BatsmanReachedCrease()
    {
        if (isBallAtBoundary || hasWicketFallen)
            return;
        if (++arrivals % 2 == 0)
        {
            RunsTaken++;
            completed++;
            if (RunsTaken % MAX_RUN_TAKES_PER_BALL == 0)
                batting.EnableRun(false);
            referee.AddRuns(1);
        }
        referee.BatsmanReachedCrease();
    }

    /// <summary>The ball is over. A run that something has cut short counts nothing, so it changes no ends either.</summary>
    internal void GiveUpRun()
    {
        if (First.Ends.DestinationReached && Second.Ends.DestinationReached)
            return;
        First.Ends.GiveUpRun(completed);
        Second.Ends.GiveUpRun(completed);
    }

    internal void OverThrow() => RunsTaken = runsMade = 0;

    internal void BallReachedBoundary() => isBallAtBoundary = true;

    internal void Wicket() => hasWicketFallen = true;

    internal void WatchCreases(double now)
    {
        strikerCrease.Watch(First, Second, now);
        nonStrikerCrease.Watch(First, Second, now);
    }

    // A scene stops whoever is running.
    static bool IsOnHisWay(Batsman batsman) => batsman.CurrentState == Batsman.State.Run && !batsman.Ends.DestinationReached;

    CreaseDetector Crease(StumpLocation end) => end == StumpLocation.Upper ? strikerCrease : nonStrikerCrease;
}
