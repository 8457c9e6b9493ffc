using System.Numerics;
using Zorvanta.Game.Art.Bodies.Anatomy;
using Zorvanta.Game.Art.Bodies.Clothes;
using Zorvanta.Game.Art.Bodies.Making;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Art.Bodies.Equipment;

/// <summary>Leg guards: padded canes down the shin, three knee rolls, a flap over the thigh, and straps behind.</summary>
static class Pads
{
    public static readonly Part Batting = Make("pads", 0.622f, 1);

    /// <summary>Lower and lighter, for somebody who squats all day.</summary>
    public static readonly Part Keeping = Make("keeper's pads", 0.606f, 0.9f);

    /// <summary>How high the rolls over the knee begin, and where they end.</summary>
    public const float UnderKnee = 0.425f;

    public const float OverKnee = UnderKnee + Rolls * RollHeight + 0.006f;

    // The knee has so many rolls, each of this height.
    const int Rolls = 4;
    const float RollHeight = 0.035f;

    static readonly Loft shell = new(
        new(At: 0.075f, CentreX: 0.117f, CentreZ: 0.012f, HalfWidth: 0.062f, Front: 0.062f, Back: 0.03f, Squareness: 2.4f),
        new(0.140f, 0.117f, 0.004f, 0.069f, 0.080f, 0.05f, 2.5f),
        new(0.280f, 0.114f, 0.002f, 0.084f, 0.092f, 0.06f, 2.6f),
        new(0.420f, 0.111f, 0.008f, 0.088f, 0.093f, 0.06f, 2.6f),
        new(0.520f, 0.109f, 0.012f, 0.090f, 0.095f, 0.06f, 2.6f),
        new(0.620f, 0.107f, 0.016f, 0.096f, 0.102f, 0.05f, 2.7f),
        new(0.690f, 0.106f, 0.018f, 0.099f, 0.115f, 0.04f, 2.6f),
        new(0.715f, 0.106f, 0.020f, 0.080f, 0.106f, 0.03f, 2.5f)
    );

    static Part Make(string name, float top, float thickness) =>
        new()
        {
            Name = name,
            Solid = p => Distance(p, top, thickness),
            Box = (new(-0.235f, 0.045f, -0.115f), new(0.235f, 0.745f, 0.155f)),
            Cell = 0.0085f,
            Tolerance = 1.15f,
            ToleranceFromNear = 1.3f,
            Stiffness = p => 1 - 0.45f * Ramp.Hill(p.Y - top + 0.004f, 0.016f),
            Pull = Pull,
            Gloss = _ => 0.25f,
            Charts =
            [
                new WrapChart
                {
                    Name = "pad",
                    Patch = Atlas.Pad,
                    ToAxis = p => BodySide.ToRight(p) - new Vector3(0.110f, 0, 0.005f),
                    FromAxis = p => p + new Vector3(0.110f, 0, 0.005f),
                    Along = (0.75f, 0.05f),
                    Outside = 0.2f,
                    Paired = true,
                    FrontFirst = 0.4f,
                },
            ],
        };

    /// <summary>From 0 in the seams between two rolls to 1 on top of one.</summary>
    public static float Roll(Vector3 p)
    {
        var knee = (p.Y - UnderKnee) / RollHeight;
        var across = knee is > 0 and < Rolls;
        var turn = across ? knee : MathF.Atan2(MathF.Abs(p.X) - 0.111f, p.Z + 0.01f) * 4.2f / MathF.PI;
        return MathF.Pow(MathF.Abs(MathF.Sin(turn * MathF.PI)), 0.5f);
    }

    /// <summary>How far a point lies in front of the back edge.</summary>
    public static float BeforeEdge(Vector3 p) => p.Z + 0.034f - 0.044f * SoftStep.Between(0.44f, 0.60f, p.Y);

    /// <summary>A pad bends with its own leg only. The cloth between the thighs moves with both.</summary>
    static Pull Pull(Vector3 p) => Joints.Leg(p with { X = MathF.CopySign(MathF.Max(0.03f, MathF.Abs(p.X)), p.X) });

    static float Distance(Vector3 p, float top, float thickness)
    {
        var m = BodySide.ToRight(p);
        var pad = shell.Distance(p.Y, m.X, m.Z) + 0.010f * (1 - thickness);
        // The upper edge is bound, and no cane reaches it.
        pad -= 0.0095f * Ramp.Mix(Roll(p), 0.75f, SoftStep.Between(top - 0.034f, top - 0.018f, p.Y));
        // The pad ends in the middle of the leg, so that no bend of the knee ever opens a gap behind it.
        pad = Solid.Common(pad, MathF.Max(-BeforeEdge(p), p.Y - top), 0.014f);
        // The pads never touch, however close the legs stand.
        pad = Solid.Common(pad, 0.006f - m.X, 0.004f);
        if (Trousers.Leg(p) > 0.03f)
            return pad;
        // Straps go all the way through the leg, because thinner ones would tear between the cells.
        var cloth = Trousers.Distance(p);
        foreach (var strap in (ReadOnlySpan<float>)[0.18f, 0.30f, 0.41f])
            pad = MathF.Min(pad, Solid.Common(cloth - 0.0050f, MathF.Abs(p.Y - strap) - 0.016f, 0.004f));
        return pad;
    }
}
