using System.Numerics;

namespace Zorvanta.Platform.Input;

/// <summary>
/// What the player's hands did since the last frame. The window fills it from the devices and a test from a script. Call <see
/// cref="BeginFrame"/>, then fill in what is new.
/// </summary>
public sealed class Controls
{
    const float MostStickAtRest = 0.2f;

    bool hasPointerMoved;

    public int WindowWidth { get; set; } = 1920;
    public int WindowHeight { get; set; } = 1080;

    /// <summary>The mouse, in pixels from the upper left corner of the window.</summary>
    public Vector2 Pointer
    {
        get;
        set
        {
            hasPointerMoved |= value != field;
            field = value;
        }
    }

    /// <summary>Where the left button went down in this frame, if known. A quick hand has moved on since.</summary>
    public Vector2? PressedAt { get; set; }

    public Buttons<MouseButton> Mouse { get; } = new();

    /// <summary>Notches since the last frame. Away from the player is positive.</summary>
    public float Wheel { get; set; }

    /// <summary>The fingers on a touch screen, in the order in which they landed. The mouse isn't among them.</summary>
    public List<Touch> Touches { get; } = [];

    public Buttons<Key> Keys { get; } = new();

    /// <summary>The characters typed since the last frame, as the keyboard's layout gives them.</summary>
    public string Typed { get; set; } = "";

    /// <summary>
    /// Whether Control went with whatever was pressed in this frame. A quick hand may have let it go again within the frame.
    /// </summary>
    public bool HadControl => Keys.IsDown(Key.Control) || Keys.WasPressed(Key.Control) || Keys.WasReleased(Key.Control);

    /// <summary>Whether a pad is connected. One that is pulled out, or whose battery is empty, lets go of all its buttons.</summary>
    public bool HasPad
    {
        get;
        set
        {
            if (field && !value)
                ReleasePad();
            field = value;
        }
    }

    public Buttons<PadButton> Pad { get; } = new();

    /// <summary>From -1 to 1; x grows to the right, y downwards, as on the window.</summary>
    public Vector2 LeftStick { get; set; }

    public Vector2 RightStick { get; set; }

    /// <summary>Where the left stick points; if it is at rest, the direction of the arrow keys and of the pad's cross.</summary>
    public Vector2 Push =>
        LeftStick.Length() > MostStickAtRest
            ? LeftStick
            : new(
                Math.Sign(Keys.Direction(Key.Left, Key.Right) + Pad.Direction(PadButton.Left, PadButton.Right)),
                Math.Sign(Keys.Direction(Key.Up, Key.Down) + Pad.Direction(PadButton.Up, PadButton.Down))
            );

    /// <summary>From 0 to 1. A trigger that is pulled more than half-way also counts as its <see cref="PadButton"/>.</summary>
    public float LeftTrigger { get; set; }

    public float RightTrigger { get; set; }

    /// <summary>Whether the player does anything at all in this frame.</summary>
    public bool IsAnythingUsed =>
        hasPointerMoved
        || Mouse.AnyPressed
        || Keys.AnyPressed
        || Pad.AnyPressed
        || Touches.Count > 0
        || Wheel != 0
        || Push != Vector2.Zero
        || RightStick != Vector2.Zero;

    /// <summary>Forgets what lasts only one frame: presses, releases, the wheel, typed characters and lifted fingers.</summary>
    public void BeginFrame()
    {
        Mouse.BeginFrame();
        Keys.BeginFrame();
        Pad.BeginFrame();
        hasPointerMoved = false;
        Wheel = 0;
        Typed = "";
        Touches.RemoveAll(static t => t.Lifted);
        for (int i = 0; i < Touches.Count; i++)
            Touches[i] = Touches[i] with { Landed = false };
    }

    void ReleasePad()
    {
        Pad.ReleaseAll();
        LeftStick = RightStick = default;
        LeftTrigger = RightTrigger = 0;
    }
}
