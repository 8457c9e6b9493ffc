/*
 * Turns a text table into costumes and finds them by path. The constructor goes through the lines
 * once: a heading sets the type for the rows below it, and Read makes a costume of a row or skips
 * it. Find then translates a path into the same "type/team" keys.
 */
using System.Globalization;
using System.Numerics;
using Zorvanta.Game.Foundation;

namespace Zorvanta.Game.Art.Costumes;

/// <summary>
/// Every costume of the game, from one table. The rules of the game ask for them by paths such as "costumes/odi/IND/gencostume_rh".
/// </summary>
public sealed class CostumeBook
{
    public const string File = "costumes.md";

    readonly Dictionary<string, Costume> costumes = new(StringComparer.OrdinalIgnoreCase);

    /// <param name="table">The text of <see cref="File"/>.</param>
    public CostumeBook(string table)
    {
        var type = "";
        // Rows above the first heading get an empty type. Two rows with the same type and team,
        // even in different case, make Add throw.
        foreach (var line in table.Split('\n', StringSplitOptions.TrimEntries))
        {
            if (line.StartsWith("## ", StringComparison.Ordinal))
                type = line[3..];
            else if (line.StartsWith('|') && Read(type, line) is { } costume)
                costumes.Add($"{type}/{costume.Team}", costume);
        }
    }

    /// <summary>All costumes by their folder and team, such as "odi/IND".</summary>
    public IReadOnlyDictionary<string, Costume> All => costumes;

    /// <summary>
    /// For "costumes/u19/IND/..." the key is "odi/IND", so a u19 section of the table is not
    /// reached this way. Only this branch returns a copy, because mirroring depends on the path and
    /// must not change the shared costume.
    /// </summary>
    public Costume? Find(string path) =>
        path.Split('/') switch
        {
            ["costumes", var type, var team, var name] => costumes.GetValueOrDefault($"{FolderOf(type)}/{team}") is { } costume
                ? costume with
                {
                    IsMirrored = name == GameData.COSTUME_L,
                }
                : null,
            ["umpirecostumes", var name] => costumes.GetValueOrDefault($"umpires/{name}"),
            ["tosspresentationcostumes", var place, var name] => costumes.GetValueOrDefault($"presenters/{place}_{name}"),
            ["commentarycostumes", _, var name] => costumes.GetValueOrDefault($"commentators/{name}"),
            _ => null,
        };

    /// <summary>National sides of every age wear the national shirt, even on the beach.</summary>
    static string FolderOf(string type) => type.ToLowerInvariant() is "u19" or "teama" or "beach" ? "odi" : type;

    static Costume? Read(string type, string row)
    {
        // An empty last cell needs a space between its bars. Trim would take "||" away as a whole,
        // and the cells would be one short.
        var cells = row.Trim('|').Split('|', StringSplitOptions.TrimEntries);
        if (
            cells
            is not [var team, var shirt, var second, var third, var pattern, var trousers, var cap, .. var away, var chest, var sponsor]
        )
            return null;
        var kinds = pattern.Split(' ');
        // This also skips the table's header and its line of dashes, since their fifth cell names
        // no pattern. The case of the name counts.
        if (!Enum.TryParse<Pattern>(kinds[0], out var kind))
            return null;
        var letters = GameData.JerseyTextColors.TryGetValue(team, out var colour) ? Light(colour.R, colour.G, colour.B) : Colour(second);
        // A bad colour or an unknown print throws here, unlike a bad pattern. Away is read only if
        // the row has exactly ten cells and that one isn't empty.
        return new Costume
        {
            Team = team,
            Shirt = Colour(shirt),
            Second = Colour(second),
            Third = Colour(third),
            Pattern = kind,
            Print = kinds is [_, var print] ? Enum.Parse<Print>(print) : Print.None,
            Trousers = Colour(trousers),
            Cap = Colour(cap),
            Away = away is [{ Length: > 0 } other] ? Colour(other) : null,
            Chest = chest,
            Sponsor = sponsor,
            Lettering = letters,
            IsNumbered = type is not ("test" or "school" or "umpires" or "presenters" or "commentators"),
        };
    }

    /// <summary>The light of a colour that is written as 0xRRGGBB.</summary>
    internal static Vector3 Colour(int bytes) => Light(bytes >> 16, bytes >> 8 & 255, bytes & 255);

    static Vector3 Colour(string hex) => Colour(int.Parse(hex, NumberStyles.HexNumber, CultureInfo.InvariantCulture));

    static Vector3 Light(int red, int green, int blue)
    {
        // Squaring undoes the root that ShirtOnScreen takes: 128 is shown as 0.50, which is a
        // light of 0.25.
        var shown = new Vector3(red, green, blue) / 255;
        return shown * shown;
    }
}
