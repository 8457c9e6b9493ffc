namespace Zorvanta.Tools.Sounds.Synthesis;

/// <summary>The open bowl of a stadium: a dull tail out of eight crossed delay lines.</summary>
sealed class StadiumEcho
{
    static readonly double[] lineSeconds = [0.0431, 0.0537, 0.0611, 0.0719, 0.0827, 0.0941, 0.1063, 0.1187];

    readonly double amount;
    readonly double soft;
    readonly double[] keep;
    readonly float[][] lines = [.. lineSeconds.Select(s => new float[(int)(s * Clip.Rate)])];
    readonly int[] place = new int[lineSeconds.Length];
    readonly double[] dulled = new double[lineSeconds.Length];
    readonly double[] tap = new double[lineSeconds.Length];
    readonly Smear[] smearLeft = [new(0.0051), new(0.0077), new(0.0113)];
    readonly Smear[] smearRight = [new(0.0057), new(0.0071), new(0.0119)];

    StadiumEcho(double amount, double ring, double dullHz)
    {
        this.amount = amount;
        keep = [.. lineSeconds.Select(s => Math.Pow(10, -3 * s / ring))];
        soft = 1 - Math.Exp(-2 * Math.PI * dullHz / Clip.Rate);
    }

    /// <param name="amount">Level of the tail against the dry sound.</param>
    /// <param name="ring">Seconds until the tail is 60 dB down.</param>
    public static Clip Add(Clip dry, double amount, double ring = 1.6, double dullHz = 2600) =>
        dry.Through(new StadiumEcho(amount, ring, dullHz).Next);

    (float Left, float Right) Next(float left, float right)
    {
        double sum = 0;
        for (int k = 0; k < lines.Length; k++)
        {
            dulled[k] += soft * (lines[k][place[k]] - dulled[k]);
            tap[k] = dulled[k] * keep[k];
            sum += tap[k];
        }
        double intoLeft = Through(smearLeft, left);
        double intoRight = Through(smearRight, right);
        for (int k = 0; k < lines.Length; k++)
        {
            lines[k][place[k]] = (float)((k % 2 == 0 ? intoLeft : intoRight) + tap[k] - sum / 4);
            place[k] = (place[k] + 1) % lines[k].Length;
        }
        return (
            (float)(left + amount * (tap[0] + tap[2] - tap[4] + tap[6])),
            (float)(right + amount * (tap[1] - tap[3] + tap[5] + tap[7]))
        );
    }

    static double Through(Smear[] smears, double x)
    {
        foreach (Smear smear in smears)
            x = smear.Next(x);
        return x;
    }

    /// <summary>Spreads a click over a few milliseconds without colouring it, so that a bat hit does not rattle.</summary>
    sealed class Smear(double seconds)
    {
        readonly double[] line = new double[(int)(seconds * Clip.Rate)];
        int place;

        public double Next(double x)
        {
            double late = line[place];
            double into = x + 0.62 * late;
            line[place] = into;
            place = (place + 1) % line.Length;
            return late - 0.62 * into;
        }
    }
}
