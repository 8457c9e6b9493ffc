using Zorvanta.Tools.Sounds.Synthesis;

namespace Zorvanta.Tools.Sounds.Match;

/// <summary>The coin of the toss: larger and heavier than money.</summary>
static class CoinSounds
{
    static readonly StruckBody coin = new((2380, 0.16, 1), (4120, 0.11, 0.8), (5570, 0.08, 0.55), (7300, 0.05, 0.3));
    static readonly StruckBody turf = new((110, 0.02, 1), (190, 0.014, 0.8), (330, 0.010, 0.5));

    /// <summary>A thumbnail sets it ringing, and it sings while it turns.</summary>
    public static Clip Flick()
    {
        var dice = new Random(21);
        Clip clip = Clip.OfSeconds(0.9);
        clip.Add(coin.Hit(dice, 0.8, 0.0001), 0.001);
        clip.Add(dice.Burst(0.02, 1500, 6000, 0.0004, 0.002), 0.001, 0.4);
        return clip.Shape(static t => 0.75 + 0.25 * Math.Cos(2 * Math.PI * 17 * t)).Fade(0, 0.3).PeakAt(-12);
    }

    /// <summary>Grass takes most of its ring; it hops once and lies.</summary>
    public static Clip Land()
    {
        var dice = new Random(22);
        Clip clip = Clip.OfSeconds(0.5);
        foreach (var (at, gain) in (ReadOnlySpan<(double, double)>)[(0.001, 1), (0.13, 0.4), (0.19, 0.2)])
        {
            clip.Add(turf.Hit(dice, 0.1, 0.0015), at, gain);
            clip.Add(coin.Hit(dice, 0.08, 0.0004), at, gain * 0.35);
            clip.Add(dice.Burst(0.05, 600, 4000, 0.002, 0.01), at, gain * 0.4);
        }
        return clip.Fade(0, 0.15).PeakAt(-12);
    }
}
