using System.Numerics;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.BallPlay.Batting;

// A run, frame by frame: off, over the line, out to a halt; or round, or down full length.
public sealed partial class Batsman
{
    // Squared.
    const float DIVE_BALL_STUMP_SQR_RANGE = 5000;
    const float DIVE_CREASE_BATSMAN_MIN_SQR_RANGE = 3000,
        DIVE_CREASE_BATSMAN_MAX_SQR_RANGE = 10000;

    // Degrees that a runner changes his way in a second, and how slowly he walks at the end.
    const float Steering = 90,
        Stroll = 10;

    // Who runs a second turns faster than the motion shows it.
    const float QuickTurn = 1.6f;

    enum TurnKind
    {
        None,
        ForAnother,
        Back,
    }

    TurnKind turn;
    bool isTurning,
        isBackwards,
        isSlowing,
        hasDived;

    void RunStep()
    {
        if (dive)
            DiveStep();
        else if (turn != TurnKind.None)
            TurnStep();
        else if (!destinationReached && MustDive())
            dive = true;
        else if (!destinationReached)
            RunOn();
        else if (MoveTo(haltPoint, MathF.Max(Stroll, PaceNow)))
            StopRunning("rest");
    }

    void RunOff() => PlayAtPace("run", 0.15f);

    void RunOn()
    {
        if (MoveTo(reachPoint, runSpeed))
        {
            ReachCrease();
            actor.Motion.Speed = 1;
            // The partner is a run ahead: keep up with him.
            if (RunCount < batting.MostRunsStarted)
                Run(runPending: true);
        }
        else if (!isSlowing && Vector3.Distance(Object.Position, reachPoint) < manners.HomeStretch)
        {
            isSlowing = true;
            PlayAtPace("run_over", 0.1f);
        }
    }

    void TurnRound(TurnKind way, bool runsOn = false)
    {
        turn = way;
        isTurning = false;
        if (!runsOn)
            BeginTurn();
    }

    /// <summary>Who turns for another run first gets his bat over the line.</summary>
    void TurnStep()
    {
        if (!isTurning)
        {
            if (MoveTo(oldReachPoint, runSpeed))
                BeginTurn();
        }
        else if (Time.Now >= runWaitTime)
        {
            turn = TurnKind.None;
            PlayAtPace("run", 0.1f);
        }
    }

    void BeginTurn()
    {
        isTurning = true;
        runWaitTime = Time.Now + (turn == TurnKind.Back ? manners.TurnBackTime : manners.TurnTime);
        // A turn begins the way that he ran until now.
        PlayMotion(manners.RunningMotion(turn == TurnKind.Back ? "run_back" : "run_again", !isBackwards), 0.1f);
        actor.Motion.Speed = QuickTurn;
    }

    bool MustDive() =>
        isBallReachingStump
        && Vector3.DistanceSquared(ball.Position, stumpTarget) < DIVE_BALL_STUMP_SQR_RANGE
        && Vector3.DistanceSquared(Object.Position, creaseLine)
            is > DIVE_CREASE_BATSMAN_MIN_SQR_RANGE
                and < DIVE_CREASE_BATSMAN_MAX_SQR_RANGE;

    /// <summary>All he has for the last steps, then a dive that ends with the bat behind the line.</summary>
    void DiveStep()
    {
        if (!hasDived && Vector3.Distance(Object.Position, creaseLine) < manners.DiveDistance)
        {
            hasDived = true;
            PlayMotion(manners.RunningMotion("dive", isBackwards), 0.1f);
        }
        if (!MoveTo(creaseLine, diveSpeed))
            return;
        dive = hasDived = false;
        runWaitTime = Time.Now + manners.DiveRecoverTime;
        ReachCrease();
        StopRunning();
    }

    void StopRunning(string? next = null)
    {
        CurrentState = wicket ? State.Out : State.Idle;
        if (next != null)
            Play(next, 0.4f);
    }

    /// <summary>Plays a motion of running as fast as he runs, so that his feet hold the ground.</summary>
    void PlayAtPace(string what, float fade)
    {
        PlayMotion(manners.RunningMotion(what, isBackwards), fade);
        actor.Motion.Speed = runSpeed / motions[manners.RunningMotion("run", isBackwards)].Pace;
    }

    /// <summary>Units a second that the present moment of his motion carries him.</summary>
    float PaceNow
    {
        get
        {
            const float moment = 0.05f;
            var motion = motions[actor.Motion.Current];
            float time = actor.Motion.Time;
            return Vector3.Distance(motion.BodyAt(time).Point, motion.BodyAt(time + moment).Point) / moment;
        }
    }

    /// <summary>A step towards a point. True when he is there.</summary>
    bool MoveTo(Vector3 point, float speed)
    {
        var way = (point - Object.Position) with { Y = 0 };
        if (way.LengthSquared() < 1)
            return true;
        float now = Turn.YawOf(Object.Place.Forward),
            aside = MathF.IEEERemainder(Turn.YawOf(way) + (isBackwards ? 180 : 0) - now, 360);
        Object.Rotation = Turn.Yaw(now + Math.Clamp(aside, -Steering * Time.Delta, Steering * Time.Delta));
        Object.Position += way * MathF.Min(1, speed * Time.Delta / way.Length());
        return false;
    }
}
