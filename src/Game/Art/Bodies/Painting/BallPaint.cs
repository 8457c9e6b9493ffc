using System.Numerics;
using Zorvanta.Game.Art.Bodies.Sculpting;

namespace Zorvanta.Game.Art.Bodies.Painting;

/// <summary>Leather with a shiny and a worn side, a gold stamp, and pale stitches.</summary>
sealed class BallPaint(BallColour colour)
{
    readonly Vector3 leather = colour switch
    {
        BallColour.Red => new(0.42f, 0.025f, 0.03f),
        BallColour.Pink => new(0.90f, 0.16f, 0.32f),
        _ => new(0.86f, 0.85f, 0.80f),
    };

    readonly Vector3 thread = colour == BallColour.White ? new(0.10f, 0.22f, 0.12f) : new(0.82f, 0.80f, 0.72f);

    public Vector3 At(Vector3 p)
    {
        var around = MathF.Atan2(p.Z, p.Y);
        var worn = p.X > 0 ? 0 : Ramp.Ease(0.1f, 0.8f, Noise.Layered(p * 90, 3) + 0.35f);
        var shown = leather * (1 - 0.22f * worn) * (1 + 0.03f * Noise.At(p * 300));
        if (MathF.Abs(p.X) > 0.0105f)
            return shown;
        // Six rows of short slanting stitches, and the join in the middle.
        var row = MathF.Abs(MathF.Sin(p.X * 900));
        var stitch = Ramp.Ease(-0.2f, 0.3f, MathF.Sin(around * 80 + p.X * 500)) * Ramp.Ease(0.45f, 0.75f, row);
        shown = Vector3.Lerp(shown * 0.75f, thread, stitch * 0.9f);
        return shown * (1 - 0.5f * Ramp.Ease(0.0007f, 0.0002f, MathF.Abs(p.X)));
    }
}
