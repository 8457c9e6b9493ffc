using System.Collections;
using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization.Metadata;

namespace Zorvanta.Protocol;

/// <summary>Writes and reads records as JSON. It is compact and plain ASCII, has every field, and all values are texts.</summary>
public static class Wire
{
    static readonly JsonSerializerOptions format = new()
    {
        Converters = { new TextConverter() },
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { KeepNullsOut } },
    };

    public static string Write(object record) => JsonSerializer.Serialize(record, record.GetType(), format);

    /// <summary>Returns null if the text is no such record. Unknown keys are ignored, and missing ones keep their default.</summary>
    public static T? Read<T>(string json)
        where T : class
    {
        try
        {
            return JsonSerializer.Deserialize<T>(json, format);
        }
        catch (JsonException)
        {
            return null;
        }
    }

    public static string? Field(object record, string name) => record.GetType().GetProperty(name)?.GetValue(record) as string;

    public static void SetField(object record, string name, string text) => record.GetType().GetProperty(name)!.SetValue(record, text);

    public static string Text(long number) => number.ToString(CultureInfo.InvariantCulture);

    public static string Text(DateOnly date) => date.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);

    /// <summary>Returns 0 for a text that is no whole number.</summary>
    public static int Number(string? text) => int.TryParse(text, CultureInfo.InvariantCulture, out int number) ? number : 0;

    /// <summary>Returns 0 for a text that is no finite number.</summary>
    public static float Fraction(string? text) =>
        float.TryParse(text, CultureInfo.InvariantCulture, out float number) && float.IsFinite(number) ? number : 0;

    // A null in the JSON is ignored, so that no field is ever null unless it is declared so.
    static void KeepNullsOut(JsonTypeInfo type)
    {
        if (type.Kind == JsonTypeInfoKind.Enumerable)
            type.OnDeserialized = static items =>
            {
                if (((IList)items).Contains(null))
                    throw new JsonException("A list holds a null.");
            };
        foreach (var property in type.Properties)
            if (property.Set is { } set)
                property.Set = (record, value) =>
                {
                    if (value != null)
                        set(record, value);
                };
    }
}
