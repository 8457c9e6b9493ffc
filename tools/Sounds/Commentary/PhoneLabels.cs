/*
 * Writes one Scheme script for all lines and runs festival on it once. The lexicon entries from
 * names.txt, and for Hindi those that HindiPhones.Spell hands to its callback, go in ahead of the
 * utterances, because festival works from top to bottom and must know a word before it reads it.
 */
using System.Text;
using Zorvanta.Tools.Sounds.Synthesis;

namespace Zorvanta.Tools.Sounds.Commentary;

/// <summary>Text to phone labels: festival reads all lines in one go (words, numbers, stress, pauses).</summary>
static class PhoneLabels
{
    /// <returns>One label file per line.</returns>
    public static string[] Write(string language, IReadOnlyList<string> lines, string folder)
    {
        var script = new StringBuilder("(voice_cmu_us_slt_arctic_hts)\n");
        foreach (string line in File.ReadLines(Path.Combine(AppContext.BaseDirectory, "Commentary", "names.txt")))
            if (line[0] != '#' && line.Split(':', StringSplitOptions.TrimEntries) is [var name, var phones])
                script.AppendLine(Entry(name, phones));
        if (language == "hindi")
            lines = HindiPhones.Spell(lines, (word, phones) => script.AppendLine(Entry(word, phones)));
        // Numbers start at 1, so lines[0] goes to 0001.lab. Speaker names its own output after
        // these files, so each line needs a name of its own.
        string[] files = lines.Select((_, i) => Path.Combine(folder, $"{i + 1:0000}.lab")).ToArray();
        // Backslashes and quotes are dropped because either would break the Scheme string around
        // the text. The dump comes last, as it writes out what the steps before it have filled in.
        for (int i = 0; i < lines.Count; i++)
            script.AppendLine(
                $"""
                (set! u (Utterance Text "{lines[i].Replace("\\", "").Replace("\"", "")}"))
                (Initialize u) (Text u) (Token_POS u) (Token u) (POS u) (Phrasify u) (Word u)
                (Pauses u) (Intonation u) (PostLex u) (Duration u) (Int_Targets u)
                (hts_dump_feats u hts_feats_list "{files[i]}")
                """
            );
        string path = Path.Combine(folder, "lines.scm");
        File.WriteAllText(path, script.ToString());
        Programs.Run("festival", "-b", path);
        return files;
    }

    /// <summary>"m ey . t aa" (a stressed syllable starts with ') as a festival lexicon entry.</summary>
    static string Entry(string word, string phones)
    {
        // For example, "m ey . 't aa" becomes ((m ey) 0) ((t aa) 1), where 1 marks the stress.
        var syllables = phones
            .Split('.')
            .Select(s => s.Trim())
            .Where(s => s != "")
            .Select(s => s[0] == '\'' ? $"(({s[1..].Trim()}) 1)" : $"(({s}) 0)");
        return $"(lex.add.entry '(\"{word}\" nil ({string.Join(' ', syllables)})))";
    }
}
