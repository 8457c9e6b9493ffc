/*
 * Makes single drum strokes as mono samples at Clip.Rate, which the caller places, pans and
 * scales. Most strokes join a pitched body, from Skin or a struck body, with a burst of noise for
 * the stick or wires, while claps, hats and crashes are noise alone. Mix joins two layers by
 * writing into the first, so that one must be a fresh array that nobody else holds.
 */
using Zorvanta.Tools.Sounds.Synthesis;

namespace Zorvanta.Tools.Sounds.Music;

/// <summary>One stroke each.</summary>
static class Drums
{
    static readonly StruckBody tightSkin = new(
        (338, 0.030, 0.8),
        (540, 0.022, 1),
        (725, 0.018, 0.8),
        (1090, 0.012, 0.6),
        (1610, 0.008, 0.4)
    );

    public static float[] Kick(Random dice) =>
        Mix(Skin(0.32, 48, bend: 110, bendSeconds: 0.022, ring: 0.11, gain: 1), dice.Burst(0.02, 1500, 7000, 0.0003, 0.003), 0.5);

    /// <summary>Left side of the dhol: a big bent skin, struck with a curved stick.</summary>
    public static float[] Dhol(Random dice) =>
        Mix(Skin(0.35, 78, bend: 46, bendSeconds: 0.045, ring: 0.10, gain: 0.9), dice.Burst(0.05, 200, 1800, 0.0006, 0.010), 0.55);

    /// <summary>Right side of the dhol: tight, hit with a thin cane.</summary>
    public static float[] Tak(Random dice) =>
        Mix(tightSkin.Hit(dice, 0.18, 0.0004, 0.01), dice.Burst(0.05, 2200, 9500, 0.0003, 0.008), 0.9);

    /// <summary>A marching drum: a short skin over rattling wires.</summary>
    public static float[] Snare(Random dice) =>
        Mix(Skin(0.22, 185, bend: 60, bendSeconds: 0.015, ring: 0.035, gain: 0.55), dice.Burst(0.2, 1400, 9000, 0.0004, 0.045), 0.9);

    public static float[] Clap(Random dice)
    {
        var sound = new float[(int)(0.25 * Clip.Rate)];
        // Four strokes within 27 ms are heard as one clap of several hands. Only the last passes
        // the 0.02 test and gets the larger final value. The buffer is not checked: a burst longer
        // than about 0.223 s would run past its end.
        foreach (double at in (double[])[0, 0.009, 0.019, 0.027])
        {
            float[] hands = dice.Burst(0.2, 750, 6500, 0.0004, at > 0.02 ? 0.045 : 0.005);
            for (int i = 0; i < hands.Length; i++)
                sound[i + (int)(at * Clip.Rate)] += hands[i];
        }
        return sound;
    }

    public static float[] Hat(Random dice) => dice.Burst(0.09, 7000, 15000, 0.0003, 0.016);

    /// <summary>
    /// The longer burst stands first, because Mix keeps the length of its first layer.
    /// </summary>
    public static float[] Crash(Random dice) => Mix(dice.Burst(2.2, 3500, 14000, 0.002, 0.5), dice.Burst(1.2, 900, 4000, 0.002, 0.2), 0.5);

    /// <summary>A skin whose note falls by the bend to its rest.</summary>
    static float[] Skin(double seconds, double hz, double bend, double bendSeconds, double ring, double gain)
    {
        var sound = new float[(int)(seconds * Clip.Rate)];
        double phase = 0;
        for (int i = 0; i < sound.Length; i++)
        {
            double t = (double)i / Clip.Rate;
            // Adds up the phase sample by sample, so the falling pitch leaves no jumps in the
            // wave. The kick starts at 48 + 110 = 158 Hz and is down to about 88 Hz after 0.022 s.
            phase += 2 * Math.PI * (hz + bend * Math.Exp(-t / bendSeconds)) / Clip.Rate;
            // Ramps of 0.8 ms at the start and 20 ms at the end keep the cut edges from clicking.
            double level = gain * Math.Min(1, t / 0.0008) * Math.Exp(-t / ring) * Math.Min(1, (seconds - t) / 0.02);
            sound[i] = (float)(level * Math.Sin(phase));
        }
        return sound;
    }

    static float[] Mix(float[] a, float[] b, double gain)
    {
        for (int i = 0; i < Math.Min(a.Length, b.Length); i++)
            a[i] += (float)gain * b[i];
        return a;
    }
}
