using System.Numerics;
using Zorvanta.Game.Art.Bodies.Sculpting;

namespace Zorvanta.Game.Art.Bodies.Anatomy;

/// <summary>The right ear: a bowl with a rolled rim, a lobe, and the little flap before the opening.</summary>
static class Ear
{
    static readonly Vector3 place = new(0.0785f, -0.012f, -0.012f);

    // The inner fold: a bow that forks towards the front at the top.
    static float Antihelix(Vector3 e) =>
        MathF.Min(
            Solid.Capsule(e, new(0.0032f, -0.016f, 0.000f), new(0.0030f, 0.000f, -0.0075f), 0.0026f, 0.0028f),
            Solid.Capsule(e, new(0.0030f, 0.000f, -0.0075f), new(0.0026f, 0.018f, 0.001f), 0.0028f, 0.0020f)
        );

    public static float Distance(Vector3 m)
    {
        var q = (m - place) * 1.1f;
        if (q.LengthSquared() > 0.0036f)
            return (q.Length() - 0.045f) / 1.1f;
        // Stands out to the back, and leans back a little.
        var e = new Vector3(q.X + q.Z * 0.42f, q.Y + q.Z * 0.14f, q.Z - q.Y * 0.14f);
        var shell = Solid.Ellipsoid(e, new(0, 0.002f, 0), new(0.0065f, 0.0325f, 0.0185f));
        shell = Solid.Carve(shell, Solid.Ellipsoid(e, new(0.0075f, 0.004f, 0.002f), new(0.0070f, 0.0250f, 0.0125f)), 0.003f);
        shell = Solid.Join(shell, Antihelix(e), 0.004f);
        shell = Solid.Join(shell, Solid.Ellipsoid(e, new(0.0005f, -0.0275f, 0.0050f), new(0.0048f, 0.0080f, 0.0070f)), 0.005f);
        return Solid.Join(shell, Solid.Ellipsoid(e, new(0.0040f, -0.008f, 0.0145f), new(0.0035f, 0.0060f, 0.0040f)), 0.004f) / 1.1f;
    }
}
