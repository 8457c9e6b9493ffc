using System.Numerics;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// A batsman on his way, half from the side and from outside his lane: one sees his face and his stride. The other one passes behind him.
/// </summary>
static class RunnerView
{
    // A long lens from far away keeps the other one as large as he is.
    const float Away = 200;
    const float Eye = 7;

    // How much fits into the picture's height, and how far above his feet its middle is.
    const float Height = 25;
    const float Middle = 8.6f;

    // Degrees beside his way, and the room that he has before him.
    const float Aside = 56;
    const float Ahead = 9;

    /// <summary>Stumps that are nearer would be a fence before them.</summary>
    public const float ClearOfStumps = 175;

    /// <param name="man">Where he is.</param>
    /// <param name="running">Where he runs.</param>
    /// <param name="isBatLeft">He carries his bat in his left hand: his body shall not hide it.</param>
    public static Framing Of(Vector3 man, Vector3 running, bool isBatLeft)
    {
        var way = Vector3.Transform(running, Turn.Yaw(isBatLeft ? -Aside : Aside));
        var ahead = Sight.RightOf(way) * MathF.Sign(Vector3.Dot(Sight.RightOf(way), running));
        return new(man + way * Away + Vector3.UnitY * Eye, man + ahead * Ahead + Vector3.UnitY * Middle, Height);
    }
}
