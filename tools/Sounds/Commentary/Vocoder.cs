using System.Numerics;
using Zorvanta.Tools.Sounds.Synthesis;

namespace Zorvanta.Tools.Sounds.Commentary;

/// <summary>
/// Turns the spectrum and pitch that hts_engine predicts into sound. Its own synthesis pulses like a buzzer; here every
/// pulse is a mix of tone (low) and breath (high), softly smeared, slightly irregular: much closer to a throat.
/// </summary>
sealed class Vocoder
{
    const int PulseSamples = 2048;
    const int Frequencies = PulseSamples / 2;

    // What the voice was recorded with: samples a second, the length of its frames, and the numbers that describe a frame.
    const double VoiceRate = 32000;
    const double FrameSeconds = 0.005;
    const int NumbersOfFrame = 45;

    // How loud s and t are beside the vowels.
    const double Hiss = 0.85;

    // For each frequency, what each number of a frame adds there.
    readonly Complex[][] warp = new Complex[Frequencies][];

    // For each frequency, the share of breath in a voiced pulse.
    readonly double[] breath = new double[Frequencies];

    // For each frequency, the phase by which it comes late.
    readonly double[] smear = new double[Frequencies];

    /// <param name="tract">0.45 is the speaker as recorded (a woman); 0.52 lengthens the vocal tract to a man's.</param>
    public Vocoder(double tract)
    {
        double delay = 0;
        for (int k = 0; k < Frequencies; k++)
        {
            double hz = Hz(k);
            double turn = 2 * Math.PI * Math.Min(hz, VoiceRate / 2) / VoiceRate;
            double heard = turn + 2 * Math.Atan(tract * Math.Sin(turn) / (1 - tract * Math.Cos(turn)));
            warp[k] = [.. Enumerable.Range(0, NumbersOfFrame).Select(i => Complex.FromPolarCoordinates(1, -i * heard))];
            breath[k] = Math.Clamp((hz - 1800) / 7500, 0.02, 0.85);
            delay += 0.0004 * Math.Exp(-hz / 2500) * 2 * Math.PI * Clip.Rate / PulseSamples; // low notes of each pulse come a little later
            smear[k] = delay;
        }
    }

    /// <param name="spectrum">Frames of 45 mel-cepstral numbers.</param>
    /// <param name="pitch">Hz per frame, 0 where there is no voice.</param>
    /// <param name="stretch">How long each frame lasts (1 = as predicted).</param>
    /// <param name="effort">Decibels that a raised voice gains at 1.5 to 5 kHz; s and t stay as they are.</param>
    public float[] Speak(float[][] spectrum, double[] pitch, double[] stretch, double effort, int seed)
    {
        double[] raised = [.. Enumerable.Range(0, Frequencies).Select(k => Effort(Hz(k), effort))];
        var dice = new Random(seed);
        var sound = new float[(int)((stretch.Sum() * FrameSeconds + 0.1) * Clip.Rate)];
        double[] ends = Ends(stretch);
        double time = 0;
        int frame = 0;
        while (true)
        {
            while (frame < ends.Length && ends[frame] <= time)
                frame++;
            if (frame >= ends.Length)
                return sound;
            int next = Math.Min(frame + 1, ends.Length - 1);
            double towardsNext = Math.Clamp(1 - (ends[frame] - time) / (stretch[frame] * FrameSeconds), 0, 1);
            bool isVoiced = pitch[frame] > 0;
            double seconds = FrameSeconds;
            if (isVoiced)
            {
                double hz = pitch[next] > 0 ? pitch[frame] * (1 - towardsNext) + pitch[next] * towardsNext : pitch[frame];
                seconds = (1 + 0.006 * dice.Bell()) / hz;
            }
            double gain = (isVoiced ? 1 : Hiss) * (1 + 0.03 * dice.Bell());
            Complex[] pulse = Air((int)(seconds * Clip.Rate), dice);
            if (isVoiced)
                AddTone(pulse, seconds, time);
            Shape(pulse, spectrum[frame], spectrum[next], towardsNext, isVoiced ? raised : null);
            Fft.Run(pulse, back: true);
            Add(sound, time, pulse, gain);
            time += seconds;
        }
    }

    static double Hz(int frequency) => (double)frequency * Clip.Rate / PulseSamples;

    static double Effort(double hz, double decibels) =>
        Levels.Db(decibels * Math.Clamp((hz - 700) / 1100, 0, 1) * Math.Clamp((8000 - hz) / 3000, 0, 1));

    /// <summary>The second at which each frame is over.</summary>
    static double[] Ends(double[] stretch)
    {
        double[] ends = new double[stretch.Length];
        double end = 0;
        for (int i = 0; i < ends.Length; i++)
        {
            end += stretch[i] * FrameSeconds;
            ends[i] = end;
        }
        return ends;
    }

    /// <summary>The frequencies of so many samples of noise.</summary>
    static Complex[] Air(int samples, Random dice)
    {
        var air = new Complex[PulseSamples];
        for (int i = 0; i < samples; i++)
            air[i] = dice.Bell();
        Fft.Run(air);
        return air;
    }

    /// <summary>Leaves only the breath of the air, and adds a beat of the vocal folds.</summary>
    void AddTone(Complex[] air, double seconds, double time)
    {
        double loudness = Math.Sqrt((int)(seconds * Clip.Rate));
        double start = time * Clip.Rate;
        double betweenSamples = start - Math.Floor(start);
        for (int k = 1; k < Frequencies; k++)
        {
            double tone = loudness * Math.Sqrt(1 - breath[k] * breath[k]);
            double phase = -smear[k] - 2 * Math.PI * k * betweenSamples / PulseSamples;
            air[k] = air[k] * breath[k] + Complex.FromPolarCoordinates(tone, phase);
        }
    }

    /// <summary>Sends a pulse through the mouth, which is on its way from one frame's shape to the next one's.</summary>
    void Shape(Complex[] pulse, float[] now, float[] next, double towardsNext, double[]? raised)
    {
        pulse[0] = 0;
        for (int k = 1; k < Frequencies; k++)
        {
            Complex mouth = 0;
            for (int i = 0; i < NumbersOfFrame; i++)
                mouth += (now[i] * (1 - towardsNext) + next[i] * towardsNext) * warp[k][i];
            double aboveVoice = Math.Clamp((Hz(k) - 14500) / 1500, 0, 1); // there the model has nothing to say
            pulse[k] = Complex.Exp(mouth) * pulse[k] * (raised?[k] ?? 1) * (1 - aboveVoice);
        }
        Array.Clear(pulse, Frequencies, PulseSamples - Frequencies);
    }

    static void Add(float[] sound, double time, Complex[] pulse, double gain)
    {
        int start = (int)(time * Clip.Rate);
        for (int i = 0; i < PulseSamples && start + i < sound.Length; i++)
            sound[start + i] += (float)(gain * pulse[i].Real * 2 / PulseSamples);
    }
}
