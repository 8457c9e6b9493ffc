/*
 * Reads the script lazily, line by line: a line that opens with [ sets the clip number, and the
 * lines below it are takes of that clip until the next such header.
 */
namespace Zorvanta.Tools.Sounds.Commentary;

/// <summary>One take of one clip of the commentary, in both languages. Some have no Hindi.</summary>
sealed record ScriptLine(int Clip, Manner Manner, string English, string? Hindi)
{
    public static IEnumerable<ScriptLine> ReadAll(string file)
    {
        int clip = 0;
        foreach (string line in File.ReadLines(file).Where(static line => line != "" && line[0] != '#'))
        {
            if (line[0] == '[')
            {
                clip = int.Parse(line[1..line.IndexOf(' ')]);
                continue;
            }
            // Only the first colon ends the manner, so the text may hold more. "calm: Six! | X"
            // gives English "Six!" and Hindi "X"; without a bar, Hindi is null.
            int colon = line.IndexOf(':');
            string[] texts = line[(colon + 1)..].Split('|', StringSplitOptions.TrimEntries);
            yield return new(clip, Manner.Named(line[..colon]), texts[0], texts.ElementAtOrDefault(1));
        }
    }
}
