using System.Text.RegularExpressions;

namespace Zorvanta.Server.Accounts;

/// <summary>Which names players may take. Two names that look alike would let one player pass for another.</summary>
static partial class UserName
{
    public static bool IsSound(string name) => Shape().IsMatch(name) && !Disguise().IsMatch(name) && !MixesAlphabets(name);

    // An "a" of one of these can't be told from an "a" of another.
    static bool MixesAlphabets(string name)
    {
        bool[] found = [Latin().IsMatch(name), Greek().IsMatch(name), CyrillicOrArmenian().IsMatch(name)];
        return found.Count(static isThere => isThere) > 1;
    }

    [GeneratedRegex(@"\A[\p{L}\p{M}\p{Nd}_.-]{3,16}\z")]
    private static partial Regex Shape();

    /// <summary>
    /// Letters that nobody sees, and second spellings of others: accents apart from their letter, wide, raised and joined letters.
    /// </summary>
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
