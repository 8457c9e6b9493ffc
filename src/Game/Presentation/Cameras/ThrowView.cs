using System.Numerics;
using Zorvanta.Game.BallPlay.Flight;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// A long throw, seen low from behind the wicket that it goes to, with the crease and whoever runs for it before the camera. Then the
/// face of the man who has taken it.
/// </summary>
sealed class ThrowView(MatchCamera camera)
{
    /// <summary>Wide enough to have the batsmen in it while the ball is far away.</summary>
    const float Fov = 44;

    // The picture closes in on the wicket as the ball comes down to it.
    const float ClosestFov = 27;
    const float Room = 13;

    const float LookSpeed = 7;
    const float ZoomSpeed = 4;

    // From farther away than this a throw is long.
    const float LongThrow = 130;
    const float BehindWicket = 62;
    const float Aside = 14;
    const float LowHeight = 9.5f;
    const float ClearOfBacks = 44;

    // Seconds for which the taken throw stays in the same picture, and from where and how near the man is seen after that.
    const float Taken = 0.6f;
    const float BesideTaker = 62;
    const float ClearOfUmpire = 34;
    const float TakerFov = 26;

    Vector3? wicket;
    Vector3 away;
    float held;
    bool showsTaker;

    public bool IsOn => wicket != null;

    public void End()
    {
        wicket = null;
        showsTaker = false;
        camera.NearestPerson = 0;
    }

    /// <summary>Goes behind the wicket as soon as a long throw is on its way.</summary>
    public void Watch(Ball ball)
    {
        if (WicketAimedAt(ball) is { } aimedAt && aimedAt != wicket)
            StandBehind(aimedAt, ball);
    }

    public void Follow(Ball ball, float seconds)
    {
        held = ball.IsHolded ? held + seconds : 0;
        if (showsTaker && !ball.IsHolded)
            End();
        else if (!showsTaker && held > Taken)
            ShowTaker(ball.Position with { Y = 0 });
        else if (!showsTaker)
        {
            camera.TurnSlowly(Target(ball), LookSpeed * seconds);
            camera.FieldOfView = float.Lerp(camera.FieldOfView, Lens(ball), MathF.Min(ZoomSpeed * seconds, 1));
        }
    }

    float Lens(Ball ball)
    {
        float apart = Vector3.Dot(Vector3.Normalize(wicket!.Value - camera.Position), Vector3.Normalize(ball.Position - camera.Position));
        return Math.Clamp(float.RadiansToDegrees(MathF.Acos(MathF.Min(apart, 1))) * 1.6f + Room, ClosestFov, Fov);
    }

    // Between wicket and ball, so that both are in the picture, the wicket clear of its foot.
    Vector3 Target(Ball ball)
    {
        var toWicket = Vector3.Normalize(wicket!.Value + Vector3.UnitY * 4 - camera.Position);
        return camera.Position + toWicket * 1.6f + Vector3.Normalize(ball.Position - camera.Position);
    }

    static Vector3? WicketAimedAt(Ball ball)
    {
        if (ball.IsStopped || ball.WaypointsAhead is not [.., var aim] || MathF.Abs(aim.position.X) > 30)
            return null;
        var end = new Vector3(0, 0, MathF.CopySign(100.75f, aim.position.Z));
        bool isLong = Vector3.Distance(ball.Position with { Y = 0 }, end) > LongThrow;
        return isLong && MathF.Abs(aim.position.Z - end.Z) < 30 ? end : null;
    }

    void StandBehind(Vector3 end, Ball ball)
    {
        away = Vector3.Normalize(end - ball.Position with { Y = 0 });
        wicket = end;
        showsTaker = false;
        camera.NearestPerson = ClearOfBacks;
        var aside = Vector3.Cross(Vector3.UnitY, away) * Aside;
        camera.LookAt(end + away * BehindWicket + aside + Vector3.UnitY * LowHeight, end, Fov);
        camera.TurnTo(Target(ball));
        camera.FieldOfView = Lens(ball);
    }

    // Along the crease, from where the throw came: he turned that way, and the batsman stands beside him.
    void ShowTaker(Vector3 taker)
    {
        showsTaker = true;
        camera.NearestPerson = ClearOfUmpire;
        var between = taker with { Z = taker.Z * 0.94f };
        var aside = new Vector3(away.X > 0 ? -BesideTaker : BesideTaker, LowHeight, 0);
        camera.LookAt(between * new Vector3(1, 1, 0.9f) + aside, between + StumpsHitCamera.Chest, TakerFov);
    }
}
