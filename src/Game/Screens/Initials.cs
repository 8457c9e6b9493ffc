using System.Text.RegularExpressions;

namespace Zorvanta.Game.Screens;

/// <summary>Shortens first names to initials, where many names share a line.</summary>
static partial class Initials
{
    /// <summary>"[C] TEO KARNOR [B] MILO DUNMORE" becomes "[C] T. KARNOR [B] M. DUNMORE".</summary>
    public static string Of(string names) => FirstName().Replace(names, "$1. ");

    [GeneratedRegex(@"\b(?!RUNOUT |NOT )(\p{L})[\p{L}'-]* (?=\p{L})")]
    private static partial Regex FirstName();
}
