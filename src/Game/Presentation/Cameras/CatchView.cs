using System.Numerics;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// The man below a high ball, from near before him and a little from below: it falls into his hands before roofs and sky.
/// </summary>
sealed class CatchView(MatchCamera camera)
{
    const float Away = 60;
    const float EyeHeight = 5;

    // Degrees beside him: farther round, the hands that he holds up would hide his face.
    const float BetweenArms = 6;

    // It reaches from the grass before his feet to above his head, and to the ball as soon as that is so low that he isn't small with it.
    const float Head = 21;
    const float Highest = 27;
    const float AboveBall = 4;
    const float Foot = -2.6f;

    // Degrees from where his chest points at which a ball comes over his head: he runs after it, and is seen from before him all the same.
    const float AtHisBack = 100;

    // About the seconds in which it follows the ball.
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
        way = Turn.Ahead(ahead + side);
        glide.Begin(Of(ball));

        float DepthBehind(float aside) => Boundary.DistanceFrom(Boundary.Within(man, margin: 1), ahead + aside + 180);
    }

    public void Follow(Vector3 man, Vector3 ball, float seconds)
    {
        var now = glide.Towards(Of(ball), Haste, seconds);
        camera.LookAt(man + now.From, man + now.Target, now.Fov);
    }

    // As seen from where he is: he stays in the middle, however fast he runs.
    Framing Of(Vector3 ball)
    {
        float top = ball.Y > Highest ? Head : Math.Clamp(ball.Y + AboveBall, Head, Highest);
        return new(Away * way + EyeHeight * Vector3.UnitY, (top + Foot) / 2 * Vector3.UnitY, top - Foot);
    }
}
