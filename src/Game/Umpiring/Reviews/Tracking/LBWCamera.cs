using System.Numerics;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Game.Umpiring.Reviews.Tracking;

/// <summary>Swings round the tracked ball: from the front to the side, behind the stumps and above them.</summary>
sealed class LBWCamera
{
    const float TRACK_TARGET_SPEED = 10;

    // csharpier-ignore
    static readonly (CameraPose Pose, float Fov, bool ShowsLines)[] views =
    [
        (new(new(0, 27, -190), new(0, 4.8f, 80)), 5,  true),
        (new(new(165, 44, 40), new(0, -1, 68)),    15, true),
        (new(new(0, 21, 232),  new(0, 3, 88)),    10, true),
        (new(new(24, 300, 81), new(0, 0, 81)),    10, false),
    ];

    int view;

    /// <summary>Its picture is moved aside for the panel.</summary>
    public Camera Eye { get; } = new() { Near = 30, Shift = new(0.16f, 0) };

    public bool ShowsLines => views[view].ShowsLines;

    public void Begin()
    {
        view = 0;
        views[view].Pose.Aim(Eye, views[view].Fov);
    }

    /// <summary>False when the last view has had its time.</summary>
    public bool NextView()
    {
        if (view == views.Length - 1)
            return false;
        view++;
        return true;
    }

    public void Glide(float seconds)
    {
        var (pose, fov, _) = views[view];
        (pose with { Position = Slerp(Eye.Position, pose.Position, MathF.Min(seconds * TRACK_TARGET_SPEED, 1)) }).Aim(Eye, fov);
    }

    /// <summary>On an arc around the middle of the pitch.</summary>
    static Vector3 Slerp(Vector3 from, Vector3 to, float part)
    {
        var (first, last) = (Vector3.Normalize(from), Vector3.Normalize(to));
        float angle = MathF.Acos(Math.Clamp(Vector3.Dot(first, last), -1, 1));
        if (angle < 0.001f)
            return Vector3.Lerp(from, to, part);
        var way = (first * MathF.Sin((1 - part) * angle) + last * MathF.Sin(part * angle)) / MathF.Sin(angle);
        return way * float.Lerp(from.Length(), to.Length(), part);
    }
}
