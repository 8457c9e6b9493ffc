using System.Globalization;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Desktop.Gallery;

/// <summary>What the gallery was asked to show.</summary>
sealed class GalleryOptions
{
    public const string Help = """
        gallery: look at grounds, people and motions, in a window or on a sheet

          --sheet FILE        save pictures side by side and leave; without it a window opens (its keys are shown there)
          --team ID,...       kits: one row of pictures for each team; a type may go first, as in TEST/IND. Two teams play the match
          --clip NAME,...     motions: one row of pictures for each
          --view NAME         where motions are seen from: side, front, behind, other (the second side)
          --from S --to S     the part of the motion to show, in seconds
          --ground NAME       bowl, park, coast, street, school, club
          --hour NAME         day, afternoon, evening, dusk, night, day_overcast, night_overcast; dharmashala_dusk lies in the mountains
          --pitch NAME        green, dead, dusty, common
          --mood 0..1         how excited the crowd is
          --angle NAME,...    the match from: delivery, tv, broadcast, wide, field, hero, face, low, drive, release, crowd, rope, grass
          --quality NAME      low, medium, high
          --size WxH          of the window, or of each picture on a sheet
        """;

    readonly Dictionary<string, string> values = [];

    public string? Sheet => values.GetValueOrDefault("sheet");
    public string[] Clips => List("clip");
    public string[] Teams => List("team");
    public string[] Angles => List("angle");
    public string View => Text("view", "side");
    public float From => Number("from", 0);
    public float? To => values.ContainsKey("to") ? Number("to", 0) : null;
    public string Ground => Text("ground", "bowl");
    public string Hour => Text("hour", "dusk");
    public string Pitch => Text("pitch", "common");
    public float Mood => Number("mood", 0.25f);
    public Quality Quality => Enum.TryParse(Text("quality", "high"), true, out Quality quality) ? quality : Quality.High;

    public (int Width, int Height)? Size =>
        Text("size", "").Split('x') is [var w, var h] && int.TryParse(w, out int width) && int.TryParse(h, out int height)
            ? (width, height)
            : null;

    /// <summary>Reads the words, or gives null where help is wanted or needed.</summary>
    public static GalleryOptions? Read(string[] words)
    {
        var options = new GalleryOptions();
        for (int i = 0; i < words.Length; i += 2)
        {
            if (
                i + 1 == words.Length
                || !words[i].StartsWith("--", StringComparison.Ordinal)
                || !Help.Contains($"{words[i]} ", StringComparison.Ordinal)
            )
                return null;
            options.values[words[i][2..]] = words[i + 1];
        }
        return options;
    }

    string Text(string name, string otherwise) => values.GetValueOrDefault(name, otherwise);

    string[] List(string name) => Text(name, "").Split(',', StringSplitOptions.RemoveEmptyEntries);

    float Number(string name, float otherwise) =>
        float.TryParse(Text(name, ""), CultureInfo.InvariantCulture, out float number) ? number : otherwise;
}
