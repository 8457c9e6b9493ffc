using Zorvanta.Tools.Sounds.Synthesis;

namespace Zorvanta.Tools.Sounds.Crowd;

/// <summary>One spectator: a pulsing throat behind four formants. Cheap enough for thousands.</summary>
sealed class Voice
{
    const int Formants = 4;
    const int SamplesBetweenMoves = 64;

    /// <summary>The first three formants of a man, by <see cref="Vowel"/>; the fourth hardly moves.</summary>
    static readonly double[][] vowelHz =
    [
        [730, 1090, 2440, 3500],
        [570, 840, 2410, 3500],
        [530, 1840, 2480, 3500],
        [300, 2250, 2950, 3500],
        [320, 870, 2240, 3500],
        [640, 1190, 2390, 3500],
    ];

    static readonly double[] strength = [1, -0.7, 0.42, -0.3];

    readonly Random dice;

    // How much higher than a man's the formants lie: a smaller throat.
    readonly double tract;

    // Each formant rings: its next sample is a * air + b * (its last one) + c * (the one before that).
    readonly double[] a = new double[Formants];
    readonly double[] b = new double[Formants];
    readonly double[] c = new double[Formants];
    readonly double[] last = new double[Formants];
    readonly double[] beforeLast = new double[Formants];

    // How far the vocal folds are in their cycle, from 0 to 1.
    double phase;

    /// <summary>A man, a woman or a child, as they sit in the stands.</summary>
    public Voice(Random dice)
    {
        this.dice = dice;
        (Pitch, tract) = dice.NextDouble() switch
        {
            < 0.62 => (dice.Between(95, 150), dice.Between(0.95, 1.05)),
            < 0.92 => (dice.Between(180, 250), dice.Between(1.12, 1.2)),
            _ => (dice.Between(260, 340), dice.Between(1.25, 1.4)),
        };
    }

    /// <summary>In Hz, when talking.</summary>
    public double Pitch { get; }

    /// <summary>Adds the phrase to the buffer, which goes round like a loop.</summary>
    public void Speak(float[] into, double atSeconds, Phrase phrase)
    {
        int start = (int)(atSeconds * Clip.Rate);
        int length = (int)(phrase.Seconds * Clip.Rate);
        double step = 0;
        double level = 0;
        double jitter = 0;
        double before = 0;
        double direct = 0;
        for (int i = 0; i < length; i++)
        {
            double t = (double)i / Clip.Rate;
            if (i % SamplesBetweenMoves == 0)
            {
                jitter = 0.9 * jitter + 0.006 * dice.Bell();
                step = phrase.Pitch(t) * (1 + jitter) / Clip.Rate;
                Shape(phrase.Mouth(t), phrase.Jaw);
            }
            level += (phrase.Loudness(t) - level) * 0.004;
            phase = (phase + step) % 1;

            double open = phase / 0.62;
            double air = open < 1 ? 2 * open - 3 * open * open : 0; // the slope of the flow through the vocal folds
            air += phrase.Breath * dice.Spread() * (open < 1 ? 1 : 0.3);
            (air, before) = (air + 7 * phrase.Effort * (air - before), air);
            direct += 0.3 * (air - direct);
            into[(start + i) % into.Length] += (float)(level * (Resonate(air) + 0.03 * direct));
        }
    }

    void Shape((Vowel From, Vowel To, double Share) mouth, double jaw)
    {
        for (int f = 0; f < Formants; f++)
        {
            double hz = double.Lerp(vowelHz[(int)mouth.From][f], vowelHz[(int)mouth.To][f], mouth.Share) * (f == 0 ? jaw : 1);
            double width = 90 + 50 * f + hz * 0.05;
            double ring = Math.Exp(-Math.PI * width / Clip.Rate);
            double turn = 2 * Math.PI * hz * tract / Clip.Rate;
            c[f] = -ring * ring;
            b[f] = 2 * ring * Math.Cos(turn);
            a[f] = (1 - ring) * Math.Sqrt(1 - 2 * ring * Math.Cos(2 * turn) + ring * ring);
        }
    }

    double Resonate(double air)
    {
        double sum = 0;
        for (int f = 0; f < Formants; f++)
        {
            double next = a[f] * air + b[f] * last[f] + c[f] * beforeLast[f];
            (beforeLast[f], last[f]) = (last[f], next);
            sum += strength[f] * next;
        }
        return sum;
    }
}
