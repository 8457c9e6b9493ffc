using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform;

namespace Zorvanta.Game.Match.Rules.ComputerBatting;

/// <summary>
/// Where balls like to be hit: full ones straight, short ones square, and each to the side of its line. A bowler who bowls to his field
/// makes the batsman reach for the other ways.
/// </summary>
sealed class NaturalWays
{
    // A ball that passes nearer to the middle stump can be hit to either side.
    const float AtTheBody = 1.2f;

    readonly float[] ways = [];
    readonly float free;
    readonly float far;
    readonly float least;

    public NaturalWays(Host host)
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

    /// <summary>The one or two ways of a ball, in degrees of the field.</summary>
    /// <param name="line">Where it passes the stumps: across the pitch, from the middle.</param>
    public float[] Of(BallLength length, float line)
    {
        float way = ways[Math.Max((int)length - 1, 0)];
        return line switch
        {
            > AtTheBody => [way],
            < -AtTheBody => [360 - way],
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
