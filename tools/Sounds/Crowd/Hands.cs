using Zorvanta.Tools.Sounds.Synthesis;

namespace Zorvanta.Tools.Sounds.Crowd;

/// <summary>Clapping people. Every clap is a short burst of air, coloured by the hollow between the palms.</summary>
sealed class Hands
{
    const int Pairs = 80;

    readonly Random dice;
    readonly float[][] claps;

    public Hands(int seed)
    {
        dice = new Random(seed);
        claps = [.. Enumerable.Range(0, Pairs).Select(_ => Clap())];
    }

    /// <summary>Many people for a while, each in his own time. Of every fifty, one sits close by.</summary>
    public void Applaud(Clip into, int people, Func<Random, (double From, double Seconds)> when, double gain)
    {
        for (int person = 0; person < people; person++)
        {
            float[] hands = dice.Pick(claps);
            double pan = dice.Spread();
            double rate = dice.Between(2.6, 4.6);
            double near = gain * (person % 50 == 0 ? dice.Between(4, 8) : dice.Between(0.3, 1.7));
            var (from, seconds) = when(dice);
            for (double t = 0; t < seconds; t += (1 + 0.07 * dice.Bell()) / rate)
                into.Add(hands, from + t, near * dice.Between(0.7, 1.1), pan);
        }
    }

    /// <summary>A whole stand claps in time, spread over some 30 ms.</summary>
    public void ClapInTime(Clip into, int people, IReadOnlyList<double> beats, double gain)
    {
        for (int person = 0; person < people; person++)
        {
            float[] hands = dice.Pick(claps);
            double late = 0.03 + 0.028 * dice.Bell();
            double pan = dice.Spread();
            double near = gain * (person % 40 == 0 ? 4 : dice.Between(0.4, 1.6));
            foreach (double beat in beats)
                if (dice.NextDouble() < 0.9)
                    into.Add(hands, beat + late + 0.008 * dice.Bell(), near, pan);
        }
    }

    float[] Clap()
    {
        float[] burst = dice.Burst(0.05, 350, 9000, 0.0004, dice.Between(0.0025, 0.006));
        float[] hollow = Filter.BandPass(dice.Between(650, 2300), dice.Between(1.5, 4)).Run([.. burst]);
        for (int i = 0; i < burst.Length; i++)
            burst[i] = burst[i] * 0.25f + hollow[i] * 1.6f;
        return burst;
    }
}
