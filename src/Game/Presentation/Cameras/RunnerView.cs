using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// A batsman on his way, as whoever has hit a four himself sees him: from before him and from outside his lane, down to his knees, with his
/// face, his arms and his bat. Where he sets off, stretches for his crease or turns, he is seen whole.
/// </summary>
static class RunnerView
{
    // A long lens from far away, in which he stays as large as he is.
    const float Away = 200;
    const float Eye = 9;

    // How much fits into the picture's height, how far above his feet its middle is, and the room that he has before him.
    static readonly Size ofRun = new(Height: 16.5f, Middle: 11.5f, Ahead: 3.4f);
    static readonly Size whole = new(Height: 24, Middle: 8.6f, Ahead: 7);

    // So far from a crease the picture begins to open, and has opened.
    const float Opens = 42;
    const float IsOpen = 14;

    // Degrees beside his way.
    const float Aside = 40;

    /// <summary>Stumps that are nearer would be a fence before them.</summary>
    public const float ClearOfStumps = 175;

    /// <param name="man">Where he is.</param>
    /// <param name="running">Where he runs.</param>
    /// <param name="isBatLeft">He carries his bat in his left hand: his body shall not hide it.</param>
    public static Framing Of(Vector3 man, Vector3 running, bool isBatLeft)
    {
        var way = Vector3.Transform(running, Turn.Yaw(isBatLeft ? -Aside : Aside));
        var ahead = Sight.RightOf(way) * MathF.Sign(Vector3.Dot(Sight.RightOf(way), running));
        float left = Creases.Popping - MathF.Abs(man.Z);
        var (height, middle, room) = whole.Towards(ofRun, Ease.Cross(Ease.Part(left, IsOpen, Opens - IsOpen)));
        return new(man + way * Away + Vector3.UnitY * Eye, man + ahead * room + Vector3.UnitY * middle, height);
    }

    readonly record struct Size(float Height, float Middle, float Ahead)
    {
        public Size Towards(Size other, float part) =>
            new(float.Lerp(Height, other.Height, part), float.Lerp(Middle, other.Middle, part), float.Lerp(Ahead, other.Ahead, part));
    }
}
