namespace Zorvanta.Game.Art.Signs;

/// <summary>The pages of assets/signs: crests and emblems are drawn from them on any thread.</summary>
static class SignPages
{
    static readonly Dictionary<string, string> charges = Lines("charges", most: 2)
        .ToDictionary(static words => words[0], static words => words[1]);

    /// <summary>A sign as SVG path data on a 100 x 100 grid.</summary>
    public static string Charge(string name) => charges[name];

    /// <summary>The words of each line. The last one holds the rest of it.</summary>
    public static IEnumerable<string[]> Lines(string page, int most = int.MaxValue) =>
        File.ReadLines(Path.Combine(AppContext.BaseDirectory, "assets", "signs", page + ".txt"))
            .Where(static line => line.Length > 0 && line[0] != '#')
            .Select(line => line.Split(' ', most));
}
