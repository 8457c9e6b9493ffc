namespace Zorvanta.Tools.Sounds.Synthesis;

/// <summary>A second-order filter in the usual shapes.</summary>
sealed class Filter
{
    readonly double b0;
    readonly double b1;
    readonly double b2;
    readonly double a1;
    readonly double a2;
    double x1;
    double x2;
    double y1;
    double y2;

    Filter(double b0, double b1, double b2, double a0, double a1, double a2) =>
        (this.b0, this.b1, this.b2, this.a1, this.a2) = (b0 / a0, b1 / a0, b2 / a0, a1 / a0, a2 / a0);

    public static Filter LowPass(double hz, double q = 0.707)
    {
        var (c, a) = Turn(hz, q);
        return new Filter((1 - c) / 2, 1 - c, (1 - c) / 2, 1 + a, -2 * c, 1 - a);
    }

    public static Filter HighPass(double hz, double q = 0.707)
    {
        var (c, a) = Turn(hz, q);
        return new Filter((1 + c) / 2, -(1 + c), (1 + c) / 2, 1 + a, -2 * c, 1 - a);
    }

    public static Filter BandPass(double hz, double q)
    {
        var (c, a) = Turn(hz, q);
        return new Filter(a, 0, -a, 1 + a, -2 * c, 1 - a);
    }

    /// <summary>Lifts or lowers what lies around the frequency.</summary>
    public static Filter Bell(double hz, double decibels, double q = 1)
    {
        var (c, a) = Turn(hz, q);
        double g = Math.Pow(10, decibels / 40);
        return new Filter(1 + a * g, -2 * c, 1 - a * g, 1 + a / g, -2 * c, 1 - a / g);
    }

    /// <summary>Lifts or lowers everything above the frequency.</summary>
    public static Filter HighShelf(double hz, double decibels)
    {
        var (c, a) = Turn(hz, 0.707);
        double g = Math.Pow(10, decibels / 40);
        double s = 2 * Math.Sqrt(g) * a;
        return new Filter(
            g * (g + 1 + (g - 1) * c + s),
            -2 * g * (g - 1 + (g + 1) * c),
            g * (g + 1 + (g - 1) * c - s),
            g + 1 - (g - 1) * c + s,
            2 * (g - 1 - (g + 1) * c),
            g + 1 - (g - 1) * c - s
        );
    }

    public float Next(float x)
    {
        double y = b0 * x + b1 * x1 + b2 * x2 - a1 * y1 - a2 * y2;
        x2 = x1;
        x1 = x;
        y2 = y1;
        y1 = y;
        return (float)y;
    }

    public float[] Run(float[] sound)
    {
        for (int i = 0; i < sound.Length; i++)
            sound[i] = Next(sound[i]);
        return sound;
    }

    static (double Cosine, double Alpha) Turn(double hz, double q)
    {
        double w = 2 * Math.PI * Math.Min(hz, Clip.Rate * 0.49) / Clip.Rate;
        return (Math.Cos(w), Math.Sin(w) / (2 * q));
    }
}
