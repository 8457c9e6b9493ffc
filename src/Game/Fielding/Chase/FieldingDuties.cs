using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Game.Fielding.Players;
using Meeting = Zorvanta.Game.Fielding.Chase.Interceptions.Meeting;

namespace Zorvanta.Game.Fielding.Chase;

/// <summary>
/// Shares out the fielders' duties: one goes for the ball with another behind him, one stands at each wicket, and one backs up the throw.
/// </summary>
sealed class FieldingDuties(FieldingTeam team, Ball ball, Wickets wickets, BallForecast forecast, Interceptions judge)
{
    // How many seconds faster somebody must be to take the ball from another fielder, or to leave his wicket for it.
    const float TakeOverSeconds = 0.35f;
    const float LeaveWicketSeconds = 0.3f;

    // How far keeper and bowler go from their wickets: for a ball on the ground, and for a catch.
    const float GuardRange = 115;
    const float CatchRange = 160;

    // The greatest distance from which somebody comes to help, and how much nearer another must be to take this duty from him.
    const float FarthestHelper = 280;
    const float DutyLead = 40;

    // How far behind another fielder, and behind a wicket, somebody stands to back him or it up.
    const float BackUpBehindFielder = 45;
    const float BackUpBehindWicket = 105;

    // A fielder who has nothing else to do tries to cut the ball off if its line passes this near to him.
    const float TryDistance = 50;

    // A fielder wants to be under a high ball this many seconds before it comes down.
    const float EarlySeconds = 0.9f;

    const float SlowBallSpeed = 28;

    readonly List<Fielder> fielders = team.Fielders;
    readonly List<Fielder> free = [];
    readonly Fielder?[] guards = new Fielder?[2];

    // Who goes for the ball with the pursuer, and who stands behind the wicket to which it will be thrown.
    Fielder? companion;
    Fielder? throwBackup;

    // The fielder whose ball it was at first. It is his until it has beaten him.
    Fielder? firstFielder;

    /// <summary>Who goes for the ball.</summary>
    public Fielder? Pursuer { get; private set; }

    /// <summary>Whether the ball will reach the boundary before anybody can stop it.</summary>
    public bool IsBallLost { get; private set; }

    public Fielder? GuardOf(StumpLocation end) => guards[(int)end];

    public void Clear()
    {
        Pursuer = firstFielder = companion = throwBackup = null;
        IsBallLost = false;
        SetGuard(StumpLocation.Upper, null);
        SetGuard(StumpLocation.Lower, null);
    }

    /// <summary>The ball was hit, or has got away from somebody: chooses whose it is at first.</summary>
    public void BallLoose()
    {
        Vector3 landing = ball.Position;
        Vector3 catching = default;
        if (!ball.HasBounced)
            ball.Prediction.PredictBallLandingPosition(ref landing, ref catching, 0);
        firstFielder = FirstFielder.Choose(
            team,
            ball,
            landing,
            guard => MayLeaveWicket(guard, judge.MeetingOf(guard)),
            man => CanCutOff(man, judge.MeetingOf(man), Quickest().Meeting)
        );
    }

    /// <summary>Shares out the duties while the ball is loose. Nobody chases a six.</summary>
    public void Chase()
    {
        if (forecast.IsSix)
        {
            Relax();
            return;
        }
        FindFree();
        var (pursuer, meeting) = WhoseBall();
        Pursuer = pursuer;
        if (pursuer == null)
            return;
        IsBallLost = !meeting.IsInTime && forecast.EndsAtRope;
        free.Remove(pursuer);
        SendToBall(pursuer, meeting);
        CoverWickets(meeting.Place);
        SendFirstAcross();
        TryToCutOff(meeting);
        if (meeting.IsInTime)
        {
            BackUpThrow(meeting.Place, pursuer.GuardedEnd ?? Wickets.NearerTo(meeting.Place));
            if (wickets.IsRunMade || !pursuer.IsKeeper) // nobody joins the keeper to pick up a blocked ball
                GoWith(pursuer, meeting);
        }
        LetOthersWatch();
    }

    /// <summary>Somebody has the ball there and will throw it to this end, or has just done so.</summary>
    public void AwaitThrow(Vector3 from, StumpLocation end)
    {
        FindFree();
        IsBallLost = false;
        Pursuer = firstFielder = null;
        CoverWickets(from);
        BackUpThrow(from, end);
        LetOthersWatch();
    }

    /// <summary>Nobody has a duty any more.</summary>
    public void Relax()
    {
        FindFree();
        Clear();
        LetOthersWatch();
    }

    /// <summary>
    /// The ball belongs to the first fielder while he can get to it before it has passed him. After that, it belongs to the fastest.
    /// </summary>
    public (Fielder? Man, Meeting Meeting) WhoseBall()
    {
        var quickest = Quickest();
        if (firstFielder is not { IsFree: true })
            return quickest;
        var meeting = judge.MeetingOf(firstFielder);
        return CanCutOff(firstFielder, meeting, quickest.Meeting) ? (firstFielder, meeting) : quickest;
    }

    /// <param name="soonest">The fastest fielder's meeting with the ball. He may catch a ball that the other would only field.</param>
    bool CanCutOff(Fielder man, Meeting meeting, Meeting soonest)
    {
        if (man.IsBowler && soonest.IsInTime && soonest.Seconds < meeting.Seconds + LeaveWicketSeconds)
            return false; // he doesn't run across to a ball that comes to somebody else
        bool isInFront =
            Vector3.Distance(meeting.Place, ball.OriginPosition)
            < Vector3.Distance(man.Position, ball.OriginPosition) + BackUpBehindFielder;
        return IsCatch(meeting) || (meeting.IsInTime && isInFront && !IsCatch(soonest));
    }

    bool IsCatch(Meeting meeting) => meeting.IsInTime && forecast.IsInAir(meeting.Seconds);

    /// <summary>The first fielder runs to the ball's line, even if the ball is going to beat him.</summary>
    void SendFirstAcross()
    {
        if (firstFielder == null || !free.Contains(firstFielder))
            return;
        if (!FirstFielder.IsAhead(firstFielder, ball) || judge.Passing(firstFielder) is not { } place)
        {
            firstFielder = null;
            return;
        }
        free.Remove(firstFielder);
        firstFielder.BackUp(place, FielderLegs.Sprint);
    }

    /// <summary>The fielder who can have the ball first. If nobody can stop it, the nearest still goes after it.</summary>
    (Fielder? Man, Meeting Meeting) Quickest()
    {
        const float penaltyForLate = 100;
        (Fielder?, Meeting) best = default;
        float soonest = float.MaxValue;
        foreach (var fielder in fielders)
        {
            if (!fielder.IsFree)
                continue;
            var meeting = judge.MeetingOf(fielder);
            bool hasWicket = fielder.IsKeeper || fielder.IsBowler;
            if (hasWicket && !MayLeaveWicket(fielder, meeting))
                continue;
            float seconds = meeting.Seconds - meeting.Spare / 4;
            if (!meeting.IsInTime)
                seconds += penaltyForLate;
            if (IsCatch(meeting))
                seconds -= 1;
            if (hasWicket)
                seconds += LeaveWicketSeconds;
            if (fielder == Pursuer)
                seconds -= TakeOverSeconds;
            if (seconds < soonest)
            {
                best = (fielder, meeting);
                soonest = seconds;
            }
        }
        return best;
    }

    /// <summary>The keeper fields what is behind the bat and beside it. The bowler fields on the pitch and near him.</summary>
    bool MayLeaveWicket(Fielder guard, Meeting meeting)
    {
        var place = meeting.Place;
        float away = Vector3.Distance(place, wickets.StumpsAt(guard.GuardedEnd!.Value));
        float near = Vector3.Distance(place, guard.Position);
        if (IsCatch(meeting))
            return MathF.Min(away, near) < CatchRange;
        if (guard.IsKeeper)
            return place.Z > Creases.Popping / 2 && (away < GuardRange || near < GuardRange / 2);
        return MathF.Abs(place.X) < GuardRange / 2 && place.Z is > -Creases.Bowling - GuardRange / 2 and < Creases.Popping;
    }

    void FindFree()
    {
        free.Clear();
        foreach (var fielder in fielders)
            if (fielder.IsFree)
                free.Add(fielder);
    }

    /// <summary>Whoever has no duty watches the ball.</summary>
    void LetOthersWatch()
    {
        foreach (var fielder in free)
            fielder.Watch();
    }

    /// <summary>If there is time, the fielder gets behind the ball. Otherwise he runs straight at it.</summary>
    void SendToBall(Fielder pursuer, Meeting meeting)
    {
        var line = forecast.VelocityAfter(meeting.Seconds);
        var toHim = pursuer.Position - meeting.Place;
        bool isCatch = forecast.IsInAir(meeting.Seconds);
        bool trickles = !isCatch && line.Length() < SlowBallSpeed;
        if (!meeting.IsInTime)
            pursuer.Pursue(InsideRope(meeting.Place), FielderLegs.Sprint, float.PositiveInfinity, atFullTilt: false);
        else if (trickles && (!wickets.IsRunOn || (pursuer.Speed < FielderLegs.Jog && toHim.Length() < 20)))
            WaitBeside(toHim, FielderLegs.Sprint);
        else if (trickles || (meeting.Spare < Interceptions.ComfortableSeconds / 2 && toHim.Length() > 2 * Fielder.HandsAhead))
            pursuer.Pursue(InsideRope(meeting.Place), FielderLegs.Sprint, meeting.Seconds, atFullTilt: true);
        else
            WaitBeside(
                line,
                Math.Clamp(toHim.Length() / MathF.Max(meeting.Seconds - EarlySeconds, 0.01f), FielderLegs.Jog, FielderLegs.Sprint)
            );

        void WaitBeside(Vector3 side, float pace) =>
            pursuer.Pursue(InsideRope(meeting.Place + Direction(side) * Fielder.HandsAhead), pace, meeting.Seconds, atFullTilt: false);
    }

    /// <summary>If the keeper or the bowler is busy elsewhere, the nearest fielder takes his place at the wicket.</summary>
    void CoverWickets(Vector3 from)
    {
        Cover(StumpLocation.Upper, from, free.Find(static fielder => fielder.IsKeeper));
        Cover(StumpLocation.Lower, from, free.Find(static fielder => fielder.IsBowler));
    }

    void Cover(StumpLocation end, Vector3 from, Fielder? own)
    {
        var post = wickets.PostAt(end, from);
        var guard = own ?? (wickets.IsRunMade ? Nearest(post, GuardOf(end)) : null);
        SetGuard(end, guard);
        if (guard == null)
            return;
        free.Remove(guard);
        guard.MoveToStump(end, post);
    }

    void SetGuard(StumpLocation end, Fielder? guard)
    {
        guards[(int)end] = guard;
        wickets.SetGuard(end, guard);
    }

    /// <summary>Sends everybody who is free and near the ball's line to it.</summary>
    void TryToCutOff(Meeting meeting)
    {
        float whole = Vector3.Distance(forecast.After(0), meeting.Place);
        for (int i = free.Count - 1; i >= 0; i--)
        {
            if (judge.Passing(free[i]) is not { } place || Vector3.Distance(place, free[i].Position) > TryDistance)
                continue;
            if (Vector3.Distance(forecast.After(0), place) > whole - BackUpBehindFielder)
                continue;
            free[i].BackUp(place, FielderLegs.Sprint);
            free.RemoveAt(i);
        }
    }

    void BackUpThrow(Vector3 from, StumpLocation end)
    {
        var stumps = wickets.StumpsAt(end) with { Y = 0 };
        var place = stumps + Direction(stumps - from) * BackUpBehindWicket;
        // on the pitch, he would stand between the wickets
        if (MathF.Abs(place.Z) < Creases.Bowling + BackUpBehindFielder / 2 && MathF.Abs(place.X) < BackUpBehindFielder)
            place.X = MathF.CopySign(BackUpBehindFielder, place.X);
        throwBackup = Nearest(place, throwBackup);
        if (throwBackup == null)
            return;
        free.Remove(throwBackup);
        throwBackup.BackUp(place, wickets.IsRunMade ? FielderLegs.Sprint : FielderLegs.Jog);
    }

    /// <summary>
    /// Sends a second fielder along. One from behind backs up the first, and one from the side runs beside him to take the ball over.
    /// </summary>
    void GoWith(Fielder pursuer, Meeting meeting)
    {
        var line = Direction(forecast.VelocityAfter(0));
        companion = Nearest(meeting.Place, companion);
        if (companion == null)
            return;
        var toHim = companion.Position - meeting.Place;
        float behind = Vector3.Dot(toHim, line);
        var place =
            behind > BackUpBehindFielder
                ? meeting.Place + line * MathF.Max(BackUpBehindFielder, behind - 2 * BackUpBehindFielder)
                : meeting.Place + Direction(toHim) * 1.5f * BackUpBehindFielder;
        if (Vector3.Distance(place, pursuer.Position) < BackUpBehindFielder / 2)
            return;
        free.Remove(companion);
        companion.BackUp(InsideRope(place), FielderLegs.Canter);
    }

    Fielder? Nearest(Vector3 place, Fielder? before)
    {
        Fielder? nearest = null;
        float least = FarthestHelper;
        foreach (var fielder in free)
        {
            float away = Vector3.Distance(fielder.Position, place) - (fielder == before ? DutyLead : 0);
            if (away < least && !fielder.IsKeeper && !fielder.IsBowler)
            {
                nearest = fielder;
                least = away;
            }
        }
        return nearest;
    }

    static Vector3 InsideRope(Vector3 place) => Boundary.Within(place, margin: 5);

    static Vector3 Direction(Vector3 way) => way.LengthSquared() < 0.01f ? Vector3.UnitZ : Vector3.Normalize(way with { Y = 0 });
}
