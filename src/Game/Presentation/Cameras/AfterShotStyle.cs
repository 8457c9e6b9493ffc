using System.Numerics;
using Zorvanta.Game.BallPlay.Flight;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>A way to follow the ball into the field. It moves the after-shot camera.</summary>
abstract class AfterShotStyle(FielderCameraController camera)
{
    protected FielderCameraController Camera { get; } = camera;
    protected Ball Ball { get; private set; } = null!;
    protected bool HasLeftField { get; private set; }

    /// <summary>It follows in every step of the ball, and not once a frame.</summary>
    public virtual bool MovesWithPhysics => false;

    /// <summary>It leaves the picture of the delivery as it is until bat and ball have been seen to meet.</summary>
    public virtual bool HasLeftDelivery => true;

    public void Track(Ball ball)
    {
        Ball = ball;
        HasLeftField = false;
        Begin();
    }

    /// <summary>The rope ends the chase: the camera stays and looks after the ball.</summary>
    public void BallReachedBoundary() => HasLeftField = true;

    public virtual void BallHitStump(Vector3 stumps) { }

    /// <summary>Leaves the ball for another view, if this style can.</summary>
    public virtual void LookAt(Vector3 position, Vector3 target, float fov) { }

    protected abstract void Begin();
    public abstract void Follow(float seconds);

    /// <summary>A camera on cables stays over the grass: where the stands are in its way, it goes up instead.</summary>
    protected static Vector3 OverTheField(Vector3 place)
    {
        var inside = Boundary.Within(place with { Y = 0 }, margin: -20);
        return inside with { Y = place.Y + 0.35f * Vector3.Distance(inside, place with { Y = 0 }) };
    }
}
