using System.Collections.Concurrent;
using Zorvanta.Tools.Sounds.Synthesis;

namespace Zorvanta.Tools.Sounds.Commentary;

/// <summary>Says phone labels in a manner: hts_engine predicts, our vocoder sounds.</summary>
static class Speaker
{
    static readonly string voice = Programs.Run("dpkg", "-L", "festvox-us-slt-hts").Split('\n').First(file => file.EndsWith(".htsvoice"));

    // csharpier-ignore
    static readonly HashSet<string> vowels =
        ["aa", "ae", "ah", "ao", "aw", "ax", "ay", "eh", "er", "ey", "ih", "iy", "ow", "oy", "uh", "uw"];
    static readonly ConcurrentDictionary<double, Vocoder> vocodersByTract = [];

    public static float[] Say(string labels, Manner manner, int seed)
    {
        string at = labels[..^4];
        Programs.Run(
            "hts_engine",
            "-m",
            voice,
            "-r",
            manner.Speed.ToString("0.00"),
            "-om",
            at + ".mgc",
            "-of",
            at + ".lf0",
            "-od",
            at + ".dur",
            labels
        );
        float[] mgc = Floats(at + ".mgc");
        float[] lf0 = Floats(at + ".lf0");
        float[][] spectrum = mgc.Chunk(mgc.Length / lf0.Length).ToArray();
        double[] pitch = lf0.Select(v => v > 0 ? Math.Exp(v) : 0).ToArray();
        double[] stretch = Enumerable.Repeat(1.0, pitch.Length).ToArray();
        double[] lift = new double[pitch.Length];
        var phones = Phones(at + ".dur");
        ShoutFirstPhrase(phones, manner, stretch, lift);
        foreach (var (from, to, name) in new[] { phones[0], phones[^1] })
            if (name == "pau")
                Array.Fill(stretch, 0.12, from, Math.Min(to, stretch.Length) - from); // the ball won't wait for silence

        double middle = pitch.Where(p => p > 0).DefaultIfEmpty(170).Order().ElementAt(pitch.Count(p => p > 0) / 2);
        for (int i = 0; i < pitch.Length; i++)
            if (pitch[i] > 0)
                pitch[i] = middle * Math.Pow(pitch[i] / middle, manner.Range) * Math.Pow(2, (manner.Semitones + lift[i]) / 12);
        var vocoder = vocodersByTract.GetOrAdd(manner.Tract, static tract => new Vocoder(tract));
        return vocoder.Speak(spectrum, pitch, stretch, manner.Effort, seed);
    }

    /// <summary>"Siiix! ...": up to the first pause vowels are longer and the pitch arches up.</summary>
    static void ShoutFirstPhrase(List<(int From, int To, string Name)> phones, Manner manner, double[] stretch, double[] lift)
    {
        if (manner.Shout <= 1)
            return;
        var phrase = phones.SkipWhile(p => p.Name == "pau").TakeWhile(p => p.Name != "pau").ToList();
        if (phrase.Count == 0 || phrase[^1].To - phrase[0].From > 400)
            return; // longer than 2 s: not a shout
        double length = phrase[^1].To - phrase[0].From;
        foreach (var (from, to, name) in phrase)
            for (int i = from; i < Math.Min(to, stretch.Length); i++)
            {
                if (vowels.Contains(name))
                    stretch[i] = manner.Shout;
                lift[i] = 5 * (manner.Shout - 1) * Math.Sin(Math.PI * Math.Pow((i - phrase[0].From) / length, 0.8));
            }
    }

    /// <summary>Phones with their first and last frame, from hts_engine's label file (times in units of 100 ns, frames of 5 ms).</summary>
    static List<(int From, int To, string Name)> Phones(string path) =>
        File.ReadLines(path)
            .Select(line => line.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            .Select(p => ((int)(double.Parse(p[0]) / 50000), (int)(double.Parse(p[1]) / 50000), p[2].Split('-')[1].Split('+')[0]))
            .ToList();

    static float[] Floats(string path)
    {
        byte[] bytes = File.ReadAllBytes(path);
        var numbers = new float[bytes.Length / 4];
        Buffer.BlockCopy(bytes, 0, numbers, 0, bytes.Length);
        return numbers;
    }
}
