using System.Numerics;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// A hit into the air in one picture: the camera that has seen the stroke stays on it, then steps back to twice the distance, opens and
/// tilts up with the ball, with the batsman at its foot.
/// </summary>
sealed class LoftedHit(MatchCamera camera)
{
    // Seconds on the stroke, and with the ball until the chase begins.
    const float Stroke = 0.55f;
    const float Flight = 1;

    // So long the camera takes to catch up with the ball.
    const float Tilt = 0.42f;

    // A ball that is so long in the air goes over the fielders' heads.
    const float LongFlight = 1.4f;

    // The most degrees that the picture turns: a ball that flies over the camera is chased at once.
    const float WidestTurn = 35;

    // The way from the bat to the ball takes so much of the picture's height.
    const float Share = 0.72f;
    const float WidestFov = 34;

    Vector3 bat;
    Vector3 place;
    Vector3 began;
    float fov;
    float age;

    public void Begin(Ball ball)
    {
        bat = ball.Position;
        place = camera.Position;
        began = camera.Object.Place.Forward;
        fov = camera.FieldOfView;
        age = 0;
    }

    /// <summary>True as long as it has the picture.</summary>
    public bool Follow(Ball ball, float seconds)
    {
        age += seconds;
        if (ball.HasBounced || ball.IsStopped || age > Stroke + Flight)
            return false;
        if (ball.Leg.FallsThrough(0, camera.Host.Physics.Gravity) is not > LongFlight)
            return false;
        float part = Ease.Cross(Ease.Part(age, Stroke, Tilt));
        camera.Position = place + (place - bat) * part;
        var toBat = Vector3.Normalize(bat - camera.Position);
        var toBall = Vector3.Normalize(ball.Position - camera.Position);
        float apart = DegreesBetween(toBat, toBall);
        if (apart > WidestTurn)
            return false;
        camera.FieldOfView = fov * MathF.Pow(Math.Clamp(apart / Share, fov, MathF.Max(fov, WidestFov)) / fov, part);
        camera.TurnTo(camera.Position + Vector3.Normalize(Vector3.Lerp(began, Vector3.Normalize(toBat + toBall), part)));
        return true;
    }

    static float DegreesBetween(Vector3 one, Vector3 other) =>
        float.RadiansToDegrees(MathF.Acos(Math.Clamp(Vector3.Dot(one, other), -1, 1)));
}
