/*
 * Passes the referee's calls on to the fielding side and holds the helpers that its fielders
 * share. OnCreate builds those helpers from components that the scene must already have, so it has
 * to run before a ball does. A ball then goes from Ready, which sets the field, through
 * BallDelivered and BallPlayed, which starts the chase, to StopFielding or Reset. The physics step
 * moves the chase along meanwhile. The one routine started here watches for over-throws, so
 * StopRoutines ends just that watch.
 */
using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Game.BallPlay.Shots;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Game.Fielding.Chase;
using Zorvanta.Game.Fielding.Fields;
using Zorvanta.Game.Fielding.Players;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Sound;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Platform;
using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Timing;

namespace Zorvanta.Game.Fielding;

/// <summary>
/// The fielding side, as the referee sees it. <see cref="Team"/> knows who fields, and <see cref="Field"/> where they stand.
/// </summary>
public sealed class FielderController : Component, IFielderController, IField
{
    // Squared. A throw that is this far past its destination is an over-throw.
    const float OVERTHROW_SQR_RANGE = 1000;

    /// <summary>
    /// Filled in by OnCreate, like the properties below that start as null!. Read earlier, they
    /// give null in spite of their types.
    /// </summary>
    BattingController batting = null!;
    IFieldingReferee referee = null!;

    /// <summary>
    /// Exists from construction on, so fielders can join it before OnCreate has run.
    /// </summary>
    public FieldingTeam Team { get; } = new();
    public FieldPlacement Field { get; private set; } = null!;
    public Ball Ball { get; private set; } = null!;
    public BallForecast Forecast { get; private set; } = null!;

    public Vector3 StrikerPlace => batting.StrikerPlace.Position;
    public ProfileStrength FieldStrength => Field.FieldStrength;

    /// <summary>
    /// A six never leaves time, however long the ball would take to come back.
    /// </summary>
    public bool LeavesTime(float seconds) => !Forecast.IsSix && Pursuit.SecondsToReturn() > seconds;

    /// <summary>
    /// The strict form of LeavesTime: it reckons with the quickest return and says no while a catch
    /// is still possible.
    /// </summary>
    public bool SurelyLeavesTime(float seconds) => !Forecast.IsSix && !Pursuit.MayBeCaught && Pursuit.SecondsToReturnAtBest() > seconds;

    public bool IsSixCertain => Forecast.IsSix && !Pursuit.MayBeCaught;

    // Shared by all fielders.
    internal BallPursuit Pursuit { get; private set; } = null!;
    internal Returns Returns { get; private set; } = null!;
    internal GuardPlaces GuardPlaces { get; private set; } = null!;
    internal FieldingDuties Duties { get; private set; } = null!;
    internal Interceptions Interceptions { get; private set; } = null!;
    internal Wickets Wickets { get; private set; } = null!;
    internal FieldingSkill Skill { get; private set; } = null!;
    internal BallTake[] Takes { get; private set; } = [];
    internal FieldObstacles Obstacles { get; } = new();
    internal IFieldingCameras Cameras { get; private set; } = null!;

    // Who fields.

    public IReadOnlyList<Fielder> GetAllFielders() => Team.Fielders;

    public IFielder GetBowler() => Team.Bowler;

    public void AssignPlayers(XMLGamePlayers players, XMLGamePlayers.Player bowler, Team playerTeam) =>
        Team.AssignPlayers(players, bowler, playerTeam);

    public void AssignFaceToPlayers(XMLGamePlayers players, Team playerTeam) => Team.AssignFaceToPlayers(players, playerTeam);

    public void Enable(bool enable) => Team.Fielders.ForEach(fielder => fielder.Object.IsOn = enable);

    // From ball to ball.

    public void OverComplete(BowlingType bowlingType, MatchOvers oversType, int oversComplete) =>
        Field.OverComplete(bowlingType, oversType, oversComplete);

    /// <summary>
    /// Empties the list of fields to choose from. OverComplete has to fill it again before one can
    /// be picked from it.
    /// </summary>
    public void InningsComplete() => Field.InningsComplete();

    public void Ready()
    {
        StopRoutines();
        Pursuit.Ready();
        // Lifts the block on celebrating, without which the next wicket would pass without a
        // huddle.
        Team.Ready();
        Duties.Clear();
        Cameras.AllowThrowView();
        // Hands out the posts through TakePosition, so each fielder has been given his place by
        // the time his own Ready runs.
        Field.ChooseField();
        Team.Fielders.ForEach(static fielder => fielder.Ready());
    }

    /// <summary>
    /// Unlike Ready, this chooses no field and leaves the duties and the celebration as they are.
    /// </summary>
    public void Reset()
    {
        StopRoutines();
        Pursuit.End();
        Team.Fielders.ForEach(static fielder => fielder.Reset());
    }

    // The ball in play.

    public void BowlerStartedBowling() => Team.Fielders.ForEach(static fielder => fielder.BowlerStartedBowling());

    public void BallDelivered(IBall ball, bool noball)
    {
        Pursuit.BallDelivered();
        Team.Fielders.ForEach(static fielder => fielder.BallDelivered());
    }

    /// <summary>A shot that goes nowhere changes nothing, since everybody watches the ball anyway.</summary>
    public void BallPlayed(IBall ball, bool isLoft, float shotAngle, StrikeController.Result strikeResult)
    {
        // Relies on the order of the enum's values: whatever sorts below the first defensive level
        // counts as no shot. The field then keeps its memory of the shot before, and no chase
        // begins.
        if (strikeResult < StrikeController.Result.Defense_Level_1)
            return;
        Field.BallPlayed(isLoft, shotAngle);
        Team.Fielders.ForEach(static fielder => fielder.BallPlayed());
        Pursuit.RetrieveBall();
    }

    /// <summary>
    /// The cast needs a Fielder. Any other kind of IFielder ends in an InvalidCastException.
    /// </summary>
    public void ThrowToTarget(IFielder fielder, IBall ball, Vector3 target) => Returns.ThrowToTarget((Fielder)fielder, target);

    /// <summary>Watches a throw from its release on, until somebody takes it or it goes past the stumps.</summary>
    internal void HandleOverThrow(Vector3 throwDestination, Fielder thrower) => Run(CheckOverThrow(throwDestination, thrower.Position));

    /// <summary>
    /// The thrower's place is a copy from the moment of the call, so the line of the throw stays
    /// fixed while he runs on.
    /// </summary>
    IEnumerator<Wait> CheckOverThrow(Vector3 destination, Vector3 thrower)
    {
        // The dot product is positive while the ball is on the thrower's side of the destination.
        // With the thrower at 100 and the destination at 0 on one axis, a ball at 40 gives 4000
        // and the wait goes on; at -5 it gives -500 and the ball has passed.
        while (Ball.IsHolded || Vector3.Dot(thrower - destination, Ball.Position - destination) > 0)
            yield return Wait.Frame;
        // The limit is squared to spare a root, and comes to about 31.6 units. A ball that stops
        // nearer than that keeps the watch waiting until StopRoutines ends it.
        while (Vector3.DistanceSquared(Ball.Position, destination) < OVERTHROW_SQR_RANGE)
            yield return Wait.Frame;
        referee.OverThrow(Ball);
    }

    public void CancelOverThrowCheck() => StopRoutines(); // the watch is the only one

    public void OverThrow(IBall ball) => Pursuit.RetrieveBall();

    // The end of a ball.

    public void CancelRetrieve() => Pursuit.CancelRetrieve();

    /// <summary>
    /// Shared by StumpHit, Appeal and WicketByFielder. Stopping the watch here keeps a ball that
    /// rolls on afterwards from being reported as an over-throw.
    /// </summary>
    public void StopFielding()
    {
        Pursuit.End();
        StopRoutines();
        Duties.Relax();
    }

    public void StumpHit(IStump stump) => StopFielding();

    public void BallHitPads() => Team.Bowler.Reactions.RueThePads();

    public void Appeal(Vector3 target, AppealType appealType)
    {
        StopFielding();
        foreach (var fielder in Team.Fielders.Where(static fielder => fielder.IsInField))
            fielder.Reactions.Appeal(target);

        if (appealType != AppealType.bowled)
            Host.Scenes.Find<SoundManager>()?.Appeal();

        // the bowler has a motion of his own for flying stumps
        if (appealType == AppealType.bowled)
            Team.Bowler.LeavePlay();
        Cameras.ShowAppeal(Team.Bowler.Object, target, appealType);
    }

    public void WicketByFielder(IFielder fielder)
    {
        StopFielding();
        Team.Celebrate((Fielder)fielder);
    }

    /// <summary>Puts the keeper right behind the striker's bat, for the third umpire's look at an edge.</summary>
    public void CutSceneKeeperUltraEdge() =>
        Team.Keeper.PoseAt(Field.KeeperAtEdge, Field.IsStrikerLeftHanded ? "left_keeper_ready_drs" : "keeper_ready_drs");

    /// <summary>
    /// When nobody holds the ball, the bowler is the hero.
    /// </summary>
    public void WicketCelebrate() => WicketByFielder(Pursuit.Holder ?? Team.Bowler);

    /// <summary>
    /// The order matters: Field reads the striker's place from batting as it is built, and Duties
    /// takes the Wickets, Forecast and Interceptions made before it.
    /// </summary>
    protected override void OnCreate()
    {
        referee = Require<IFieldingReferee>();
        Ball = Require<Ball>();
        batting = Require<BattingController>();
        Cameras = Require<IFieldingCameras>();
        Skill = new FieldingSkill(Host, MatchSetup.Read(Host.Preferences).Difficulty);
        Takes = BallTake.All(Motions.Of(Host));
        Field = new FieldPlacement(this, batting);
        Forecast = new BallForecast(Ball, Time);
        Wickets = new Wickets(batting.Running, Require<StumpController>(), Time);
        Interceptions = new Interceptions(Ball, Forecast, Time);
        Duties = new FieldingDuties(Team, Ball, Wickets, Forecast, Interceptions);
        // The sound manager is looked up with Find and may be null, whereas the other components
        // are required.
        Pursuit = new BallPursuit(this, referee, Require<ICommentator>(), Host.Scenes.Find<SoundManager>());
        Returns = new Returns(this, batting, referee, Require<IMatchConditions>());
        GuardPlaces = new GuardPlaces(this);
        // The filter is lazy, so whether an object is awake is tested when the sequence is walked,
        // not when it is passed.
        Obstacles.Add(
            Host.Scenes.Objects.Where(static thing => thing.IsAwake && (thing.Get<Actor>() != null || thing.Get<Stump>() != null))
        );
    }

    protected override void OnPhysicsStep() => Pursuit.Step();
}
