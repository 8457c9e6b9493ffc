using Zorvanta.Tools.Sounds.Synthesis;

namespace Zorvanta.Tools.Sounds.Crowd;

/// <summary>A street, a school's or a club's ground: friends and neighbours stand round the field, and sparrows sit in the trees.</summary>
static class Park
{
    public static Clip Noise()
    {
        Clip clip = Clip.LoopOfSeconds(60); // Among so few, a shorter loop would be known by its voices.
        Stand.Fill(clip, seed: 31, people: 90, neighbours: 12, Murmur.Talk);
        clip.Through(() => Filter.HighPass(150)).BodyAt(-33, ceiling: -12);
        var dice = new Random(33);
        for (double at = 0.5; at < clip.Seconds - 2; at += dice.Between(1.2, 4))
            Chirp(clip, dice, at);
        return clip;
    }

    /// <summary>The same few, when a ball is on its way to the rope.</summary>
    public static Clip Eager()
    {
        Clip clip = Clip.LoopOfSeconds(10);
        Stand.Fill(clip, seed: 34, people: 60, neighbours: 10, (voice, dice, into) => Reactions.CallOut(voice, dice, into, clip.Seconds));
        return clip.Through(() => Filter.HighPass(140)).BodyAt(-29, ceiling: -9);
    }

    /// <summary>A sparrow says the same two or three notes over and over.</summary>
    static void Chirp(Clip clip, Random dice, double at)
    {
        double top = dice.Between(3600, 4700);
        double gap = dice.Between(0.14, 0.2);
        double pan = dice.Spread() * 0.8;
        double gain = dice.Between(0.004, 0.012);
        for (int note = dice.Next(2, 7); note > 0; note--, at += gap)
            clip.Add(Note(top * dice.Between(0.97, 1.03)), at, gain, pan);
    }

    static float[] Note(double top)
    {
        const double seconds = 0.07;
        var sound = new float[(int)(seconds * Clip.Rate)];
        double phase = 0;
        for (int i = 0; i < sound.Length; i++)
        {
            double t = (double)i / sound.Length;
            phase += 2 * Math.PI * top * (1.12 - 0.3 * t) / Clip.Rate;
            sound[i] = (float)(Math.Sin(phase) * Math.Pow(Math.Sin(Math.PI * t), 2));
        }
        return sound;
    }
}
