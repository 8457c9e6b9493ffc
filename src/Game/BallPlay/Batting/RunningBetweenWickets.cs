using System.Numerics;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.BallPlay.Batting;

/// <summary>The runs of one ball: starts them, calls them back and counts them.</summary>
public sealed class RunningBetweenWickets(BattingController batting, IBattingReferee referee, IStumpController stumps)
{
    const int MAX_RUN_TAKES_PER_BALL = 4;

    // How far beside the wicket the batsmen run, and how far from the middle of the pitch the non-striker backs up.
    const float LaneFromWicket = 23;
    const float BackingUpFromMiddle = 91;

    // The non-striker waits as near to the pitch as he can without hiding anybody from the camera behind the bowler.
    const float WaitingFromWicket = 24;

    // How much longer a run takes when they have to turn for it.
    const float TurnSeconds = 0.9f;

    readonly CreaseDetector strikerCrease = new(StumpLocation.Upper);
    readonly CreaseDetector nonStrikerCrease = new(StumpLocation.Lower);

    // How often somebody has reached a crease on this ball, how many runs they have set off for, and how many they have completed. After an
    // over-throw, only the runs that they set off for are counted anew.
    int arrivals;
    int runsMade;
    int completed;

    bool isBallAtBoundary;
    bool hasWicketFallen;

    public BowlingSide BowlingSide { get; private set; } = BowlingSide.Left;

    /// <summary>The non-striker runs on the side from which the bowler doesn't come.</summary>
    public RunLane NonStrikerLane => new(BowlingSide == BowlingSide.Left ? LaneFromWicket : -LaneFromWicket);
    public RunLane StrikerLane => new(-NonStrikerLane.X);
    public Place NonStrikerPlace => new(WaitingFromWicket * MathF.Sign(NonStrikerLane.X), 0, -BackingUpFromMiddle);

    /// <summary>The runs of this ball, or only those since an over-throw.</summary>
    public int RunsTaken { get; private set; }

    public bool IsRunMade { get; private set; }

    public bool IsUnderWay => !isBallAtBoundary && !hasWicketFallen && (IsOnHisWay(First) || IsOnHisWay(Second));

    public bool AreBatsmenRunning => First.CurrentState == Batsman.State.Run || Second.CurrentState == Batsman.State.Run;

    internal int MostRunsStarted => Math.Max(First.Runner.RunCount, Second.Runner.RunCount);

    internal float RunTime => MathF.Max(First.Runner.RunTime, Second.Runner.RunTime);

    float TimeForRun => RunTime + (AreBatsmenRunning ? TurnSeconds : 0);

    IField Field => field ??= batting.Host.Scenes.Require<IField>();
    Batsman First => batting.Lineup.Batsman1;
    Batsman Second => batting.Lineup.Batsman2;

    public bool CanReRun() => !isBallAtBoundary && runsMade < MAX_RUN_TAKES_PER_BALL && First.Runner.CanReRun() && Second.Runner.CanReRun();

    /// <summary>Whether the batsmen, if they set off now, would be home at least this many seconds before a wicket can be broken.</summary>
    public bool IsRunThere(float spare) => Field.LeavesTime(TimeForRun + spare);

    /// <summary>The same, even if a fielder does better than expected.</summary>
    public bool IsRunSafe(float spare) => Field.SurelyLeavesTime(TimeForRun + spare);

    public bool IsWorthRunning => !Field.IsSixCertain;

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

    public double BatsmanCreaseEnterTime(StumpLocation end) => Crease(end).BatsmanEnterTime;

    /// <summary>Who stands at this end, or runs to it.</summary>
    public Batsman GetBatsman(StumpLocation end) => First.Ends.TargetStump == end ? First : Second;

    public float SqrDistanceToCrease(StumpLocation end)
    {
        var batsman = GetBatsman(end);
        return batsman.Ends.TargetStump == end ? Vector3.DistanceSquared(batsman.Body.BatTip, LaneOf(batsman).Crease(end)) : 0;
    }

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

    public Vector3 GetThrowTarget(IFielder fielder, bool enableOverthrow) =>
        GetRunOutTargetStump(fielder) == StumpLocation.Lower
            ? stumps.GetLowerStumpTarget(fielder, enableOverthrow)
            : stumps.GetUpperStumpTarget(fielder, enableOverthrow);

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

    /// <summary>The ball is over. A run that wasn't completed doesn't count, and doesn't change ends either.</summary>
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

    // A cut scene stops whoever is running, so his state counts as well.
    static bool IsOnHisWay(Batsman batsman) => batsman.CurrentState == Batsman.State.Run && !batsman.Ends.DestinationReached;

    CreaseDetector Crease(StumpLocation end) => end == StumpLocation.Upper ? strikerCrease : nonStrikerCrease;
}
