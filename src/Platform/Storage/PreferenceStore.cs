using System.Globalization;
using System.Text.Json;

namespace Zorvanta.Platform.Storage;

/// <summary>
/// Values by key that outlive the game: whole numbers, fractions, texts and lists of texts. Every reader names its own
/// default, and gets it for a missing key or a value of another kind.
/// </summary>
public sealed class PreferenceStore(DataFolder folder)
{
    const string FileName = "preferences.json";
    static readonly JsonSerializerOptions format = new() { WriteIndented = true };

    readonly Dictionary<string, object> values = Load(folder);
    bool changed;

    public int Get(string key, int otherwise) => values.GetValueOrDefault(key) is int value ? value : otherwise;

    public float Get(string key, float otherwise) => values.GetValueOrDefault(key) is float value ? value : otherwise;

    public string Get(string key, string otherwise) => values.GetValueOrDefault(key) is string value ? value : otherwise;

    /// <summary>A copy of the stored list, or an empty one.</summary>
    public string[] GetList(string key) => values.GetValueOrDefault(key) is string[] value ? [.. value] : [];

    public bool Has(string key) => values.ContainsKey(key);

    public void Set(string key, int value) => Put(key, value);

    public void Set(string key, float value) => Put(key, value);

    public void Set(string key, string value) => Put(key, value);

    public void SetList(string key, string[] value) => Put(key, value.ToArray());

    public void DeleteAll()
    {
        values.Clear();
        changed = true;
    }

    /// <summary>Puts all changes on the disk. Happens by itself before every new scene and at the end.</summary>
    public void Save()
    {
        if (!changed)
            return;
        var written = values.OrderBy(v => v.Key, StringComparer.Ordinal).ToDictionary(v => v.Key, v => Written(v.Value));
        folder.Write(FileName, JsonSerializer.SerializeToUtf8Bytes(written, format));
        changed = false;
    }

    void Put(string key, object value)
    {
        changed |= !Equals(value, values.GetValueOrDefault(key));
        values[key] = value;
    }

    // Marked, so that 1.0 is not read back as the whole number 1.
    static object Written(object value) =>
        value is float fraction
            ? new Dictionary<string, string> { ["fraction"] = fraction.ToString("R", CultureInfo.InvariantCulture) }
            : value;

    static Dictionary<string, object> Load(DataFolder folder)
    {
        var loaded = new Dictionary<string, object>();
        if (folder.Read(FileName) is not { } content)
            return loaded;
        try
        {
            using var document = JsonDocument.Parse(content);
            foreach (var entry in document.RootElement.EnumerateObject())
                if (Read(entry.Value) is { } value)
                    loaded[entry.Name] = value;
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException)
        {
            loaded.Clear(); // a broken file counts as none
        }
        return loaded;
    }

    static object? Read(JsonElement value) =>
        value.ValueKind switch
        {
            JsonValueKind.Number => value.TryGetInt32(out int number) ? number : null,
            JsonValueKind.String => value.GetString(),
            JsonValueKind.Array => value.EnumerateArray().Select(item => item.GetString() ?? "").ToArray(),
            JsonValueKind.Object => value.TryGetProperty("fraction", out var fraction)
            && float.TryParse(fraction.GetString(), CultureInfo.InvariantCulture, out float number)
                ? number
                : null,
            _ => null,
        };
}
