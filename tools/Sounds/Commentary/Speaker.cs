/*
 * Turns one label file into speech samples. Say runs hts_engine, which leaves spectrum, pitch and
 * durations beside the label file, and reads them back as one entry per frame of 5 ms.
 * ShoutFirstPhrase then fills the per-frame stretch and lift, Melody moves the pitch into the
 * manner's range, and a Vocoder makes the sound. Narrator calls Say from several threads at once,
 * so the only state they share is the voice path, the vowels and a concurrent cache.
 */
using System.Collections.Concurrent;
using Zorvanta.Tools.Sounds.Synthesis;

namespace Zorvanta.Tools.Sounds.Commentary;

/// <summary>Says phone labels in a manner: hts_engine predicts, our vocoder sounds.</summary>
static class Speaker
{
    const int FramesInSecond = 200;
    /// <summary>
    /// In frames: 400, or two seconds.
    /// </summary>
    const int LongestShout = 2 * FramesInSecond;

    static readonly string voice = Programs.Run("dpkg", "-L", "festvox-us-slt-hts").Split('\n').First(file => file.EndsWith(".htsvoice"));

    // csharpier-ignore
    static readonly HashSet<string> vowels =
        ["aa", "ae", "ah", "ao", "aw", "ax", "ay", "eh", "er", "ey", "ih", "iy", "ow", "oy", "uh", "uw"];
    /// <summary>
    /// A Vocoder's tables depend on the tract alone and Speak only reads them, so threads can share
    /// one for each tract.
    /// </summary>
    static readonly ConcurrentDictionary<double, Vocoder> vocodersByTract = [];

    public static float[] Say(string labels, Manner manner, int seed)
    {
        string spectrumFile = Path.ChangeExtension(labels, "mgc");
        string pitchFile = Path.ChangeExtension(labels, "lf0");
        string durationFile = Path.ChangeExtension(labels, "dur");
        string speed = manner.Speed.ToString("0.00");
        // csharpier-ignore
        Programs.Run(
            "hts_engine", "-m", voice, "-r", speed, "-om", spectrumFile, "-of", pitchFile, "-od", durationFile, labels
        );
        float[] logPitch = Floats(pitchFile); // at most 0 where there is no voice
        float[] numbers = Floats(spectrumFile);
        // The file is one flat run of numbers, so dividing by the frame count gives the size of a
        // frame: 45,000 numbers for 1,000 frames make chunks of 45, the count that Vocoder reads.
        float[][] spectrum = [.. numbers.Chunk(numbers.Length / logPitch.Length)];
        double[] stretch = [.. Enumerable.Repeat(1.0, logPitch.Length)];
        double[] lift = new double[logPitch.Length];
        var phones = Phones(durationFile);
        ShoutFirstPhrase(phones, manner, stretch, lift);
        // A silence of 50 frames at either end shrinks from 0.25 s to 0.03 s. The labels may end
        // later than the predicted frames, hence the Min.
        foreach (var (from, to, name) in new[] { phones[0], phones[^1] })
            if (name == "pau")
                Array.Fill(stretch, 0.12, from, Math.Min(to, stretch.Length) - from); // the ball won't wait for silence

        double[] pitch = Melody([.. logPitch.Select(static log => log > 0 ? Math.Exp(log) : 0)], manner, lift);
        var vocoder = vocodersByTract.GetOrAdd(manner.Tract, static tract => new Vocoder(tract));
        return vocoder.Speak(spectrum, pitch, stretch, manner.Effort, seed);
    }

    /// <summary>The predicted pitch as this man speaks it, in Hz per frame.</summary>
    /// <param name="lift">Semitones per frame.</param>
    static double[] Melody(double[] predicted, Manner manner, double[] lift)
    {
        // The melody is widened around the median voiced pitch. With a median of 200 Hz and a
        // Range of 1.5, 220 Hz becomes about 231, and -12 semitones then halve that to about 115.
        // Unvoiced frames stay 0 and are left out of the median, which they would drag down; if no
        // frame is voiced, the 0 in its place is never divided by.
        double[] voiced = [.. predicted.Where(static hz => hz > 0).Order()];
        double middle = voiced.Length > 0 ? voiced[voiced.Length / 2] : 0;
        return
        [
            .. predicted.Select(
                (hz, i) => hz > 0 ? middle * Math.Pow(hz / middle, manner.Range) * Math.Pow(2, (manner.Semitones + lift[i]) / 12) : 0
            ),
        ];
    }

    /// <summary>"Siiix! ...": up to the first pause vowels are longer and the pitch arches up.</summary>
    static void ShoutFirstPhrase(List<(int From, int To, string Name)> phones, Manner manner, double[] stretch, double[] lift)
    {
        if (manner.Shout <= 1)
            return;
        var phrase = phones.SkipWhile(p => p.Name == "pau").TakeWhile(p => p.Name != "pau").ToList();
        // A phrase of more than two seconds is spoken normally, as is a line with nothing but
        // pauses.
        if (phrase.Count == 0 || phrase[^1].To - phrase[0].From > LongestShout)
            return;
        double length = phrase[^1].To - phrase[0].From;
        foreach (var (from, to, name) in phrase)
            for (int i = from; i < Math.Min(to, stretch.Length); i++)
            {
                if (vowels.Contains(name))
                    stretch[i] = manner.Shout;
                // The arch starts and ends at 0, so the pitch doesn't jump at the phrase's edges.
                // The power of 0.8 moves the top forward to about 42% of the phrase; with a Shout
                // of 1.55 it is 2.75 semitones high.
                lift[i] = 5 * (manner.Shout - 1) * Math.Sin(Math.PI * Math.Pow((i - phrase[0].From) / length, 0.8));
            }
    }

    /// <summary>
    /// Phones with their first and last frame, from hts_engine's label file: begin, end, and neighbours around the phone.
    /// </summary>
    static List<(int From, int To, string Name)> Phones(string path) =>
        [
            .. File.ReadLines(path)
                .Select(static line => line.Split(' ', StringSplitOptions.RemoveEmptyEntries))
                .Select(static words => (Frame(words[0]), Frame(words[1]), words[2].Split('-')[1].Split('+')[0])),
        ];

    /// <param name="time">In units of 100 ns.</param>
    static int Frame(string time) => (int)(double.Parse(time) / (10_000_000 / FramesInSecond));

    /// <summary>
    /// Reinterprets the bytes as raw 32-bit floats, without converting them. A length that isn't a
    /// multiple of 4 makes BlockCopy throw, since the array is then too short for the last bytes.
    /// </summary>
    static float[] Floats(string path)
    {
        byte[] bytes = File.ReadAllBytes(path);
        var numbers = new float[bytes.Length / 4];
        Buffer.BlockCopy(bytes, 0, numbers, 0, bytes.Length);
        return numbers;
    }
}
