using Zorvanta.Tools.Sounds.Synthesis;

namespace Zorvanta.Tools.Sounds.Crowd;

/// <summary>A beach: the sea, gulls, and some dozens of people who have walked over to watch. No stand throws an echo.</summary>
static class Seaside
{
    const int Waves = 8;

    /// <summary>Waves roll in, break and run back, and people talk on their towels.</summary>
    public static Clip Noise()
    {
        Clip people = Clip.LoopOfSeconds(64);
        Stand.Fill(people, seed: 21, people: 60, neighbours: 9, Murmur.Talk);
        people.Through(() => Filter.HighPass(150)).BodyAt(-39, ceiling: -16);

        Clip sea = Clip.LoopOfSeconds(people.Seconds);
        var dice = new Random(5);
        foreach (double side in (double[])[-0.4, 0.4])
            sea.Add(Surf(dice, sea.Seconds + 1, 70, 600, static t => 0.16 * Math.Min(1, t)), pan: side); // its end lies over its start
        for (int wave = 0; wave < Waves; wave++)
            Break(sea, dice, wave * sea.Seconds / Waves + dice.Between(0, 1.8), strength: dice.Between(0.6, 1.1));
        sea.BodyAt(-31, ceiling: -10).Add(people);
        return sea;
    }

    /// <summary>A few shouts, and hands that clap in the open.</summary>
    public static Clip Cheer(int take)
    {
        Clip clip = Clip.OfSeconds(5.5);
        Stand.Fill(clip, seed: 300 + take, people: 70, neighbours: 12, Reactions.ShoutOnce);
        clip.Through(() => Filter.HighPass(140));
        new Hands(320 + take).Applaud(clip, 60, static dice => (dice.Between(0.4, 1.6), dice.Between(1.5, 3.2)), gain: 0.05);
        var dice = new Random(take);
        clip.Add(Toys.Whistle(dice), dice.Between(0.8, 2.5), 0.05, dice.Spread());
        return clip.Fade(0.01, 1.5).BodyAt(-24, ceiling: -6);
    }

    /// <summary>A gull flies over and complains, each cry a little shorter than the last.</summary>
    public static Clip Gull(int take)
    {
        Clip clip = Clip.OfSeconds(3.2);
        var dice = new Random(40 + take);
        double at = 0.02;
        double pan = dice.Spread() * 0.7;
        for (int cry = dice.Next(3, 6); cry > 0; cry--)
        {
            double seconds = dice.Between(0.2, 0.28) + 0.05 * cry;
            clip.Add(Cry(dice, seconds), at, 0.6 + 0.08 * cry, pan += 0.08);
            at += seconds + dice.Between(0.06, 0.14);
        }
        return clip.Fade(0, 0.3).PeakAt(-24);
    }

    static void Break(Clip sea, Random dice, double at, double strength)
    {
        double pan = dice.Spread() * 0.5;

        // The body of the wave, its crest as it falls, and the foam that hisses up the sand and back.
        sea.Add(Surf(dice, 7, 60, 480, static t => Hump(t, 2.8, 1.5)), at, 1.5 * strength, pan);
        sea.Add(Surf(dice, 5, 300, 2600, static t => Hump(t, 1.1, 0.8)), at + 2, 0.8 * strength, pan);
        sea.Add(Surf(dice, 7, 1800, 8500, static t => Hump(t, 1.6, 2.2)), at + 2.6, 0.4 * strength, pan * 0.5);
    }

    /// <summary>Rises to 1 within some seconds and dies away.</summary>
    static double Hump(double t, double rise, double fall) =>
        t < rise ? Math.Pow(Math.Sin(Math.PI / 2 * t / rise), 2) : Math.Exp(-(t - rise) / fall);

    static float[] Surf(Random dice, double seconds, double lowHz, double highHz, Func<double, double> level)
    {
        var sound = new float[(int)(seconds * Clip.Rate)];
        for (int i = 0; i < sound.Length; i++)
            sound[i] = (float)dice.Spread();
        Filter.LowPass(highHz).Run(Filter.HighPass(lowHz).Run(sound));
        for (int i = 0; i < sound.Length; i++)
            sound[i] *= (float)(level((double)i / Clip.Rate) * Math.Min(1, (double)(sound.Length - i) / Clip.Rate));
        return sound;
    }

    /// <summary>A gull's cry jumps up, holds and falls: a reedy tone, through a narrow beak.</summary>
    static float[] Cry(Random dice, double seconds)
    {
        double top = dice.Between(1250, 1450);
        double phase = 0;
        var sound = new float[(int)(seconds * Clip.Rate)];
        Filter beak = Filter.Bell(2700, 9, 1.2);
        for (int i = 0; i < sound.Length; i++)
        {
            double t = (double)i / sound.Length;
            double bend = t switch
            {
                < 0.18 => double.Lerp(0.62, 1, t / 0.18),
                < 0.5 => 1,
                _ => double.Lerp(1, 0.6, (t - 0.5) / 0.5),
            };
            phase += 2 * Math.PI * top * bend * (1 + 0.015 * Math.Sin(2 * Math.PI * 38 * t * seconds)) / Clip.Rate;
            double reed = Math.Sin(phase) + 0.55 * Math.Sin(2 * phase) + 0.35 * Math.Sin(3 * phase) + 0.15 * Math.Sin(4 * phase);
            double level = Math.Min(1, t * 14) * Math.Min(1, (1 - t) * 4);
            sound[i] = beak.Next((float)(level * (reed + 0.12 * dice.Spread())));
        }
        return sound;
    }
}
