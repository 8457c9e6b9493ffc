using System.Text.RegularExpressions;

namespace Zorvanta.Server.Accounts;

/// <summary>
/// Decides which names players may have. Names that look alike are refused, so that nobody can pretend to be another player.
/// </summary>
static partial class UserName
{
    public static bool IsSound(string name) => Shape().IsMatch(name) && !Disguise().IsMatch(name) && !MixesAlphabets(name);

    // These alphabets have letters that look the same.
    static bool MixesAlphabets(string name)
    {
        bool[] found = [Latin().IsMatch(name), Greek().IsMatch(name), CyrillicOrArmenian().IsMatch(name)];
        return found.Count(static isThere => isThere) > 1;
    }

    [GeneratedRegex(@"\A[\p{L}\p{M}\p{Nd}_.-]{3,16}\z")]
    private static partial Regex Shape();

    /// <summary>Invisible letters, and other forms of a letter: with a separate accent, wide, raised or joined.</summary>
    [GeneratedRegex(
        @"[\u02B0-\u036F\u115F\u1160\u17B4\u17B5\u180B-\u180F\u1AB0-\u1AFF\u1D00-\u1DFF\u2070-\u214F\u3164\uA720-\uA7FF\uAB30-\uAB6F\uF900-\uFFFF]"
    )]
    private static partial Regex Disguise();

    [GeneratedRegex(@"[a-zA-Z\u00C0-\u024F\u1E00-\u1EFF]")]
    private static partial Regex Latin();

    [GeneratedRegex(@"[\p{IsGreek}\p{IsGreekExtended}]")]
    private static partial Regex Greek();

    [GeneratedRegex(@"[\p{IsCyrillic}\p{IsCyrillicSupplement}\p{IsArmenian}\p{IsCherokee}]")]
    private static partial Regex CyrillicOrArmenian();
}
