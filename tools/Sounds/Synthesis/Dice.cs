namespace Zorvanta.Tools.Sounds.Synthesis;

/// <summary>The kinds of chance that sounds are made of.</summary>
static class Dice
{
    /// <summary>-1 to 1.</summary>
    public static double Spread(this Random dice) => dice.NextDouble() * 2 - 1;

    public static double Between(this Random dice, double low, double high) => low + (high - low) * dice.NextDouble();

    /// <summary>Around 0 with a spread of 1: most people are near the middle.</summary>
    public static double Bell(this Random dice) =>
        Math.Sqrt(-2 * Math.Log(1 - dice.NextDouble())) * Math.Cos(2 * Math.PI * dice.NextDouble());

    public static T Pick<T>(this Random dice, IReadOnlyList<T> choices) => choices[dice.Next(choices.Count)];

    /// <summary>
    /// Noise between two frequencies that starts within <paramref name="attack"/> and dies away with <paramref name="fade"/> (seconds).
    /// </summary>
    public static float[] Burst(this Random dice, double seconds, double lowHz, double highHz, double attack, double fade)
    {
        var sound = new float[(int)(seconds * Clip.Rate)];
        Filter low = Filter.HighPass(lowHz);
        Filter high = Filter.LowPass(highHz);
        for (int i = 0; i < sound.Length; i++)
        {
            double t = (double)i / Clip.Rate;
            double level = Math.Min(1, t / attack) * Math.Exp(-Math.Max(0, t - attack) / fade);
            sound[i] = high.Next(low.Next((float)(dice.Spread() * level)));
        }
        return sound;
    }
}
