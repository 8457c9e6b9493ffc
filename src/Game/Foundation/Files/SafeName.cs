using System.Text.RegularExpressions;

namespace Zorvanta.Game.Foundation.Files;

/// <summary>Makes names from squads, friends and servers safe as part of a path: they keep only letters, digits and "_".</summary>
static partial class SafeName
{
    public static string Of(string name) => Strange().Replace(name, "_");

    [GeneratedRegex("[^A-Za-z0-9_]")]
    private static partial Regex Strange();
}
