using System.Numerics;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Art.Bodies.Painting;

/// <summary>Leather with a shiny and a worn side, a gold stamp, and pale stitches.</summary>
sealed class BallPaint(BallColour colour)
{
    readonly Vector3 leather = colour switch
    {
        BallColour.Red => new(0.42f, 0.025f, 0.03f),
        BallColour.Pink => new(0.90f, 0.16f, 0.32f),
        _ => new(1, 0.98f, 0.93f),
    };

    readonly Vector3 thread = colour == BallColour.White ? new(0.03f, 0.14f, 0.07f) : new(0.82f, 0.80f, 0.72f);

    public Vector3 At(Vector3 p)
    {
        var around = MathF.Atan2(p.Z, p.Y);
        var worn = p.X > 0 ? 0 : SoftStep.Between(0.1f, 0.8f, Noise.Layered(p * 90, 3) + 0.35f);
        var shown = leather * (1 - 0.22f * worn) * (1 + 0.03f * Noise.At(p * 300));
        if (MathF.Abs(p.X) > 0.0105f)
            return shown;
        // Two broad rows of stitches on either side of the join. On a ball in flight, finer ones would be specks.
        var row = SoftStep.Between(0.3f, 0.6f, MathF.Abs(MathF.Sin(p.X * 600)));
        var stitch = row * (0.75f + 0.25f * MathF.Sin(around * 60 + p.X * 300));
        shown = Vector3.Lerp(shown * 0.85f, thread, stitch);
        return shown * (1 - 0.5f * SoftStep.Between(0.0007f, 0.0002f, MathF.Abs(p.X)));
    }
}
