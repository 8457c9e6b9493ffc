using System.Numerics;

namespace Zorvanta.Platform.Interface.Handling;

/// <summary>
/// The movement of one finger or the mouse on the open field. It never begins on a control, and is dropped when a panel opens above the
/// field. Places are canvas units.
/// </summary>
public sealed class FieldGesture
{
    const float MostTapDistance = 16;
    const float MostTapSeconds = 0.35f;

    Finger? finger;
    bool wantsKeys;

    public bool Began { get; private set; }

    public bool IsHeld { get; private set; }

    public bool Ended { get; private set; }

    public Vector2 Start { get; private set; }
    public Vector2 Place { get; private set; }

    /// <summary>The way since the last frame, or since the finger landed in this one.</summary>
    public Vector2 Step { get; private set; }

    public Vector2 Swipe => Place - Start;

    public float Seconds { get; private set; }

    public bool WasTapped => Ended && Seconds < MostTapSeconds && Swipe.Length() < MostTapDistance;

    /// <summary>
    /// Call this in each frame of live play. Keys and sticks then steer the play, and the screen's controls react only to the mouse and to
    /// their shortcuts.
    /// </summary>
    public void TakeKeys() => wantsKeys = true;

    internal bool HasKeys { get; private set; }

    internal void Follow(List<Finger> fingers, bool isOpen, float wallSeconds)
    {
        Began = Ended = false;
        HasKeys = wantsKeys && isOpen;
        wantsKeys = false;
        if (!isOpen || (finger != null && !fingers.Contains(finger)))
            finger = null;
        if (finger == null && isOpen)
            Begin(fingers.Find(static f => f.Pressed && f.Held.IsNone));
        IsHeld = finger != null;
        if (finger == null)
            return;
        Step = finger.Place - Place;
        Place = finger.Place;
        if (!Began)
            Seconds += wallSeconds;
        if (!finger.Released)
            return;
        Ended = true;
        IsHeld = false;
        finger = null;
    }

    void Begin(Finger? landed)
    {
        if (landed == null)
            return;
        finger = landed;
        Start = Place = landed.Landing;
        Seconds = 0;
        Began = true;
    }
}
