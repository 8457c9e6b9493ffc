using System.Numerics;

namespace Zorvanta.Platform.Interface.Handling;

/// <summary>
/// The movement of one finger (or the mouse) on the open field: bat, bowl, look around. It never began on a control, and it is dropped
/// without an end when a panel opens above the field. Places are canvas units, y grows downwards.
/// </summary>
public sealed class FieldGesture
{
    const float TapReach = 16;
    const float TapTime = 0.35f;

    Finger? finger;
    bool wantsKeys;

    /// <summary>True in the frame in which the finger landed.</summary>
    public bool Began { get; private set; }

    /// <summary>True while the finger is down, the first frame included.</summary>
    public bool IsHeld { get; private set; }

    /// <summary>True in the frame in which the finger was lifted.</summary>
    public bool Ended { get; private set; }

    public Vector2 Start { get; private set; }
    public Vector2 Place { get; private set; }

    /// <summary>The way since the last frame, or since the finger landed in this one.</summary>
    public Vector2 Step { get; private set; }

    /// <summary>The way from the start.</summary>
    public Vector2 Swipe => Place - Start;

    /// <summary>Wall-clock seconds since the finger landed.</summary>
    public float Seconds { get; private set; }

    /// <summary>True in the frame in which a short touch ended that went nowhere.</summary>
    public bool WasTapped => Ended && Seconds < TapTime && Swipe.Length() < TapReach;

    /// <summary>
    /// Call it in each frame of live play. Arrow keys, sticks and the confirming button then mean the field, and the screen's
    /// controls answer to the mouse and to their shortcuts only. A panel that opens above the field has the keys as ever.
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
