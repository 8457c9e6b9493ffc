using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Shots;
using Zorvanta.Game.Fielding.Chase;
using Zorvanta.Game.Fielding.Movement;

namespace Zorvanta.Game.Fielding;

// From the delivery until somebody has the ball. A loose one is looked at again several times a second, so that a ball that beats
// one man finds the next.
public sealed partial class FielderController
{
    /// <summary>What the ball is to the fielders.</summary>
    enum Phase
    {
        NotBowled,
        Coming,
        Loose,
        Held,
        Thrown,
        Dead,
    }

    const float LookEvery = 0.15f;

    // Squared: a slower delivery or throw won't come to anybody's hands any more, and has to be fetched.
    const float SpentSqrSpeed = 40 * 40;

    // Seconds that a plain pick-up takes.
    const float Gathering = 0.26f;

    Phase phase;
    double nextLook;

    /// <summary>The ball is on its way to the striker, or past him to the keeper.</summary>
    public bool IsComing => phase == Phase.Coming;

    /// <summary>The striker is about to play, or has played.</summary>
    internal bool IsAtTheBat => phase != Phase.NotBowled && (!IsComing || Ball.Position.Z > 0);

    /// <summary>The ball is high in the air, and somebody may stand under it.</summary>
    internal bool IsHigh => Ball.Height > 30 && Ball.GroundPitchCount == 0;

    public void BowlerStartedBowling()
    {
        foreach (var fielder in fielders)
            fielder.BowlerStartedBowling();
    }

    public void BallDelivered(IBall ball)
    {
        phase = Phase.Coming;
        Forecast.Watch();
        foreach (var fielder in fielders)
            fielder.BallDelivered();
    }

    /// <summary>Everybody watches the ball himself.</summary>
    public void BallFaced(IBall ball) { }

    public void BallPlayed(IBall ball, bool isLoft, float shotAngle, StrikeController.Result strikeResult)
    {
        if (strikeResult < StrikeController.Result.Defense_Level_1)
            return;
        Remember(isLoft, shotAngle);
        foreach (var fielder in fielders)
            fielder.BallPlayed();
        RetrieveBall();
    }

    /// <summary>He had it in his hands.</summary>
    public void BallMissedByFielder(Fielder fielder, Ball ball)
    {
        referee.BallMissedByFielder(Vector3.DistanceSquared(fielder.Position, ball.Position));
        commentary.Play(
            IsCatch ? Comment.FielderMissedCatch
            : fielder.IsKeeper ? Comment.KeeperMissed
            : Comment.FielderMissed
        );
        if (IsCatch)
        {
            sounds?.Groan();
            bowler?.ReactionDrop();
        }
        RetrieveBall();
    }

    public void BallCaughtByFielder(Fielder fielder, Ball ball)
    {
        phase = Phase.Held;
        if (fielder.GuardedEnd != null && !Wickets.IsRunOn)
            Duties.Relax();
        else
            Duties.AwaitThrow(fielder.Position, fielder.GuardedEnd ?? Wickets.EndFor(fielder));
        referee.BallCaughtByFielder(fielder, ball);
    }

    /// <summary>Whether he may take the ball: a throw is for the man at the wicket, a delivery for the keeper, and of two men only one goes for it.</summary>
    internal bool CanBeTaken(Fielder fielder) =>
        phase switch
        {
            Phase.Thrown => fielder == Duties.GuardOf(thrownTo),
            Phase.Coming => Taker == null && (fielder.IsKeeper || Ball.Thrower == PlayerType.Batsman),
            Phase.Loose => Taker == null,
            _ => false,
        };

    /// <summary>Draws whether the ball jumps out of the hands that are closing on it. A return never does.</summary>
    internal bool Spills(BallTake take) =>
        Ball.Thrower != PlayerType.Fielder && skill.Spills(take.Kind, IsCatch, Ball.Velocity.Length(), match.PlayerTeam == Team.Bowling);

    /// <summary>How soon a wicket can be broken, as a batsman sees it who looks up from his run.</summary>
    internal float SecondsToReturn()
    {
        if (phase != Phase.Loose)
            return 0;
        if (Taker is { } taker)
            return ChaseJudge.SecondsToBreak(taker);
        var (man, meeting) = Duties.Quickest();
        if (man == null)
            return 0;
        // A man who has just fumbled it is soon after it again.
        var fumbler = fielders.Find(static fielder => fielder.CurrentState == Fielder.State.Recovering);
        return MathF.Min(
            SecondsToReturn(man, meeting),
            fumbler == null ? float.MaxValue : SecondsToReturn(fumbler, Judge.MeetingOf(fumbler))
        );
    }

    static float SecondsToReturn(Fielder man, ChaseJudge.Meeting meeting) =>
        meeting.IsInTime
            ? MathF.Max(meeting.Seconds, man.Gathering) + Gathering + ChaseJudge.ReturnTime(man, meeting.Place) + Return.Break
            : float.MaxValue;

    bool IsCatch => Ball.Thrower == PlayerType.Batsman && Ball.GroundPitchCount == 0;

    internal Fielder? Holder => fielders.Find(static fielder => fielder.HasBall);

    Fielder? Taker => fielders.Find(static fielder => fielder.CurrentState == Fielder.State.AcquireTarget);

    protected override void OnPhysicsStep()
    {
        if (Ball.IsStopped || phase == Phase.Dead)
            return;
        Forecast.Watch();
        bool isPastKeeper = IsComing && Ball.Position.Z > keeper?.Position.Z + Fielder.HandsAhead;
        bool isSpent = phase is Phase.Coming or Phase.Thrown && Ball.VelocitySqrMagnitude < SpentSqrSpeed && Taker == null;
        if (isPastKeeper || isSpent)
            RetrieveBall();
        if (phase != Phase.Loose || Time.Now < nextLook || Judge.ReadingTime > 0 || Taker != null)
            return;
        nextLook = Time.Now + LookEvery;
        Duties.Chase();
    }

    void RetrieveBall()
    {
        if (phase == Phase.Dead)
            return;
        (phase, nextLook) = (Phase.Loose, 0);
        Forecast.Watch();
    }

    // The end of the chase.

    public void CancelRetrieve()
    {
        if (phase != Phase.Loose)
            return;
        if (Boundary.IsOut(Ball.Position))
            foreach (var fielder in fielders)
                fielder.ReactionBoundary();
        StopFielding();
    }

    public void StopFielding()
    {
        phase = Phase.Dead;
        StopRoutines();
        Duties.Relax();
    }

    public void StumpHit() => StopFielding();
}
