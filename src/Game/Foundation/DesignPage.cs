using System.Globalization;
using Zorvanta.Platform;

namespace Zorvanta.Game.Foundation;

/// <summary>A designer's page of words and numbers below "assets". Each line is an entry, up to a comment behind "#".</summary>
static class DesignPage
{
    public static IEnumerable<string[]> Lines(Host host, string name, string folder = "batting")
    {
        string path = host.Assets.Find($"{folder}/{name}")
            ?? throw new FileNotFoundException($"The game comes without its page \"{folder}/{name}\".");
        foreach (string line in File.ReadLines(path))
        {
            string[] words = line.Split('#')[0].Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
            if (words.Length > 0)
                yield return words;
        }
    }

    /// <summary>The columns of each row of a table, even before a game runs. The last column may contain blanks, and "#" too.</summary>
    public static IEnumerable<string[]> Table(string name, int columns = int.MaxValue) =>
        File.ReadLines(Path.Combine(AppContext.BaseDirectory, "assets", name + ".txt"))
            .Where(static line => line.Length > 0 && line[0] != '#')
            .Select(line => line.Split(' ', columns, StringSplitOptions.RemoveEmptyEntries));

    public static float Number(string word) => float.Parse(word, CultureInfo.InvariantCulture);

    public static float[] Numbers(string[] words) => Array.ConvertAll(words, Number);
}
