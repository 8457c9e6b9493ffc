using System.Text.RegularExpressions;

namespace Zorvanta.Game.Screens;

/// <summary>Turns a dismissal from the signs of the scorecard into the words that people expect.</summary>
static partial class CardWords
{
    /// <summary>"[C] T. KARNOR [B] M. DUNMORE" becomes "c T. KARNOR b M. DUNMORE".</summary>
    public static string Of(string card) =>
        Sign().Replace(card, static sign => InWords(sign.Value)).Replace("&", " & ", StringComparison.Ordinal);

    static string InWords(string sign) =>
        sign switch
        {
            "[LBW]" => "lbw b", // Simulated overs leave out the "[B]" before the bowler.
            "RUNOUT" or "[RUNOUT]" => "run out",
            _ => sign.Trim('[', ']').ToLowerInvariant(),
        };

    [GeneratedRegex(@"\[\w+\]|^LBW\b|^RUNOUT\b")]
    private static partial Regex Sign();
}
