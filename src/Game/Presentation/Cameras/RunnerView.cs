using System.Numerics;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// A batsman who runs towards the bowler's end, from before him: one sees his face and his stride, and behind him the pitch and the wicket
/// that he has left.
/// </summary>
static class RunnerView
{
    const float Away = 78;
    const float Eye = 11;
    const float Height = 31;
    const float Middle = 8.5f;

    // Degrees beside his way.
    const float Aside = 24;

    /// <summary>Who is nearer to the camera is left out, and so are stumps.</summary>
    public const float Clear = 55;

    public static Framing Of(Vector3 man)
    {
        var way = Vector3.Transform(-Vector3.UnitZ, Turn.Yaw(MathF.CopySign(Aside, -man.X)));
        return new(man + way * Away + Vector3.UnitY * Eye, man + Vector3.UnitY * Middle, Height);
    }
}
