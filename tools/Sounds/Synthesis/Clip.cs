namespace Zorvanta.Tools.Sounds.Synthesis;

/// <summary>A stereo sound in memory. What is written past the end of a loop goes on at its start.</summary>
sealed class Clip(int length, bool loops = false)
{
    public const int Rate = 44100;

    public readonly float[] Left = new float[length];
    public readonly float[] Right = new float[length];
    public readonly bool Loops = loops;

    public int Length => Left.Length;
    public double Seconds => (double)Length / Rate;

    public static Clip OfSeconds(double seconds) => new((int)(seconds * Rate));

    public static Clip LoopOfSeconds(double seconds) => new((int)(seconds * Rate), loops: true);

    /// <summary>Mixes a mono sound in. Pan runs from -1 (left) to 1 (right).</summary>
    public void Add(float[] mono, double atSeconds = 0, double gain = 1, double pan = 0)
    {
        float left = (float)(gain * Math.Cos((pan + 1) * Math.PI / 4));
        float right = (float)(gain * Math.Sin((pan + 1) * Math.PI / 4));
        int start = (int)(atSeconds * Rate);
        for (int i = 0; i < mono.Length; i++)
        {
            int at = Loops ? Wrap(start + i) : start + i;
            if (at < 0)
                continue;
            if (at >= Length)
                break;
            Left[at] += mono[i] * left;
            Right[at] += mono[i] * right;
        }
    }

    public void Add(Clip other, double atSeconds = 0, double gain = 1)
    {
        int start = (int)(atSeconds * Rate);
        for (int i = 0; i < other.Length; i++)
        {
            int at = Loops ? Wrap(start + i) : start + i;
            if (at >= Length)
                break;
            Left[at] += (float)gain * other.Left[i];
            Right[at] += (float)gain * other.Right[i];
        }
    }

    public Clip Shape(Func<double, double> gainAtSecond)
    {
        for (int i = 0; i < Length; i++)
        {
            float gain = (float)gainAtSecond((double)i / Rate);
            Left[i] *= gain;
            Right[i] *= gain;
        }
        return this;
    }

    /// <summary>
    /// Sends every sample through something that remembers, such as a filter or an echo.
    /// It hears a loop once before it counts: what rings on at the end is then there at the start, and the seam stays smooth.
    /// </summary>
    public Clip Through(Func<float, float, (float Left, float Right)> step)
    {
        for (int i = 0; Loops && i < Length; i++)
            step(Left[i], Right[i]);
        for (int i = 0; i < Length; i++)
            (Left[i], Right[i]) = step(Left[i], Right[i]);
        return this;
    }

    public Clip Through(Func<Filter> filter)
    {
        Filter left = filter();
        Filter right = filter();
        return Through((l, r) => (left.Next(l), right.Next(r)));
    }

    int Wrap(int at) => (at % Length + Length) % Length;
}
