/*
 * Cuts a script into lines of words and hands the words out from left to right. The reading
 * methods share one position: More and AtNumber only look ahead, while Word and what builds on it
 * step forward or throw.
 */
using System.Globalization;

namespace Zorvanta.Platform.Motion;

/// <summary>The words of one line of a script, read from left to right. Every error names the file and the line.</summary>
public sealed class ScriptLine(string file, int number, string[] words)
{
    int next;

    /// <summary>
    /// Lines are numbered before empty ones are dropped, so errors match the file. Everything after
    /// # is ignored, and splitting at white space also removes a carriage return.
    /// </summary>
    public static IEnumerable<ScriptLine> AllOf(string file, string text) =>
        text.Split('\n')
            .Select(
                (raw, index) =>
                    new ScriptLine(file, index + 1, raw.Split('#')[0].Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries))
            )
            .Where(static line => line.More);

    public bool More => next < words.Length;

    public bool AtNumber => More && Parse(words[next]) is not null;

    /// <summary>
    /// The copy has its own position; reading it does not advance this line.
    /// </summary>
    public ScriptLine Rest() => new(file, number, words[next..]);

    public MotionScriptException Problem(string problem) => new(file, number, problem);

    public string Word(string what) => More ? words[next++] : throw Problem($"{what} is missing at the end of the line");

    /// <summary>Steps over a word if it comes next.</summary>
    public bool Skip(string word)
    {
        if (!More || words[next] != word)
            return false;
        next++;
        return true;
    }

    public float Number(string what)
    {
        var word = Word(what);
        return Parse(word) ?? throw Problem($"{what} should be a number, not \"{word}\"");
    }

    public float Positive(string what)
    {
        var value = Number(what);
        return value > 0 ? value : throw Problem($"{what} must be above 0");
    }

    public GroundPlace Place() => new(Number("x"), Number("z"), Number("the heading"));

    /// <summary>
    /// Infinity and NaN count as no number, so "1e99", too large for a float, gives null.
    /// </summary>
    static float? Parse(string word) =>
        float.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out var value) && float.IsFinite(value) ? value : null;
}
