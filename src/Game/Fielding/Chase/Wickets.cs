using System.Numerics;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Platform.Timing;

namespace Zorvanta.Game.Fielding.Chase;

/// <summary>Both wickets and the batsmen between them, as the fielders see them.</summary>
sealed class Wickets(RunningBetweenWickets running, StumpController stumps, GameClock time)
{
    // A fielder takes a throw this far behind the stumps, so that he doesn't stand before them.
    const float BehindStumpsDistance = 3.5f;

    /// <summary>A batsman who has been home for this many seconds is safe.</summary>
    public const float MAX_BATSMAN_CREASE_REACH_TIME = 0.5f;

    // How fast the fielders expect a batsman to run, and how far before him his bat reaches.
    const float RunningPace = 54;
    const float BatsReach = 11;

    /// <summary>Whether the batsmen have set off on this ball.</summary>
    public bool IsRunMade => running.IsRunMade;

    /// <summary>Whether a batsman isn't home.</summary>
    public bool IsRunOn => !AreHome(0);

    public static StumpLocation NearerTo(Vector3 place) => place.Z > 0 ? StumpLocation.Upper : StumpLocation.Lower;

    public bool IsHome(StumpLocation end, float seconds) =>
        running.BatsmanInsideCrease(end) && time.Now - running.BatsmanCreaseEnterTime(end) >= seconds;

    public bool AreHome(float seconds) => IsHome(StumpLocation.Upper, seconds) && IsHome(StumpLocation.Lower, seconds);

    /// <summary>How long the batsman who runs to this end still needs.</summary>
    public float SecondsToHome(StumpLocation end) =>
        MathF.Max(0, -RunLane.Behind(end, running.GetBatsman(end).Object.Position) - BatsReach) / RunningPace;

    public Vector3 StumpsAt(StumpLocation end) => running.StumpTarget(end);

    /// <summary>Where the guard of a wicket stands: on the far side from the ball, and never on the pitch.</summary>
    public Vector3 PostAt(StumpLocation end, Vector3 ball)
    {
        var beside = end == StumpLocation.Upper ? stumps.GetUpperStumpHitPosition(ball) : stumps.GetLowerStumpHitPosition(ball);
        return new(beside.X, 0, beside.Z + MathF.CopySign(BehindStumpsDistance, beside.Z));
    }

    /// <summary>From now on, throws at that end go to him. Without a guard, they go at the stumps.</summary>
    public void SetGuard(StumpLocation end, Fielder? guard)
    {
        if (end == StumpLocation.Upper)
            stumps.SetUpperStumpGaurd(guard);
        else
            stumps.SetLowerStumpGaurd(guard);
    }

    /// <summary>The end to which he throws.</summary>
    public StumpLocation EndFor(Fielder thrower) => running.GetRunOutTargetStump(thrower);

    public Vector3 TargetFor(Fielder thrower, bool enableOverThrow) => running.GetThrowTarget(thrower, enableOverThrow);
}
