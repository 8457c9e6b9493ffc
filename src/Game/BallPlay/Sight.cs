using System.Numerics;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.BallPlay;

/// <summary>Finds places of the world on the interface, for what is shown beside them.</summary>
static class Sight
{
    /// <summary>Where a place is seen, or null when it lies behind the eye.</summary>
    public static Vector2? SpotOf(this Ui ui, Camera eye, Vector3 place)
    {
        var seen = eye.Project(place, ui.Window.Width / ui.Window.Height);
        return seen.Z > 0 ? new(ui.Window.Left + seen.X * ui.Window.Width, ui.Window.Top + seen.Y * ui.Window.Height) : null;
    }
}
