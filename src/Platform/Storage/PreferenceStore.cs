/*
 * Holds whole numbers, fractions, strings and string lists in one dictionary and stores it as a
 * single JSON object through the DataFolder. It is loaded once, when the store is created; after
 * that the getters and setters work in memory only, and changes raise HasChanged. Save and
 * SaveTogether hand the complete dictionary to the folder, not single entries.
 */
using System.Globalization;
using System.Text.Json;

namespace Zorvanta.Platform.Storage;

/// <summary>
/// Values by key that outlive the game. Every reader names its own default, and gets it if the key is missing or holds a value of another
/// kind.
/// </summary>
public sealed class PreferenceStore(DataFolder folder)
{
    const string FileName = "preferences.json";
    const string Fraction = "fraction";

    /// <summary>
    /// When Understand returns null, the folder tries its last good copy; if that fails too, the
    /// store starts empty.
    /// </summary>
    Dictionary<string, object> values = folder.Read(FileName, Understand) ?? [];

    public bool HasChanged { get; private set; }

    public int Get(string key, int otherwise) => values.GetValueOrDefault(key) is int value ? value : otherwise;

    /// <summary>
    /// The stored type must match exactly: after Set(key, 1) this overload returns its default, not
    /// 1.0.
    /// </summary>
    public float Get(string key, float otherwise) => values.GetValueOrDefault(key) is float value ? value : otherwise;

    public string Get(string key, string otherwise) => values.GetValueOrDefault(key) is string value ? value : otherwise;

    /// <summary>
    /// Hands out a copy, just as SetList stores one, so a stored array never changes in place. The
    /// shallow snapshot in SaveTogether relies on this.
    /// </summary>
    public string[] GetList(string key) => values.GetValueOrDefault(key) is string[] value ? [.. value] : [];

    public bool Has(string key) => values.ContainsKey(key);

    public void Set(string key, int value) => Put(key, value);

    public void Set(string key, float value) => Put(key, value);

    public void Set(string key, string value) => Put(key, value);

    public void SetList(string key, string[] value) => Put(key, value.ToArray());

    public void DeleteAll(params IEnumerable<string> except)
    {
        foreach (string key in values.Keys.Except(except).ToList())
            values.Remove(key);
        HasChanged = true;
    }

    /// <summary>Puts all changes on the disk. This also happens before every new scene and at the end.</summary>
    public void Save()
    {
        if (HasChanged)
            folder.Write(FileName, Written());
        else
            folder.WriteWaiting();
        // Cleared even if the disk refuses the file, because the folder keeps the content and
        // tries again.
        HasChanged = false;
    }

    /// <summary>Saves all changes of the act together, such as a price and what it buys. An act that fails changes nothing.</summary>
    public void SaveTogether(Action act)
    {
        var before = new Dictionary<string, object>(values);
        try
        {
            folder.Together(() =>
            {
                act();
                Save();
            });
        }
        catch
        {
            values = before;
            // Save may have cleared the flag before the act failed, and the restored values can
            // include older changes that were never written.
            HasChanged = true;
            throw;
        }
    }

    void Put(string key, object value)
    {
        // Arrays compare by reference, so a list counts as changed even when its content is equal.
        // So does 1.0 put over 1, as the types differ.
        HasChanged |= !Equals(value, values.GetValueOrDefault(key));
        values[key] = value;
    }

    byte[] Written()
    {
        var text = new MemoryStream();
        using (var json = new Utf8JsonWriter(text, new() { Indented = true }))
        {
            json.WriteStartObject();
            foreach (var (key, value) in values.OrderBy(static entry => entry.Key, StringComparer.Ordinal))
            {
                json.WritePropertyName(key);
                Write(json, value);
            }
            json.WriteEndObject();
        }
        // Only valid after the writer is disposed, which flushes its buffer into the stream.
        return text.ToArray();
    }

    /// <summary>
    /// A float becomes an object with round-trip text, so 0.5 is written as {"fraction": "0.5"};
    /// Read knows it by that property.
    /// </summary>
    static void Write(Utf8JsonWriter json, object value)
    {
        switch (value)
        {
            case int number:
                json.WriteNumberValue(number);
                break;
            case float fraction: // marked, so that 1.0 isn't read back as the whole number 1
                json.WriteStartObject();
                json.WriteString(Fraction, fraction.ToString("R", CultureInfo.InvariantCulture));
                json.WriteEndObject();
                break;
            case string[] list:
                json.WriteStartArray();
                Array.ForEach(list, json.WriteStringValue);
                json.WriteEndArray();
                break;
            default:
                json.WriteStringValue((string)value);
                break;
        }
    }

    /// <summary>
    /// Null rejects the whole file: broken JSON, a root that isn't an object, or a number in a
    /// list, where GetString throws. A lone value of an unsupported kind only loses its own entry.
    /// </summary>
    static Dictionary<string, object>? Understand(byte[] content)
    {
        try
        {
            using var document = JsonDocument.Parse(content);
            var loaded = new Dictionary<string, object>();
            foreach (var entry in document.RootElement.EnumerateObject())
                if (Read(entry.Value) is { } value)
                    loaded[entry.Name] = value;
            return loaded;
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException)
        {
            return null;
        }
    }

    /// <summary>
    /// A number that doesn't fit an int, such as 1.5, gives null; a null inside a list becomes an
    /// empty string.
    /// </summary>
    static object? Read(JsonElement value) =>
        value.ValueKind switch
        {
            JsonValueKind.Number => value.TryGetInt32(out int number) ? number : null,
            JsonValueKind.String => value.GetString(),
            JsonValueKind.Array => value.EnumerateArray().Select(item => item.GetString() ?? "").ToArray(),
            JsonValueKind.Object => value.TryGetProperty(Fraction, out var fraction)
            && float.TryParse(fraction.GetString(), CultureInfo.InvariantCulture, out float number)
                ? number
                : null,
            _ => null,
        };
}
