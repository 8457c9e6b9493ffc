using Zorvanta.Tools.Sounds.Synthesis;

namespace Zorvanta.Tools.Sounds.Crowd;

/// <summary>Thousands of people, each with his own voice, heard from where he sits.</summary>
static class Stand
{
    /// <summary>The work is shared out in parts. Their number is fixed, so that the sum is the same on every machine.</summary>
    const int Parts = 8;

    /// <param name="neighbours">How many of them sit close by: they make it people instead of noise.</param>
    public static void Fill(Clip clip, int seed, int people, int neighbours, Action<Voice, Random, float[]> speak)
    {
        var parts = new Clip[Parts];
        Parallel.For(0, Parts, part =>
        {
            parts[part] = new Clip(clip.Length);
            var alone = new float[clip.Length];
            for (int person = part; person < people; person += Parts)
            {
                Array.Clear(alone);
                var dice = new Random(seed * 10007 + person);
                double metres = person < neighbours ? dice.Between(3, 9) : dice.Between(15, 110);
                speak(new Voice(dice), dice, alone);
                Filter.LowPass(280000 / metres + 1600).Run(alone); // air and heads in between
                parts[part].Add(alone, 0, 1 / metres, dice.Spread());
            }
        });
        foreach (Clip part in parts)
            clip.Add(part);
    }
}
