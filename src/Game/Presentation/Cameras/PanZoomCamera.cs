using System.Numerics;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Input;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// The view of the whole ground from high above the bowler's end, in which the player can zoom and pan. The nearer he zooms, the farther he
/// can pan.
/// </summary>
sealed class PanZoomCamera
{
    const float Distance = 2300;
    const float TiltDegrees = 52;

    // The field of view, in degrees for the height of the canvas.
    const float WidestFov = 28.6f;
    const float NarrowestFov = 10;

    // How many times larger one notch of the wheel makes the picture, and one second on a key.
    const float ZoomSpeedMouse = 1.25f;
    const float ZoomSpeedKeys = 3;

    // In canvas units a second.
    const float PanSpeed = 900;

    // How fast the camera follows the player's input, as a rate per second.
    const float FollowRate = 12;

    // How far a followed fielder may be from the middle of the picture before the camera moves, in canvas units.
    const float FollowDistance = 280;

    /// <summary>Where the middle of the pitch is on the canvas. The left side is free for a panel.</summary>
    public static readonly Vector2 Middle = new(1270, 492);

    static readonly Vector3 maxBounds = new(Boundary.HalfWidth, 0, Boundary.HalfLength);

    Vector3 focus;
    Vector3? followed;
    Vector2 zoomSpot;
    Vector2? lastPanPosition;
    float fov = WidestFov;
    float wantedFov = WidestFov;
    float lastPinch;

    public Camera Lens { get; } = new() { Rotation = Turn.By(TiltDegrees, 0) };

    /// <summary>0 shows the whole ground, and 1 is as near as it gets.</summary>
    public float Zoomed => Math.Clamp((WidestFov - fov) / (WidestFov - NarrowestFov), 0, 1);

    /// <summary>How many world units of ground one unit of the canvas covers.</summary>
    public float UnitsPerCanvasUnit => ViewAngle.HeightAt(Distance, fov) / Ui.Height;

    public void Reset()
    {
        focus = default;
        followed = null;
        lastPanPosition = null;
        fov = WidestFov;
        wantedFov = WidestFov;
    }

    /// <summary>Keeps this place in the picture until the player pans.</summary>
    public void Follow(Vector3 place) => followed = place;

    /// <summary>Takes the player's input of this frame.</summary>
    /// <param name="grip">Where on the screen a finger or the mouse drags the ground.</param>
    public void Steer(Ui ui, Controls controls, Vector2? grip)
    {
        if (Pinch(ui, controls))
            grip = null;
        if (grip is { } now && lastPanPosition is { } before)
            Pan(ui.GroundAt(Lens, before) - ui.GroundAt(Lens, now));
        lastPanPosition = grip;
        if (controls.Wheel != 0)
            Zoom(MathF.Pow(ZoomSpeedMouse, controls.Wheel), ui.ToCanvas(controls.Pointer));

        var push = controls.RightStick + new Vector2(controls.Keys.Direction(Key.A, Key.D), controls.Keys.Direction(Key.W, Key.S));
        Pan(new Vector3(push.X, 0, -push.Y) * (PanSpeed * UnitsPerCanvasUnit * ui.Seconds));
        float nearer = controls.Keys.Direction(Key.Q, Key.E) + controls.Pad.Direction(PadButton.LeftTrigger, PadButton.RightTrigger);
        if (nearer != 0)
            Zoom(MathF.Pow(ZoomSpeedKeys, nearer * ui.Seconds), Middle);
    }

    /// <summary>Moves the camera on. The spot at which the player zooms stays where it is on the screen.</summary>
    public void Advance(Ui ui)
    {
        float part = 1 - MathF.Exp(-FollowRate * ui.Seconds);
        Place(ui);
        var aimedAt = ui.GroundAt(Lens, zoomSpot);
        fov += (wantedFov - fov) * part;
        Place(ui);
        focus += aimedAt - ui.GroundAt(Lens, zoomSpot);
        if (followed - focus is { } toFollowed && toFollowed.Length() > FollowDistance * UnitsPerCanvasUnit)
            focus += toFollowed * (part * (1 - FollowDistance * UnitsPerCanvasUnit / toFollowed.Length()));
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
        wantedFov = Math.Clamp(wantedFov / times, NarrowestFov, WidestFov);
        zoomSpot = spot;
    }

    // A window of another shape than the canvas shows more around it.
    void Place(Ui ui)
    {
        Lens.FieldOfView = ViewAngle.Stretched(fov, ui.Window.Height / Ui.Height);
        Lens.Shift = new((Middle.X - ui.Window.MidX) / ui.Window.Width * 2, (ui.Window.MidY - Middle.Y) / ui.Window.Height * 2);
        Lens.Position = focus - Lens.Forward * Distance;
    }
}
