using System.Text.RegularExpressions;
using Zorvanta.Tools.Sounds.Synthesis;

namespace Zorvanta.Tools.Sounds.Commentary;

/// <summary>
/// Hindi with the English voice's sounds: espeak-ng gives the IPA, each sound becomes the nearest the voice knows.
/// English t and d stand for the retroflex ones (as Hindi ears take them); the dental d is the voice's "dh".
/// </summary>
static class HindiPhones
{
    // In IPA, it stands before the stressed syllable.
    const char StressMark = 'ˈ';

    // In IPA, it follows a vowel that is spoken through the nose.
    const char NasalMark = '\u0303';

    // The first that fits is taken, so longer signs stand before their beginnings.
    // csharpier-ignore
    static readonly (string Ipa, string Phones)[] nearest =
    [
        ("cʰ", "ch"), ("ɟʰ", "jh"), ("tʃ", "ch"), ("dʒ", "jh"), ("bʰ", "b hh"), ("dʰ", "dh"), ("ɡʰ", "g hh"), ("kʰ", "k hh"),
        ("pʰ", "p hh"), ("tʰ", "th"), ("ʈʰ", "t hh"), ("ɖʰ", "d hh"), ("r.", "r"), ("aː", "aa"), ("iː", "iy"), ("uː", "uw"),
        ("eː", "ey"), ("oː", "ow"), ("ɛː", "ae"), ("ɔː", "ao"), ("æː", "ae"), ("a", "aa"), ("ʌ", "ah"), ("ə", "ax"),
        ("ɐ", "ah"), ("i", "ih"), ("ɪ", "ih"), ("u", "uh"), ("ʊ", "uh"), ("e", "ey"), ("o", "ow"), ("ɛ", "eh"),
        ("ɔ", "ao"), ("æ", "ae"), ("c", "ch"), ("ɟ", "jh"), ("ʈ", "t"), ("ɖ", "d"), ("d", "dh"), ("ɽ", "r"),
        ("ɾ", "r"), ("ʃ", "sh"), ("ʂ", "sh"), ("ŋ", "ng"), ("ɲ", "n"), ("ɳ", "n"), ("ʋ", "v"), ("j", "y"),
        ("ɡ", "g"), ("q", "k"), ("x", "k"), ("ɣ", "g"), ("h", "hh"), ("ɦ", "hh"), ("p", "p"), ("b", "b"),
        ("t", "t"), ("k", "k"), ("m", "m"), ("n", "n"), ("f", "f"), ("s", "s"), ("z", "z"), ("v", "v"),
        ("w", "w"), ("l", "l"), ("r", "r"),
    ];

    // csharpier-ignore
    static readonly HashSet<string> vowels =
        ["aa", "iy", "uw", "ey", "ow", "eh", "ao", "ae", "ah", "ax", "ih", "uh"];

    /// <summary>Replaces every Hindi word by a made-up Latin one, and hands over how that is pronounced.</summary>
    public static List<string> Spell(IReadOnlyList<string> lines, Action<string, string> learn)
    {
        var latinWords = new Dictionary<string, string>();
        return [.. lines.Select(line => Regex.Replace(line.Replace('।', '.'), @"[\p{L}\p{M}]+", word => Latin(word.Value)))];

        string Latin(string hindi)
        {
            if (latinWords.TryGetValue(hindi, out string? known))
                return known;
            string latin = MadeUpWord(latinWords.Count);
            latinWords[hindi] = latin;
            learn(latin, Syllables(Ipa(hindi)));
            return latin;
        }
    }

    /// <summary>The number's four digits as letters, since festival would read digits out.</summary>
    static string MadeUpWord(int number) => "zq" + string.Concat(number.ToString("0000").Select(static digit => (char)('a' + digit - '0')));

    static string Ipa(string word) => Regex.Replace(Programs.Run("espeak-ng", "-v", "hi", "-q", "--ipa", word), @"\([a-z-]+\)|[ˌ\s_]", "");

    /// <summary>Phones with dots between syllables, and a ' before the stressed one: "m ey . 't aa".</summary>
    static string Syllables(string ipa)
    {
        var (phones, stressedPhone) = Phones(ipa);
        List<List<string>> syllables =
        [
            [],
        ];
        int stressedSyllable = 0;
        for (int i = 0; i < phones.Count; i++)
        {
            // One consonant belongs to the vowel after it.
            bool canBegin = vowels.Contains(phones[i]) || i + 1 < phones.Count && vowels.Contains(phones[i + 1]);
            if (canBegin && syllables[^1].Any(vowels.Contains))
                syllables.Add([]);
            syllables[^1].Add(phones[i]);
            if (i == stressedPhone)
                stressedSyllable = syllables.Count - 1;
        }
        syllables[stressedSyllable][0] = "'" + syllables[stressedSyllable][0];
        return string.Join(" . ", syllables.Select(static syllable => string.Join(' ', syllable)));
    }

    /// <summary>The voice's phones, at least one of them a vowel, and the place of the first one in the stressed syllable.</summary>
    static (List<string> Phones, int Stressed) Phones(string ipa)
    {
        var phones = new List<string>();
        int stressed = 0;
        while (ipa != "")
        {
            var (sign, near) = nearest.FirstOrDefault(pair => ipa.StartsWith(pair.Ipa, StringComparison.Ordinal));
            if (sign != null)
                phones.AddRange(near.Split(' '));
            else if (ipa[0] == StressMark)
                stressed = phones.Count;
            else if (ipa[0] == NasalMark)
                phones.Add("n");
            ipa = ipa[(sign?.Length ?? 1)..];
        }
        if (!phones.Any(vowels.Contains))
            phones.Add("ax");
        return (phones, Math.Min(stressed, phones.Count - 1));
    }
}
