/*
 * Splits one sentence at two fixed marks and paints the pieces in two rows, the middle piece
 * largest. The text is expected to hold " NEEDS " and, after it, " BALLS".
 */
using SkiaSharp;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.Match.Hud;

/// <summary>The task of a challenge, or a target that rain has revised: who needs it, and large below that, what.</summary>
readonly record struct TaskLook(string Text) : ILook
{
    const string Verb = " NEEDS ",
        Unit = " BALLS";

    public void Paint(SKCanvas canvas, float width, float height)
    {
        if (canvas.Reads(Text, width, height))
            return;
        int need = Text.IndexOf(Verb, StringComparison.Ordinal) + Verb.Length;
        // "HOME NEEDS 12 RUNS IN 9 BALLS TO WIN" gives need = 11 and aim = 29: "HOME NEEDS", "12
        // RUNS IN 9 BALLS" and "TO WIN".
        int aim = Text.IndexOf(Unit, need, StringComparison.Ordinal) + Unit.Length;
        canvas.Slab(0, 0, width, height, Tone.Panel.Fade(0.92f));
        canvas.Stripe(0, 0, 12, height, Tone.Ball);
        canvas.Write(Text[..need].TrimEnd(), 48, height * 0.27f, Face.Row, Tone.Muted, maxWidth: width - 80);
        float end = 36 + canvas.Write(Text[need..aim], 36, height * 0.69f, Face.Head, Tone.Chalk, maxWidth: width * 0.56f);
        canvas.Write(Text[aim..].TrimStart(), end + Space.Near, height * 0.74f, Face.Label, Tone.Muted, maxWidth: width - end - 44);
    }
}
