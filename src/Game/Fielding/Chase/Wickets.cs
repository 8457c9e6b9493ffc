using System.Numerics;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Platform.Timing;

namespace Zorvanta.Game.Fielding.Chase;

/// <summary>Both wickets and the batsmen between them, as the fielders see them.</summary>
sealed class Wickets(RunningBetweenWickets running, StumpController stumps, GameClock time)
{
    // How fast a batsman runs, and from how far he slides his bat in.
    const float RunningPace = 54;
    const float BatsReach = 11;

    public bool IsRunMade => running.IsRunMade;

    /// <summary>Somebody is out of his ground.</summary>
    public bool IsRunOn => !AreHome(0);

    public static StumpLocation NearerTo(Vector3 place) => place.Z > 0 ? StumpLocation.Upper : StumpLocation.Lower;

    /// <summary>The batsman at that end has been home for this many seconds.</summary>
    public bool IsHome(StumpLocation end, float seconds) =>
        running.BatsmanInsideCrease(end) && time.Now - running.BatsmanCreaseEnterTime(end) >= seconds;

    public bool AreHome(float seconds) => IsHome(StumpLocation.Upper, seconds) && IsHome(StumpLocation.Lower, seconds);

    /// <summary>Seconds until the batsman who runs to that end has made his ground.</summary>
    public float SecondsToHome(StumpLocation end) =>
        MathF.Max(0, -RunLane.Behind(end, running.GetBatsman(end).Object.Position) - BatsReach) / RunningPace;

    /// <summary>The middle of the stumps.</summary>
    public Vector3 StumpsAt(StumpLocation end) => running.StumpTarget(end);

    /// <summary>Where the man who covers a wicket stands: behind it, as seen from the ball.</summary>
    public Vector3 PostAt(StumpLocation end, Vector3 ball) =>
        (end == StumpLocation.Upper ? stumps.GetUpperStumpHitPosition(ball) : stumps.GetLowerStumpHitPosition(ball)) with
        {
            Y = 0,
        };

    /// <summary>Throws at that end go to him from now on, or at the stumps.</summary>
    public void SetGuard(StumpLocation end, Fielder? guard)
    {
        if (end == StumpLocation.Upper)
            stumps.SetUpperStumpGaurd(guard);
        else
            stumps.SetLowerStumpGaurd(guard);
    }

    public StumpLocation EndFor(Fielder thrower) => running.GetRunOutTargetStump(thrower);

    public Vector3 TargetFor(Fielder thrower, bool enableOverThrow) => running.GetThrowTarget(thrower, enableOverThrow);
}
