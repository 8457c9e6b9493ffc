using System.Numerics;
using System.Runtime.InteropServices;
using SkiaSharp;
using Zorvanta.Platform.Input;

namespace Zorvanta.Platform.Interface;

/// <summary>
/// The interface of the game. Everything is shown anew each frame, on a canvas of 1920 x 1080 units that fits any window;
/// the screen itself only keeps what the player chose. <see cref="Screen"/> shows a whole one.
/// The host calls <see cref="Frame"/>, lets the screens show themselves, calls <see cref="EndFrame"/> and then <see cref="Draw"/>.
/// Without a painter all of this works too: a test calls <see cref="Press(string)"/> and reads <see cref="Words"/>.
/// </summary>
public sealed partial class Ui(IPainter? painter = null)
{
    public const float Width = 1920,
        Height = 1080;

    readonly SpriteBook sprites = new();
    readonly Tooltip tooltip = new();
    readonly Stack<SKRectI> clips = [];
    List<Quad> shown = [],
        shownBefore = [];
    SKRectI clip,
        windowPixels;
    Vector2 origin;

    /// <summary>The whole window in canvas units: larger than the canvas when the window is not 16 : 9.</summary>
    public Box Window { get; private set; }

    /// <summary>Pixels in a canvas unit.</summary>
    public float Scale { get; private set; }

    internal Vector2 Offset { get; set; }
    internal float Opacity { get; set; } = 1;

    /// <summary>Begins a frame: takes in what the hands did, and how much wall-clock time has passed.</summary>
    public void Frame(Controls controls, float wallSeconds)
    {
        Hands.Move(controls, wallSeconds);
        FitWindow(controls.WindowWidth, controls.WindowHeight);
        PassTime(wallSeconds);
        ReadInput(controls, wallSeconds);
    }

    /// <summary>
    /// Ends the list of what is to be seen. False when it equals the last frame's: a screen without a moving
    /// scene behind it then need not be drawn at all, the window still shows it.
    /// </summary>
    public bool EndFrame()
    {
        tooltip.Show(this);
        ShowNotice();
        ClosePanels();
        (shown, shownBefore) = (shownBefore, shown);
        shown.Clear();
        foreach (var panel in panels)
            shown.AddRange(panel.Quads);
        sprites.EndFrame();
        return !CollectionsMarshal.AsSpan(shown).SequenceEqual(CollectionsMarshal.AsSpan(shownBefore));
    }

    /// <summary>Puts the ended frame on the window.</summary>
    public void Draw() => painter?.Draw(CollectionsMarshal.AsSpan(shown));

    /// <summary>Shows a look in a box of the canvas. It is painted only the first time; afterwards it costs next to nothing.</summary>
    /// <param name="seen">From 0, invisible, to 1.</param>
    public void Show<TLook>(in TLook look, float x, float y, float width, float height, float seen = 1)
        where TLook : ILook
    {
        int wide = Pixels(width),
            tall = Pixels(height);
        seen *= Opacity;
        if (seen <= 0 || wide <= 0 || tall <= 0)
            return;
        int bleed = (int)MathF.Ceiling(TLook.Bleed * Scale);
        int left = Pixels(origin.X / Scale + x + Offset.X) - bleed,
            top = Pixels(origin.Y / Scale + y + Offset.Y) - bleed;
        if (!clip.IntersectsWith(new(left, top, left + wide + 2 * bleed, top + tall + 2 * bleed)))
            return;
        current.Quads.Add(new(sprites.Find(look, wide, tall, Scale), left, top, (byte)(MathF.Min(seen, 1) * 255), clip));
    }

    public void Show<TLook>(in TLook look, Box box, float seen = 1)
        where TLook : ILook => Show(look, box.Left, box.Top, box.Width, box.Height, seen);

    /// <summary>Shows a look as a row of a list.</summary>
    public void Show<TLook>(in TLook look, in ListRow row)
        where TLook : ILook => Show(look, row.Box, row.Seen);

    /// <summary>Fills the window to its edges, whatever its shape.</summary>
    public void Fill<TLook>(in TLook look, float seen = 1)
        where TLook : ILook => Show(look, Window, seen);

    /// <summary>A line of text that stands alone; y is the middle of its capitals. (Text inside a panel belongs to the panel's look.)</summary>
    public void Write(
        string text,
        float x,
        float y,
        TypeStyle style,
        SKColor color,
        Align align = Align.Left,
        float maxWidth = Width,
        float seen = 1
    )
    {
        float width = MathF.Min(MathF.Ceiling(style.Measure(text)), maxWidth) + style.Size * 0.4f,
            height = style.Size * 1.4f;
        float left = align switch
        {
            Align.Left => x,
            Align.Center => x - width / 2,
            _ => x - width,
        };
        Show(new Line(text, style, color, align, maxWidth), left, y - height / 2, width, height, seen);
    }

    /// <summary>A line of text in the middle of a box's height. It makes itself fit the width.</summary>
    public void Write(string text, Box box, TypeStyle style, SKColor color, Align align = Align.Left) =>
        Write(text, AnchorOf(box, align), box.MidY, style, color, align, box.Width);

    /// <summary>Sentences in as many lines as the width asks for, from the top of the box.</summary>
    public void WriteLines(string text, Box box, TypeStyle style, SKColor color, Align align = Align.Left) =>
        Show(
            new Paragraph(text, style, color, align),
            box.AtTop(Brush.Wrap(text, style, box.Width).Count * style.Size * Brush.LineSpacing)
        );

    /// <summary>Moves and fades what is shown inside <c>using (ui.Shift(…))</c>.</summary>
    public Shift Shift(float right, float down = 0, float seen = 1) => new(this, new(right, down), seen);

    public Shift Fade(float seen) => Shift(0, 0, seen);

    /// <summary>Only what lies inside the box is seen and can be touched until EndClip: for lists and wipes.</summary>
    public void BeginClip(float x, float y, float width, float height)
    {
        clips.Push(clip);
        int left = Pixels(origin.X / Scale + x + Offset.X),
            top = Pixels(origin.Y / Scale + y + Offset.Y);
        clip = SKRectI.Intersect(clip, new(left, top, left + Pixels(width), top + Pixels(height)));
    }

    public void EndClip() => clip = clips.Pop();

    void FitWindow(int width, int height)
    {
        float before = Scale;
        Scale = MathF.Max(MathF.Min(width / Width, height / Height), 0.01f);
        origin = new((width - Width * Scale) / 2, (height - Height * Scale) / 2);
        Window = new SKRect(-origin.X / Scale, -origin.Y / Scale, Width + origin.X / Scale, Height + origin.Y / Scale);
        clip = windowPixels = new(0, 0, width, height);
        clips.Clear();
        if (Scale == before)
            return;
        sprites.Clear();
        painter?.ForgetAll();
    }

    int Pixels(float units) => (int)MathF.Round(units * Scale);

    static float AnchorOf(Box box, Align align) =>
        align switch
        {
            Align.Left => box.Left,
            Align.Center => box.MidX,
            _ => box.Right,
        };

    readonly record struct Paragraph(string Text, TypeStyle Style, SKColor Color, Align Align) : ILook
    {
        public static float Bleed => Space.Tight;

        public void Paint(SKCanvas canvas, float width, float height) =>
            canvas.WriteLines(
                Text,
                AnchorOf(new(0, 0, width, height), Align),
                Style.Size * Brush.LineSpacing / 2,
                Style,
                Color,
                width + 1,
                Align
            );
    }

    readonly record struct Line(string Text, TypeStyle Style, SKColor Color, Align Align, float MaxWidth) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height) =>
            canvas.Write(
                Text,
                Align switch
                {
                    Align.Left => 0,
                    Align.Center => width / 2,
                    _ => width,
                },
                height / 2,
                Style,
                Color,
                Align,
                MaxWidth
            );
    }
}
