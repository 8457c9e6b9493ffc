using System.Numerics;
using Zorvanta.Game.BallPlay.Flight;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// A long throw, seen low from behind the wicket that it goes to, with the crease and whoever runs for it before the camera.
/// </summary>
sealed class ThrowView(MatchCamera camera)
{
    /// <summary>Wide enough to have the batsmen in it.</summary>
    public const float Fov = 44;

    // From farther away than this a throw is long.
    const float LongThrow = 130;
    const float BehindWicket = 62;
    const float Aside = 14;
    const float LowHeight = 15;
    const float ClearOfBacks = 44;

    Vector3? wicket;

    public bool IsOn => wicket != null;

    public void End()
    {
        wicket = null;
        camera.NearestPerson = 0;
    }

    /// <summary>Goes behind the wicket as soon as a long throw is on its way.</summary>
    public void Watch(Ball ball)
    {
        if (WicketAimedAt(ball) is { } aimedAt && aimedAt != wicket)
            StandBehind(aimedAt, ball);
    }

    // Between wicket and ball, so that both are in the picture, the wicket clear of its foot. Then the man who has taken it.
    public Vector3 Target(Ball ball)
    {
        if (ball.IsHolded)
            return ball.Position with { Y = StumpsHitCamera.Chest.Y };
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
        var away = Vector3.Normalize(end - ball.Position with { Y = 0 });
        var aside = Vector3.Cross(Vector3.UnitY, away) * Aside;
        wicket = end;
        camera.NearestPerson = ClearOfBacks;
        camera.LookAt(end + away * BehindWicket + aside + Vector3.UnitY * LowHeight, end, Fov);
        camera.TurnTo(Target(ball));
    }
}
