using System.Numerics;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.FrontEnd.Squads;

/// <summary>Puts somebody at a place of the canvas, so that he keeps clear of the words in a window of any shape.</summary>
/// <param name="X">Where he stands, in canvas units.</param>
/// <param name="Height">The height above his feet that lies in the middle of the picture.</param>
/// <param name="FieldOfView">From the canvas's foot to its top; a taller window sees more.</param>
readonly record struct FigureFraming(float X, float Height, float FieldOfView)
{
    public FigureFraming Towards(FigureFraming other, float part) =>
        new(float.Lerp(X, other.X, part), float.Lerp(Height, other.Height, part), float.Lerp(FieldOfView, other.FieldOfView, part));

    public void Aim(Camera camera, Ui ui, Vector3 feet)
    {
        camera.LookAt(feet + Vector3.UnitY * Height);
        camera.FieldOfView = ViewAngle.Stretched(FieldOfView, ui.Window.Height / Ui.Height);
        camera.Shift = new((X - ui.Window.MidX) / ui.Window.Width * 2, 0);
    }
}
