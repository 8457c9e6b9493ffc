using System.Numerics;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.BallPlay.BattingInput;

/// <summary>
/// A small view of the pitch from the side: the camera is with the ball, and the player has to see where his runners are.
/// </summary>
sealed class RunCam
{
    const float Width = 524;
    const float Height = 124;

    // Both wickets are in it, with a stride to spare behind each.
    const float Away = 430;
    const float Above = 95;
    const float FieldOfView = 7.9f;

    // Fielders nearer to it than to the pitch would only be in the way.
    const float ClearUpTo = 375;

    // It leaves before the ball touches it.
    const float Clearance = 40;

    bool isOnLeft;

    public RunCam()
    {
        var eye = Inset.Camera;
        eye.Position = new(-Away, Above, 0);
        eye.FieldOfView = FieldOfView;
        eye.NearestPerson = ClearUpTo;
        eye.Near = Away / 4;
        eye.LookAt(new(0, 7, 0));
    }

    public Inset Inset { get; } = new();

    /// <param name="ball">Where the ball is seen.</param>
    public void Show(Ui ui, Vector2? ball)
    {
        // Beside the map the players' heads are free. When the ball gets behind it there, it goes to the other side of the window.
        var right = ScoreCorners.BesideMap(ui, Width, Height);
        var left = ScoreCorners.Mirrored(ui, right);
        if (ball is { } spot && (isOnLeft ? left : right).Inset(-Clearance).Contains(spot.X, spot.Y))
            isOnLeft = !isOnLeft;
        var box = isOnLeft ? left : right;
        ui.Place(Inset, box);
        ui.Show(new InsetFrame(), box);
    }
}
