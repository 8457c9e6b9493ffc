/*
 * Parses a text page of rules and answers what becomes of a shot for a given level, bowling,
 * angle, length and timing. Read passes the words of each line to Take, which sorts them into
 * dictionaries by their first word. Outcome then combines those: an exception wins, then an
 * outcome named outright, and otherwise a number that bonuses, timing and level move along the
 * shot's ladder.
 */
using System.Globalization;
using Zorvanta.Game.BallPlay.Shots;

namespace Zorvanta.Tools.Shots;

/// <summary>The page of rules from which the shot table is worked out, and what it says of any one shot.</summary>
sealed class OutcomeRules
{
    public readonly record struct Band(float From, float To);

    /// <summary>
    /// A band is known by its first angle alone, here and in the table of values.
    /// </summary>
    readonly record struct Cell(string Level, string Bowling, string Shot, float From, string Length, string Timing);

    /// <summary>
    /// The page writes lengths without the "ball_" that the game's names begin with.
    /// </summary>
    static readonly string[] lengths = [.. ShotTableWords.Lengths.Select(static word => word["ball_".Length..])];

    /// <summary>
    /// Outcomes by shot, where a higher sum in Outcome picks a later one.
    /// </summary>
    readonly Dictionary<string, string[]> ladders = [];
    readonly Dictionary<string, int[]> timings = [];

    // By the kind of bowling, and by the level.
    readonly Dictionary<(string Whom, string Shot), int[]> bonuses = [];
    /// <summary>
    /// A row holds one value for all lengths, or five, one for each length.
    /// </summary>
    readonly Dictionary<(float From, string Shot), string[]> values = [];
    readonly Dictionary<Cell, string> exceptions = [];

    public Dictionary<string, string[]> Bowling { get; } = [];
    public Dictionary<string, int> Levels { get; } = [];

    /// <summary>The bands of one half of the field, from behind the batsman to straight.</summary>
    public List<Band> Bands { get; } = [];

    /// <exception cref="FormatException">A line says something that can't be.</exception>
    public static OutcomeRules Read(string path)
    {
        var rules = new OutcomeRules();
        int number = 0;
        foreach (string line in File.ReadLines(path))
        {
            number++;
            // A # starts a comment that runs to the end of the line, and any white space parts the
            // words.
            string[] words = line.Split('#')[0].Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
            if (words.Length == 0)
                continue;
            try
            {
                rules.Take(words);
            }
            catch (Exception e) when (e is FormatException or ArgumentException or KeyNotFoundException)
            {
                throw new FormatException($"{path}({number}): error : {e.Message}");
            }
        }
        return rules;
    }

    /// <summary>What becomes of a shot.</summary>
    public string Outcome(string level, string bowling, string shot, Band band, int length, int timing)
    {
        var cell = new Cell(level, bowling, shot, band.From, lengths[length], ShotTableWords.Timings[timing]);
        if (exceptions.TryGetValue(cell, out string? exception))
            return exception;
        if (!values.TryGetValue((band.From, shot), out string[]? row))
            throw new FormatException($"nothing is said of a {shot} from {band.From} degrees");
        string value = row[row.Length == 1 ? 0 : length];
        // An outcome named in the row is final: bonuses, timing and level don't touch it.
        if (ShotTableWords.Results.ContainsKey(value))
            return value;
        int bonus = Bonus(bowling, shot, length) + Bonus(level, shot, length);
        string[] ladder = ladders[shot];
        // A value of 2 with a bonus of 1, timing -1 and level 1 gives rung 3. On a ladder of five,
        // a sum of 6 stops at rung 4 and a negative one at rung 0.
        return ladder[Math.Clamp(Whole(value) + bonus + timings[shot][timing] + Levels[level], 0, ladder.Length - 1)];
    }

    /// <summary>
    /// Bowling kinds and levels share one dictionary, and a pair without a rule adds nothing.
    /// </summary>
    int Bonus(string whom, string shot, int length) => bonuses.TryGetValue((whom, shot), out int[]? byLength) ? byLength[length] : 0;

    void Take(string[] words)
    {
        // Each pattern also fixes the number of words, so a line with one too few or too many
        // falls through to the default and is refused.
        switch (words)
        {
            case ["bowling", var name, .. var types]:
                Bowling.Add(name, [.. types.Select(BowlingType)]);
                break;
            case ["ladder", var shot, .. var outcomes]:
                ladders.Add(shot, [.. outcomes.Select(Known)]);
                break;
            case ["timing", var shot, _, _, _, _]:
                timings.Add(shot, [.. words[2..].Select(Whole)]);
                break;
            case ["level", var name, var rungs]:
                Levels.Add(name, Whole(rungs));
                break;
            case ["against" or "at", var whom, var shot, _, _, _, _, _]:
                bonuses.Add((whom, shot), [.. words[3..].Select(Whole)]);
                break;
            case ["where", var from, var to, var shot, .. { Length: 1 or 5 } row]:
                var band = new Band(Number(from), Number(to));
                // Lines for different shots repeat the same band, which is kept once, in the order
                // of its first appearance. OutcomeTable writes the bands in that order.
                if (!Bands.Contains(band))
                    Bands.Add(band);
                // The words stay unparsed, as each may be an outcome or a number; Outcome decides
                // when it looks one up.
                values.Add((band.From, shot), row);
                break;
            case ["except", var level, var bowling, var shot, var from, var length, var timing, var outcome]:
                exceptions.Add(new(level, bowling, shot, Number(from), length, timing), Known(outcome));
                break;
            default:
                throw new FormatException($"\"{string.Join(' ', words)}\" says nothing");
        }
    }

    static string Known(string outcome) =>
        ShotTableWords.Results.ContainsKey(outcome) ? outcome : throw new FormatException($"there is no outcome \"{outcome}\"");

    static string BowlingType(string type) =>
        ShotTableWords.BowlingTypes.Contains(type) ? type : throw new FormatException($"nobody bowls \"{type}\"");

    /// <summary>
    /// Takes "-1" and "+1" but no fractions or spaces, and the FormatException it throws gets its
    /// line number in Read.
    /// </summary>
    static int Whole(string word) => int.Parse(word, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture);

    static float Number(string word) => float.Parse(word, CultureInfo.InvariantCulture);
}
