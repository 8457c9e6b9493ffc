/*
 * Records every take of the script as an Ogg file, one folder per language. The public Record
 * reads the script and calls the private one per language; that one empties the language's folder,
 * has PhoneLabels write a label file for each line, and then in parallel sends each through
 * Speaker and Microphone to disk.
 */
using Zorvanta.Tools.Sounds.Synthesis;

namespace Zorvanta.Tools.Sounds.Commentary;

/// <summary>Records the whole script. Needs the packages festival, festvox-us-slt-hts, htsengine and espeak-ng.</summary>
static class Narrator
{
    public const string Folder = "sounds/commentary";

    // The game plays the Hindi commentator a little lower than he is recorded.
    const double HindiPitch = 0.9;

    public static void Record(string assets)
    {
        ScriptLine[] script = [.. ScriptLine.ReadAll(Path.Combine(AppContext.BaseDirectory, "Commentary", "script.txt"))];
        // English is recorded at pitch 1, which leaves each Manner as it is, since log 1 is 0.
        Record(assets, "english", 1, script, static line => line.English);
        Record(assets, "hindi", HindiPitch, [.. script.Where(static line => line.Hindi != null)], static line => line.Hindi!);
    }

    static void Record(string assets, string language, double pitch, ScriptLine[] lines, Func<ScriptLine, string> text)
    {
        string folder = Path.Combine(assets, Folder, language);
        if (Directory.Exists(folder))
            Directory.Delete(folder, recursive: true); // takes that have left the script
        var work = Directory.CreateTempSubdirectory("commentary");
        try
        {
            string[] labels = PhoneLabels.Write(language, [.. lines.Select(text)], work.FullName);
            Parallel.For(0, lines.Length, i =>
            {
                // Takes are numbered by counting this clip's lines up to here, so the numbers
                // don't depend on the order in which the parallel loop runs. The second line of
                // clip 7 becomes 7_2.ogg, with seed 114.
                int take = lines.Take(i + 1).Count(line => line.Clip == lines[i].Clip);
                float[] speech = Speaker.Say(labels[i], lines[i].Manner.ForPlayback(pitch), seed: lines[i].Clip * 16 + take);
                OggFile.SaveSpeech(Microphone.Hear(speech), Path.Combine(folder, $"{lines[i].Clip}_{take}.ogg"));
            });
            Console.WriteLine($"{lines.Length} takes in {folder}");
        }
        finally
        {
            work.Delete(recursive: true);
        }
    }
}
