using System.Numerics;
using System.Runtime.InteropServices;
using SkiaSharp;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Input;
using Zorvanta.Platform.Interface.Handling;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Screens;

namespace Zorvanta.Platform.Interface;

/// <summary>
/// The interface of the game. Everything is shown anew each frame, on a canvas of 1920 x 1080 units that fits any window; a
/// <see cref="Screen"/> only keeps what the player chose. Widgets extend this class.
/// The host calls <see cref="Frame"/>, lets the screens show themselves, calls <see cref="EndFrame"/> and then <see cref="Draw()"/>.
/// All of it works headless too: a test calls <see cref="Press(string)"/> and reads <see cref="Words"/>.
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

    /// <summary>Raised when the player has used a control, at most once a frame: the game answers with a click.</summary>
    public event Action? Clicked;

    /// <summary>The whole window in canvas units: larger than the canvas when the window is not 16 : 9.</summary>
    public Box Window => viewport.Window;

    /// <summary>True while a page hides all that lies behind the interface.</summary>
    public bool CoversWindow =>
        shown.Exists(quad =>
            quad.Sprite.IsOpaque
            && quad.Seen == byte.MaxValue
            && SKRectI.Create(quad.X, quad.Y, quad.Sprite.Width, quad.Sprite.Height).Contains(viewport.Clip)
        );

    /// <summary>The colours of everything that is shown from now on.</summary>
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

    /// <summary>Pixels in a canvas unit.</summary>
    public float Scale => viewport.Scale;

    /// <summary>Wall-clock seconds since the last frame; at most a tenth, so that nothing jumps after a pause.</summary>
    public float Seconds => animator.Seconds;

    /// <summary>The focused control of the panel that is being shown. A primary button takes the focus when nothing has it.</summary>
    public ControlName Focus
    {
        get => panels.Current.Focus;
        set => panels.Current.Focus = value;
    }

    /// <summary>True while what is being shown can be used: nothing that takes input lies above it.</summary>
    public bool IsOnTop => panels.Current == panels.Top;

    /// <summary>The gestures on the open field: those that started on no control.</summary>
    public FieldGesture Field => Input.Field;

    public InputDevice LastUsed => Input.LastUsed;

    /// <summary>Wall-clock seconds since the player has touched anything: who only watches needs no buttons.</summary>
    public float Rest => Input.Rest;

    /// <summary>-1 or +1 in the frame in which the focused control is told to change its value, see <see cref="KeptDirections"/>.</summary>
    public int Step => Input.Navigation.Step;

    /// <summary>Scripted hands: they use the same input as the player's own, over the next frames.</summary>
    public ScriptedHands Hands { get; } = new();

    /// <summary>All lines of text on the screen with their boxes, from the lowest to the topmost.</summary>
    public IEnumerable<Writing> Writings => reader.Read(shown);

    public IReadOnlyList<string> Words => [.. Writings.Select(static writing => writing.Text)];

    /// <summary>The texts that found no room and lost letters.</summary>
    public IReadOnlyList<string> CutWords => [.. Writings.Where(static writing => writing.WasCut).Select(static writing => writing.Text)];

    /// <summary>The controls on the screen. Those of the topmost panel, which alone can be used, come first.</summary>
    public IEnumerable<ShownControl> ShownControls => reader.Controls;

    /// <summary>The controls of the panel that takes input.</summary>
    public IEnumerable<ShownControl> UsableControls => panels.Top.Controls;

    internal UiInput Input { get; }
    internal Vector2 Offset { get; set; }
    internal float Opacity { get; set; } = 1;

    /// <summary>Begins a frame: takes in the input, and how much wall-clock time has passed.</summary>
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

    /// <summary>
    /// Ends the list of what is to be seen. False when it equals the last frame's: a screen without a moving
    /// scene behind it then need not be drawn at all, the window still shows it.
    /// </summary>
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

    /// <summary>Puts the ended frame on the window.</summary>
    public void Draw()
    {
        if (painter != null)
            Draw(painter);
    }

    /// <summary>Hands the ended frame to somebody else.</summary>
    public void Draw(IPainter other) => other.Draw(CollectionsMarshal.AsSpan(shown));

    /// <summary>Shows a look in a box of the canvas. It is painted only the first time; afterwards it costs next to nothing.</summary>
    /// <param name="seen">From 0, invisible, to 1.</param>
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

    /// <summary>Shows a look at a place that is worked out, as for something in the world.</summary>
    public void Show<TLook>(in TLook look, float x, float y, float width, float height, float seen = 1)
        where TLook : ILook => Show(look, new Box(x, y, width, height), seen);

    /// <summary>Shows a look as a row of a list.</summary>
    public void Show<TLook>(in TLook look, in ListRow row)
        where TLook : ILook => Show(look, row.Box, row.Seen);

    /// <summary>Fills the window to its edges, whatever its shape.</summary>
    public void Fill<TLook>(in TLook look, float seen = 1)
        where TLook : ILook => Show(look, Window, seen);

    /// <summary>Moves and fades what is shown inside <c>using (ui.Shift(…))</c>.</summary>
    public Shift Shift(float right, float down = 0, float seen = 1) => new(this, new(right, down), seen);

    public Shift Fade(float seen) => Shift(0, 0, seen);

    /// <summary>Only what lies inside the box is seen and can be touched until <see cref="EndClip"/>.</summary>
    public void BeginClip(Box box) => viewport.BeginClip(box.Moved(Offset.X, Offset.Y));

    public void EndClip() => viewport.EndClip();

    /// <summary>
    /// What is shown until <see cref="EndPanel"/> lies above everything that was open before, in whichever order they are shown.
    /// While it is open, nothing below it can be used. Returns the seconds since it opened.
    /// </summary>
    /// <param name="takesInput">False for what only passes by, such as a notice.</param>
    /// <param name="isSudden">The player can't have seen it yet: only its main button can be pressed.</param>
    public float BeginPanel(string name, bool takesInput = true, bool isSudden = false)
    {
        viewport.BeginUnclipped();
        panels.Begin(name, takesInput);
        panels.Current.IsSudden = isSudden;
        return Since(name);
    }

    /// <summary>The same for what passes by above everything, also above a panel that opens later.</summary>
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

    /// <summary>Shows a short message above everything for a moment. A new one takes the place of the last.</summary>
    public void Notice(string text) => notices.Post(text);

    /// <summary>Registers a control for this frame and tells its state. It is clicked in the frame in which it is released.</summary>
    /// <param name="first">Takes the focus when nothing has it.</param>
    /// <param name="whyNot">Greys it, and tells this reason to the player who points at it.</param>
    /// <param name="meaning">Tells him what it is for, where no word stands on it.</param>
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
        if (!IsOnTop)
            return ControlState.Normal;
        if (first && Focus.IsNone)
            Focus = name;
        var state = Input.StateOf(name, box, out clicked);
        if (clicked || (Step != 0 && Focus == name && !Input.Typing.IsActive))
            Click();
        return state;
    }

    /// <summary>A part of the screen that is no control and yet stops gestures from reaching the field.</summary>
    public void Surface(string name, Box box) => Control(name, box, out _, enabled: false);

    /// <summary>A part of the screen that does nothing, and says what it is when the player points at it.</summary>
    public void Explain(string name, Box box, string text) => Control(name, box, out _, whyNot: text);

    /// <summary>True when the player goes back (Escape, or B on a pad) and no panel that also asks lies above the caller.</summary>
    public bool Back() => ClickIf(panels.TakeBack());

    /// <summary>True in the frame in which the shortcut goes down, if what is being shown can be used and nobody is typing.</summary>
    public bool WasPressed(Shortcut shortcut) => IsOnTop && Input.WasPressed(shortcut);

    /// <summary>The same for a shortcut that stands for a control: it clicks as the control would.</summary>
    public bool WasUsed(Shortcut shortcut) => ClickIf(WasPressed(shortcut));

    /// <summary>Where the finger is that holds this control, also when it has slid off: for sliders.</summary>
    public bool IsHeld(ControlName name, out Vector2 place)
    {
        var finger = Input.Pointers.Holding(panels.Current, name);
        place = finger?.Place ?? default;
        return finger != null;
    }

    /// <summary>The same, and where it was as the frame began, or where it has landed since.</summary>
    public bool IsHeld(ControlName name, out Vector2 place, out Vector2 before)
    {
        var finger = Input.Pointers.Holding(panels.Current, name);
        before = finger?.Before ?? default;
        return IsHeld(name, out place);
    }

    /// <summary>Seconds since this name was first asked for without a break: the age of something that slides in.</summary>
    public float Since(ControlName name) => animator.Since(name);

    /// <summary>A value that follows its target and has almost reached it after the given seconds.</summary>
    public float Glide(ControlName name, float target, float seconds = TransitionTimes.Focus) => animator.Glide(name, target, seconds);

    /// <summary>Runs evenly from 0 to 1 while it is on and back while it is off: how far a panel has opened.</summary>
    public float Opened(ControlName name, bool isOpen, float enter = TransitionTimes.Enter, float leave = TransitionTimes.Leave) =>
        animator.Opened(name, isOpen, enter, leave);

    /// <summary>A place of the window, in canvas units.</summary>
    public Vector2 ToCanvas(Vector2 pixels) => viewport.ToCanvas(pixels);

    /// <summary>Lays a second camera's picture into a box.</summary>
    public void Place(Inset inset, Box box)
    {
        var window = new Vector2(Window.Width, Window.Height);
        inset.Corner = (new Vector2(box.Left - Window.Left, box.Top - Window.Top) + Offset) / window;
        inset.Size = new Vector2(box.Width, box.Height) / window;
    }

    /// <summary>Finds a control by its name, or by the words on it, as people do: capitals make no difference.</summary>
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

    /// <summary>Swipes over the field, from the middle of the window; 0 degrees is up, 90 to the right.</summary>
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
