using System.Numerics;
using Zorvanta.Game.Art.Bodies.Making;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Art.Bodies.Equipment;

/// <summary>A cricket bat. The top of the handle is the origin, the blade hangs down, and its face looks to the front.</summary>
static class Bat
{
    public static readonly Part Whole = new()
    {
        Name = "bat",
        Solid = Distance,
        Box = (new(-0.070f, -0.875f, -0.065f), new(0.070f, 0.015f, 0.030f)),
        Cell = 0.006f,
        Pull = Pull.Only(Bone.Prop),
        Gloss = _ => 0.30f,
        Shades = false,
        Charts = [Chart("bat face", new(0, 0, 1, 0.5f), 1), Chart("bat back", new(0, 0.5f, 1, 0.5f), -1)],
        ChartAt = p => p.Z > -0.002f ? 0 : 1,
    };

    static float Distance(Vector3 p)
    {
        var down = -p.Y;
        var round = new Vector2(p.X, p.Z).Length() - 0.0185f;
        var handle = MathF.Max(round, MathF.Max(-down, down - 0.34f));
        var halfWidth = 0.054f * SoftStep.Between(0.262f, 0.325f, down);
        // The back swells to a sweet spot. The edges stay straight from shoulder to toe, or the blade would look bent.
        var swell = Ramp.Mix(0.016f, 0.034f, SoftStep.Between(0.32f, 0.68f, down)) - 0.010f * SoftStep.Between(0.72f, 0.85f, down);
        var back = -p.Z - float.Lerp(swell, 0.010f, MathF.Abs(p.X) / 0.054f);
        var blade = Solid.Common(MathF.Abs(p.X) - halfWidth, Solid.Common(p.Z - 0.011f + p.X * p.X * 1.2f, back * 0.9f, 0.006f), 0.007f);
        blade = Solid.Common(blade, MathF.Max(down - 0.852f + p.X * p.X * 3.5f, 0.265f - down), 0.010f);
        return Solid.Join(handle, blade, 0.010f);
    }

    // Laid on its side, because both the blade and the patches are long.
    static FlatChart Chart(string name, Patch patch, int side) =>
        new()
        {
            Name = name,
            Patch = patch,
            ToView = p => new Vector3(-p.Y, p.X * side, p.Z * side),
            FromView = p => new Vector3(p.Y * side, -p.X, p.Z * side),
            Low = new(-0.01f, -0.062f),
            High = new(0.87f, 0.062f),
            Depth = (0.08f, -0.02f),
            // Neither picture sees the shoulders and the edges. Their relief would look like a saw there.
            Trust = p => SoftStep.Between(0.32f, 0.38f, -p.Y) * SoftStep.Between(0.052f, 0.044f, MathF.Abs(p.X)),
        };
}
