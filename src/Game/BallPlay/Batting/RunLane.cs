using System.Numerics;
using Zorvanta.Game.BallPlay.Stumps;

namespace Zorvanta.Game.BallPlay.Batting;

/// <summary>One of the two lanes beside the pitch in which the batsmen run.</summary>
public readonly record struct RunLane(float X)
{
    const float BehindTheCrease = 94;

    public Vector3 Crease(StumpLocation end) => new(X, 0, Creases.Popping * Side(end));

    /// <summary>Where a run ends, well behind the crease.</summary>
    public Vector3 Reach(StumpLocation end) => new(X, 0, BehindTheCrease * Side(end));

    /// <summary>How far behind the popping crease of an end a point lies. It is negative before the crease.</summary>
    public static float Behind(StumpLocation end, Vector3 point) => point.Z * Side(end) - Creases.Popping;

    static int Side(StumpLocation end) => end == StumpLocation.Upper ? 1 : -1;
}
