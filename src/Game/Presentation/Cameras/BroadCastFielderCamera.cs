using System.Numerics;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>Eight cameras around the ground hand the ball on to each other, as in a television broadcast.</summary>
sealed class BroadCastFielderCamera(FielderCameraController camera) : AfterShotStyle(camera)
{
    const float MAX_DISTANCE = 200000;
    const float ALTERNATE_CAMERA_SWITCH_DISTANCE_RATIO = 0.1f;
    const float MinFov = 7;
    const float MaxFov = 34;
    const float Away = 650;
    const float Height = 115;

    // How far from the middle the first camera keeps the ball. Directions are measured from the middle, not from the bat, so those of a
    // nearer ball mislead.
    const float InnerCircle = 310;

    // The last angle, from behind the striker, that a camera covers. After the last row it is the first one's turn again.
    static readonly float[] ends = [12.5f, 72.5f, 107.5f, 167.5f, 192.5f, 252.5f, 287.5f, 347.5f, 360];

    int selected;
    bool wasInside;

    protected override void Begin()
    {
        wasInside = true;
        Select(0);
    }

    public override void Follow(float seconds)
    {
        var ground = Ball.Position with { Y = 0 };
        bool isInside = ground.Length() < InnerCircle;
        if (isInside != wasInside)
            Select(isInside ? 0 : Covering(Turn.YawOf(ground)) ?? selected);
        wasInside = isInside;

        float distance = MathF.Min(Vector3.DistanceSquared(Camera.Position, Ball.Position), MAX_DISTANCE);
        Camera.FieldOfView = float.Lerp(MaxFov, MinFov, distance / MAX_DISTANCE);
        Camera.TurnTo(Ball.Position);
        if (distance < MAX_DISTANCE * ALTERNATE_CAMERA_SWITCH_DISTANCE_RATIO)
            Select((selected + 4) % 8);
    }

    static int? Covering(float angle) => angle == 0 ? null : Array.FindIndex(ends, end => angle <= end) % 8;

    /// <summary>
    /// A camera stands at the rope of the part that it covers, so that the ball comes towards it. When it gets too near, the camera on
    /// the other side takes over.
    /// </summary>
    void Select(int number)
    {
        selected = number;
        Camera.Position = Vector3.Transform(Vector3.UnitZ * Away, Turn.Yaw(number * 45)) + Vector3.UnitY * Height;
    }
}
