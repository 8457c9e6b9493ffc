namespace Zorvanta.Game.Foundation;

/// <summary>A table that is written as text below "assets": a row a line, its columns apart, and remarks behind "#".</summary>
static class AssetPage
{
    /// <summary>The columns of each row. The last one may hold blanks.</summary>
    public static IEnumerable<string[]> Lines(string name, int columns = int.MaxValue) =>
        File.ReadLines(Path.Combine(AppContext.BaseDirectory, "assets", name + ".txt"))
            .Where(static line => line.Length > 0 && line[0] != '#')
            .Select(line => line.Split(' ', columns, StringSplitOptions.RemoveEmptyEntries));
}
