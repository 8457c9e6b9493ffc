using System.Text.Json;

namespace Zorvanta.Server;

/// <summary>
/// Reads the lists that an operator writes by hand, as JSON with comments. A mistake stops the start, with a message that tells its place.
/// </summary>
static class ContentFile
{
    static readonly JsonSerializerOptions format = new(JsonSerializerDefaults.Web)
    {
        ReadCommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
        RespectNullableAnnotations = true,
        RespectRequiredConstructorParameters = true,
    };

    public static IReadOnlyList<T> Read<T>(ServerOptions options, string name)
    {
        if (options.FindContent(name) is not { } path)
            return [];
        try
        {
            return JsonSerializer.Deserialize<List<T>>(File.ReadAllText(path), format) ?? [];
        }
        catch (JsonException e)
        {
            throw new InvalidDataException($"{path} can't be read: {e.Message}", e);
        }
    }
}
