using System.Text.RegularExpressions;

namespace Zorvanta.Tools.Challenges;

/// <summary>One challenge as it is written: a heading, some sentences, and a list of facts.</summary>
/// <param name="place">File and line of its heading, for errors.</param>
sealed class Story(string title, string place)
{
    readonly Dictionary<string, string> facts = [];
    readonly List<string> lines = [];

    public string Title => title;
    public string Text => string.Join(' ', lines);

    public static List<Story> ReadAll(string page)
    {
        var stories = new List<Story>();
        foreach (var (index, line) in File.ReadLines(page).Index())
        {
            if (line.StartsWith("## ", StringComparison.Ordinal))
                stories.Add(new(line[3..], $"{page}({index + 1})"));
            else if (line != "")
                stories.LastOrDefault()?.Add(line);
        }
        return stories;
    }

    public bool Has(string name) => facts.ContainsKey(name);

    /// <summary>The parts of a fact, by the groups of a pattern that it must match.</summary>
    public string[] Fact(string name, string pattern)
    {
        var match = Regex.Match(facts.GetValueOrDefault(name, ""), $"^{pattern}$");
        return match.Success
            ? [.. match.Groups.Values.Skip(1).Select(group => group.Value)]
            : throw Wrong($"\"{name}\" must read {pattern}");
    }

    public FormatException Wrong(string what) => new($"{place}: error : {title}: {what}");

    void Add(string line)
    {
        if (line.StartsWith("- ", StringComparison.Ordinal) && line[2..].Split(": ", 2) is [var name, var value])
            facts[name] = value;
        else
            lines.Add(line);
    }
}
