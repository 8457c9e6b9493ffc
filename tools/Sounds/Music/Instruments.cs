/*
 * Makes single notes as mono samples. Pluck runs noise round a delay line and Pipe adds up sines,
 * while Brass, Bass, Stab and Pad shape the saws and moving filter of Saws. Where a length is
 * passed in, each method adds its own tail, so the sound outlasts the seconds asked for and the
 * fade falls behind the held note.
 */
using Zorvanta.Tools.Sounds.Synthesis;

namespace Zorvanta.Tools.Sounds.Music;

/// <summary>One note each.</summary>
static class Instruments
{
    /// <summary>A one-stringed folk lute: noise circling in a string that loses its treble first.</summary>
    public static float[] Pluck(Random dice, double hz, double seconds)
    {
        var sound = new float[(int)((seconds + 0.35) * Clip.Rate)];
        double period = Clip.Rate / hz - 0.5; // the averaging below adds half a sample
        // The string is a whole number of samples, and the fraction left over is made up in the
        // loop. At 440 Hz the period is 99.73, so 99 samples and 0.73. The pitch must stay under
        // about 29 kHz, or the wire has no samples.
        var wire = new double[(int)period];
        double fraction = period - wire.Length;
        // Loss per trip round the string: after hz * 0.9 trips, which is 0.9 s at any pitch, the
        // level is down to a thousandth.
        double keep = Math.Pow(0.001, 1 / (hz * 0.9));
        Filter pick = Filter.LowPass(6500);
        for (int i = 0; i < wire.Length; i++)
            wire[i] = pick.Next((float)dice.Spread());

        double earlier = 0;
        double last = 0;
        for (int i = 0, at = 0; i < sound.Length; i++, at = (at + 1) % wire.Length)
        {
            // Blends with the sample before it to delay by the fraction, without which high notes
            // would be audibly out of tune. The old value must be saved in earlier before the wire
            // is overwritten.
            double now = wire[at] * (1 - fraction) + earlier * fraction;
            earlier = wire[at];
            // Averaging two neighbours hardly touches slow waves but weakens fast ones on each
            // trip, so the treble dies first.
            wire[at] = keep * 0.5 * (now + last);
            last = now;
            double left = seconds + 0.35 - (double)i / Clip.Rate;
            sound[i] = (float)(now * Math.Clamp(left / 0.3, 0, 1));
        }
        return Filter.Bell(2100, 5, 1.2).Run(sound);
    }

    /// <summary>A section of three slightly mistuned players: the tone opens as they blow, vibrato comes late.</summary>
    public static float[] Brass(Random dice, double hz, double seconds) =>
        Saws(
            dice,
            hz,
            seconds + 0.08,
            [0.9965, 1, 1.0042],
            cutoff: t => 500 + 3600 * Math.Min(1, t / 0.07) * (0.65 + 0.35 * Math.Exp(-t / 0.25)),
            attack: 0.025,
            release: 0.08,
            vibrato: t => 1 + 0.0045 * Math.Clamp((t - 0.18) / 0.2, 0, 1) * Math.Sin(2 * Math.PI * 5.4 * t)
        );

    /// <summary>A school recorder: nearly a pure tone, with breath at its start.</summary>
    public static float[] Pipe(Random dice, double hz, double seconds)
    {
        var sound = new float[(int)((seconds + 0.05) * Clip.Rate)];
        Filter breath = Filter.BandPass(hz * 2, 2);
        double phase = 0;
        for (int i = 0; i < sound.Length; i++)
        {
            double t = (double)i / Clip.Rate;
            // The note starts 2 % flat and slides up within some hundredths of a second, with a
            // slight vibrato on top.
            phase += 2 * Math.PI * hz * (1 - 0.02 * Math.Exp(-t / 0.02) + 0.002 * Math.Sin(2 * Math.PI * 4.8 * t)) / Clip.Rate;
            double tone = Math.Sin(phase) + 0.10 * Math.Sin(2 * phase) + 0.16 * Math.Sin(3 * phase) + 0.03 * Math.Sin(5 * phase);
            double level = Math.Min(1, t / 0.02) * Math.Min(1, (seconds + 0.05 - t) / 0.05);
            // The share of breath falls from 0.62 at the start to 0.12 in the held note.
            sound[i] = (float)(level * (0.7 * tone + (0.12 + 0.5 * Math.Exp(-t / 0.03)) * breath.Next((float)dice.Spread())));
        }
        return sound;
    }

    public static float[] Bass(Random dice, double hz, double seconds)
    {
        // Lengthened first, so that both the saws and the sine below fade in the added 0.03 s.
        seconds += 0.03;
        float[] sound = Saws(dice, hz, seconds, [1, 1.003], t => 180 + 1300 * Math.Exp(-t / 0.07), attack: 0.003, release: 0.03);
        for (int i = 0; i < sound.Length; i++)
        {
            double t = (double)i / Clip.Rate;
            double level = Math.Min(1, t / 0.004) * Math.Min(1, (seconds - t) / 0.03);
            // The level is for the sine only, since Saws has already faded its own part.
            sound[i] = (float)(0.6 * sound[i] + 0.55 * Math.Sin(2 * Math.PI * hz * t) * level);
        }
        return sound;
    }

    public static float[] Stab(Random dice, double hz) =>
        Saws(dice, hz, 0.22, [0.994, 0.998, 1.003, 1.007], t => 700 + 5200 * Math.Exp(-t / 0.06), attack: 0.002, release: 0.09);

    public static float[] Pad(Random dice, double hz, double seconds) =>
        Saws(dice, hz, seconds + 0.25, [0.993, 0.998, 1.002, 1.006], t => 900 + 900 * Math.Min(1, t / 1.2), attack: 0.08, release: 0.25);

    /// <summary>Several saws, a little apart in tuning, through a filter that moves.</summary>
    static float[] Saws(
        Random dice,
        double hz,
        double seconds,
        double[] tuning,
        Func<double, double> cutoff,
        double attack,
        double release,
        Func<double, double>? vibrato = null
    )
    {
        var sound = new float[(int)(seconds * Clip.Rate)];
        // Random starting points keep the saws from jumping together at the start of each note.
        double[] phase = [.. tuning.Select(_ => dice.NextDouble())];
        double low = 0;
        double band = 0;
        double follow = 0;
        double bend = 1;
        for (int i = 0; i < sound.Length; i++)
        {
            double t = (double)i / Clip.Rate;
            double sum = 0;
            // Moving the filter and pitch every 32 samples, about 0.7 ms, saves work. Sample 0 is
            // included, so both are set before their first use.
            if (i % 32 == 0)
            {
                // The cap of 7000 Hz keeps this simple filter stable, as it can blow up when its
                // cutoff nears a sixth of the sample rate.
                follow = 2 * Math.Sin(Math.PI * Math.Min(cutoff(t), 7000) / Clip.Rate);
                bend = vibrato?.Invoke(t) ?? 1;
            }
            for (int k = 0; k < phase.Length; k++)
            {
                double step = hz * tuning[k] * bend / Clip.Rate;
                phase[k] = (phase[k] + step) % 1;
                sum += 2 * phase[k] - 1 - Corner(phase[k], step);
            }
            // Moves the filter on by a sample: its lows are what is heard.
            low += follow * band;
            // Uses the low just moved above, so the two lines must keep their order. Dividing by
            // the root of the count keeps the loudness alike for 2 or 4 saws.
            band += follow * (sum / Math.Sqrt(phase.Length) - low - 1.1 * band);
            sound[i] = (float)(low * Math.Min(1, t / attack) * Math.Min(1, (seconds - t) / release));
        }
        return sound;
    }

    /// <summary>Rounds the saw's jump over two samples, so that high notes have no false tones.</summary>
    static double Corner(double phase, double step)
    {
        // Just after the jump the correction runs from -1 to 0, and just before it from 0 to 1. At
        // phase 0 the plain saw gives -1, and taking away -1 leaves 0, the middle of the jump.
        if (phase < step)
            return 2 * (phase / step) - Math.Pow(phase / step, 2) - 1;
        double before = (phase - 1) / step;
        return before > -1 ? before * before + 2 * before + 1 : 0;
    }
}
