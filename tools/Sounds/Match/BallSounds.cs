/*
 * Layers the sound of a struck body with bursts of noise, one recipe for each thing the ball can
 * hit. The take only shifts the seed, so the same take gives the same clip. The layers share one
 * Random, so a layer put in between changes the chance in those after it. Finish then gives each
 * clip its echo, fade and peak.
 */
using Zorvanta.Tools.Sounds.Synthesis;

namespace Zorvanta.Tools.Sounds.Match;

/// <summary>The ball meets the pitch, a pad, the keeper's gloves.</summary>
static class BallSounds
{
    static readonly StruckBody clay = new(
        (96, 0.016, 0.5),
        (168, 0.015, 0.8),
        (285, 0.011, 1),
        (450, 0.008, 1),
        (720, 0.006, 1),
        (1150, 0.004, 0.9)
    );

    static readonly StruckBody foam = new((118, 0.020, 0.5), (210, 0.018, 0.9), (345, 0.013, 1), (560, 0.009, 0.9), (900, 0.006, 0.8));

    static readonly StruckBody palm = new((190, 0.014, 0.7), (365, 0.010, 1), (640, 0.007, 0.9), (1020, 0.005, 0.6), (1600, 0.003, 0.4));

    /// <summary>
    /// Lower than the other bodies and with longer times, 0.045 against 0.016 for the clay's lowest
    /// note: that makes it hollow.
    /// </summary>
    static readonly StruckBody panel = new((88, 0.045, 1), (141, 0.035, 1), (236, 0.026, 0.8), (389, 0.016, 0.6), (655, 0.010, 0.4));

    /// <summary>A hard ball on rolled clay: dull, with a little grit.</summary>
    public static Clip Bounce(int take)
    {
        var dice = new Random(400 + take);
        Clip clip = Clip.OfSeconds(0.4);
        clip.Add(clay.Hit(dice, 0.15, 0.0010, 0.08), 0.001, 0.7);
        clip.Add(dice.Burst(0.05, 500, 3200, 0.0006, 0.006), 0.001, 1.0);
        // The grit enters 2 ms after the blow, at a twentieth of the first burst's gain.
        clip.Add(dice.Burst(0.08, 2500, 7000, 0.004, 0.012), 0.003, 0.05);
        return Finish(clip, stands: 0.03, peak: -9);
    }

    /// <summary>A dull slap, then the straps rustle.</summary>
    public static Clip Pads(int take)
    {
        var dice = new Random(500 + take);
        Clip clip = Clip.OfSeconds(0.45);
        clip.Add(foam.Hit(dice, 0.15, 0.0011, 0.08), 0.001, 0.6);
        clip.Add(dice.Burst(0.07, 300, 2300, 0.0010, 0.012), 0.001, 1.5);
        // Starts 17 ms after the slap and far weaker, so that it is heard as a rustle of its own.
        clip.Add(dice.Burst(0.12, 1800, 6000, 0.010, 0.022), 0.018, 0.05);
        return Finish(clip, stands: 0.03, peak: -6);
    }

    /// <summary>A leather pop, then the air that is squeezed out of the palm.</summary>
    public static Clip Gloves(int take)
    {
        var dice = new Random(600 + take);
        Clip clip = Clip.OfSeconds(0.45);
        clip.Add(palm.Hit(dice, 0.12, 0.0009, 0.08), 0.001, 0.7);
        clip.Add(dice.Burst(0.06, 500, 4200, 0.0007, 0.007), 0.001, 1.1);
        // Lies lower than the pop, 250 to 1400 Hz, and comes 3 ms later.
        clip.Add(dice.Burst(0.10, 250, 1400, 0.003, 0.018), 0.004, 0.35);
        return Finish(clip, stands: 0.05, peak: -6);
    }

    /// <summary>A hollow advert board behind the rope.</summary>
    public static Clip Boards(int take)
    {
        var dice = new Random(650 + take);
        Clip clip = Clip.OfSeconds(0.6);
        clip.Add(panel.Hit(dice, 0.35, 0.0012, 0.08), 0.001);
        clip.Add(dice.Burst(0.05, 400, 3000, 0.0006, 0.007), 0.001, 0.7);
        return Finish(clip, stands: 0.08, peak: -6);
    }

    /// <summary>
    /// The echo goes in first, so that the fade also closes its tail and the peak is set on the
    /// finished mix; the gains above therefore only balance the layers.
    /// </summary>
    static Clip Finish(Clip clip, double stands, double peak) => StadiumEcho.Add(clip, stands).Fade(0, 0.1).PeakAt(peak);
}
