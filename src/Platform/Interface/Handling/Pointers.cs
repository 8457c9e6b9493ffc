using System.Numerics;
using Zorvanta.Platform.Input;

namespace Zorvanta.Platform.Interface.Handling;

/// <summary>The mouse and the fingers on the screen, and the controls that they hold.</summary>
sealed class Pointers
{
    const int MouseId = -1;

    // A pointer that gets farther than this in one frame, in canvas units, was put there by a touch or a pen.
    const float MostHandStep = 300;

    // A click without looking moves the mouse no farther than this.
    const float MostClickStep = 4;

    public List<Finger> Fingers { get; } = [new(MouseId)];
    public Finger Mouse => Fingers[0];

    public bool WereUsed { get; private set; }

    public void Follow(Controls controls, Viewport viewport)
    {
        var buttons = controls.Mouse;
        Mouse.Move(
            viewport.ToCanvas(controls.Pointer),
            buttons.WasPressed(MouseButton.Left),
            buttons.WasReleased(MouseButton.Left),
            controls.PressedAt is { } place ? viewport.ToCanvas(place) : null
        );
        Fingers.RemoveAll(static finger => finger.IsGone);
        foreach (var touch in controls.Touches)
            FindOrAdd(touch.Finger).Move(viewport.ToCanvas(touch.Place), touch.Landed, touch.Lifted);
        WereUsed = Mouse.Step != default || Fingers.Exists(static finger => finger.Pressed);
    }

    /// <summary>
    /// What a finger touches, or the mouse moves over, gets the focus. A mouse at rest leaves it to the control that the page has chosen.
    /// </summary>
    /// <param name="isTyping">
    /// Whether the player is typing. His field then keeps the focus until he presses elsewhere, even if the mouse lies there.
    /// </param>
    public void Point(Panel top, bool isTyping)
    {
        foreach (var finger in Fingers)
        {
            if (!finger.Pressed && (finger != Mouse || finger.IsDown))
                continue;
            var under = top.At(finger.Aim.X, finger.Aim.Y);

            // A quick hand has pressed and left within one frame. It meant what it was on before.
            if (finger is { Pressed: true, Released: true } && under.Name.IsNone && finger.Step.Length() < MostHandStep)
                under = top.At(finger.Place.X - finger.Step.X, finger.Place.Y - finger.Step.Y);
            bool hasMoved = finger == Mouse && finger.Step.Length() > (top.IsSudden ? MostClickStep : 0);
            if (under.TakesFocus && !isTyping && hasMoved)
                top.Focus = under.Name;
            if (!finger.Pressed || !top.Accepts(under.Name))
                continue;
            finger.Hold(top, under.Name);
            if (under.TakesFocus)
                top.Focus = under.Name;
        }
    }

    public Finger? Holding(Panel panel, ControlName name)
    {
        foreach (var finger in Fingers)
            if (finger.Holds(panel, name))
                return finger;
        return null;
    }

    /// <summary>A finger that went down inside the box in this frame, whatever control it is on.</summary>
    public Finger? LandedIn(Box box)
    {
        foreach (var finger in Fingers)
            if (finger.Pressed && IsIn(finger.Aim, box))
                return finger;
        return null;
    }

    public bool IsMouseIn(Box box) => IsIn(Mouse.Place, box);

    static bool IsIn(Vector2 place, Box box) => box.Contains(place.X, place.Y);

    Finger FindOrAdd(int id)
    {
        foreach (var finger in Fingers)
            if (finger.Id == id)
                return finger;
        Fingers.Add(new(id));
        return Fingers[^1];
    }
}
