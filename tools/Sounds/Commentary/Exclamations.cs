/*
 * Offers a recipe for each short line that an emoji speaks, pairing its text with a manner of
 * voice. Each recipe calls Say only when it is run, and Say goes from text to phone labels to
 * speech to a recorded clip.
 */
using Zorvanta.Tools.Sounds.Synthesis;

namespace Zorvanta.Tools.Sounds.Commentary;

/// <summary>What the emojis of a duel say. Their throats are small, so that nobody takes them for the commentator.</summary>
static class Exclamations
{
    static readonly Manner cheeky = new(Semitones: 4, Range: 1.9, Speed: 1.08, Effort: 6, Shout: 1.2, Tract: 0.38);
    static readonly Manner amazed = new(Semitones: 5, Range: 2.1, Speed: 1, Effort: 7, Shout: 1.7, Tract: 0.38);
    static readonly Manner smooth = new(Semitones: -7, Range: 1.4, Speed: 0.82, Effort: 1, Shout: 1.25, Tract: 0.47);
    static readonly Manner wailing = new(Semitones: 6, Range: 1.7, Speed: 0.8, Effort: 4, Shout: 1.8, Tract: 0.37);
    static readonly Manner cross = new(Semitones: -2, Range: 1.8, Speed: 1.08, Effort: 10, Shout: 1.3, Tract: 0.42);

    /// <summary>In the order of the emojis' ids.</summary>
    static readonly (string Text, Manner Manner)[] lines =
    [
        ("Ha, ha, ha, ha!", cheeky with { Speed = 1.35 }),
        ("Wow! What a shot!", amazed),
        ("Too easy.", smooth),
        ("Well played!", cheeky),
        ("Oh no!", wailing),
        ("Oh, come on!", cross),
    ];

    /// <summary>
    /// File names count from 1 by place in the list, so moving a line gives its sound to another
    /// emoji.
    /// </summary>
    public static IEnumerable<Recipe> Recipes =>
        lines.Select(static (line, i) => new Recipe($"sounds/emojis/{i + 1}", () => Say(line.Text, line.Manner), quality: 2));

    static Clip Say(string text, Manner manner)
    {
        var work = Directory.CreateTempSubdirectory("exclamation");
        try
        {
            // The seed comes from the text, so it stays the same from run to run. One text goes
            // in, so the first labels are the ones wanted.
            return Microphone.Hear(Speaker.Say(PhoneLabels.Write("english", [text], work.FullName)[0], manner, seed: text.Length));
        }
        finally
        {
            work.Delete(recursive: true);
        }
    }
}
