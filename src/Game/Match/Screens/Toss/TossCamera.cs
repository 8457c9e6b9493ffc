/*
 * Moves the camera of the view through one shot at a time. Film picks a shot and notes the time,
 * and Move, which TossStage calls in its late step, sets the camera anew from the time that has
 * passed since. Film therefore has to come before the first Move, or the shot would be timed from
 * zero.
 */
using System.Numerics;
using Zorvanta.Game.Presentation.CutScenes.Scripts;
using Zorvanta.Platform;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.Match.Screens.Toss;

/// <summary>The camera of the toss. Each of its shots is a smooth move from one key to another.</summary>
sealed class TossCamera(Host host)
{
    // Everything behind the people is out of focus.
    const float Blur = 120;

    public static readonly Shot OverTheGround = new(
        new(0, new(220, 130, -420), new(0, 30, 60), 38),
        new(8, new(60, 46, -190), new(0, 12, 30), 34)
    );
    public static readonly Shot Arrival = new(
        new(0, new(9, 17, -10), new(0, 12.8f, 30), 27, Blur),
        new(2.4f, new(4, 16, -3), new(0, 13.4f, 30), 24, Blur)
    );
    public static readonly Shot CoinInTheAir = new(
        new(0, new(-9, 8, 2), new(4, 15, 30), 38, Blur),
        new(1, new(-7, 8, 4), new(3, 22, 30), 40, Blur)
    );
    /// <summary>
    /// Begins at the last key of CoinInTheAir, so the picture doesn't jump when the coin lands
    /// after that shot is over.
    /// </summary>
    public static readonly Shot CoinOnTheGround = new(
        new(0, new(-7, 8, 4), new(3, 22, 30), 40, Blur),
        new(0.6f, new(-7, 13, -4), new(0, 11.6f, 30), 32, Blur)
    );
    public static readonly Shot Faces = new(
        new(0, new(3, 17, -6), new(0, 14, 30), 26, Blur),
        new(5, new(-1, 16.5f, -2), new(0, 14.2f, 30), 23, Blur)
    );
    public static readonly Shot Handshake = new(
        new(0, new(-6, 14, -12), new(0, 11.5f, 30), 28, Blur),
        new(4, new(2, 15, -8), new(0, 12, 30), 26, Blur)
    );

    Shot shot = OverTheGround;
    double began;

    public void Film(Shot next)
    {
        shot = next;
        began = host.Time.Now;
    }

    public void Move()
    {
        var (first, last) = shot;
        // The length of the move is the Time of the last key, such as 2.4 seconds for Arrival; the
        // Time of the first key isn't read.
        float part = Ease.Cross(Ease.Part((float)(host.Time.Now - began), 0, last.Time));
        var camera = host.View.Camera;
        camera.Position = Vector3.Lerp(first.Eye, last.Eye, part);
        camera.LookAt(Vector3.Lerp(first.Target, last.Target, part));
        // A window of another shape sees more above and below, but the captains stay as large.
        float fieldOfView = float.Lerp(first.FieldOfView, last.FieldOfView, part);
        camera.FieldOfView = ViewAngle.Stretched(fieldOfView, host.Ui.Window.Height / Ui.Height);
        camera.Near = 1.5f;
        // Not blended: the blur of the last key holds from the start of the shot.
        camera.BlurBeyond = last.BlurBeyond;
    }

    public readonly record struct Shot(CameraKey First, CameraKey Last);
}
