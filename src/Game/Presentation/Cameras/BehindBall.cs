using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Flight;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// Flies after the ball towards the striker, slows down, and lets it go to the bat. The ball keeps its place beside his head until it falls to
/// the pitch, and striker and keeper keep their size.
/// </summary>
sealed class BehindBall(BattingController batting, Ball ball)
{
    // All this is told of a right-hander's ball.
    const float Follows = -175;
    const float LetsGo = -70;

    // How much fits into the picture at the striker, from its foot to its top.
    const float Height = 22.2f;
    static readonly Vector3 middle = new(-2.5f, 8.6f, Creases.Popping);

    /// <param name="Ball">Where one sees the ball: on the side where nobody stands, and clear of map and speed.</param>
    /// <param name="MostAside">Keeps the eye where striker, keeper and the big board are seen beside each other.</param>
    sealed record Side(Vector3 Ball, float MostAside);

    static readonly Side rightHander = new(new(10, 15.8f, Creases.Popping), 2.4f);
    static readonly Side leftHander = new(new(13, 17, Creases.Popping), 1);

    // It sinks with the ball, and stays down when that jumps up from the pitch: there people stand before flags and sky.
    const float OverGrass = 3.5f;

    // From above a slow, high ball one would look down on nothing but grass.
    const float UnderSky = 21;

    Vector3 eye;
    int? landingsBefore;

    public Framing Framing
    {
        get
        {
            bool isComing = ball.Thrower == PlayerType.Bowler && ball.Position.Z < Creases.Popping;
            if (isComing)
                eye = Follow(ForRightHander(ball.Position));
            var picture = new Framing(ForRightHander(eye), ForRightHander(middle), Height);
            return isComing ? picture.OpenedUpTo(ball.Position) : picture;
        }
    }

    Vector3 Follow(Vector3 at)
    {
        landingsBefore ??= ball.GroundPitchCount;
        var side = batting.GetStriker().IsLeftHand ? leftHander : rightHander;
        float part = MathF.Max(0, (at.Z + Creases.Popping) / (2 * Creases.Popping));
        float z = float.Lerp(Follows, LetsGo, part * (2 - part));
        float aside = MathF.Min((at.Z - z) / (Creases.Popping - at.Z), side.MostAside);
        var behind = at - aside * (side.Ball - at);
        return new(behind.X, ball.GroundPitchCount > landingsBefore ? eye.Y : Math.Clamp(behind.Y, OverGrass, UnderSky), z);
    }

    Vector3 ForRightHander(Vector3 point) => batting.GetStriker().IsLeftHand ? point with { X = -point.X } : point;
}
