using System.Numerics;
using System.Runtime.InteropServices;
using SkiaSharp;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Input;
using Zorvanta.Platform.Interface.Handling;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Platform.Interface;

/// <summary>
/// The interface of the game. Everything is shown anew each frame, on a canvas of 1920 x 1080 units that fits any window. Widgets extend
/// this class. Without a window, a test calls <see cref="Press(string)"/> and reads <see cref="Words"/>.
/// </summary>
public sealed class Ui
{
    public const float Width = 1920;
    public const float Height = 1080;

    readonly IPainter? painter;
    readonly Viewport viewport = new();
    readonly PanelStack panels = new();
    readonly SpriteBook sprites = new();
    readonly Animator animator = new();
    readonly NoticeBar notices = new();
    readonly Tooltip tooltip = new();
    readonly ScreenReader reader;
    List<Quad> shown = [];
    List<Quad> shownBefore = [];
    bool hasClicked;

    public Ui(IPainter? painter = null)
    {
        this.painter = painter;
        Input = new(panels);
        reader = new(viewport, panels);
    }

    /// <summary>Raised when the player has used a control, at most once a frame. The game answers with a click.</summary>
    public event Action? Clicked;

    /// <summary>The whole window in canvas units: larger than the canvas when the window is not 16 : 9.</summary>
    public Box Window => viewport.Window;

    /// <summary>Whether something hides all that lies behind the interface.</summary>
    public bool CoversWindow
    {
        get
        {
            foreach (var quad in shown)
                if (quad.Sprite.IsOpaque && quad.Seen == byte.MaxValue && quad.Covers(viewport.Clip))
                    return true;
            return false;
        }
    }

    public Palette Palette
    {
        get;
        set
        {
            if (field != value)
                ForgetSprites();
            Palette.Current = field = value;
        }
    } = Palette.Floodlit;

    public float Scale => viewport.Scale;

    /// <summary>Wall-clock seconds since the last frame, but at most a tenth, so that nothing jumps after a pause.</summary>
    public float Seconds => animator.Seconds;

    /// <summary>The focused control of the current panel. A primary button takes the focus when nothing has it.</summary>
    public ControlName Focus
    {
        get => panels.Current.Focus;
        set => panels.Current.Focus = value;
    }

    /// <summary>Whether what is being shown can be used, because nothing that takes input lies above it.</summary>
    public bool IsOnTop => panels.Current == panels.Top;

    /// <summary>Gestures on the open field. They began on no control.</summary>
    public FieldGesture Field => Input.Field;

    public InputDevice LastUsed => Input.LastUsed;

    /// <summary>Wall-clock seconds since the player last touched anything. Buttons can go while he only watches.</summary>
    public float IdleSeconds => Input.IdleSeconds;

    /// <summary>-1 or +1 in the frame in which the focused control is told to change its value; see <see cref="KeptDirections"/>.</summary>
    public int Step => Input.Navigation.Step;

    /// <summary>Scripted hands, which use the same input as the player's own over the next frames.</summary>
    public ScriptedHands Hands { get; } = new();

    /// <summary>All lines of text on the screen with their boxes, from the lowest to the topmost.</summary>
    public IEnumerable<Writing> Writings => reader.Read(shown);

    public IReadOnlyList<string> Words => [.. Writings.Select(static writing => writing.Text)];

    /// <summary>The texts that didn't fit and lost letters.</summary>
    public IReadOnlyList<string> CutWords => [.. Writings.Where(static writing => writing.WasCut).Select(static writing => writing.Text)];

    public IEnumerable<ShownControl> ShownControls => reader.Controls;

    public IEnumerable<ShownControl> UsableControls => panels.Top.Controls;

    internal UiInput Input { get; }
    internal Vector2 Offset { get; set; }
    internal float Opacity { get; set; } = 1;

    public void Frame(Controls controls, float wallSeconds)
    {
        Hands.Move(controls, wallSeconds);
        if (viewport.Fit(controls.WindowWidth, controls.WindowHeight))
            ForgetSprites();
        Palette.Current = Palette;
        hasClicked = false;
        animator.Advance(wallSeconds);
        panels.BeginFrame(Shortcut.Back.WasPressed(controls));
        Input.Read(controls, viewport, Seconds);
    }

    /// <summary>Ends the list of what is shown. Returns false when it equals the last frame's, which then needn't be drawn again.</summary>
    public bool EndFrame()
    {
        tooltip.Show(this);
        notices.Show(this);
        (shown, shownBefore) = (shownBefore, shown);
        shown.Clear();
        panels.EndFrame(shown);
        sprites.EndFrame();
        return !CollectionsMarshal.AsSpan(shown).SequenceEqual(CollectionsMarshal.AsSpan(shownBefore));
    }

    public void Draw()
    {
        if (painter != null)
            Draw(painter);
    }

    public void Draw(IPainter other) => other.Draw(CollectionsMarshal.AsSpan(shown));

    /// <summary>Shows a look in a box of the canvas. It is painted the first time, and costs next to nothing afterwards.</summary>
    /// <param name="seen">How visible it is, from 0 to 1.</param>
    public void Show<TLook>(in TLook look, Box box, float seen = 1)
        where TLook : ILook
    {
        var pixels = viewport.ToPixels(box.Moved(Offset.X, Offset.Y));
        float opacity = MathF.Min(seen, 1) * Opacity;
        if (opacity <= 0 || pixels.Width <= 0 || pixels.Height <= 0)
            return;
        int bleed = (int)MathF.Ceiling(TLook.Bleed * Scale);
        var painted = SKRectI.Inflate(pixels, bleed, bleed);
        if (!viewport.Clip.IntersectsWith(painted))
            return;
        var sprite = sprites.Find(look, pixels.Width, pixels.Height, Scale);
        panels.Current.Quads.Add(new(sprite, painted.Left, painted.Top, (byte)(opacity * 255), viewport.Clip));
    }

    public void Show<TLook>(in TLook look, float x, float y, float width, float height, float seen = 1)
        where TLook : ILook => Show(look, new Box(x, y, width, height), seen);

    public void Show<TLook>(in TLook look, in ListRow row)
        where TLook : ILook => Show(look, row.Box, row.Seen);

    public void Fill<TLook>(in TLook look, float seen = 1)
        where TLook : ILook => Show(look, Window, seen);

    /// <summary>Moves and fades what is shown inside <c>using (ui.Shift(…))</c>.</summary>
    public Shift Shift(float right, float down = 0, float seen = 1) => new(this, new(right, down), seen);

    public Shift Fade(float seen) => Shift(0, 0, seen);

    /// <summary>Until <see cref="EndClip"/>, only what lies inside the box is seen and can be touched.</summary>
    public void BeginClip(Box box) => viewport.BeginClip(box.Moved(Offset.X, Offset.Y));

    public void EndClip() => viewport.EndClip();

    /// <summary>
    /// What is shown until <see cref="EndPanel"/> lies above everything that opened before. While it is open, nothing below it can be used.
    /// Returns the seconds since it opened.
    /// </summary>
    /// <param name="takesInput">False for what only passes by, such as a notice.</param>
    /// <param name="isSudden">Whether the player can't have expected it. Only its main button can be pressed at first.</param>
    public float BeginPanel(string name, bool takesInput = true, bool isSudden = false)
    {
        viewport.BeginUnclipped();
        panels.Begin(name, takesInput);
        panels.Current.IsSudden = isSudden;
        return Since(name);
    }

    /// <summary>A panel for what passes by above everything, even above panels that open later.</summary>
    internal float BeginTopmost(string name)
    {
        float age = BeginPanel(name, takesInput: false);
        panels.RaiseCurrent();
        return age;
    }

    public void EndPanel()
    {
        panels.End();
        viewport.EndClip();
    }

    public void Notice(string text) => notices.Post(text);

    /// <summary>Registers a control for this frame and returns its state. It is clicked in the frame in which it is released.</summary>
    /// <param name="first">Whether it takes the focus when nothing has it.</param>
    /// <param name="whyNot">Greys the control, and tells this reason to the player who points at it.</param>
    /// <param name="meaning">Tells the player what the control is for, if no word stands on it.</param>
    public ControlState Control(
        ControlName name,
        Box box,
        out bool clicked,
        bool enabled = true,
        KeptDirections keeps = KeptDirections.Nothing,
        bool first = false,
        string? whyNot = null,
        string? meaning = null
    )
    {
        enabled &= whyNot == null;
        clicked = false;
        name = panels.Current.Add(new(name, box, SKRect.Intersect(box, viewport.ToCanvas(viewport.Clip)), enabled, keeps, whyNot, first));
        if ((whyNot ?? meaning) is { } words && IsOnTop && Input.IsPointedAt(name, box))
            tooltip.Set(words, box);
        if (!enabled)
            return ControlState.Disabled;
        if (first && Focus.IsNone && panels.Current == panels.Foremost)
            Focus = name;
        if (!IsOnTop)
            return ControlState.Normal;
        var state = Input.StateOf(name, box, out clicked);
        if (clicked || (Step != 0 && Focus == name && !Input.Typing.IsActive))
            Click();
        return state;
    }

    /// <summary>A part of the screen that is no control, and yet stops gestures from reaching the field.</summary>
    public void Surface(string name, Box box) => Control(name, box, out _, enabled: false);

    /// <summary>A part of the screen that does nothing, but explains itself when the player points at it.</summary>
    public void Explain(string name, Box box, string text) => Control(name, box, out _, whyNot: text);

    /// <summary>Whether the player goes back (Escape, or B on a pad), and no panel that also asks lies above the caller.</summary>
    public bool Back() => ClickIf(panels.TakeBack());

    /// <summary>Whether a shortcut went down in this frame, what is being shown can be used, and nobody is typing.</summary>
    public bool WasPressed(Shortcut shortcut) => IsOnTop && Input.WasPressed(shortcut);

    /// <summary>The same for a shortcut that stands for a control. It clicks as the control would.</summary>
    public bool WasUsed(Shortcut shortcut) => ClickIf(WasPressed(shortcut));

    /// <summary>Finds the finger that holds this control, even if it has slid off, as on a slider.</summary>
    public bool IsHeld(ControlName name, out Vector2 place)
    {
        var finger = Input.Pointers.Holding(panels.Current, name);
        place = finger?.Place ?? default;
        return finger != null;
    }

    /// <summary>The same, with where the finger was when the frame began, or where it has landed since.</summary>
    public bool IsHeld(ControlName name, out Vector2 place, out Vector2 before)
    {
        var finger = Input.Pointers.Holding(panels.Current, name);
        before = finger?.Before ?? default;
        return IsHeld(name, out place);
    }

    public float Since(ControlName name) => animator.Since(name);

    /// <summary>A value that follows its target, and has almost reached it after the given seconds.</summary>
    public float Glide(ControlName name, float target, float seconds = TransitionTimes.Focus) => animator.Glide(name, target, seconds);

    /// <summary>Runs evenly from 0 to 1 while it is open, and back while it is closed.</summary>
    public float Opened(ControlName name, bool isOpen, float enter = TransitionTimes.Enter, float leave = TransitionTimes.Leave) =>
        animator.Opened(name, isOpen, enter, leave);

    public Vector2 ToCanvas(Vector2 pixels) => viewport.ToCanvas(pixels);

    public void Place(Inset inset, Box box)
    {
        var window = new Vector2(Window.Width, Window.Height);
        inset.Corner = (new Vector2(box.Left - Window.Left, box.Top - Window.Top) + Offset) / window;
        inset.Size = new Vector2(box.Width, box.Height) / window;
    }

    public ShownControl? Find(string nameOrWords) => reader.Find(nameOrWords, Writings);

    /// <summary>Points at a control, presses it and lets go, over the next frames.</summary>
    /// <exception cref="InvalidOperationException">There is no such control on the screen.</exception>
    public void Press(string nameOrWords)
    {
        if (Find(nameOrWords) is not { } control)
        {
            string names = string.Join(", ", ShownControls.Select(static shown => shown.Name));
            throw new InvalidOperationException($"Nothing to press is called \"{nameOrWords}\". There is: {names}");
        }
        Hands.Tap(viewport.ToPixels(control.Reach.MidX, control.Reach.MidY));
    }

    /// <summary>Swipes over the field from the middle of the window. 0 degrees is up, and 90 to the right.</summary>
    public void Swipe(float degrees, float length = 300, float seconds = 0.1f)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(degrees));
        var start = viewport.ToPixels(Width / 2, Height / 2);
        Hands.Swipe(start, start + new Vector2(sin, -cos) * length * Scale, seconds);
    }

    void ForgetSprites()
    {
        sprites.Clear();
        painter?.ForgetAll();
    }

    bool ClickIf(bool wasUsed)
    {
        if (wasUsed)
            Click();
        return wasUsed;
    }

    void Click()
    {
        if (!hasClicked)
            Clicked?.Invoke();
        hasClicked = true;
    }
}
