using System.Numerics;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// Whoever may run has to see the ball. Where it would leave a picture, that opens towards it: its other sides stay, and all who are in it.
/// </summary>
static class RoomForBall
{
    const float Aspect = 16 / 9f;

    // From the picture's middle to the ball at most, as a share of half its size.
    const float Within = 0.86f;

    // Wider than this everybody would be tiny: the picture leaves them to the map then, and goes with the ball.
    const float Widest = 56;

    public static void Make(MatchCamera camera, Vector3 ball)
    {
        var seen = Vector3.Transform(ball - camera.Position, Quaternion.Inverse(camera.Rotation));
        if (seen.Z <= 0)
        {
            camera.TurnTo(ball);
            return;
        }
        // All sizes are those one unit before the lens.
        var place = seen.AsVector2() / seen.Z;
        float half = MathF.Tan(float.DegreesToRadians(camera.FieldOfView / 2));
        float widest = MathF.Max(MathF.Tan(float.DegreesToRadians(Widest / 2)), half);
        float needed = MathF.Max(MathF.Abs(place.X / Aspect + camera.ShiftAcross * half), MathF.Abs(place.Y));
        if (needed <= Within * half)
            return;
        half = MathF.Min((needed + half) / (1 + Within), widest);
        float across = Beyond(place.X + camera.ShiftAcross * half * Aspect, Within * half * Aspect);
        float up = Beyond(place.Y, Within * half);
        camera.FieldOfView = 2 * float.RadiansToDegrees(MathF.Atan(half));
        camera.Rotation = Turn.Towards(Vector3.Transform(new(across, up, 1), camera.Rotation));
    }

    static float Beyond(float place, float most) => place - Math.Clamp(place, -most, most);
}
