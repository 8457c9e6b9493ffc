using System.Numerics;
using System.Runtime.InteropServices;
using SkiaSharp;
using Zorvanta.Platform.Input;

namespace Zorvanta.Platform.Interface;

/// <summary>
/// The interface of the game. Everything is shown anew each frame, on a canvas of 1920 x 1080 units that fits any window;
/// the screen itself only keeps what the player chose. A whole screen:
/// <code>
/// void Show(Ui ui)
/// {
///     ui.Ground(team.First);
///     ui.Header("QUICK MATCH", "Choose the length");
///     overs += ui.Stepper("OVERS", Overs[overs], 64, 200, 376, canLess: overs > 0, canMore: overs &lt; 4);
///     replays = ui.Switch("Replays", replays, 64, 320, 880);
///     foreach (var row in players.Rows(ui, 1000, 200, 856, 700))
///         ui.Show(new PlayerRow(squad[row.Index], row.State), row);
///     if (ui.BackButton()) GoHome();
///     if (ui.Button("PLAY", 1496, Space.Foot, 360, Weight.Primary)) Start();
/// }
/// </code>
/// The host calls <see cref="Frame"/>, lets the screens show themselves, calls <see cref="EndFrame"/> and then <see cref="Draw"/>.
/// Without a painter all of this works too: a test calls <see cref="Press(string)"/> and reads <see cref="Words"/>.
/// </summary>
public sealed partial class Ui(IPainter? painter = null)
{
    public const float Width = 1920,
        Height = 1080;

    readonly SpriteBook sprites = new();
    readonly Stack<SKRectI> clips = [];
    List<Quad> shown = [],
        shownBefore = [];
    SKRectI clip,
        windowPixels;
    Vector2 origin;

    /// <summary>The whole window in canvas units: larger than the canvas when the window is not 16 : 9.</summary>
    public SKRect Window { get; private set; }

    /// <summary>Pixels in a canvas unit.</summary>
    public float Scale { get; private set; }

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
        if (seen <= 0 || wide <= 0 || tall <= 0)
            return;
        int bleed = (int)MathF.Ceiling(TLook.Bleed * Scale);
        int left = Pixels(origin.X / Scale + x) - bleed,
            top = Pixels(origin.Y / Scale + y) - bleed;
        if (!clip.IntersectsWith(new(left, top, left + wide + 2 * bleed, top + tall + 2 * bleed)))
            return;
        current.Quads.Add(new(sprites.Find(look, wide, tall, Scale), left, top, (byte)(MathF.Min(seen, 1) * 255), clip));
    }

    public void Show<TLook>(in TLook look, SKRect box, float seen = 1)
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

    /// <summary>Only what lies inside the box is seen and can be touched until EndClip: for lists and wipes.</summary>
    public void BeginClip(float x, float y, float width, float height)
    {
        clips.Push(clip);
        int left = Pixels(origin.X / Scale + x),
            top = Pixels(origin.Y / Scale + y);
        clip = SKRectI.Intersect(clip, new(left, top, left + Pixels(width), top + Pixels(height)));
    }

    public void EndClip() => clip = clips.Pop();

    void FitWindow(int width, int height)
    {
        float before = Scale;
        Scale = MathF.Max(MathF.Min(width / Width, height / Height), 0.01f);
        origin = new((width - Width * Scale) / 2, (height - Height * Scale) / 2);
        Window = new(-origin.X / Scale, -origin.Y / Scale, Width + origin.X / Scale, Height + origin.Y / Scale);
        clip = windowPixels = new(0, 0, width, height);
        clips.Clear();
        if (Scale == before)
            return;
        sprites.Clear();
        painter?.ForgetAll();
    }

    int Pixels(float units) => (int)MathF.Round(units * Scale);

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
