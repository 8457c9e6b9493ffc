using System.Numerics;
using Zorvanta.Game.Art;

namespace Zorvanta.Game.BallPlay.Batting;

/// <summary>Turns a batsman's head after the ball, so that he seems to watch it and his face stays in the picture.</summary>
sealed class BatsmanGaze(Batsman batsman, Actor actor)
{
    // The ball passes the striker in a blink, and slow motion shows how his head follows it.
    const float StrikerHeadSpeed = 3;

    // A camera that moves this far in one frame has cut. His head is then turned at once.
    const float DistanceOfCut = 20;

    // For each unit of distance, he looks down no farther than this: at a near ball, and at a far one.
    const float MostDownAtBall = 1.2f;
    const float MostDownAfterBall = 0.16f;
    const float NearBall = 16;
    const float FarBall = 60;

    // When a ball comes from the camera, he looks at a point at least this far before the camera.
    const float LeastBeforeCamera = 24;

    Vector3 cameraBefore;

    /// <summary>In the pose that is drawn.</summary>
    public float EyeHeight { get; set; } = 14;

    Vector3 Camera => batsman.Host.View.Camera.Position;
    Vector3 Eyes => batsman.Object.Position + EyeHeight * Vector3.UnitY;

    /// <param name="ball">Null if there is nothing to see.</param>
    /// <param name="openly">Whether the stroke is over, so that he can keep his head up and his face in the picture.</param>
    public void Follow(Vector3? ball, bool openly)
    {
        bool isCut = Vector3.Distance(Camera, cameraBefore) > DistanceOfCut;
        cameraBefore = Camera;
        float headSpeed = batsman.IsStriker ? StrikerHeadSpeed : 1;
        actor.ShowFaceTo(openly ? Camera : null);
        actor.LookAt(ball is { } seen ? PointFor(seen, openly) : null, isCut ? Actor.SpeedOfOneFrame : headSpeed);
    }

    Vector3 PointFor(Vector3 ball, bool openly)
    {
        if (!openly)
            return Raised(BeforeCamera(ball), static _ => MostDownAtBall);
        return Raised(ball, static away =>
            float.Lerp(MostDownAtBall, MostDownAfterBall, Math.Clamp((away - NearBall) / (FarBall - NearBall), 0, 1))
        );
    }

    /// <summary>Raises a low point in front of him, so that he doesn't bow his head until the peak of his cap hides his eyes.</summary>
    /// <param name="mostDown">The steepest look down at something this far away.</param>
    Vector3 Raised(Vector3 point, Func<float, float> mostDown)
    {
        float away = Vector3.Distance(point with { Y = Eyes.Y }, Eyes);
        return point with { Y = MathF.Max(point.Y, Eyes.Y - away * mostDown(away)) };
    }

    /// <summary>A ball that comes from the camera lies before him in the picture, and he would seem to look at the viewer.</summary>
    Vector3 BeforeCamera(Vector3 ball)
    {
        float nearest = Vector3.Distance(Camera, Eyes) - LeastBeforeCamera;
        float away = Vector3.Distance(Camera, ball);
        bool isBetween = Vector3.Dot(ball - Camera, Eyes - Camera) > 0;
        return isBetween && away < nearest ? Vector3.Lerp(Camera, ball, nearest / away) : ball;
    }
}
