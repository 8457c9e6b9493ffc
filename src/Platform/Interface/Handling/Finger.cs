using System.Numerics;

namespace Zorvanta.Platform.Interface.Handling;

/// <summary>Anything that can hold a control: the mouse, a finger, or the confirming key. Places are canvas units.</summary>
sealed class Finger(int id)
{
    public int Id => id;
    public Vector2 Place { get; private set; }
    public Vector2 Step { get; private set; }
    public bool IsDown { get; private set; }
    public bool Pressed { get; private set; }
    public bool Released { get; private set; }

    /// <summary>Where it went down in this frame, or where it was at the start of one in which it also left.</summary>
    public Vector2 Landing { get; private set; }

    /// <summary>Where it was in the last frame, or where it was pressed in this one. A quick hand has moved on since.</summary>
    public Vector2 Before { get; private set; }

    public Vector2 Aim => Pressed ? Before : Place;

    public bool IsTouch => id >= 0;

    public bool IsGone => IsTouch && Released;

    public ControlName Held { get; private set; }

    public Panel? Panel { get; private set; }

    public void Move(Vector2 place, bool pressed, bool released, Vector2? pressedAt = null)
    {
        Step = place - Place;
        Landing = pressedAt ?? (pressed && released && !IsTouch ? Place : place);
        Before = pressed ? pressedAt ?? place : Place;
        Place = place;
        Pressed = pressed;
        if (Released)
            LetGo();
        Released = released;
        IsDown = (IsDown || pressed) && !released;
    }

    public void Hold(Panel panel, ControlName name)
    {
        Panel = panel;
        Held = name;
    }

    public bool Holds(Panel panel, ControlName name) => Panel == panel && Held == name;

    /// <summary>
    /// Whether it is on what it holds. If it lets go, it was still there in the last frame: a quick hand has moved on since, and where it
    /// was at that moment isn't known.
    /// </summary>
    public bool IsOn(Box box)
    {
        bool isInside = box.Contains(Place.X, Place.Y);
        return Released ? isInside || Pressed || box.Contains(Before.X, Before.Y) : isInside;
    }

    /// <summary>Turns the press into something else, so that nothing under the finger is clicked.</summary>
    public void LetGo()
    {
        Panel = null;
        Held = default;
    }
}
