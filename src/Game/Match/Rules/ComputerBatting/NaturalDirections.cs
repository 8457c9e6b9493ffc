using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform;

namespace Zorvanta.Game.Match.Rules.ComputerBatting;

/// <summary>
/// The natural direction in which to hit a ball: a full one straight, a short one square, and each to the side on which it passes. In other
/// directions, a batsman's reach is shorter.
/// </summary>
sealed class NaturalDirections
{
    // A ball that passes the middle stump within this distance can be hit to either side.
    const float EitherSideDistance = 1.2f;

    // In degrees, one for each length.
    readonly float[] directions = [];

    // Up to the first angle off his natural direction, a batsman keeps his whole reach. From the second on, he has the least part of it.
    readonly float freeDegrees;
    readonly float farDegrees;
    readonly float leastReach;

    public NaturalDirections(Host host)
    {
        foreach (string[] words in DesignPage.Lines(host, "computer"))
            if (words is ["way", .. var byLength])
                directions = DesignPage.Numbers(byLength);
            else if (words is ["off", "way", var free, var far, var least])
            {
                freeDegrees = DesignPage.Number(free);
                farDegrees = DesignPage.Number(far);
                leastReach = DesignPage.Number(least);
            }
    }

    /// <summary>The ball's one or two natural directions, in degrees of the field.</summary>
    /// <param name="line">How far from the middle it passes the stumps, along x.</param>
    public float[] Of(BallLength length, float line)
    {
        float direction = directions[Math.Max((int)length - 1, 0)];
        return line switch
        {
            > EitherSideDistance => [direction],
            < -EitherSideDistance => [360 - direction],
            _ => [direction, 360 - direction],
        };
    }

    /// <summary>The part of his reach that a batsman has left for a shot at this angle.</summary>
    public float ReachAt(float angle, BallLength length, float line)
    {
        float off = Of(length, line).Min(direction => MathF.Abs(MathF.IEEERemainder(angle - direction, 360)));
        return 1 - (1 - leastReach) * Math.Clamp((off - freeDegrees) / (farDegrees - freeDegrees), 0, 1);
    }
}
