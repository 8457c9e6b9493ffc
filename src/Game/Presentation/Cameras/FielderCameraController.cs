using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Presentation;

/// <summary>The view after a shot: follows the ball into the field in the style that the build's setting "afterShotCamera" chooses.</summary>
public sealed partial class FielderCameraController : MatchCamera
{
    static readonly Vector3 tower = new(0, 106, -667), gantry = new(0, 70, -420), chest = new(0, 11, 0);

    AfterShotStyle style = null!;
    Ball? ball;
    SceneObject? shown;
    Vector3 shownFrom;

    public CameraType Type =>
        Enum.TryParse(Host.Settings.Text("afterShotCamera"), out CameraType chosen) ? chosen : CameraType.SpiderCamera;

    protected override void OnCreate() => style = Type switch
    {
        CameraType.SpiderCamera => new SpiderFielderCamera(this),
        CameraType.FollowSpiderCamera => new FollowSpiderFielderCamera(this),
        CameraType.BroadCastCamera => new BroadCastFielderCamera(this),
        CameraType.ProChaseCamera => new ChaseFielderCamera(this, gantry, 45),
        _ => new ChaseFielderCamera(this, tower, 60),
    };

    public void TrackBall(Ball tracked)
    {
        (ball, shown) = (tracked, null);
        style.Track(tracked);
    }

    /// <summary>Stays with a man instead, so far from him, until the next ball is tracked.</summary>
    public void LookAtAppeal(SceneObject man, Vector3 offset, float fov)
    {
        if (Type is CameraType.FollowSpiderCamera or CameraType.BroadCastCamera) return;
        (shown, shownFrom) = (man, offset);
        LookAt(man.Position + offset, man.Position + chest, fov);
    }

    public void BallReachedBoundary()
    {
        if (ball == null) return;
        ball.EnableBallIndicator(false);
        style.BallReachedBoundary();
    }

    public void BallHitStump(Vector3 stumps)
    {
        if (ball != null) style.BallHitStump(stumps);
    }

    protected override void OnLateStep()
    {
        if (shown != null) LookAt(Vector3.Lerp(Position, shown.Position + shownFrom, MathF.Min(6 * Time.Delta, 1)), shown.Position + chest, FieldOfView);
        else if (ball != null) style.Follow(Time.Delta);
    }
}
