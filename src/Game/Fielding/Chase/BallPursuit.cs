using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Game.Fielding.Players;
using Zorvanta.Game.Foundation.Sound;
using Zorvanta.Platform.Timing;

namespace Zorvanta.Game.Fielding.Chase;

/// <summary>
/// Follows the ball from the delivery until it is dead. While it is loose, the duties are shared out again several times a second.
/// </summary>
sealed class BallPursuit(FielderController side, IFieldingReferee referee, ICommentator commentary, SoundManager? sounds)
{
    enum Phase
    {
        NotBowled,
        Coming,
        Loose,
        Held,
        Thrown,
        Dead,
    }

    // How often the duties are shared out.
    const float SharingSeconds = 0.15f;

    // Squared. A slower delivery or throw won't reach anybody's hands any more, and has to be fetched.
    const float SpentSqrSpeed = 40 * 40;

    // From when a fielder gets to the ball until he can throw it.
    const float GatheringSeconds = 0.26f;

    // How much time a fielder may gain with a dive or a lucky first step.
    const float LuckSeconds = 0.35f;

    Phase phase;
    StumpLocation thrownTo;
    double nextSharing;
    double settledSince = double.PositiveInfinity;
    int landingsBefore;

    public StumpLocation? ThrownTo => phase == Phase.Thrown ? thrownTo : null;

    /// <summary>Whether the ball is on its way to the striker, or past him to the keeper.</summary>
    public bool IsComing => phase == Phase.Coming;

    public bool HasPitched => IsComing && Ball.GroundPitchCount > landingsBefore;

    public bool IsAtTheBat => phase != Phase.NotBowled && (!IsComing || Ball.Position.Z > 0);

    /// <summary>Whether the ball was hit, or has got away from somebody, and nobody has it yet.</summary>
    public bool IsLoose => phase == Phase.Loose;

    /// <summary>Whether a fielder has the ball, and it isn't dead yet.</summary>
    public bool IsHeld => phase == Phase.Held;

    public bool IsBallFree => phase is Phase.Coming or Phase.Loose or Phase.Thrown;

    public bool IsHigh => Ball.Height > 30 && !Ball.HasBounced;

    Ball Ball => side.Ball;
    GameClock Time => side.Host.Time;
    List<Fielder> Fielders => side.Team.Fielders;

    /// <summary>How long the ball has been settled: it is dead, or back at a wicket while nobody runs.</summary>
    public float SecondsSettled => (float)(Time.Now - settledSince);

    public void Ready()
    {
        phase = Phase.NotBowled;
        settledSince = double.PositiveInfinity;
    }

    public void BallDelivered()
    {
        phase = Phase.Coming;
        landingsBefore = Ball.GroundPitchCount;
        side.Forecast.Update();
    }

    public bool BallThrown(StumpLocation end)
    {
        if (phase == Phase.Dead)
            return false;
        phase = Phase.Thrown;
        thrownTo = end;
        return true;
    }

    /// <summary>The ball has jumped out of his hands.</summary>
    public void BallSpilt(Fielder fielder, Ball ball)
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
            side.Team.Bowler.Reactions.ReactionDrop();
        }
        RetrieveBall();
    }

    /// <summary>He has the ball in his hands, caught or picked up.</summary>
    public void BallGathered(Fielder fielder, Ball ball)
    {
        phase = Phase.Held;
        if (fielder.GuardedEnd != null && !side.Wickets.IsRunOn)
            side.Duties.Relax();
        else
            side.Duties.AwaitThrow(fielder.Position, fielder.GuardedEnd ?? side.Wickets.EndFor(fielder));
        referee.BallCaughtByFielder(fielder, ball);
    }

    /// <summary>
    /// Whether a fielder may take the ball: a throw if he guards the wicket, a delivery if he keeps, and a loose ball if nobody else takes
    /// it.
    /// </summary>
    public bool CanBeTaken(Fielder fielder) =>
        phase switch
        {
            Phase.Thrown => fielder == side.Duties.GuardOf(thrownTo),
            Phase.Coming => Taker == null && (fielder.IsKeeper || Ball.Thrower == PlayerType.Batsman),
            Phase.Loose => Taker == null,
            _ => false,
        };

    /// <summary>Draws whether the ball jumps out of the fielder's hands. A throw never does.</summary>
    public bool Spills(BallTake take) =>
        Ball.Thrower != PlayerType.Fielder && side.Skill.Spills(take.Kind, IsCatch, Ball.Velocity.Length());

    /// <summary>How soon a wicket can be broken, as a running batsman sees it.</summary>
    public float SecondsToReturn()
    {
        if (phase != Phase.Loose)
            return 0;
        if (Taker is { } taker)
            return Interceptions.SecondsToBreak(taker);
        var (man, meeting) = side.Duties.WhoseBall();
        if (man == null)
            return 0;
        // a fielder who has just dropped the ball will soon be after it again
        var fumbler = Fielders.Find(static fielder => fielder.CurrentState == Fielder.State.Recovering);
        return MathF.Min(
            SecondsToReturn(man, meeting),
            fumbler == null ? float.MaxValue : SecondsToReturn(fumbler, side.Interceptions.MeetingOf(fumbler))
        );
    }

    /// <summary>
    /// The same if some fielder does better than expected. A ball that only just beats a fielder is often stopped after all.
    /// </summary>
    public float SecondsToReturnAtBest()
    {
        if (phase != Phase.Loose || Taker != null)
            return SecondsToReturn();
        float least = float.MaxValue;
        foreach (var fielder in Fielders)
            least = MathF.Min(least, SecondsToReturn(fielder, side.Interceptions.MeetingOf(fielder, LuckSeconds)));
        return least;
    }

    /// <summary>Whether the striker has hit the ball into the air, and somebody may get there in time.</summary>
    public bool MayBeCaught =>
        IsCatch
        && (
            Taker != null
            || Fielders.Exists(fielder =>
                side.Interceptions.MeetingOf(fielder, LuckSeconds) is { IsInTime: true } meeting && side.Forecast.IsInAir(meeting.Seconds)
            )
        );

    static float SecondsToReturn(Fielder man, Interceptions.Meeting meeting) =>
        meeting.IsInTime
            ? MathF.Max(meeting.Seconds, man.Hands.Gathering)
                + GatheringSeconds
                + Interceptions.ReturnTime(man, meeting.Place)
                + ThrowFlight.BreakSeconds
            : float.MaxValue;

    /// <summary>Whether whoever takes the ball now catches the striker out.</summary>
    bool IsCatch => Ball.Thrower == PlayerType.Batsman && !Ball.HasBounced;

    public Fielder? Holder => Fielders.Find(static fielder => fielder.HasBall);

    Fielder? Taker => Fielders.Find(static fielder => fielder.CurrentState == Fielder.State.AcquireTarget);

    public void Step()
    {
        bool isSettled = phase == Phase.Dead || (phase == Phase.Held && Holder?.GuardedEnd != null && !side.Wickets.IsRunOn);
        settledSince = isSettled ? Math.Min(settledSince, Time.Now) : double.PositiveInfinity;
        if (Ball.IsStopped || phase == Phase.Dead)
            return;
        side.Forecast.Update();
        bool isPastKeeper = IsComing && Ball.Position.Z > side.Team.Keeper.Position.Z + Fielder.HandsAhead;
        bool isSpent = phase is (Phase.Coming or Phase.Thrown) && Ball.VelocitySqrMagnitude < SpentSqrSpeed && Taker == null;
        if (isPastKeeper || isSpent)
            RetrieveBall();
        if (phase != Phase.Loose)
            return;
        // while the chaser dives in vain, all the others go on with what they are doing
        if (side.Duties is { IsBallLost: true, Pursuer: { } chaser } && chaser.Reactions.LoseBall())
            return;
        if (Time.Now < nextSharing || side.Interceptions.ReadingTime > 0 || Taker != null)
            return;
        nextSharing = Time.Now + SharingSeconds;
        side.Duties.Chase();
    }

    public void RetrieveBall()
    {
        if (phase == Phase.Dead)
            return;
        phase = Phase.Loose;
        nextSharing = 0;
        side.Forecast.Update();
        side.Duties.BallLoose();
    }

    // The end of the chase.

    public void CancelRetrieve()
    {
        if (phase != Phase.Loose)
            return;
        if (Boundary.IsOut(Ball.Position))
            foreach (var fielder in Fielders)
                fielder.Reactions.ReactionBoundary();
        side.StopFielding();
    }

    public void End() => phase = Phase.Dead;
}
