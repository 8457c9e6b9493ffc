using System.Text.RegularExpressions;

namespace Zorvanta.Game.Foundation.Files;

/// <summary>Names from squads, friends and servers, made fit to be part of a path: letters, digits and "_", nothing else.</summary>
static partial class SafeName
{
    /// <summary>The name with "_" in place of every other character.</summary>
    public static string Of(string name) => Strange().Replace(name, "_");

    [GeneratedRegex("[^A-Za-z0-9_]")]
    private static partial Regex Strange();
}
