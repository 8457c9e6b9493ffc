using System.Globalization;
using Zorvanta.Platform;

namespace Zorvanta.Game.BallPlay.Batting;

/// <summary>A designer's page of words and numbers: one thing a line, and remarks behind "#".</summary>
static class Page
{
    /// <summary>The words of each line of "batting/NAME.txt".</summary>
    public static IEnumerable<string[]> Lines(Host host, string name)
    {
        string path = host.Assets.Find($"batting/{name}") ?? throw new FileNotFoundException($"The game comes without its page \"batting/{name}\".");
        foreach (string line in File.ReadLines(path))
        {
            string[] words = line.Split('#')[0].Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
            if (words.Length > 0) yield return words;
        }
    }

    public static float Number(string word) => float.Parse(word, CultureInfo.InvariantCulture);
}
