using System.Numerics;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>Eight cameras around the ground follow the ball in turn, as in a television broadcast.</summary>
sealed class BroadCastFielderCamera(FielderCameraController camera) : AfterShotStyle(camera)
{
    // Squared. From this distance on, the camera zooms in as far as it can.
    const float MAX_DISTANCE = 200000;

    // When the ball has come within this share of that, the camera on the opposite side takes over.
    const float ALTERNATE_CAMERA_SWITCH_DISTANCE_RATIO = 0.1f;

    const float MinFov = 7;
    const float MaxFov = 34;
    const float DistanceFromMiddle = 650;
    const float Height = 115;

    // Up to this distance from the middle of the field, the first camera keeps the ball. The others are chosen by the ball's direction from
    // the middle, which says little about a ball that is still near it.
    const float InnerCircle = 310;

    // The largest field angle that each camera covers. The last range belongs to the first camera again.
    static readonly float[] lastAngles = [12.5f, 72.5f, 107.5f, 167.5f, 192.5f, 252.5f, 287.5f, 347.5f, 360];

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

    // Null for a ball right behind the striker, on the line between two ranges. It doesn't change the camera.
    static int? Covering(float angle) => angle == 0 ? null : Array.FindIndex(lastAngles, end => angle <= end) % 8;

    // A camera stands at the boundary in the middle of its range, so the ball comes towards it.
    void Select(int number)
    {
        selected = number;
        Camera.Position = Vector3.Transform(Vector3.UnitZ * DistanceFromMiddle, Turn.Yaw(number * 45)) + Vector3.UnitY * Height;
    }
}
