using System.Numerics;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// Flies along behind a ball that is thrown in, and looks over it at the man for whom it is meant. The ball is high in the picture, and he
/// waits below it.
/// </summary>
static class ThrowView
{
    const float Aspect = 16 / 9f;

    // How much fits into the picture's height where he stands: with the ball at hand, and more for each unit that it is away.
    const float Near = 35;
    const float ForAway = 0.045f;

    // How far the camera is behind the ball, as a part of its way to him, and how far from him at least. From far behind a ball that
    // comes down steeply it needn't look down so much.
    const float Behind = 0.4f;
    const float BeforeMan = 60;
    const float Level = 15;
    const float ForSteep = 2;

    // Shares of the picture: of its height between his feet and the ball, and of its width between him and it.
    const float Apart = 0.6f;
    const float Aside = 0.2f;

    // Whoever stands nearer than he does, as a batsman who is home, has room below his feet.
    const float BelowFeet = 0.08f;

    // Of a ball that bounces low before him he isn't cut.
    const float Tall = 19;
    const float Top = 0.4f;

    const float Lowest = 6;

    /// <param name="side">1 for a ball to the left of the man, -1 for one to his right.</param>
    public static Framing Of(Vector3 ball, Vector3 man, float side)
    {
        var way = (man - ball) with { Y = 0 };
        float away = way.Length();
        var ahead = away > 1 ? way / away : Vector3.UnitZ;
        float behind = MathF.Max(Behind * away + ForSteep * MathF.Max(ball.Y - Level, 0), BeforeMan - away);
        float fov = 2 * float.RadiansToDegrees(MathF.Atan((Near + ForAway * away) / 2 / (behind + away)));
        float height = HeightFor(ball.Y, behind, behind + away, Apart * fov);
        float turn = side * Aside * Aspect * fov;
        var right = Vector3.Cross(Vector3.UnitY, ahead);
        var eye = ball - ahead * behind + right * behind * MathF.Tan(float.DegreesToRadians(turn));
        eye.Y = height;
        float up = (Elevation(ball.Y - height, behind) + Elevation(-height, behind + away)) / 2 - BelowFeet * fov;
        up = MathF.Max(up, Elevation(Tall - height, behind + away) - Top * fov);
        var look = Vector3.Transform(Vector3.UnitZ, Turn.By(-up, Turn.YawOf(man - eye) - turn / 2));
        return new(eye, eye + look * behind, 2 * MathF.Tan(float.DegreesToRadians(fov / 2)) * behind);
    }

    /// <summary>Towards the other man at the wicket there is more room.</summary>
    public static float SideFor(Vector3 ball, Vector3 man, Vector3? other) =>
        other is { } place && Turn.Between(man - ball, place - ball) > 0 ? -1 : 1;

    // The higher the eye, the nearer the ball comes to his feet in the picture.
    static float HeightFor(float ball, float toBall, float toMan, float apart)
    {
        const int steps = 12;
        float low = Lowest;
        float high = ball + toBall;
        for (int i = 0; i < steps; i++)
        {
            float middle = (low + high) / 2;
            if (Elevation(ball - middle, toBall) - Elevation(-middle, toMan) > apart)
                low = middle;
            else
                high = middle;
        }
        return high;
    }

    static float Elevation(float up, float away) => float.RadiansToDegrees(MathF.Atan2(up, away));
}
