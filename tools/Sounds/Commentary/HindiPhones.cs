using System.Text.RegularExpressions;
using Zorvanta.Tools.Sounds.Synthesis;

namespace Zorvanta.Tools.Sounds.Commentary;

/// <summary>
/// Hindi with the English voice's sounds: espeak-ng gives the IPA, each sound becomes the nearest the voice knows.
/// English t and d stand for the retroflex ones (as Hindi ears take them); the dental d is the voice's "dh".
/// </summary>
static class HindiPhones
{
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

    /// <summary>Replaces every Hindi word by a made-up Latin one, and hands over its phones.</summary>
    public static List<string> Spell(IReadOnlyList<string> lines, Action<string, string> learn)
    {
        var known = new Dictionary<string, string>();
        return lines
            .Select(line => Regex.Replace(line.Replace('।', '.'), @"[\p{L}\p{M}]+", match =>
                {
                    if (!known.TryGetValue(match.Value, out string? name))
                    {
                        known[match.Value] = name = "zq" + string.Concat(known.Count.ToString("0000").Select(c => (char)('a' + c - '0')));
                        learn(name, Syllables(Ipa(match.Value)));
                    }
                    return name;
                }))
            .ToList();
    }

    static string Ipa(string word) => Regex.Replace(Programs.Run("espeak-ng", "-v", "hi", "-q", "--ipa", word), @"\([a-z-]+\)|[ˌ\s_]", "");

    /// <summary>Phones with dots between syllables: one consonant belongs to the vowel after it.</summary>
    static string Syllables(string ipa)
    {
        var phones = new List<string>();
        int stressed = -1;
        while (ipa != "")
        {
            if (ipa[0] == 'ˈ')
            {
                stressed = phones.Count;
                ipa = ipa[1..];
                continue;
            }
            var (sign, near) = nearest.FirstOrDefault(n => ipa.StartsWith(n.Ipa, StringComparison.Ordinal));
            if (sign != null)
                phones.AddRange(near.Split(' '));
            else if (ipa[0] == '\u0303')
                phones.Add("n"); // a nasal vowel
            ipa = ipa[(sign?.Length ?? 1)..];
        }
        if (!phones.Any(vowels.Contains))
            phones.Add("ax");
        var text = new List<string>();
        bool vowel = false;
        for (int i = 0; i < phones.Count; i++)
        {
            bool starts = vowel && (vowels.Contains(phones[i]) || i + 1 < phones.Count && vowels.Contains(phones[i + 1]));
            if (starts)
                text.Add(".");
            if (starts || i == 0)
                vowel = false;
            text.Add(phones[i]);
            vowel |= vowels.Contains(phones[i]);
        }
        string all = string.Join(' ', text);
        int mark =
            stressed < 0
                ? 0
                : string.Join(' ', text)
                    .Split(' ')
                    .Select((p, i) => (p, i))
                    .Where(x => x.p != ".")
                    .ElementAt(Math.Min(stressed, phones.Count - 1))
                    .i;
        int syllable = text.Take(mark + 1).Count(p => p == ".");
        return string.Join(" . ", all.Split(" . ").Select((s, i) => i == syllable ? "'" + s : s));
    }
}
