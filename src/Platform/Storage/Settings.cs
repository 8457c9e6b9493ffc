using System.Collections;
using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Zorvanta.Platform.Storage;

/// <summary>
/// The settings of the build: keys, addresses, switches. The file of the same name in the player's data folder goes over
/// the shipped one, and environment variables such as ZORVANTA_beachProfile=false go over both.
/// </summary>
public sealed class Settings
{
    const string FileName = "settings.json",
        Prefix = "ZORVANTA_";

    readonly Dictionary<string, string> values = new(StringComparer.OrdinalIgnoreCase);

    public Settings(AssetFolder assets, DataFolder folder, Log log)
    {
        if (assets.Find(FileName) is { } shipped)
            Take(File.ReadAllBytes(shipped), shipped, log);
        if (folder.Read(FileName) is { } own)
            Take(own, folder.PathOf(FileName), log);
        foreach (DictionaryEntry variable in Environment.GetEnvironmentVariables())
            if (variable.Key is string name && name.StartsWith(Prefix, StringComparison.Ordinal))
                values[name[Prefix.Length..]] = (string?)variable.Value ?? "";
    }

    public string Text(string name, string standard = "") => values.GetValueOrDefault(name, standard);

    public bool Switch(string name, bool standard) => bool.TryParse(values.GetValueOrDefault(name), out bool value) ? value : standard;

    public float Number(string name, float standard) =>
        float.TryParse(values.GetValueOrDefault(name), CultureInfo.InvariantCulture, out float value) ? value : standard;

    void Take(byte[] content, string path, Log log)
    {
        try
        {
            if (JsonNode.Parse(content, documentOptions: new() { CommentHandling = JsonCommentHandling.Skip }) is not JsonObject entries)
                return;
            foreach (var (name, value) in entries)
                values[name] = value?.ToString() ?? "";
        }
        catch (JsonException e)
        {
            log.Warn($"{path} can't be read and is left out: {e.Message}");
        }
    }
}
