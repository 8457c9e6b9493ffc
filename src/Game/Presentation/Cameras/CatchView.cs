using System.Numerics;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// The man below a high ball, from near before him and low: it falls into his hands before the sky, and the picture closes in with it.
/// </summary>
sealed class CatchView(MatchCamera camera)
{
    const float Away = 30;
    const float EyeHeight = 1.6f;

    // Degrees beside the way on which the ball comes: a stand that is far behind him leaves room for the sky.
    const float Aside = 44;

    // The part of the picture below his feet: there the score has room.
    const float Below = 0.125f;

    // It reaches to above his head, and to the ball unless that is too high for him.
    const float Head = 21;
    const float Highest = 38;
    const float AboveBall = 4;

    // About the seconds in which it follows him.
    const float Haste = 0.15f;

    /// <summary>Whoever stands nearer is in the way.</summary>
    public const float Clear = 0.8f * Away;

    readonly Glide glide = new();
    Vector3 way;

    /// <param name="from">Where the ball comes from.</param>
    public void Begin(Vector3 man, Vector3 ball, Vector3 from)
    {
        float ahead = Turn.YawOf(from - man);
        float side = DepthBehind(Aside) > DepthBehind(-Aside) ? Aside : -Aside;
        way = Vector3.Transform(Vector3.UnitZ, Turn.Yaw(ahead + side));
        glide.Begin(Of(man, ball));

        float DepthBehind(float aside) => Boundary.DistanceFrom(Boundary.Within(man, margin: 1), ahead + aside + 180);
    }

    public void Follow(Vector3 man, Vector3 ball, float seconds)
    {
        var now = glide.Towards(Of(man, ball), Haste, seconds);
        camera.LookAt(now.From, now.Target, now.Fov);
    }

    Framing Of(Vector3 man, Vector3 ball)
    {
        float height = Math.Clamp(ball.Y + AboveBall, Head, Highest) / (1 - Below);
        return new(man + Away * way + EyeHeight * Vector3.UnitY, man + (0.5f - Below) * height * Vector3.UnitY, height);
    }
}
