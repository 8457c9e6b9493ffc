/*
 * Gathers settings as text from three sources: the shipped file, then the player's file, then
 * environment variables, each overwriting entries of the same name in any case. All of this
 * happens once, in the constructor. Switch and Number convert the text at each call and return the
 * caller's default if it is missing or doesn't parse.
 */
using System.Collections;
using System.Globalization;
using System.Text;
using System.Text.Json;

namespace Zorvanta.Platform.Storage;

/// <summary>
/// The settings of the build. A file of the same name in the player's data folder overrides the shipped one, and environment variables such
/// as ZORVANTA_beachProfile=false override both.
/// </summary>
public sealed class Settings
{
    const string FileName = "settings.json";
    const string Prefix = "ZORVANTA_";

    readonly Dictionary<string, string> values = new(StringComparer.OrdinalIgnoreCase);
    readonly Dictionary<string, string> asShipped;

    public Settings(AssetFolder assets, DataFolder folder, Log log)
    {
        if (assets.Find(FileName) is { } shipped)
            Take(File.ReadAllBytes(shipped), shipped, log);
        // Has to be copied at this point, before the player's file and the environment overwrite
        // entries.
        asShipped = new(values, values.Comparer);
        if (folder.Read(FileName) is { } own)
            Take(own, folder.PathOf(FileName), log);
        foreach (DictionaryEntry variable in Environment.GetEnvironmentVariables())
            if (variable.Key is string name && name.StartsWith(Prefix, StringComparison.Ordinal))
                values[name[Prefix.Length..]] = (string?)variable.Value ?? "";
    }

    public string Text(string name, string otherwise = "") => values.GetValueOrDefault(name, otherwise);

    /// <summary>A setting as the game came with it, even if the player has overridden it.</summary>
    public string Shipped(string name) => asShipped.GetValueOrDefault(name, "");

    /// <summary>
    /// A JSON true is stored as "True", which parses in any case; "1" or "yes" gives the default.
    /// </summary>
    public bool Switch(string name, bool otherwise) => bool.TryParse(values.GetValueOrDefault(name), out bool value) ? value : otherwise;

    public float Number(string name, float otherwise) =>
        float.TryParse(values.GetValueOrDefault(name), CultureInfo.InvariantCulture, out float value) ? value : otherwise;

    void Take(byte[] content, string path, Log log)
    {
        try
        {
            // JsonDocument rejects a UTF-8 byte order mark, so one at the start is skipped.
            var text = content.AsMemory(content.AsSpan().StartsWith(Encoding.UTF8.Preamble) ? Encoding.UTF8.Preamble.Length : 0);
            using var document = JsonDocument.Parse(text, new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true });
            // Everything is turned into text before the first entry is stored, so a file that
            // fails leaves the earlier values untouched. Nested objects and lists stay as JSON
            // text.
            var entries = document.RootElement.EnumerateObject().Select(entry => (entry.Name, entry.Value.ToString())).ToList();
            foreach (var (name, value) in entries)
                values[name] = value;
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException)
        {
            log.Warn($"{path} can't be read and is left out: {e.Message}");
        }
    }
}
