using Zorvanta.Tools.Sounds.Synthesis;

namespace Zorvanta.Tools.Sounds.Match;

/// <summary>A shell high over the ground.</summary>
static class FireworkSounds
{
    const int Sparks = 70;

    /// <summary>A thump that the chest feels, the crack of the shell, and stars that crackle as they burn out.</summary>
    public static Clip Burst(int take)
    {
        var dice = new Random(1900 + take);
        Clip clip = Clip.OfSeconds(2.6);
        double depth = dice.Between(0.8, 1.25);
        clip.Add(dice.Burst(0.7, 34 * depth, 150 * depth, 0.002, 0.11), 0.001, 2.6);
        clip.Add(dice.Burst(0.3, 160, 1100, 0.001, 0.035), 0.001, 0.9);
        clip.Add(dice.Burst(0.06, 900, 5200, 0.0005, 0.008), 0.001, 0.5);
        for (int spark = 0; spark < Sparks; spark++)
        {
            double at = dice.Between(0.35, 1.5);
            clip.Add(dice.Burst(0.02, 1600, 6500, 0.0003, 0.003), at, 0.13 * dice.NextDouble() * (1.7 - at), dice.Spread() * 0.7);
        }
        return StadiumEcho.Add(clip, 0.3, ring: 2.2, dullHz: 1400).Fade(0, 0.7).PeakAt(-1.5);
    }
}
