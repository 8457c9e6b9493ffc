using Zorvanta.Tools.Sounds.Music;
using Zorvanta.Tools.Sounds.Synthesis;

namespace Zorvanta.Tools.Sounds.Crowd;

/// <summary>
/// What a block of the stand does together while it waits: it drums, sings or blows its horns, for no team in particular.
/// </summary>
static class Songs
{
    const int StepsInBar = 16;

    /// <summary>Four bars each for the big skin and the small one, with strong (X) and weak (x) strokes.</summary>
    static readonly (string Big, string Small)[] grooves =
    [
        (
            "X..x..X.X..x..X.|X..x..X.X..x..X.|X..x..X.X..x..X.|X.X.X.X.X.......",
            "..xx.x....xx.x..|..xx.x....xx.x..|..xx.x....xx.x..|.x.x.x.x........"
        ),
        (
            "X...X.X.X...X.X.|X...X.X.X...X.X.|X...X.X.X...X.X.|X..X..X.X.......",
            "..xxx..x..xxx..x|..xxx..x..xxx..x|..xxx..x..xxx..x|.xx.xx.x........"
        ),
        (
            "X.......X.......|X...X...X...X...|X.X.X.X.X.X.X.X.|XXXXXXXXX.......",
            "................|..x...x...x...x.|.x.x.x.x.x.x.x.x|................"
        ),
    ];

    /// <summary>Notes of D minor with their beat and length; the last beats are clapped.</summary>
    static readonly (double Beat, double Length, string Note, Vowel Vowel)[][] tunes =
    [
        [(0, 1.6, "d3", Vowel.Oh), (2, 1.6, "f3", Vowel.Oh), (4, 0.8, "g3", Vowel.Oh), (5, 0.8, "f3", Vowel.Eh), (6, 1.7, "d3", Vowel.Oh)],
        [
            (0, 0.8, "a3", Vowel.Eh),
            (1, 0.8, "a3", Vowel.Oh),
            (2, 1.6, "g3", Vowel.Oh),
            (4, 0.8, "f3", Vowel.Eh),
            (5, 0.8, "g3", Vowel.Oh),
            (6, 1.7, "a3", Vowel.Oh),
        ],
    ];

    static readonly double[] signal = [0, 1, 2, 2.5, 3];

    /// <summary>A drum group and those who clap along.</summary>
    public static Clip Drummers(int take)
    {
        var (big, small) = grooves[take - 1];
        var dice = new Random(40 + take);
        double step = 60 / dice.Between(104, 122) / 4;
        Clip clip = Clip.OfSeconds(4 * StepsInBar * step + 1);
        Strike(big, 0.8, Drums.Dhol);
        Strike(small, 1.1, Drums.Tak);
        double[] beats = [.. Enumerable.Range(0, 13).Select(beat => beat * 4 * step)];
        new Hands(41 + take).ClapInTime(clip, 60, beats, gain: 0.05);
        return FromAfar(clip, 3600);

        void Strike(string bars, double gain, Func<Random, float[]> drum)
        {
            string steps = bars.Replace("|", "");
            for (int i = 0; i < steps.Length; i++)
                if (steps[i] != '.')
                    clip.Add(
                        drum(dice),
                        0.02 + i * step + 0.006 * dice.Bell(),
                        gain * (steps[i] == 'X' ? 1 : 0.6) * dice.Between(0.85, 1.1),
                        0.1 * dice.Spread()
                    );
        }
    }

    /// <summary>A few hundred sing two lines without words and clap in between. Nobody is quite in tune or in time.</summary>
    public static Clip Chant(int take)
    {
        const double beat = 60.0 / 108;
        var tune = tunes[take - 1];
        Clip clip = Clip.OfSeconds(24 * beat);
        Stand.Fill(clip, seed: 90 + take, people: 420, neighbours: 5, (voice, dice, into) =>
        {
            double late = 0.05 + 0.035 * dice.Bell();
            double tuning = 1 + 0.022 * dice.Bell();
            double joins = dice.NextDouble() < 0.4 ? 12 : 0;
            foreach (double line in (double[])[0, 12])
            foreach (var (at, length, note, vowel) in tune)
                if (line >= joins)
                    voice.Speak(
                        into,
                        Math.Max(0, (line + at) * beat + late + 0.015 * dice.Bell()),
                        Note(voice, tuning * Score.Hz(note), length * beat, vowel)
                    );
        });
        clip.Through(() => Filter.HighPass(130));
        double[] claps = [.. new[] { 8, 9, 10, 10.5, 11, 20, 21, 22, 22.5, 23 }.Select(clap => clap * beat)];
        new Hands(95 + take).ClapInTime(clip, 220, claps, gain: 0.02);
        return FromAfar(clip, 4200);
    }

    /// <summary>A few horns blow the same signal twice.</summary>
    public static Clip Horns(int take)
    {
        var dice = new Random(70 + take);
        double beat = 60 / dice.Between(100, 125);
        Clip clip = Clip.OfSeconds(8 * beat + 1);
        for (int horn = 0; horn < 3 + take; horn++)
        {
            double late = dice.Between(0, 0.07);
            double pan = 0.3 * dice.Spread();
            double gain = dice.Between(0.5, 1);
            foreach (double start in (double[])[0, 4])
            foreach (double at in signal)
                clip.Add(Toys.Horn(dice, beat * (at is 2 or 2.5 ? 0.3 : 0.6)), (start + at) * beat + late, gain, pan);
        }
        return FromAfar(clip, 2800, echo: 0.4);
    }

    static Phrase Note(Voice voice, double hz, double seconds, Vowel vowel)
    {
        while (hz < voice.Pitch * 1.15)
            hz *= 2; // everybody in his own octave
        return new Phrase
        {
            Seconds = seconds,
            Pitch = t => hz * (1 - 0.05 * Math.Exp(-t / 0.04)),
            Loudness = t => Math.Min(1, t / 0.05) * Math.Min(1, (seconds - t) / 0.12),
            Mouth = _ => (vowel, vowel, 0),
            Breath = 0.25,
            Jaw = 1.1,
            Effort = 0.9,
        };
    }

    /// <summary>From the other side of the ground: dull, and with the whole bowl around it.</summary>
    static Clip FromAfar(Clip clip, double dullHz, double echo = 0.7) =>
        StadiumEcho
            .Add(clip.Through(() => Filter.HighPass(150)).Through(() => Filter.LowPass(dullHz)), echo, ring: 1.9)
            .Fade(0.01, 0.6)
            .BodyAt(-28, ceiling: -8);
}
