using System.Numerics;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Input;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// The view of the whole ground from high above the bowler's end, and how the player looks around in it. The nearer he zooms,
/// the farther he can pan; zoomed out, the ground is in its place again.
/// </summary>
sealed class PanZoomCamera
{
    const float Distance = 2300;
    const float Tilt = 52;

    // In degrees, for the height of the canvas.
    const float WidestView = 28.6f;
    const float NarrowestView = 10;

    // What a notch of the wheel and a second on a key zoom, and canvas units a second on a key.
    const float ZoomSpeedMouse = 1.25f;
    const float ZoomSpeedKeys = 3;
    const float PanSpeed = 900;

    // How fast it catches up, and how far from the middle a man may be before it follows him, in canvas units.
    const float Briskness = 12;
    const float Leash = 280;

    /// <summary>Where the middle of the pitch is on the canvas: there is room for a sheet on the left.</summary>
    public static readonly Vector2 Middle = new(1270, 492);

    static readonly Vector3 maxBounds = new(Boundary.HalfWidth, 0, Boundary.HalfLength);

    Vector3 focus;
    Vector3? followed;
    Vector2 zoomSpot;
    Vector2? lastPanPosition;
    float view = WidestView;
    float wantedView = WidestView;
    float lastPinch;

    public Camera Lens { get; } = new() { Rotation = Turn.By(Tilt, 0) };

    /// <summary>From 0, the whole ground, to 1.</summary>
    public float Zoomed => Math.Clamp((WidestView - view) / (WidestView - NarrowestView), 0, 1);

    /// <summary>How much of the ground one unit of the canvas covers.</summary>
    public float Grain => Distance * Spread(view) / (Ui.Height / 2);

    public void Reset()
    {
        focus = default;
        followed = null;
        lastPanPosition = null;
        view = WidestView;
        wantedView = WidestView;
    }

    /// <summary>Keeps this place in the picture, until the player looks elsewhere.</summary>
    public void Follow(Vector3 place) => followed = place;

    /// <summary>Takes what the hands do in this frame.</summary>
    /// <param name="grip">Where a finger holds the ground.</param>
    public void Steer(Ui ui, Controls controls, Vector2? grip)
    {
        if (Pinch(ui, controls))
            grip = null;
        if (grip is { } now && lastPanPosition is { } before)
            Pan(ui.GroundAt(Lens, before) - ui.GroundAt(Lens, now));
        lastPanPosition = grip;
        if (controls.Wheel != 0)
            Zoom(MathF.Pow(ZoomSpeedMouse, controls.Wheel), ui.ToCanvas(controls.Pointer));

        var way = controls.RightStick + new Vector2(controls.Keys.Way(Key.A, Key.D), controls.Keys.Way(Key.W, Key.S));
        Pan(new Vector3(way.X, 0, -way.Y) * (PanSpeed * Grain * ui.Seconds));
        float nearer = controls.Keys.Way(Key.Q, Key.E) + controls.Pad.Way(PadButton.LeftTrigger, PadButton.RightTrigger);
        if (nearer != 0)
            Zoom(MathF.Pow(ZoomSpeedKeys, nearer * ui.Seconds), Middle);
    }

    /// <summary>Moves the lens on. What the player zooms at stays where it is in the picture.</summary>
    public void Advance(Ui ui)
    {
        float part = 1 - MathF.Exp(-Briskness * ui.Seconds);
        Place(ui);
        var aimedAt = ui.GroundAt(Lens, zoomSpot);
        view += (wantedView - view) * part;
        Place(ui);
        focus += aimedAt - ui.GroundAt(Lens, zoomSpot);
        if (followed - focus is { } way && way.Length() > Leash * Grain)
            focus += way * (part * (1 - Leash * Grain / way.Length()));
        focus = Vector3.Clamp(focus, -maxBounds * Zoomed, maxBounds * Zoomed);
        Place(ui);
    }

    bool Pinch(Ui ui, Controls controls)
    {
        float before = lastPinch;
        lastPinch = 0;
        if (controls.Touches is not [var one, var other])
            return false;
        lastPinch = Vector2.Distance(one.Place, other.Place);
        if (before > 0 && lastPinch > 0)
            Zoom(lastPinch / before, ui.ToCanvas((one.Place + other.Place) / 2));
        return true;
    }

    void Pan(Vector3 step)
    {
        if (step != default)
        {
            focus += step;
            followed = null;
        }
    }

    void Zoom(float times, Vector2 spot)
    {
        wantedView = Math.Clamp(wantedView / times, NarrowestView, WidestView);
        zoomSpot = spot;
    }

    // A window of another shape sees more around the canvas, so that the ground always fits.
    void Place(Ui ui)
    {
        Lens.FieldOfView = float.RadiansToDegrees(2 * MathF.Atan(Spread(view) * ui.Window.Height / Ui.Height));
        Lens.Shift = new((Middle.X - ui.Window.MidX) / ui.Window.Width * 2, (ui.Window.MidY - Middle.Y) / ui.Window.Height * 2);
        Lens.Position = focus - Lens.Forward * Distance;
    }

    static float Spread(float degrees) => MathF.Tan(float.DegreesToRadians(degrees) / 2);
}
