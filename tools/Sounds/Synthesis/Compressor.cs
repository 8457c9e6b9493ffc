namespace Zorvanta.Tools.Sounds.Synthesis;

/// <summary>Holds a mix together by turning down what is loud.</summary>
static class Compressor
{
    /// <param name="threshold">Decibels above which it turns down.</param>
    /// <param name="attack">Seconds to turn down; <paramref name="release"/> to come back.</param>
    public static Clip Compress(this Clip clip, double threshold, double ratio, double attack, double release)
    {
        double down = Share(attack);
        double up = Share(release);
        double listen = Share(0.01);
        double power = 0;
        double gain = 0;
        return clip.Through(
            (left, right) =>
            {
                power += listen * ((left * left + right * right) / 2 - power);
                double over = Math.Max(0, 10 * Math.Log10(power + 1e-12) - threshold);
                double wanted = -over * (1 - 1 / ratio);
                gain += (wanted < gain ? down : up) * (wanted - gain);
                float now = (float)Levels.Db(gain);
                return (left * now, right * now);
            }
        );
    }

    static double Share(double seconds) => 1 - Math.Exp(-1 / (seconds * Clip.Rate));
}
