using System.Numerics;
using Zorvanta.Game.BallPlay.Flight;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// One of the styles in which the fielder camera can follow the ball after a hit. The <see cref="CameraManager"/> chooses.
/// </summary>
abstract class AfterShotStyle(FielderCameraController camera)
{
    const float MostBeyondRope = 20;

    // How much the camera rises for each unit by which the stands keep it back.
    const float RisePerUnit = 0.35f;

    protected FielderCameraController Camera { get; } = camera;
    protected Ball Ball { get; private set; } = null!;
    protected bool HasLeftField { get; private set; }

    /// <summary>Whether it follows in every physics step, not once a frame.</summary>
    public virtual bool MovesWithPhysics => false;

    /// <summary>False for as long as the view of the delivery stays, so that bat and ball are seen to meet.</summary>
    public virtual bool HasTakenOver => true;

    public void Track(Ball ball)
    {
        Ball = ball;
        HasLeftField = false;
        Begin();
    }

    /// <summary>From now on the camera stays where it is and looks after the ball.</summary>
    public void BallReachedBoundary() => HasLeftField = true;

    public virtual void BallHitStump(Vector3 stumps) { }

    /// <summary>Turns from the ball to something else, if this style can.</summary>
    public virtual void LookAt(Vector3 position, Vector3 target, float fov) { }

    protected abstract void Begin();
    public abstract void Follow(float seconds);

    /// <summary>Where a camera on cables can hang. If the stands are in its way, it stays before them and rises instead.</summary>
    protected static Vector3 OverTheField(Vector3 place)
    {
        var ground = place with { Y = 0 };
        var beforeStands = Boundary.Within(ground, margin: -MostBeyondRope);
        return beforeStands with { Y = place.Y + RisePerUnit * Vector3.Distance(beforeStands, ground) };
    }
}
