using System.Numerics;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>Flies on cables behind the ball, low over the grass, and zooms in when somebody holds the ball.</summary>
sealed class SpiderFielderCamera(FielderCameraController camera) : AfterShotStyle(camera)
{
    const float CAMERA_HEIGHT = 40;
    const float BALL_CAMERA_DISTANCE = 150;

    // How fast the camera turns to the ball, in play and beyond the rope, follows it and zooms: all as rates per second.
    const float ACTIVE_LOOK_BALL_SPEED = 6;
    const float PASSIVE_LOOK_BALL_SPEED = 2;
    const float FOLLOW_BALL_SPEED = 3;
    const float ZOOM_SPEED = 1;

    const float BALL_TRACK_FOV = 40;
    const float BALL_HOLD_ZOOM_FOV = 25;

    enum CameraAction
    {
        None,
        Tracking,
        Zooming,
    }

    CameraAction action;
    Vector3 zoomPosition;

    public override bool MovesWithPhysics => true;

    protected override void Begin()
    {
        action = CameraAction.Tracking;
        Camera.LookAt(Behind with { Y = CAMERA_HEIGHT }, Ball.Position, BALL_TRACK_FOV);
    }

    public override void Follow(float seconds)
    {
        if (action == CameraAction.Zooming)
            Camera.Position = Vector3.Lerp(Camera.Position, zoomPosition, ZOOM_SPEED * seconds);
        if (action != CameraAction.Tracking)
            return;
        if (!HasLeftField)
        {
            var target = OverTheField(Behind with { Y = MathF.Max(Ball.Height, CAMERA_HEIGHT) });
            Camera.Position = AlongArc(Camera.Position, target, FOLLOW_BALL_SPEED * seconds);
        }
        Camera.TurnSlowly(Ball.Position, (HasLeftField ? PASSIVE_LOOK_BALL_SPEED : ACTIVE_LOOK_BALL_SPEED) * seconds);
        float wanted = Ball.IsHolded ? BALL_HOLD_ZOOM_FOV : BALL_TRACK_FOV;
        Camera.FieldOfView = float.Lerp(Camera.FieldOfView, wanted, MathF.Min(2 * seconds, 1));
    }

    public override void LookAt(Vector3 position, Vector3 target, float fov)
    {
        action = CameraAction.None;
        Camera.LookAt(position, target, fov);
    }

    public override void BallHitStump(Vector3 stumps)
    {
        zoomPosition = Vector3.Lerp(Camera.Position, stumps, 0.8f);
        action = CameraAction.Zooming;
    }

    Vector3 Behind => Ball.Position - Vector3.UnitZ * BALL_CAMERA_DISTANCE;

    // The camera swings round the middle of the pitch, while its distance from there changes evenly.
    static Vector3 AlongArc(Vector3 from, Vector3 to, float part)
    {
        var axis = Vector3.Cross(from, to);
        if (axis.LengthSquared() < 1)
            return Vector3.Lerp(from, to, part);
        var turn = Quaternion.CreateFromAxisAngle(Vector3.Normalize(axis), MathF.Atan2(axis.Length(), Vector3.Dot(from, to)) * part);
        return Vector3.Transform(Vector3.Normalize(from), turn) * float.Lerp(from.Length(), to.Length(), part);
    }
}
