using System.Text.RegularExpressions;

namespace Zorvanta.Game.Screens;

/// <summary>The scorecard keeps its signs in brackets; people read them as on any card.</summary>
static partial class CardWords
{
    /// <summary>"[C] T. KARNOR [B] M. DUNMORE" reads "c T. KARNOR b M. DUNMORE".</summary>
    public static string Of(string card) =>
        Sign().Replace(card, static sign => sign.Groups[1].Value.ToLowerInvariant()).Replace("&", " & ", StringComparison.Ordinal);

    [GeneratedRegex(@"\[(\w+)\]")]
    private static partial Regex Sign();
}
