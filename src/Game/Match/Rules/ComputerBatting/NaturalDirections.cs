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

    readonly float[] ways = [];
    readonly float free;
    readonly float far;
    readonly float least;

    public NaturalDirections(Host host)
    {
        foreach (string[] words in DesignPage.Lines(host, "computer"))
            if (words is ["way", .. var byLength])
                ways = DesignPage.Numbers(byLength);
            else if (words is ["off", "way", var free, var far, var least])
            {
                this.free = DesignPage.Number(free);
                this.far = DesignPage.Number(far);
                this.least = DesignPage.Number(least);
            }
    }

    /// <summary>The ball's one or two natural directions, in degrees of the field.</summary>
    /// <param name="line">How far from the middle it passes the stumps, along x.</param>
    public float[] Of(BallLength length, float line)
    {
        float way = ways[Math.Max((int)length - 1, 0)];
        return line switch
        {
            > EitherSideDistance => [way],
            < -EitherSideDistance => [360 - way],
            _ => [way, 360 - way],
        };
    }

    /// <summary>The part of his reach that a batsman has left for a shot at this angle.</summary>
    public float ReachAt(float angle, BallLength length, float line)
    {
        float off = Of(length, line).Min(way => MathF.Abs(MathF.IEEERemainder(angle - way, 360)));
        return 1 - (1 - least) * Math.Clamp((off - free) / (far - free), 0, 1);
    }
}
