using System.Numerics;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.FrontEnd.Squads;

/// <summary>Aims the camera so that a person stands at a given place of the canvas, in a window of any shape.</summary>
/// <param name="X">In canvas units.</param>
/// <param name="Height">The height above his feet that is in the middle of the picture.</param>
/// <param name="FieldOfView">In degrees, from the bottom of the canvas to its top. A taller window sees more.</param>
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
