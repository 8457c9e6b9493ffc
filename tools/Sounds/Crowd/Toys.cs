/*
 * Builds one whistle or one horn note sample by sample as a float array, which Songs and Seaside
 * mix into their clips. Both methods add up a phase step by step, so the pitch can glide without a
 * jump in the wave. Chance comes from the caller's Random, so its seed and the order of calls
 * decide the result.
 */
using Zorvanta.Tools.Sounds.Synthesis;

namespace Zorvanta.Tools.Sounds.Crowd;

/// <summary>What spectators bring along: fingers to whistle on, and horns.</summary>
static class Toys
{
    /// <summary>Two fingers in the mouth: a strong tone that jumps up and falls, over a narrow hiss.</summary>
    public static float[] Whistle(Random dice)
    {
        double seconds = dice.Between(0.55, 0.9);
        double turn = dice.Between(0.3, 0.5);
        double low = dice.Between(1350, 1700);
        double high = dice.Between(2300, 2900);
        var sound = new float[(int)(seconds * Clip.Rate)];
        Filter hiss = Filter.BandPass((low + high) / 2, 3);
        double phase = 0;
        double wander = 0;
        for (int i = 0; i < sound.Length; i++)
        {
            double t = (double)i / sound.Length;
            // Climbs from 0 to 1 at the turn, then falls back: with turn 0.4, t = 0.2 gives 0.25
            // and t = 0.7 about 0.62.
            double bend = t < turn ? Math.Pow(t / turn, 2) : Math.Pow((1 - t) / (1 - turn), 0.7);
            wander = 0.995 * wander + 0.0007 * dice.Bell();
            phase += 2 * Math.PI * double.Lerp(low, high, bend) * (1 + wander) / Clip.Rate;
            double tone = Math.Sin(phase) + 0.12 * Math.Sin(2 * phase) + 0.05 * Math.Sin(3 * phase);
            double level = Math.Min(1, t * 25) * Math.Min(1, (1 - t) * 9);
            sound[i] = (float)(level * (tone + 0.35 * hiss.Next((float)dice.Spread())));
        }
        return sound;
    }

    /// <summary>A plastic stadium horn: buzzing lips in a metre of tube, never quite in tune.</summary>
    public static float[] Horn(Random dice, double seconds)
    {
        double hz = 233 * (1 + 0.03 * dice.Spread());
        double phase = 0;
        double wander = 0;
        var sound = new float[(int)(seconds * Clip.Rate)];
        Filter bell = Filter.Bell(900, 13, 0.9);
        Filter far = Filter.LowPass(3000);
        for (int i = 0; i < sound.Length; i++)
        {
            double t = (double)i / Clip.Rate;
            wander = 0.9995 * wander + 0.0002 * dice.Bell();
            double scoop = 1 - 0.06 * Math.Exp(-t / 0.05);
            phase += 2 * Math.PI * hz * scoop * (1 + wander) / Clip.Rate;
            // The 0.9 makes the buzz lopsided, which adds even overtones; the result runs from
            // about -1.34 to 0.6.
            double lips = Math.Tanh(2.6 * Math.Sin(phase) + 0.9) - 0.4;
            // Both ramps overlap in notes under 0.15 s, so a note of 0.144 s peaks just below full
            // level.
            double level = Math.Min(1, t / 0.06) * Math.Min(1, (seconds - t) / 0.09);
            sound[i] = far.Next(bell.Next((float)(0.5 * lips * level)));
        }
        return sound;
    }
}
