/*
 * Paints one row of a selection list, and the headings above the list. The mark decides the
 * colors, and the presence of figures decides the layout: with them, the style moves below the
 * name and five columns fill the right side. Paint lays the surface first, then the role, the
 * skill and the words, so that each lies on top of the last. Headings uses the same distances as
 * the rows, so a changed column moves in both.
 */
using SkiaSharp;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Handling;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Match.Screens.Selection;

/// <summary>A cricketer in a list. A row with figures is taller, and has his style below his name.</summary>
/// <param name="Label">Such as "STRIKER".</param>
readonly record struct ChoiceRow(CricketerLine Player, string Label, ChoiceMark Mark, SKColor Color, ControlState State) : ILook
{
    /// <summary>
    /// These are distances from the left edge; a name starts 24 to the right of the sign's width.
    /// </summary>
    const float SignWidth = 88;
    const float NameLeft = 112;
    const float StyleLeft = 500;

    // From the right edge: overs, maidens, runs, wickets, economy.
    static readonly float[] figurePlaces = [400, 320, 236, 164, 44];

    public static float Bleed => 12;

    bool IsMarked => Mark is ChoiceMark.Chosen or ChoiceMark.Announced;
    SKColor Word =>
        Mark switch
        {
            ChoiceMark.Blocked => Tone.Off,
            ChoiceMark.Listed => Tone.Muted,
            ChoiceMark.Announced => Tone.Night,
            _ => Tone.Chalk,
        };
    SKColor SideWord =>
        Mark switch
        {
            ChoiceMark.Blocked => Tone.Off,
            ChoiceMark.Chosen => Tone.Chalk,
            ChoiceMark.Announced => Tone.Line,
            _ => Tone.Muted,
        };

    /// <summary>
    /// Only a free row answers to the pointer or the focus; the surface of the others depends on
    /// the mark alone.
    /// </summary>
    SKColor Surface =>
        Mark switch
        {
            ChoiceMark.Chosen => Tone.Ball.Darker(0.2f),
            ChoiceMark.Announced => Tone.Chalk,
            ChoiceMark.Free => State == ControlState.Normal ? Tone.Panel.Fade(0.96f) : Tone.Raised,
            _ => Tone.Panel.Fade(0.55f),
        };

    public void Paint(SKCanvas canvas, float width, float height)
    {
        bool hasFigures = Player.Figures != "";
        float y = height / 2;
        canvas.Slab(0, 0, width, height, Surface, leftLeans: false);
        PaintRole(canvas, height);
        PaintSkill(canvas, SkillLeft(hasFigures), y, hasFigures ? 128 : 160);
        if (hasFigures)
            PaintFigures(canvas, width, height);
        else
        {
            // Each text is limited to the space before the next column, so a long name can't run
            // into the style.
            canvas.Write(Player.Name, NameLeft, y, Face.Action, Word, maxWidth: StyleLeft - NameLeft - Space.Gap);
            canvas.Write(Player.Style, StyleLeft, y, Face.Label, SideWord, maxWidth: SkillLeft(false) - StyleLeft - Space.Near);
            canvas.Write(Label, width - Space.Wide, y, Face.Row, Word, Align.Right);
        }
        // The frame is painted last, or the surface and the plate would cover it.
        if (State == ControlState.Focused)
            canvas.RowFrame(width, height);
    }

    /// <summary>
    /// Without figures the style has its own column from 500 to the skill at 760. With figures that
    /// column is gone, and the skill moves left to make room for the numbers.
    /// </summary>
    static float SkillLeft(bool hasFigures) => hasFigures ? 520 : 760;

    void PaintRole(SKCanvas canvas, float height)
    {
        bool isLit = IsMarked || Mark == ChoiceMark.Free;
        var plate = Mark == ChoiceMark.Chosen ? Tone.Ball.Darker(0.5f) : Color;
        // The plate is widened by half the slant of its edge, which grows with the row's height.
        // Blocked and listed rows get no plate, and their icon takes the color of the words.
        if (isLit)
            canvas.Slab(0, 0, SignWidth + height * Space.Lean / 2, height, plate, leftLeans: false);
        // The icon takes 60 percent of the height but at most 52: a row of 60 gives 36, and one of
        // 140 gives 52 instead of 84.
        Player.Role.Paint(canvas, SignWidth / 2, height / 2, MathF.Min(height * 0.6f, 52), isLit ? Tone.TextOn(plate) : Word);
    }

    void PaintSkill(SKCanvas canvas, float left, float y, float width)
    {
        // A skill of 80 or more stands out only while the man is free to choose.
        var thread = Mark == ChoiceMark.Free && Player.Skill >= 80 ? Tone.Good : Word;
        // The strip is 22 high, so starting 11 above y centers it. A skill of 85 is passed as 8.5.
        canvas.Stitches(left, y - 11, width, 22, 10, Player.Skill / 10f, thread, IsMarked ? Tone.Night.Fade(0.25f) : Tone.Line.Fade(0.6f));
        canvas.Write($"{Player.Skill}", left + width + 12, y, Face.Row, Word);
    }

    void PaintFigures(SKCanvas canvas, float width, float height)
    {
        float room = SkillLeft(true) - NameLeft - Space.Wide;
        canvas.Write(Player.Name, NameLeft + Space.Tight, height * 0.36f, height > 90 ? Face.Head : Face.Action, Word, maxWidth: room);
        canvas.Write(Player.Style, NameLeft, height * 0.74f, height > 90 ? Face.Row : Face.Label, SideWord, maxWidth: room);
        // Each part takes the place with the same index, counted from the right edge, so more than
        // five parts would run past the end of figurePlaces.
        string[] figures = Player.Figures.Split('|');
        for (int i = 0; i < figures.Length; i++)
            canvas.Write(figures[i], width - figurePlaces[i], height / 2, Face.Figure, Word, Align.Right);
    }

    internal readonly record struct Headings(string Players, string Style, string Figures = "") : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            bool hasFigures = Figures != "";
            float y = height / 2 - 4;
            float players = canvas.Write(Players, NameLeft, y, Face.Label, Tone.Chalk);
            // With figures there is no style column, so this heading follows the first one at the
            // width that Write returned.
            canvas.Write(Style, hasFigures ? NameLeft + players + Space.Gap : StyleLeft, y, Face.Label, Tone.Muted);
            canvas.Write("SKILL", SkillLeft(hasFigures), y, Face.Label, Tone.Muted);
            // Splitting an empty text gives one empty part, so without figures the loop still runs
            // once, with nothing to write.
            string[] figures = Figures.Split('|');
            for (int i = 0; i < figures.Length; i++)
                canvas.Write(figures[i], width - figurePlaces[i], y, Face.Label, Tone.Muted, Align.Right);
        }
    }
}
