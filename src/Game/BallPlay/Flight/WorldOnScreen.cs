/*
 * Projects a place through the camera into the window's rectangle, and turns a spot there back
 * into a ray that meets the ground.
 */
using System.Numerics;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.BallPlay.Flight;

/// <summary>Converts between places of the world and spots on the interface's canvas.</summary>
static class WorldOnScreen
{
    public static Vector2? SpotOf(this Ui ui, Camera eye, Vector3 place)
    {
        var seen = eye.Project(place, ui.Window.Width / ui.Window.Height);
        // Null unless the depth is positive, so callers must handle a place with no spot.
        return seen.Z > 0 ? new(ui.Window.Left + seen.X * ui.Window.Width, ui.Window.Top + seen.Y * ui.Window.Height) : null;
    }

    public static Vector3 GroundAt(this Ui ui, Camera eye, Vector2 spot)
    {
        var middle = new Vector2(ui.Window.MidX + eye.Shift.X * ui.Window.Width / 2, ui.Window.MidY - eye.Shift.Y * ui.Window.Height / 2);
        // Canvas units become offsets at distance 1, to be added to the forward direction.
        var aside = (spot - middle) * (ViewAngle.HeightAt(1, eye.FieldOfView) / ui.Window.Height);
        return eye.GroundAlong(eye.Forward + eye.Right * aside.X - eye.Up * aside.Y);
    }
}
