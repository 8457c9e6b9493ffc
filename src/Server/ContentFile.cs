using System.Text.Json;

namespace Zorvanta.Server;

/// <summary>The lists that an operator writes by hand: JSON with comments. A mistake in one stops the start and names its place.</summary>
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
