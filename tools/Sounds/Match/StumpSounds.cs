/*
 * Builds the sound of a broken wicket from struck bodies and bursts of noise. Broken sets the
 * first crack at 1 ms, has Clatter add the knocks and Fly the path of each bail, then lays in the
 * late fall and finishes with echo, fade and peak level. One Random, seeded by the take, runs
 * through it all, so a draw added or moved changes what follows.
 */
using Zorvanta.Tools.Sounds.Synthesis;

namespace Zorvanta.Tools.Sounds.Match;

/// <summary>The wicket is broken.</summary>
static class StumpSounds
{
    static readonly StruckBody[] stumps = [Bar(318, 0.030), Bar(341, 0.034), Bar(362, 0.028)];
    static readonly StruckBody[] bails = [Bar(1820, 0.012), Bar(2010, 0.011)];
    static readonly StruckBody turf = new((95, 0.03, 1), (170, 0.02, 0.8), (300, 0.012, 0.5));

    /// <summary>A crack, stumps knocking against each other, bails that tick and land, and one stump that falls.</summary>
    public static Clip Broken(int take)
    {
        var dice = new Random(700 + take);
        Clip clip = Clip.OfSeconds(1.6);
        clip.Add(stumps[1].Hit(dice, 0.3, 0.0005), 0.001);
        clip.Add(StruckBody.Click(0.0005), 0.001, 0.9);
        clip.Add(dice.Burst(0.05, 1200, 8000, 0.0003, 0.005), 0.001, 0.8);
        Clatter(clip, dice);
        foreach (StruckBody bail in bails)
            Fly(clip, dice, bail);
        clip.Add(turf.Hit(dice, 0.2, 0.002), 0.50, 0.35, 0.2);
        clip.Add(stumps[0].Hit(dice, 0.2, 0.0012), 0.505, 0.25, 0.2);
        return StadiumEcho.Add(clip, 0.08).Fade(0, 0.3).PeakAt(-2);
    }

    /// <summary>Wood on wood, slowing down.</summary>
    static void Clatter(Clip clip, Random dice)
    {
        double at = 0.012;
        for (int knock = 0; knock < 9; knock++)
        {
            // Falls from 0.7 at the first knock to about 0.10 at the ninth, while the growing
            // factor on the gaps below slows the knocks down.
            double gain = 0.7 * Math.Exp(-knock * 0.24);
            double pan = dice.Spread() * 0.25;
            clip.Add(dice.Pick(stumps).Hit(dice, 0.2, dice.Between(0.0003, 0.0007)), at, gain, pan);
            clip.Add(dice.Burst(0.03, 1500, 7000, 0.0003, 0.003), at, gain * 0.7, pan);
            at += dice.Between(0.014, 0.045) * (1 + knock * 0.15);
        }
    }

    static void Fly(Clip clip, Random dice, StruckBody bail)
    {
        double land = dice.Between(0.42, 0.62);
        double gap = dice.Between(0.09, 0.13);
        double pan = dice.Spread() * 0.5;
        clip.Add(bail.Hit(dice, 0.1, 0.0003), dice.Between(0.004, 0.010), 0.45, pan);
        for (int hop = 0; hop < 5; hop++)
        {
            // Each hop has 0.6 of the last one's gain, and each gap is 0.62 of the one before.
            // With land 0.5 and gap 0.1 the hops fall at 0.5, 0.6, 0.662, 0.700 and 0.724 s.
            clip.Add(bail.Hit(dice, 0.1, 0.0005), land, 0.20 * Math.Pow(0.6, hop), pan);
            land += gap;
            gap *= 0.62;
        }
    }

    /// <summary>A free wooden bar: its notes lie at 1 : 2.76 : 5.40 : 8.93.</summary>
    static StruckBody Bar(double hz, double ring) =>
        new((hz, ring * 0.7, 0.6), (hz * 2.756, ring * 0.6, 1.2), (hz * 5.404, ring * 0.4, 1.3), (hz * 8.933, ring * 0.25, 1));
}
