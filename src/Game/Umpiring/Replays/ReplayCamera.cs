using System.Numerics;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Umpiring.Replays;

/// <summary>The camera of the replays: holds a pose, or pans and zooms after the ball from where it stands.</summary>
sealed class ReplayCamera(Camera eye)
{
    // Squared: from here on the lens is at its longest.
    const float MAX_DISTANCE = 200000;

    const float MinFov = 9,
        MaxFov = 20,
        FollowSpeed = 5;

    // A ball that goes by close to the camera is quicker than the pan: it gets no farther from the middle than this part of the lens.
    const float MostLag = 0.3f;

    public Camera Eye => eye;

    public void FocusTarget(CameraPose pose, float fov) => pose.Aim(Eye, fov);

    public void FocusTarget(Vector3 target, float seconds)
    {
        var way = target - Eye.Position;
        Eye.FieldOfView = float.Lerp(MaxFov, MinFov, MathF.Min(way.LengthSquared() / MAX_DISTANCE, 1));
        var wanted = Vector3.Normalize(way);
        float behind = float.RadiansToDegrees(MathF.Acos(Math.Clamp(Vector3.Dot(Eye.Forward, wanted), -1, 1)));
        float least = behind > 0 ? 1 - MostLag * Eye.FieldOfView / behind : 0;
        var turned = Quaternion.Slerp(Eye.Rotation, Turn.Towards(way), Math.Clamp(MathF.Max(seconds * FollowSpeed, least), 0, 1));
        Eye.Rotation = Turn.Towards(Vector3.Transform(Vector3.UnitZ, turned)); // the horizon stays level
    }
}
