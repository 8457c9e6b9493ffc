using System.Numerics;
using Zorvanta.Tools.Sounds.Synthesis;

namespace Zorvanta.Tools.Sounds.Commentary;

/// <summary>
/// Turns the spectrum and pitch that hts_engine predicts into sound. Its own synthesis pulses like a buzzer; here every
/// pulse is a mix of tone (low) and breath (high), softly smeared, slightly irregular: much closer to a throat.
/// </summary>
sealed class Vocoder
{
    const int Size = 2048;
    const int Order = 45;
    const double ModelRate = 32000;
    const double FrameSeconds = 0.005;
    const double Hiss = 0.85;
    readonly Complex[][] warp = new Complex[Size / 2][]; // per frequency: e^(-j m b), m = 0..44
    readonly double[] breath = new double[Size / 2];
    readonly double[] smear = new double[Size / 2];

    /// <param name="tract">0.45 is the speaker as recorded (a woman); 0.52 lengthens the vocal tract to a man's.</param>
    public Vocoder(double tract)
    {
        double delay = 0;
        for (int k = 0; k < Size / 2; k++)
        {
            double hz = (double)k * Clip.Rate / Size;
            double w = 2 * Math.PI * Math.Min(hz, ModelRate / 2) / ModelRate;
            double b = w + 2 * Math.Atan(tract * Math.Sin(w) / (1 - tract * Math.Cos(w)));
            warp[k] = Enumerable.Range(0, Order).Select(m => Complex.FromPolarCoordinates(1, -m * b)).ToArray();
            breath[k] = Math.Clamp((hz - 1800) / 7500, 0.02, 0.85);
            delay += 0.0004 * Math.Exp(-hz / 2500) * 2 * Math.PI * Clip.Rate / Size; // low notes of each pulse come a little later
            smear[k] = delay;
        }
    }

    /// <param name="spectrum">Frames of 45 mel-cepstral numbers.</param>
    /// <param name="pitch">Hz per frame, 0 where there is no voice.</param>
    /// <param name="stretch">How long each frame lasts (1 = as predicted).</param>
    /// <param name="effort">Decibels that a raised voice gains at 1.5 to 5 kHz; s and t stay as they are.</param>
    public float[] Speak(float[][] spectrum, double[] pitch, double[] stretch, double effort, int seed)
    {
        double[] raised = Enumerable.Range(0, Size / 2).Select(k => Effort((double)k * Clip.Rate / Size, effort)).ToArray();
        var dice = new Random(seed);
        var sound = new float[(int)((stretch.Sum() * FrameSeconds + 0.1) * Clip.Rate)];
        double[] ends = new double[stretch.Length];
        for (int i = 0; i < ends.Length; i++)
            ends[i] = (i > 0 ? ends[i - 1] : 0) + stretch[i] * FrameSeconds;
        double time = 0;
        int frame = 0;
        while (true)
        {
            while (frame < ends.Length && ends[frame] <= time)
                frame++;
            if (frame >= ends.Length)
                return sound;
            bool voiced = pitch[frame] > 0;
            double part = Math.Clamp(1 - (ends[frame] - time) / (stretch[frame] * FrameSeconds), 0, 1);
            int next = Math.Min(frame + 1, ends.Length - 1);
            double hz = voiced && pitch[next] > 0 ? pitch[frame] * (1 - part) + pitch[next] * part : pitch[frame];
            double period = voiced ? (1 + 0.006 * dice.Bell()) / hz : FrameSeconds;
            Pulse(
                sound,
                time,
                period,
                voiced,
                spectrum[frame],
                spectrum[next],
                part,
                (voiced ? 1 : Hiss) * (1 + 0.03 * dice.Bell()),
                raised,
                dice
            );
            time += period;
        }
    }

    static double Effort(double hz, double decibels) =>
        Levels.Db(decibels * Math.Clamp((hz - 700) / 1100, 0, 1) * Math.Clamp((8000 - hz) / 3000, 0, 1));

    void Pulse(
        float[] sound,
        double time,
        double period,
        bool voiced,
        float[] now,
        float[] next,
        double part,
        double gain,
        double[] raised,
        Random dice
    )
    {
        int length = (int)(period * Clip.Rate);
        var air = new Complex[Size];
        for (int i = 0; i < length; i++)
            air[i] = dice.Bell();
        Fft.Run(air);
        double tone = Math.Sqrt(length);
        double exact = time * Clip.Rate;
        double rest = exact - Math.Floor(exact);
        var shape = new Complex[Size];
        for (int k = 1; k < Size / 2; k++)
        {
            Complex log = 0;
            for (int m = 0; m < Order; m++)
                log += (now[m] * (1 - part) + next[m] * part) * warp[k][m];
            Complex push = air[k];
            if (voiced)
                push =
                    push * breath[k]
                    + Complex.FromPolarCoordinates(tone * Math.Sqrt(1 - breath[k] * breath[k]), -smear[k] - 2 * Math.PI * k * rest / Size);
            shape[k] = Complex.Exp(log) * push * (voiced ? raised[k] : 1);
            double hz = (double)k * Clip.Rate / Size;
            if (hz > 14500)
                shape[k] *= Math.Max(0, 1 - (hz - 14500) / 1500);
        }
        Fft.Run(shape, back: true);
        int start = (int)exact;
        for (int i = 0; i < Size && start + i < sound.Length; i++)
            sound[start + i] += (float)(gain * shape[i].Real * 2 / Size);
    }
}
