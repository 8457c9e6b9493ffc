/*
 * Reads a score file from the Music folder beside the program and turns its note names into
 * pitches. Read gathers the sections by name and then lines them up in the order of the song line,
 * so a section can play many times. Chords and Bars cut each instrument's line into bars of steps,
 * and Hz and Chord are called later, when the notes are played.
 */
using System.Globalization;

namespace Zorvanta.Tools.Sounds.Music;

/// <summary>A song as text: a tempo, the order of its sections, and for each section one line per instrument.</summary>
sealed class Score
{
    /// <summary>For each instrument its bars, each cut into steps.</summary>
    public sealed record Section(int Bars, Dictionary<string, string[][]> Lines);

    /// <summary>
    /// A bar of exactly this many characters without a space is cut into letters, as in
    /// "X...x...X...x...". Any other bar is split at its spaces.
    /// </summary>
    const int StepsOfDrums = 16;

    public double Tempo { get; private set; } = 120;

    public IReadOnlyList<Section> Song { get; private set; } = [];

    public static Score Read(string name)
    {
        var score = new Score();
        var sections = new Dictionary<string, Section>();
        string[] order = [];
        Section? current = null;
        foreach (string line in File.ReadLines(Path.Combine(AppContext.BaseDirectory, "Music", name + ".score")))
        {
            string[] words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            // A comment needs its # in the first column; behind a space it would be read as an
            // instrument.
            if (words.Length == 0 || line.StartsWith('#'))
                continue;
            if (words[0] == "tempo")
                score.Tempo = double.Parse(words[1], CultureInfo.InvariantCulture);
            else if (words[0] == "song")
                order = words[1..];
            else if (words[0].StartsWith('['))
            {
                current = new Section(int.Parse(words[1]), []);
                sections[words[0].Trim('[', ']')] = current;
            }
            else if (current != null)
                current.Lines[words[0]] = words[0] == "chords" ? Chords(words[1..]) : Bars(string.Join(' ', words[1..]));
            else
                throw new InvalidDataException($"{name}: \"{line}\" stands before the first section");
        }
        // Looked up only after the last line, so the song line may stand above the sections. A
        // name without a section throws.
        score.Song = [.. order.Select(section => sections[section])];
        return score;
    }

    /// <summary>"c#5" to Hz.</summary>
    public static double Hz(string note) => Hz(Key(note[..^1]) + 12 * (note[^1] - '0'));

    /// <summary>
    /// Key 57 is a4 at 440 Hz, and 12 keys double the pitch. "c#5" is 1 + 12 * 5 = 61, about 554
    /// Hz.
    /// </summary>
    public static double Hz(int key) => 440 * Math.Pow(2, (key - 57) / 12.0);

    /// <summary>"Bb" or "Gm" to its root and kind.</summary>
    public static (int Root, bool IsMinor) Chord(string name) => (Key(name.TrimEnd('m').ToLowerInvariant()), name.EndsWith('m'));

    /// <summary>
    /// Each name is a bar with a single step, so "Am F" is two bars; no bar lines are written here.
    /// </summary>
    static string[][] Chords(string[] names) => [.. names.Select(name => new[] { name })];

    /// <summary>Drums write a letter for each step, the others words.</summary>
    static string[][] Bars(string text) =>
        [
            .. text.Split('|', StringSplitOptions.TrimEntries)
                .Select(bar =>
                    bar.Length == StepsOfDrums && !bar.Contains(' ') ? [.. bar.Select(letter => letter.ToString())] : bar.Split(' ')
                ),
        ];

    /// <summary>Semitones above c.</summary>
    static int Key(string name) =>
        "c d ef g a b".IndexOf(name[0])
        + name[1..] switch
        {
            "#" => 1,
            "b" => -1,
            _ => 0,
        };
}
