using SkiaSharp;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Handling;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Art.Signs;

public delegate void CardPicture(SKCanvas canvas, float width, float height);

/// <summary>A button that leads to a part of the game: a picture in the team's colour.</summary>
public static class PictureCards
{
    // How far a card rises when it has the focus.
    const float Rise = 16;

    /// <summary>
    /// Shows a card, and returns whether it was pressed. Cards stand side by side when each begins one lean before the last one ends.
    /// </summary>
    /// <param name="title">May have a line break.</param>
    /// <param name="tag">A word in the upper corner, such as "NEW". It also colours the card, so that it catches the eye.</param>
    /// <param name="seen">How opaque the card is, from 0 to 1.</param>
    /// <param name="hasLock">Marks a card that can be pressed, but then says what is still missing.</param>
    public static bool Card(
        this Ui ui,
        string title,
        string note,
        CardPicture picture,
        TeamColors colors,
        float x,
        float y,
        float width,
        float height,
        bool enabled = true,
        float seen = 1,
        bool hasLock = false,
        string tag = ""
    )
    {
        string name = title.Replace('\n', ' ');
        float lean = height * Space.Lean;
        var state = ui.Control(name, new Box(x + lean / 2, y, width - lean, height), out bool clicked, enabled);
        float rise = ui.Glide(name, state == ControlState.Focused ? Rise : 0);
        ui.Show(new CardLook(title, note, picture, colors, state, hasLock, tag), x, y - rise, width, height, seen);
        return clicked;
    }

    readonly record struct CardLook(
        string Title,
        string Note,
        CardPicture Picture,
        TeamColors Colors,
        ControlState State,
        bool HasLock,
        string Tag
    ) : ILook
    {
        // A lower card has small words over a darkened picture.
        const float LowHeight = 160;

        // On a taller card, the words stand below the faces.
        const float PictureShare = 0.74f;

        public static float Bleed => 16;

        public void Paint(SKCanvas canvas, float width, float height)
        {
            bool isLit = State is ControlState.Focused or ControlState.Down;
            using var outline = Brush.SlabPath(0, 0, width, height);
            canvas.Save();
            canvas.ClipPath(outline, SKClipOperation.Intersect, true);
            bool isLow = height < LowHeight;
            bool hasColours = isLit || Tag != "";
            if (!hasColours)
                canvas.BeginDuotone(State == ControlState.Disabled ? Tone.Line : Colors.First);
            Picture(canvas, width, isLow ? height : height * PictureShare);
            if (!hasColours)
                canvas.Restore();
            var foot = isLit ? Tone.Ball.Darker(0.3f) : Colors.First.Darker(0.7f);
            var (from, to, depth) = isLow ? (-0.3f, 0.78f, 0.94f) : (0.42f, PictureShare - 0.02f, 1);
            canvas.Box(0, 0, width, height, Brush.Down(height * from, foot.Fade(0), height * to, foot.Fade(depth)));
            canvas.Slab(0, height - 8, width, 8, isLit ? Tone.Chalk : Colors.Second);
            canvas.Restore();
            Words(canvas, width, height, isLit);
            if (HasLock)
                Lock(canvas, width);
            if (Tag != "")
                PaintTag(canvas, height);
            if (State == ControlState.Focused)
                canvas.FocusFrame(width, height);
        }

        static void Lock(SKCanvas canvas, float width)
        {
            const float plateWidth = 76;
            const float plateHeight = 52;
            float left = width - Space.Near * Space.Lean - plateWidth;
            canvas.Slab(left, Space.Near, plateWidth, plateHeight, Tone.Night.Fade(0.85f));
            Icon.Lock.Paint(canvas, left + plateWidth / 2, Space.Near + plateHeight / 2, 32, Tone.Chalk);
        }

        void PaintTag(SKCanvas canvas, float height)
        {
            const float tagHeight = 44;
            float left = (height - Space.Near - tagHeight) * Space.Lean;
            float wide = Face.Row.Measure(Tag) + Space.Margin;
            canvas.Slab(left, Space.Near, wide, tagHeight, Tone.Ball);
            canvas.Write(Tag, left + wide / 2, Space.Near + tagHeight / 2, Face.Row, Tone.Chalk, Align.Center);
        }

        /// <summary>The middle of a leaning card moves left on the way down, and the words follow it.</summary>
        void Words(SKCanvas canvas, float width, float height, bool isLit)
        {
            float Middle(float y) => width / 2 + (height / 2 - y) * Space.Lean;
            bool isLow = height < LowHeight;
            float y = height - (isLow ? 30 : 44);
            float room = width - height * Space.Lean - 24;
            if (Note != "")
                canvas.Write(Note, Middle(y), y, Face.Label, Tone.Chalk.Fade(isLit ? 1 : 0.78f), Align.Center, room);
            string[] lines = Title.Split('\n');
            var style = Face.Action;
            if (width > 380 && !isLow)
                style = width > 500 ? Face.Title : Face.Head;
            y -= (isLow ? 22 : 32) + style.CapHeight / 2;
            for (int i = lines.Length - 1; i >= 0; i--, y -= style.Size * 0.92f)
                canvas.Write(lines[i], Middle(y), y, style, Tone.Chalk, Align.Center, room);
        }
    }
}
