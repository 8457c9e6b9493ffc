/*
 * Paints one row of a selection list and the heading above it, on shared column offsets so that
 * titles and contents line up. A row is a value made from a player's data, his mark and the state
 * of the control, and Paint picks its colours from these. The figures come as one text, split at
 * '|' and laid out from the right edge, so the same type serves a batsman's single word and a
 * bowler's several figures.
 */
using SkiaSharp;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.Match.Selection;

/// <summary>How a player stands in a list of choices.</summary>
enum ChoiceMark
{
    Free,
    Chosen,
    /// <summary>
    /// SelectorItem.Mark tests the choice first, so a blocked player who is also chosen counts as
    /// Chosen.
    /// </summary>
    Blocked,
}

/// <summary>A player to choose: his role, name, style and skill, and his figures as one text parted by '|'.</summary>
readonly record struct ChoiceRow(
    Icon Role,
    string Name,
    string Style,
    int Skill,
    string Figures,
    ChoiceMark Mark,
    SKColor Color,
    ControlState State
) : ILook
{
    // Where the figures stand, from the right edge to the left. The last one has decimals.
    static readonly float[] places = [44, 164, 234, 312, 386];

    const float NameLeft = 96,
        StyleLeft = 420,
        SkillLeft = 660;

    public static float Bleed => 12;

    public void Paint(SKCanvas canvas, float width, float height)
    {
        // Focus or a press lights a blocked row too, while its words stay in Tone.Off.
        bool isChosen = Mark == ChoiceMark.Chosen,
            isLit = isChosen || State is ControlState.Focused or ControlState.Down;
        var word = Mark == ChoiceMark.Blocked ? Tone.Off : Tone.Chalk;
        var side = Mark == ChoiceMark.Blocked ? Tone.Off : Tone.Muted;
        canvas.Slab(0, 0, width, height, isLit ? Tone.Raised : Tone.Panel.Fade(Mark == ChoiceMark.Blocked ? 0.6f : 0.94f), false);
        canvas.Slab(
            0,
            0,
            76,
            height,
            isChosen ? Tone.Ball
                : Mark == ChoiceMark.Blocked ? Tone.Panel
                : Color,
            false
        );
        // Tone.TextOn is used only for a free row, because only there does the icon stand on
        // Color.
        Role.Paint(
            canvas,
            33,
            height / 2,
            36,
            isChosen ? Tone.Chalk
                : Mark == ChoiceMark.Blocked ? Tone.Off
                : Tone.TextOn(Color)
        );
        // Names get 420 - 96 - 16 = 308 and styles 660 - 420 - 16 = 224, which leaves a gap of 16
        // before the next column.
        canvas.Write(Name, NameLeft, height / 2, Face.Row, word, maxWidth: StyleLeft - NameLeft - 16);
        canvas.Write(Style, StyleLeft, height / 2, Face.Label, side, maxWidth: SkillLeft - StyleLeft - 16);
        // An empty text still splits into one part, so it is laid out as a single figure.
        string[] figures = Figures.Split('|');
        // In a row 1200 wide the fifth figure stands at 1200 - 386 = 814, so the skill bar from
        // 660 must be short and end at 756. A single figure leaves room for 260.
        float skill = figures.Length == 1 ? 260 : 96;
        var thread =
            Mark == ChoiceMark.Blocked ? Tone.Off
            : Skill >= 80 ? Tone.Good
            : Tone.Chalk;
        // A skill of 85 goes in as 8.5; the float divisor keeps the fraction.
        canvas.Stitches(SkillLeft, height / 2 - 9, skill, 18, 10, Skill / 10f, thread, Tone.Line.Fade(0.6f));
        // The last part takes the first place: "a|b" puts b at width - 44 and a at width - 164.
        // There may be no more than five parts, one for each place.
        for (int i = 0; i < figures.Length; i++)
            canvas.Write(
                figures[^(i + 1)],
                width - places[i],
                height / 2,
                figures.Length == 1 ? Face.Row : Face.Figure,
                figures.Length == 1 && isChosen ? Tone.Coin : word,
                Align.Right
            );
        if (State == ControlState.Focused)
            canvas.RowFrame(width, height);
    }

    /// <summary>The names of the columns.</summary>
    internal readonly record struct Heading(string Players, string Style, string Figures) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.Write(Players, NameLeft, height / 2, Face.Label, Tone.Muted);
            canvas.Write(Style, StyleLeft, height / 2, Face.Label, Tone.Muted);
            canvas.Write("SKILL", SkillLeft, height / 2, Face.Label, Tone.Muted);
            string[] figures = Figures.Split('|');
            // Counted from the right as in the rows, so a heading needs as many parts as their
            // figures for each title to stand over its column.
            for (int i = 0; i < figures.Length; i++)
                canvas.Write(figures[^(i + 1)], width - places[i], height / 2, Face.Label, Tone.Muted, Align.Right);
        }
    }
}
