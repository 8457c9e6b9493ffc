using System.Numerics;
using Zorvanta.Game.Art.Bodies.Making;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Art.Bodies.Equipment;

/// <summary>The ball: two halves of leather, and a raised seam of six rows of stitches around the middle.</summary>
static class BallMesh
{
    public const float Radius = 0.036f;

    public static readonly Part Whole = new()
    {
        Name = "ball",
        Solid = Distance,
        Box = (new(-0.047f), new(0.047f)),
        Cell = 0.0042f,
        Pull = Pull.Only(Bone.Prop),
        Gloss = p => MathF.Abs(p.X) > 0.010f ? 0.12f : 0.1f,
        Shades = false,
        Tolerance = 0.6f,
        Charts = [Half("ball front", new(0, 0, 0.5f, 0.5f), 1), Half("ball back", new(0.5f, 0, 0.5f, 0.5f), -1)],
        ChartAt = p => p.Z > 0 ? 0 : 1,
    };

    static float Distance(Vector3 p)
    {
        var around = MathF.Atan2(p.Z, p.Y);
        var seam = SoftStep.Between(0.0105f, 0.0085f, MathF.Abs(p.X));
        var stitches = 0.5f + 0.5f * MathF.Sin(around * 80) * MathF.Abs(MathF.Sin(p.X * 900));
        return p.Length() - Radius - seam * (0.0005f + 0.0007f * stitches);
    }

    // The seam runs across the middle of both halves. Along their edges, its stitches would be squeezed to specks.
    static FlatChart Half(string name, Patch patch, int side) =>
        new()
        {
            Name = name,
            Patch = patch,
            ToView = p => new Vector3(p.X, p.Y, p.Z * side),
            FromView = p => new Vector3(p.X, p.Y, p.Z * side),
            Low = new(-0.0385f, 0.0385f),
            High = new(0.0385f, -0.0385f),
            Depth = (0.05f, 0),
        };
}
