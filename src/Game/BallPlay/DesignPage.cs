using System.Globalization;
using Zorvanta.Platform;

namespace Zorvanta.Game.BallPlay;

/// <summary>A designer's page of words and numbers: one thing a line, and remarks behind "#".</summary>
static class DesignPage
{
    /// <summary>The words of each line of "FOLDER/NAME.txt".</summary>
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

    public static float Number(string word) => float.Parse(word, CultureInfo.InvariantCulture);

    public static float[] Numbers(string[] words) => Array.ConvertAll(words, Number);
}
