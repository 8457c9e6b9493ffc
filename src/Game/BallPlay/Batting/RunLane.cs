using System.Numerics;
using Zorvanta.Game.BallPlay.Stumps;

namespace Zorvanta.Game.BallPlay.Batting;

/// <summary>One of the two lanes beside the pitch in which the batsmen run.</summary>
/// <param name="X">The side of the wicket.</param>
public readonly record struct RunLane(float X)
{
    const float BehindTheCrease = 94;

    /// <summary>A batsman is home when a part of him or his bat is behind this.</summary>
    public Vector3 Crease(StumpLocation end) => new(X, 0, Creases.Popping * Side(end));

    /// <summary>The point that a runner heads for.</summary>
    public Vector3 Reach(StumpLocation end) => new(X, 0, BehindTheCrease * Side(end));

    /// <summary>How far behind the crease line of an end a point lies; negative before it.</summary>
    public static float Behind(StumpLocation end, Vector3 point) => point.Z * Side(end) - Creases.Popping;

    static int Side(StumpLocation end) => end == StumpLocation.Upper ? 1 : -1;
}
