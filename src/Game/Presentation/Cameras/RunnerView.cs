using System.Numerics;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// A batsman on his way, from before him and from outside his lane, down to his knees: one sees his face, his arms and his bat.
/// </summary>
static class RunnerView
{
    // A long lens from far away, in which he stays as large as he is.
    const float Away = 200;
    const float Eye = 9;

    // How much fits into the picture's height, and how far above his feet its middle is.
    const float Height = 15.5f;
    const float Middle = 12;

    // Degrees beside his way, and the room that he has before him.
    const float Aside = 40;
    const float Ahead = 4.4f;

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
