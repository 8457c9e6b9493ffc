using System.Numerics;
using Raylib_cs;
using Zorvanta.Platform.Input;
using Key = Zorvanta.Platform.Input.Key;
using MouseButton = Zorvanta.Platform.Input.MouseButton;

namespace Zorvanta.Desktop.Window;

/// <summary>Reads mouse, fingers, keyboard and game pad into the game's own controls.</summary>
static class ControlsReader
{
    // Nearer to its middle than this, a stick counts as let go: worn sticks never come fully back.
    const float StickRest = 0.2f;

    static readonly (KeyboardKey From, Key To)[] keyTable =
    [
        (KeyboardKey.Enter, Key.Enter),
        (KeyboardKey.KpEnter, Key.Enter),
        (KeyboardKey.Escape, Key.Escape),
        (KeyboardKey.Space, Key.Space),
        (KeyboardKey.Backspace, Key.Backspace),
        (KeyboardKey.Delete, Key.Delete),
        (KeyboardKey.Tab, Key.Tab),
        (KeyboardKey.LeftShift, Key.Shift),
        (KeyboardKey.RightShift, Key.Shift),
        (KeyboardKey.LeftControl, Key.Control),
        (KeyboardKey.RightControl, Key.Control),
        (KeyboardKey.LeftSuper, Key.Control), // the command key of a Mac
        (KeyboardKey.RightSuper, Key.Control),
        (KeyboardKey.Left, Key.Left),
        (KeyboardKey.Right, Key.Right),
        (KeyboardKey.Up, Key.Up),
        (KeyboardKey.Down, Key.Down),
        (KeyboardKey.Home, Key.Home),
        (KeyboardKey.End, Key.End),
        (KeyboardKey.PageUp, Key.PageUp),
        (KeyboardKey.PageDown, Key.PageDown),
        .. Run(KeyboardKey.A, Key.A, 26),
        .. Run(KeyboardKey.Zero, Key.D0, 10),
        (KeyboardKey.F1, Key.F1),
        (KeyboardKey.F3, Key.F3),
        (KeyboardKey.F11, Key.F11),
        (KeyboardKey.F12, Key.F12),
    ];

    static readonly Dictionary<KeyboardKey, Key> keys = keyTable.ToDictionary();
    static readonly ILookup<Key, KeyboardKey> sourcesOfKeys = keyTable.ToLookup(static row => row.To, static row => row.From);
    static readonly Keystrokes keystrokes = new();

    static readonly (GamepadButton From, PadButton To)[] padButtons =
    [
        (GamepadButton.RightFaceDown, PadButton.A),
        (GamepadButton.RightFaceRight, PadButton.B),
        (GamepadButton.RightFaceLeft, PadButton.X),
        (GamepadButton.RightFaceUp, PadButton.Y),
        (GamepadButton.LeftFaceUp, PadButton.Up),
        (GamepadButton.LeftFaceDown, PadButton.Down),
        (GamepadButton.LeftFaceLeft, PadButton.Left),
        (GamepadButton.LeftFaceRight, PadButton.Right),
        (GamepadButton.LeftTrigger1, PadButton.LeftShoulder),
        (GamepadButton.RightTrigger1, PadButton.RightShoulder),
        (GamepadButton.LeftThumb, PadButton.LeftStick),
        (GamepadButton.RightThumb, PadButton.RightStick),
        (GamepadButton.MiddleRight, PadButton.Start),
        (GamepadButton.MiddleLeft, PadButton.Select),
    ];

    static readonly MouseButtonWatch[] mouseButtons =
    [
        new(Raylib_cs.MouseButton.Left, MouseButton.Left),
        new(Raylib_cs.MouseButton.Right, MouseButton.Right),
        new(Raylib_cs.MouseButton.Middle, MouseButton.Middle),
    ];

    public static void Read(Controls controls)
    {
        controls.WindowWidth = Raylib.GetRenderWidth();
        controls.WindowHeight = Raylib.GetRenderHeight();
        ReadMouse(controls);
        ReadFingers(controls);
        ReadKeyboard(controls);
        ReadPad(controls);
    }

    /// <summary>On screens with small pixels, the mouse is counted in larger steps than the picture's pixels.</summary>
    static Vector2 PixelsOf(Vector2 place)
    {
        var steps = new Vector2(Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
        return place * new Vector2(Raylib.GetRenderWidth(), Raylib.GetRenderHeight()) / Vector2.Max(steps, Vector2.One);
    }

    static void ReadMouse(Controls controls)
    {
        controls.Pointer = PixelsOf(Raylib.GetMousePosition());
        controls.Wheel = Raylib.GetMouseWheelMove();
        foreach (var button in mouseButtons)
            button.Read(controls.Mouse);
        controls.PressedAt = controls.Mouse.WasPressed(MouseButton.Left) ? PressedAt(controls) : null;
    }

    /// <summary>
    /// Where a mouse was pressed that has moved and been let go within the same frame. Only its last place is left, but raylib's gestures
    /// know the way since the press, as a part of the window.
    /// </summary>
    static Vector2? PressedAt(Controls controls)
    {
        var dragged = Raylib.GetGestureDragVector() * new Vector2(controls.WindowWidth, controls.WindowHeight);
        var place = controls.Pointer - dragged;
        return place.Length() > 1 ? place : null;
    }

    static void ReadFingers(Controls controls)
    {
        int count = Raylib.GetTouchPointCount();
        for (int i = 0; i < controls.Touches.Count; i++)
            if (!IsDown(controls.Touches[i].Finger, count))
                controls.Touches[i] = controls.Touches[i] with { Lifted = true };
        for (int i = 0; i < count; i++)
        {
            int finger = Raylib.GetTouchPointId(i);
            var place = PixelsOf(Raylib.GetTouchPosition(i));
            int known = controls.Touches.FindIndex(t => t.Finger == finger && !t.Lifted);
            if (known >= 0)
                controls.Touches[known] = controls.Touches[known] with { Place = place };
            else
                controls.Touches.Add(new Touch(finger, place, Landed: true));
        }
    }

    static bool IsDown(int finger, int count)
    {
        for (int i = 0; i < count; i++)
            if (Raylib.GetTouchPointId(i) == finger)
                return true;
        return false;
    }

    static void ReadKeyboard(Controls controls)
    {
        // The queue also contains the keys that went down and came up within one frame.
        bool isAltDown = Raylib.IsKeyDown(KeyboardKey.LeftAlt) || Raylib.IsKeyDown(KeyboardKey.RightAlt);
        for (var pressed = (KeyboardKey)Raylib.GetKeyPressed(); pressed != KeyboardKey.Null; pressed = (KeyboardKey)Raylib.GetKeyPressed())
        {
            isAltDown |= pressed is KeyboardKey.LeftAlt or KeyboardKey.RightAlt;
            var key = isAltDown && pressed == KeyboardKey.Enter ? KeyboardKey.F11 : pressed; // both ask for the full screen
            keystrokes.Press(keys.TryGetValue(key, out var ours) ? ours : null, TypesLetter(key) && !controls.HadControl);
        }
        for (int letter = Raylib.GetCharPressed(); letter != 0; letter = Raylib.GetCharPressed())
            keystrokes.Type(char.ConvertFromUtf32(letter));
        keystrokes.Fill(controls);
        // A key may have come up while a scene was prepared and nobody read the keys.
        foreach (var sources in sourcesOfKeys)
            if (controls.Keys.IsDown(sources.Key) && !sources.Any(IsDown))
                controls.Keys.Release(sources.Key);
        if (controls.Keys.WasPressed(Key.V) && controls.HadControl)
            controls.Typed += Raylib.GetClipboardText_(); // a password, or the id of a friend's room
    }

    static bool IsDown(KeyboardKey key) => Raylib.IsKeyDown(key);

    /// <summary>The keys with a letter, a digit or a sign on them, including those of the number block.</summary>
    static bool TypesLetter(KeyboardKey key) =>
        key is >= KeyboardKey.Space and <= KeyboardKey.Grave or >= KeyboardKey.Kp0 and <= KeyboardKey.KpAdd or KeyboardKey.KpEqual;

    static void ReadPad(Controls controls)
    {
        controls.HasPad = Raylib.IsGamepadAvailable(0);
        if (!controls.HasPad)
            return;
        foreach (var (from, to) in padButtons)
            controls.Pad.Set(to, Raylib.IsGamepadButtonDown(0, from));
        controls.LeftStick = Stick(GamepadAxis.LeftX, GamepadAxis.LeftY);
        controls.RightStick = Stick(GamepadAxis.RightX, GamepadAxis.RightY);
        controls.LeftTrigger = Trigger(GamepadAxis.LeftTrigger);
        controls.RightTrigger = Trigger(GamepadAxis.RightTrigger);
        controls.Pad.Set(PadButton.LeftTrigger, controls.LeftTrigger > 0.5f);
        controls.Pad.Set(PadButton.RightTrigger, controls.RightTrigger > 0.5f);
    }

    static Vector2 Stick(GamepadAxis x, GamepadAxis y)
    {
        var stick = new Vector2(Raylib.GetGamepadAxisMovement(0, x), Raylib.GetGamepadAxisMovement(0, y));
        return stick.Length() < StickRest ? Vector2.Zero : stick;
    }

    /// <summary>The axis goes from -1, at rest, to 1.</summary>
    static float Trigger(GamepadAxis axis) => (Raylib.GetGamepadAxisMovement(0, axis) + 1) / 2;

    static IEnumerable<(KeyboardKey, Key)> Run(KeyboardKey from, Key to, int count) =>
        Enumerable.Range(0, count).Select(i => (from + i, to + i));
}
