namespace Zorvanta.Tools.Sounds.Synthesis;

/// <summary>Brings clips to their loudness.</summary>
static class Levels
{
    public static double Db(double decibels) => Math.Pow(10, decibels / 20);

    public static Clip Fade(this Clip clip, double inSeconds, double outSeconds) =>
        clip.Shape(t =>
        {
            double atStart = inSeconds > 0 ? t / inSeconds : 1;
            double atEnd = outSeconds > 0 ? (clip.Seconds - t) / outSeconds : 1;
            return Math.Min(1, Math.Min(atStart, atEnd));
        });

    public static Clip PeakAt(this Clip clip, double decibels)
    {
        double peak = Math.Max(clip.Left.Max(Math.Abs), clip.Right.Max(Math.Abs));
        return clip.Shape(_ => Db(decibels) / Math.Max(1e-9, peak));
    }

    /// <summary>Sets the level of the louder parts (the loudest tenth of 50 ms windows), then keeps peaks below the ceiling.</summary>
    public static Clip BodyAt(this Clip clip, double decibels, double ceiling)
    {
        const int window = Clip.Rate / 20;
        double[] powers =
        [
            .. Enumerable.Range(0, Math.Max(1, clip.Length / window)).Select(i => Power(clip, i * window, window)).OrderDescending(),
        ];
        double loud = Math.Sqrt(powers.Take(Math.Max(1, powers.Length / 10)).Average());
        return clip.Shape(_ => Db(decibels) / Math.Max(1e-9, loud)).Limit(ceiling);
    }

    /// <summary>Turns peaks down before they arrive and lets go within 80 ms.</summary>
    public static Clip Limit(this Clip clip, double ceiling)
    {
        const int ahead = Clip.Rate * 3 / 1000;
        const double closing = 0.06;
        const double opening = 1 / (0.08 * Clip.Rate);
        double[] needed = NeededGain(clip, Db(ceiling));
        double[] coming = LowestWithin(ahead, needed, clip.Loops);
        double gain = 1;
        int at = 0;
        return clip.Through(
            (left, right) =>
            {
                gain += (coming[at] - gain) * (coming[at] < gain ? closing : opening);
                float now = (float)Math.Min(gain, needed[at]);
                at = (at + 1) % clip.Length;
                return (left * now, right * now);
            }
        );
    }

    static double Power(Clip clip, int from, int count)
    {
        double sum = 0;
        int to = Math.Min(clip.Length, from + count);
        for (int i = from; i < to; i++)
            sum += clip.Left[i] * clip.Left[i] + clip.Right[i] * clip.Right[i];
        return sum / 2 / (to - from);
    }

    static double[] NeededGain(Clip clip, double top) =>
        [
            .. Enumerable
                .Range(0, clip.Length)
                .Select(i => Math.Min(1, top / Math.Max(1e-9, Math.Max(Math.Abs(clip.Left[i]), Math.Abs(clip.Right[i]))))),
        ];

    /// <summary>For every sample the smallest gain of the next few.</summary>
    static double[] LowestWithin(int ahead, double[] gains, bool loops)
    {
        var lowest = new double[gains.Length];
        var falling = new LinkedList<(int At, double Gain)>();
        for (int i = -ahead; i < gains.Length; i++)
        {
            int next = i + ahead;
            double gain = 1;
            if (next < gains.Length)
                gain = gains[next];
            else if (loops)
                gain = gains[next - gains.Length];
            while (falling.Last?.Value.Gain >= gain)
                falling.RemoveLast();
            falling.AddLast((next, gain));
            while (falling.First!.Value.At < i)
                falling.RemoveFirst();
            if (i >= 0)
                lowest[i] = falling.First.Value.Gain;
        }
        return lowest;
    }
}
