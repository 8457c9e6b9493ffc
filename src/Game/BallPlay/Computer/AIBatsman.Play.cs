using System.Numerics;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Timing;
using StumpLocation = Zorvanta.Game.BallPlay.StumpController.StumpLocation;
using Touch = Zorvanta.Game.BallPlay.SwipeController.Touch;

namespace Zorvanta.Game.BallPlay;

// Getting into line, timing the shot, and running.
public sealed partial class AIBatsman
{
    // From crease to crease, with the first steps; and to turn for another run.
    const float RunTime = 3.4f, TurnTime = 0.8f;

    // Seconds between two looks at the ball.
    const float Glance = 0.08f;

    // Seconds that he wants to spare on this ball; below 0 he takes a chance.
    float judgement;

    IEnumerator<Wait> PlayShot(Batsman.PlayProperty shot, float angle, Vector3 pitch, Vector3 target, bool steps)
    {
        if (steps && StepFor(shot, pitch, target) is { } direction)
        {
            batsman.Move(Touch.Begin);
            batsman.Move(direction);
            for (float off = OffLine(shot, pitch, target), before = off; off <= before; off = OffLine(shot, pitch, target))
            {
                before = off;
                if (batsman.GetActionTime(shot.hitTrigger.GrabPoint) is Batsman.ActionTime.Perfect or Batsman.ActionTime.Late) break;
                yield return Wait.Frame;
            }
            batsman.Move(Touch.End);
        }
        while (true)
        {
            var timing = batsman.GetActionTime(shot.hitTrigger.GrabPoint);
            if (timing == Batsman.ActionTime.Perfect) batsman.PlayShot(shot.playType, angle);
            if (timing is Batsman.ActionTime.Perfect or Batsman.ActionTime.TooLate) break;
            yield return Wait.Frame;
        }
        Run(MakeRuns());
    }

    /// <summary>The way to step when the ball comes past the place where the shot wants it.</summary>
    Touch? StepFor(Batsman.PlayProperty shot, Vector3 pitch, Vector3 target)
    {
        if (OffLine(shot, pitch, target) <= skill.MinPlayableAngle) return null;
        return Passing(shot, pitch, target).X > shot.hitTrigger.GrabPoint.Position.X ? Touch.Right : Touch.Left;
    }

    /// <summary>How many degrees the hitting place lies off the ball's line, as seen from where it pitches.</summary>
    static float OffLine(Batsman.PlayProperty shot, Vector3 pitch, Vector3 target)
    {
        var bat = shot.hitTrigger.GrabPoint.Position;
        var line = Vector3.Normalize(target - pitch);
        var toBat = bat - pitch;
        return toBat.LengthSquared() < 1 ? 0 : MathF.Acos(Math.Clamp(Vector3.Dot(line, Vector3.Normalize(toBat)), -1, 1)) * 180 / MathF.PI;
    }

    static Vector3 Passing(Batsman.PlayProperty shot, Vector3 pitch, Vector3 target)
    {
        float part = (shot.hitTrigger.GrabPoint.Position.Z - pitch.Z) / (target.Z - pitch.Z);
        return Vector3.Lerp(pitch, target, part);
    }

    /// <summary>Takes every run that is there.</summary>
    IEnumerator<Wait> MakeRuns()
    {
        judgement = Utility.Random(skill.Judgement.Boldest, skill.Judgement.Safest);
        while (batting.LastStrikeResult is not (StrikeController.Result.Hurt or StrikeController.Result.Defense_Level_1))
        {
            if (batting.CanReRun() && IsRunThere()) batting.Run();
            yield return Wait.Seconds(Glance);
        }
    }

    /// <summary>Both are home before the ball can be back at the stumps, if he judges it well.</summary>
    bool IsRunThere()
    {
        if (ball.IsStopped || ball.IsHolded || fielding == null) return false;
        float needed = RunTime + (batsman.CurrentState == Batsman.State.Run ? TurnTime : 0);
        return fielding.SecondsToReturn() > needed + judgement;
    }

    IEnumerator<Wait> TurnBack()
    {
        while (!batting.CanCancelRun()) yield return Wait.Frame;
        batting.CancelRun();
    }

    // What he hears while the ball is live.

    public void BallDelivered(bool noball) { }

    /// <summary>A fielder has it. Who has only just set off turns back.</summary>
    public void BallCaughtByFielder(Vector3 fielder)
    {
        if (!IsAutoPlay || !batsman.IsStriker || fielding == null) return;
        StopRoutines();
        if (batsman.CurrentState != Batsman.State.Run) return;
        var ahead = fielding.StumpsAt(batsman.TargetStump);
        var behind = fielding.StumpsAt(batsman.TargetStump == StumpLocation.Upper ? StumpLocation.Lower : StumpLocation.Upper);
        var self = batsman.Object.Position;
        if (Vector3.DistanceSquared(self, ahead) > Vector3.DistanceSquared(self, behind)) Run(TurnBack());
    }

    public void BallMissedByFielder() => RunAgain();

    public void OverThrow() => RunAgain();

    public void StumpHit() => StopRoutines();

    public void BallReachedBoundary() => StopRoutines();

    public void BatsmanHurt() { }

    public void Wicket() { }

    void RunAgain()
    {
        if (IsAutoPlay && batsman.IsStriker) Run(MakeRuns());
    }
}
