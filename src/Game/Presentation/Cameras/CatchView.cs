using System.Numerics;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// The man below a high ball, from near before him and low: it falls into his hands before the sky, and the picture closes in with it.
/// </summary>
sealed class CatchView(MatchCamera camera)
{
    const float Away = 33;
    const float EyeHeight = 1.6f;

    // Under a high one his face is seen between his arms.
    const float BetweenArms = 28;

    // The part of the picture below his feet: there the score has room.
    const float Below = 0.125f;

    // It reaches to above his head, and to the ball unless that is too high for him.
    const float Head = 21;
    const float Highest = 38;
    const float AboveBall = 4;

    // Degrees from where his chest points at which a ball comes over his head: he runs after it, and is seen from before him all the same.
    const float AtHisBack = 100;

    // About the seconds in which it follows him.
    const float Haste = 0.15f;

    /// <summary>Whoever stands nearer is in the way.</summary>
    public const float Clear = 0.8f * Away;

    readonly Glide glide = new();
    Vector3 way;

    /// <param name="man">Where he is.</param>
    /// <param name="facing">Where his chest points.</param>
    /// <param name="ball">Where the ball is.</param>
    /// <param name="from">Where the ball comes from.</param>
    public void Begin(Vector3 man, Vector3 facing, Vector3 ball, Vector3 from)
    {
        bool isOverHead = MathF.Abs(Turn.Between(facing, from - man)) > AtHisBack;
        float ahead = Turn.YawOf(isOverHead ? facing : from - man);
        float side = DepthBehind(BetweenArms) > DepthBehind(-BetweenArms) ? BetweenArms : -BetweenArms;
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
