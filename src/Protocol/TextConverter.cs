/*
 * Lets a text property accept a JSON number by copying its characters unparsed, so 1.50 arrives as
 * "1.50" and keeps its last zero; writing still puts out a quoted string.
 */
using System.Text;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Zorvanta.Protocol;

/// <summary>Reads a number without quotation marks as a text.</summary>
sealed class TextConverter : JsonConverter<string>
{
    public override string? Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options) =>
        reader.TokenType == JsonTokenType.Number ? Encoding.UTF8.GetString(reader.ValueSpan) : reader.GetString();

    public override void Write(Utf8JsonWriter writer, string value, JsonSerializerOptions options) => writer.WriteStringValue(value);
}
