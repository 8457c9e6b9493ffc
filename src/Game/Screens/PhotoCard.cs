/*
 * Draws one choice as a picture with words at its foot and marks in its upper corners, and reports
 * clicks on it. Show asks the interface for the state of the control and paints a copy of the card
 * with that state. Paint then works from back to front: picture, shade, edge, words, marks and the
 * frame of the focus.
 */
using SkiaSharp;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Handling;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Screens;

/// <summary>One of several things to choose from, shown by its picture.</summary>
readonly record struct PhotoCard(Postcard Picture, string Title, string Note = "", ControlState State = ControlState.Normal) : ILook
{
    const float Margin = 24;
    const float TagHeight = 44;
    const float Edge = 8;
    const float Emblem = 96;

    /// <summary>
    /// The focus frame lies 6 outside the box and half its stroke of 4 goes further, so 8 are
    /// needed beyond each side.
    /// </summary>
    public static float Bleed => 12;

    public string Tag { get; init; } = "";

    public SKColor TagColor { get; init; } = Tone.Ball;

    public Icon? NoteIcon { get; init; }

    /// <summary>If it has a short name, its emblem stands in the upper corner.</summary>
    public Competition? League { get; init; }

    public bool IsChosen { get; init; }

    /// <summary>Whether it can't be played yet. The card then has no colours.</summary>
    public bool IsShut { get; init; }

    public bool HasLock { get; init; }

    public bool Show(Ui ui, ControlName name, Box box)
    {
        ui.Show(this with { State = ui.Control(name, box, out bool clicked) }, box);
        return clicked;
    }

    public void Paint(SKCanvas canvas, float width, float height)
    {
        bool isLit = State is ControlState.Focused or ControlState.Down;
        // The duotone must end before the shade and the words, so that only the picture loses its
        // colours.
        if (IsShut)
            canvas.BeginDuotone(Tone.Line);
        Picture.Paint(canvas, width, height);
        if (IsShut)
            canvas.Restore();
        // A shut card keeps the dark foot under the focus, though its edge still lights up.
        var foot = IsChosen || (isLit && !IsShut) ? Tone.Ball.Darker(0.45f) : Tone.Night;
        // At a height of 400 the shade is 240 tall: it starts at 160 and has its full strength
        // from 340 on. From a height of 500 it stays at 300.
        float shade = MathF.Min(height * 0.6f, 300);
        canvas.Box(0, 0, width, height, Brush.Down(height - shade, foot.Fade(0), height - shade * 0.25f, foot.Fade(0.92f)));
        canvas.Box(0, height - Edge, width, Edge, IsChosen || isLit ? Tone.Chalk : Tone.Line);
        PaintWords(canvas, width, height);
        PaintMarks(canvas, width);
        if (State == ControlState.Focused)
            canvas.Box(-6, -6, width + 12, height + 12, Brush.Stroke(Tone.Chalk, 4));
    }

    void PaintWords(SKCanvas canvas, float width, float height)
    {
        float room = width - 2 * Margin;
        float y = height - 44;
        float left = Margin;
        if (NoteIcon != null)
        {
            NoteIcon.Paint(canvas, left + 15, y, 30, Tone.Coin);
            left += 40;
        }
        canvas.Write(Note, left, y, Face.Row, Tone.Chalk.Fade(0.85f), maxWidth: width - left - Margin);
        // Without a note the title moves down into its place, to 52 above the foot instead of 92.
        y -= Note == "" ? 8 : 48;
        var lines = Brush.Wrap(Title, Face.Head, room);
        // Painted from the last line upwards, so a long title grows into the picture and not over
        // the note.
        for (int i = lines.Count - 1; i >= 0; i--, y -= Face.Head.Size)
            canvas.Write(lines[i], Margin, y, Face.Head, Tone.Chalk, maxWidth: room);
    }

    void PaintMarks(SKCanvas canvas, float width)
    {
        if (Tag != "")
        {
            float wide = Face.Row.Measure(Tag) + 48;
            canvas.Slab(0, Space.Near, wide, TagHeight, TagColor, leftLeans: false);
            canvas.Write(Tag, Space.Near, Space.Near + TagHeight / 2, Face.Row, Tone.TextOn(TagColor));
        }
        // With a tag in the same corner, the emblem moves down by the tag's height and a gap.
        if (League is { ShortName: not "" } league)
            canvas.NamedEmblem(league, Space.Near + Emblem / 2, Space.Near + Emblem / 2 + (Tag == "" ? 0 : Space.Near + TagHeight), Emblem);
        if (!HasLock && !IsChosen)
            return;
        // One mark serves both cases, and the lock wins over the check.
        canvas.Slab(width - 80, Space.Near, 80, 56, HasLock ? Tone.Night.Fade(0.85f) : Tone.Ball, rightLeans: false);
        (HasLock ? Icon.Lock : Icon.Check).Paint(canvas, width - 36, Space.Near + 28, 34, Tone.Chalk);
    }
}
