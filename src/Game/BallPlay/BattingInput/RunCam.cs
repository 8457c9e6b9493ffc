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

    // So near it neither lets the ball come nor opens beside a head.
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

    /// <param name="striker">Where his head is seen.</param>
    /// <param name="ball">Where the ball is seen.</param>
    public void Show(Ui ui, Vector2? striker, Vector2? ball)
    {
        // It opens beside the map, or on the other side of the window if it would cover the striker there. It leaves a side when the ball gets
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
