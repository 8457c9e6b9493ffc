using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.Fielding;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// Chases the ball from behind on its own way, so that one sees who is going to meet it. A long throw is seen from behind the wicket
/// that it is thrown at. It leaves broken wickets to the camera at the stumps.
/// </summary>
sealed class FollowSpiderFielderCamera(FielderCameraController camera) : AfterShotStyle(camera)
{
    const float Distance = 125;
    const float Height = 38;
    const float FollowSpeed = 3.5f;
    const float LookSpeed = 7;

    // The picture closes in on the man who holds the ball, and opens for a throw, to have the batsmen in it.
    const float Fov = 40;
    const float HeldFov = 28;
    const float ThrowFov = 44;

    // Degrees a second at which it swings round behind the ball.
    const float Swing = 80;

    // Seconds for which it leaves the picture as it was, so that the stroke is seen to its end.
    const float Stroke = 0.3f;

    // The picture opens up to this to have the ball and the man who is nearest to it.
    const float WidestFov = 58;

    // Behind the wicket for a throw from farther away than this.
    const float LongThrow = 130;
    const float BehindWicket = 62;
    const float LowHeight = 15;
    const float ClearOfBacks = 44;

    float yaw;
    float waits;
    Vector3? wicket;

    protected override void Begin()
    {
        var eye = Camera.Host.View.Camera;
        (Camera.Position, Camera.Rotation, Camera.FieldOfView, waits) = (eye.Position, eye.Rotation, eye.FieldOfView, Stroke);
        (wicket, Camera.NearestPerson) = (null, 0);
    }

    public override void Follow(float seconds)
    {
        if (waits > 0)
        {
            if ((waits -= seconds) > 0)
                return;
            yaw = Ball.Thrower == PlayerType.Batsman ? Turn.YawOf(Ball.Velocity) : 0;
            Camera.LookAt(Behind, Ball.Position, Fov);
            Camera.TurnTo(Framed);
        }
        bool isThrown = Ball.Thrower == PlayerType.Fielder;
        if (isThrown && WicketAimedAt is { } aimedAt && aimedAt != wicket)
            StandBehind(aimedAt);
        if (wicket != null)
        {
            TurnSlowly(OverWicket(wicket.Value), LookSpeed * seconds);
            return;
        }
        var along = Ball.Velocity with { Y = 0 };
        if (!isThrown && along.LengthSquared() > 60 * 60)
            yaw += Math.Clamp(Turn.Between(Way, along), -Swing * seconds, Swing * seconds);
        if (!HasLeftField)
            Camera.Position = Vector3.Lerp(Camera.Position, Behind, MathF.Min(FollowSpeed * seconds, 1));
        var (target, wide) = WithNearestMan(Framed);
        TurnSlowly(target, LookSpeed * seconds);
        Camera.FieldOfView = float.Lerp(
            Camera.FieldOfView,
            Ball.IsHolded ? HeldFov
                : isThrown ? ThrowFov
                : wide,
            MathF.Min(2 * seconds, 1)
        );
    }

    public override void BallHitStump(Vector3 stumps) => Camera.Host.Scenes.Find<CameraManager>()?.EnableStumpsHitCamera(stumps);

    /// <summary>Whoever runs wants to know how near the next man is to the ball: the picture turns and opens to have both.</summary>
    (Vector3 Target, float Fov) WithNearestMan(Vector3 target)
    {
        const float lowBall = 25;
        const float margin = 1.35f;
        const float widthOfPicture = 1.6f;
        if (HasLeftField || Ball.IsStopped || Ball.Height > lowBall || Camera.Host.Scenes.Find<FielderController>() is not { } side)
            return (target, Fov);
        var men = side.GetAllFielders();
        if (men.Count == 0)
            return (target, Fov);
        var man = men[0];
        for (int i = 1; i < men.Count; i++)
            if (Vector3.DistanceSquared(men[i].Position, Ball.Position) < Vector3.DistanceSquared(man.Position, Ball.Position))
                man = men[i];
        var toBall = Vector3.Normalize(target - Camera.Position);
        var toMan = Vector3.Normalize(man.Position + StumpsHitCamera.Chest - Camera.Position);
        float apart = float.RadiansToDegrees(MathF.Acos(Math.Clamp(Vector3.Dot(toBall, toMan), -1, 1)));
        float needed = apart * margin / widthOfPicture;
        // Too far apart for one picture: the ball has it.
        return needed > WidestFov ? (target, Fov) : (Camera.Position + toBall + toMan * 0.8f, MathF.Max(Fov, needed));
    }

    /// <summary>The wicket that a long throw goes to.</summary>
    Vector3? WicketAimedAt
    {
        get
        {
            if (Ball.IsStopped || Ball.WaypointsAhead is not [.., var aim] || MathF.Abs(aim.position.X) > 30)
                return null;
            var end = new Vector3(0, 0, MathF.CopySign(100.75f, aim.position.Z));
            bool isLong = Vector3.Distance(Ball.Position with { Y = 0 }, end) > LongThrow;
            return isLong && MathF.Abs(aim.position.Z - end.Z) < 30 ? end : null;
        }
    }

    // Low, with the crease and whoever runs for it between the camera and the throw.
    void StandBehind(Vector3 end)
    {
        var away = Vector3.Normalize(end - Ball.Position with { Y = 0 });
        var aside = Vector3.Cross(Vector3.UnitY, away) * 14;
        (wicket, Camera.NearestPerson) = (end, ClearOfBacks);
        Camera.LookAt(end + away * BehindWicket + aside + Vector3.UnitY * LowHeight, end, ThrowFov);
        Camera.TurnTo(OverWicket(end));
    }

    // Between wicket and ball, so that both are in the picture, the wicket clear of its foot.
    Vector3 OverWicket(Vector3 end)
    {
        var toWicket = Vector3.Normalize(end + Vector3.UnitY * 4 - Camera.Position);
        return Camera.Position + toWicket * 1.6f + Vector3.Normalize(Ball.Position - Camera.Position);
    }

    Vector3 Way => Vector3.Transform(Vector3.UnitZ, Turn.Yaw(yaw));

    // The higher the ball, the farther it hangs back.
    Vector3 Behind => OverTheField(Ahead - Way * (Distance + Ball.Height * 0.6f) + Vector3.UnitY * Height);

    // It hurries ahead of a throw, to be at the wicket when the ball is.
    Vector3 Ahead =>
        Ball.Thrower == PlayerType.Fielder && !Ball.IsStopped && Ball.WaypointsAhead is [.., var aim]
            ? Vector3.Lerp(Ball.Position, aim.position, 0.7f)
            : Ball.Position;
}
