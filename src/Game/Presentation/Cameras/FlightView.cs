using System.Numerics;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// A man and a ball in flight in one picture, low from beside him: the striker who looks after his hit, or the man who waits for it. The
/// farther away the ball is, the more the camera stands behind him.
/// </summary>
sealed class FlightView
{
    const float Away = 36;
    const float Height = 4;

    // Degrees between the ball's way and the camera, as seen from the man: while the ball is near, and when it is far away.
    const float Beside = 100;
    const float Behind = 122;
    const float Far = 500;

    // A man with his arms up is so high.
    const float Reach = 22;

    float hand;

    /// <param name="towards">Where his face would best be seen from.</param>
    public void Begin(Vector3 way, Vector3 towards) => hand = Turn.Between(way, towards) < 0 ? -1 : 1;

    public Composition Compose(Vector3 man, Vector3 way, Vector3 ball)
    {
        float far = MathF.Min(Vector3.Distance(man, ball) / Far, 1);
        float yaw = Turn.YawOf(way) + hand * float.Lerp(Beside, Behind, MathF.Sqrt(far));
        var eye = man + Vector3.Transform(Vector3.UnitZ, Turn.Yaw(yaw)) * Away + Vector3.UnitY * Height;
        return new(eye, man, Reach, ball) { LeastSeen = 0.43f };
    }
}
