using System.Numerics;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.BallPlay.BattingInput;

/// <summary>A small picture of the pitch from the side. It shows the player his runners while the main camera follows the ball.</summary>
sealed class RunCam
{
    const float Width = 524;
    const float Height = 124;

    // It shows both wickets, with room for a stride behind each.
    const float Away = 430;
    const float Above = 95;
    const float FieldOfView = 7.9f;

    // Fielders between the camera and the pitch are left out.
    const float NearestPerson = 375;

    // It keeps this far from the striker's head and from the ball, in canvas units.
    const float Clearance = 40;

    bool isOnLeft;

    public RunCam()
    {
        var eye = Inset.Camera;
        eye.Position = new(-Away, Above, 0);
        eye.FieldOfView = FieldOfView;
        eye.NearestPerson = NearestPerson;
        eye.Near = Away / 4;
        eye.LookAt(new(0, 7, 0));
    }

    public Inset Inset { get; } = new();

    /// <param name="striker">Where the striker's head is on the canvas.</param>
    /// <param name="ball">Where the ball is on the canvas.</param>
    public void Show(Ui ui, Vector2? striker, Vector2? ball)
    {
        // The picture opens beside the map, or on the other side if it would cover the striker there. It changes sides when the ball gets
        // behind it.
        var right = ScoreCorners.BesideMap(ui, Width, Height);
        var left = ScoreCorners.Mirrored(ui, right);
        if (!Inset.Visible)
            isOnLeft = IsBehind(right, striker);
        if (IsBehind(isOnLeft ? left : right, ball))
            isOnLeft = !isOnLeft;
        Inset.Visible = true;
        var box = isOnLeft ? left : right;
        ui.Place(Inset, box);
        ui.Show(new InsetFrame(), box);
    }

    static bool IsBehind(Box box, Vector2? spot) => spot is { } seen && box.Inset(-Clearance).Contains(seen.X, seen.Y);
}
