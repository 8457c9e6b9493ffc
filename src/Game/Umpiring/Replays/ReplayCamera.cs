using System.Numerics;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Umpiring.Replays;

/// <summary>The camera of the replays. It keeps still, or it pans and zooms after the ball from where it stands.</summary>
sealed class ReplayCamera
{
    // Squared. From this distance on, the camera zooms in as far as it can.
    const float MAX_DISTANCE = 200000;

    const float MinFov = 8.5f;
    const float MaxFov = 20;

    // How fast the camera turns after the ball, as a rate per second.
    const float FollowSpeed = 5;

    // A ball that passes close to the camera is faster than the pan. It may get this far from the middle, as a share of the picture's
    // height.
    const float MostLag = 0.3f;

    public Camera Eye { get; } = new() { Near = 1.5f };

    public void FocusTarget(CameraPose pose, float fov) => pose.Aim(Eye, fov);

    public void FocusTarget(Vector3 target, float seconds)
    {
        var toTarget = target - Eye.Position;
        Eye.FieldOfView = float.Lerp(MaxFov, MinFov, MathF.Min(toTarget.LengthSquared() / MAX_DISTANCE, 1));
        float lag = float.RadiansToDegrees(MathF.Acos(Math.Clamp(Vector3.Dot(Eye.Forward, Vector3.Normalize(toTarget)), -1, 1)));
        float leastPart = lag > 0 ? 1 - MostLag * Eye.FieldOfView / lag : 0;
        var turned = Quaternion.Slerp(Eye.Rotation, Turn.Towards(toTarget), Math.Clamp(MathF.Max(seconds * FollowSpeed, leastPart), 0, 1));
        Eye.Rotation = Turn.Towards(Vector3.Transform(Vector3.UnitZ, turned)); // the horizon stays level
    }
}
