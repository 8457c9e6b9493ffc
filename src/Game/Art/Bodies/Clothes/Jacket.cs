using System.Numerics;
using Zorvanta.Game.Art.Bodies.Anatomy;
using Zorvanta.Game.Art.Bodies.Making;
using Zorvanta.Game.Art.Bodies.Sculpting;

namespace Zorvanta.Game.Art.Bodies.Clothes;

/// <summary>Long-sleeved tops over the shirt: a captain's blazer, an umpire's coat, a tracksuit. Paint tells them apart.</summary>
static class Jacket
{
    public static readonly Part Whole = new()
    {
        Name = "jacket",
        Solid = Distance,
        Box = (new(-0.570f, 0.800f, -0.190f), new(0.570f, 1.560f, 0.190f)),
        Cell = 0.0105f,
        Pull = Pull,
        Gloss = _ => 0.10f,
        Charts = [BodyParts.TrunkChart("jacket"), BodyParts.SleeveChart("jacket sleeve", 0.55f)],
        ChartAt = BodyParts.TrunkOrSleeve,
    };

    static readonly Loft sleeve = new(
        new(0.050f, -0.004f, 0, 0.058f, 0.067f, 0.065f),
        new(0.150f, -0.002f, 0, 0.058f, 0.064f, 0.062f),
        new(0.285f, 0, -0.002f, 0.049f, 0.054f, 0.056f),
        new(0.400f, 0.001f, 0.001f, 0.045f, 0.050f, 0.047f),
        new(0.530f, 0, 0, 0.038f, 0.044f, 0.042f)
    );

    static float Distance(Vector3 p)
    {
        var arm = Side.ToArm(p);
        var jacket = Solid.Join(Shirt.Distance(p) - 0.0055f, sleeve.Distance(arm.Y, arm.X, arm.Z), 0.030f);
        if (MathF.Abs(jacket) < 0.02f && arm.Y > 0.12f)
            jacket -= 0.0070f * Noise.Folds(new(arm.Y * 17, arm.X * 8, arm.Z * 7 + 3)) * Ramp.Ease(0.12f, 0.20f, arm.Y);
        // The open collar.
        return p.Z > 0 ? MathF.Max(jacket, p.Y - 1.455f - MathF.Abs(p.X) * 0.75f) : jacket;
    }

    static Pull Pull(Vector3 p) => Side.ToArm(p) is { Y: > 0.17f, X: > -0.09f } ? Arm.Pull(p) : Joints.Torso(p);
}
