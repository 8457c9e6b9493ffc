using System.Numerics;
using Zorvanta.Game.BallPlay;

namespace Zorvanta.Game.Presentation;

/// <summary>A way to follow the ball into the field. It moves the after-shot camera.</summary>
abstract class AfterShotStyle(FielderCameraController camera)
{
    protected FielderCameraController Camera { get; } = camera;
    protected Ball Ball { get; private set; } = null!;
    protected bool HasLeftField { get; private set; }

    public void Track(Ball ball)
    {
        (Ball, HasLeftField) = (ball, false);
        Begin();
    }

    /// <summary>The rope ends the chase: the camera stays and looks after the ball.</summary>
    public void BallReachedBoundary() => HasLeftField = true;

    /// <summary>Somebody else aims the camera until the next ball is tracked.</summary>
    public virtual void StandStill() { }

    public virtual void BallHitStump(Vector3 stumps) { }

    protected abstract void Begin();
    public abstract void Follow(float seconds);

    /// <summary>Where to look to have the ball in the picture: a high one in the upper half, with the field below it.</summary>
    protected Vector3 Framed
    {
        get
        {
            const float headroom = 14;
            var way = Ball.Position - Camera.Position;
            float away = (way with { Y = 0 }).Length(), rise = MathF.Atan2(way.Y, away) * 180 / MathF.PI;
            return rise <= 0 ? Ball.Position : Ball.Position with { Y = Camera.Position.Y + away * MathF.Tan(MathF.Max(rise - headroom, 0) * MathF.PI / 180) };
        }
    }

    /// <summary>Turns the camera a part of the way towards a point.</summary>
    protected void TurnSlowly(Vector3 target, float part)
    {
        var before = Camera.Rotation;
        Camera.TurnTo(target);
        Camera.Rotation = Quaternion.Slerp(before, Camera.Rotation, Math.Clamp(part, 0, 1));
    }
}
