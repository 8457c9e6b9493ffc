using System.Numerics;
using Zorvanta.Game.Art.Bodies.Anatomy;
using Zorvanta.Game.Art.Bodies.Clothes;
using Zorvanta.Game.Art.Bodies.Making;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Art.Bodies.Equipment;

/// <summary>Leg guards: padded canes down the shin, three knee rolls, a flap over the thigh, straps behind.</summary>
static class Pads
{
    public static readonly Part Batting = Make("pads", 0.715f, 1);

    /// <summary>Lower and lighter, for somebody who squats all day.</summary>
    public static readonly Part Keeping = Make("keeper's pads", 0.640f, 0.9f);

    static readonly Loft shell = new(
        new(0.075f, 0.117f, 0.012f, 0.068f, 0.066f, 0.03f, 2.4f),
        new(0.140f, 0.117f, 0.004f, 0.073f, 0.084f, 0.05f, 2.5f),
        new(0.280f, 0.114f, 0.002f, 0.084f, 0.092f, 0.06f, 2.6f),
        new(0.420f, 0.111f, 0.008f, 0.088f, 0.097f, 0.06f, 2.6f),
        new(0.520f, 0.109f, 0.012f, 0.095f, 0.106f, 0.06f, 2.6f),
        new(0.620f, 0.107f, 0.016f, 0.099f, 0.114f, 0.05f, 2.8f),
        new(0.695f, 0.106f, 0.020f, 0.088f, 0.110f, 0.04f, 2.8f),
        new(0.715f, 0.106f, 0.024f, 0.062f, 0.097f, 0.03f, 2.6f)
    );

    static Part Make(string name, float top, float thickness) =>
        new()
        {
            Name = name,
            Solid = p => Distance(p, top, thickness),
            Box = (new(-0.235f, 0.045f, -0.115f), new(0.235f, 0.745f, 0.155f)),
            Cell = 0.0085f,
            Tolerance = 1.15f,
            Pull = Pull,
            Gloss = _ => 0.25f,
            Charts =
            [
                new WrapChart
                {
                    Name = "pad",
                    Patch = Atlas.Pad,
                    ToAxis = p => BodySide.Fold(p) - new Vector3(0.110f, 0, 0.005f),
                    FromAxis = p => p + new Vector3(0.110f, 0, 0.005f),
                    Along = (0.75f, 0.05f),
                    Outside = 0.2f,
                    Paired = true,
                    FrontFirst = 0.4f,
                },
            ],
        };

    static float Distance(Vector3 p, float top, float thickness)
    {
        var m = BodySide.Fold(p);
        var pad = shell.Distance(p.Y, m.X, m.Z) + 0.010f * (1 - thickness);
        var rolls = Ramp.Hill(p.Y - 0.455f, 0.017f) + Ramp.Hill(p.Y - 0.505f, 0.017f) + Ramp.Hill(p.Y - 0.555f, 0.017f);
        var canes = MathF.Sqrt(MathF.Abs(MathF.Sin(MathF.Atan2(m.X - 0.111f, m.Z + 0.01f) * 4.2f)));
        pad -= 0.011f * rolls + 0.0065f * canes * (Ramp.Ease(0.445f, 0.42f, p.Y) + Ramp.Ease(0.58f, 0.60f, p.Y));
        // Open behind; above the knee it is a shield in front only, or a bent thigh would cut through its sides.
        var open = -0.026f + 0.074f * Ramp.Ease(0.47f, 0.66f, p.Y);
        pad = Solid.Common(pad, MathF.Max(open - m.Z, p.Y - top), 0.010f);
        var leg = Trousers.Leg(p);
        pad = Solid.Carve(pad, leg - 0.004f, 0.004f);
        // The legs stay apart, however close they stand.
        pad = Solid.Common(pad, 0.006f - m.X, 0.004f);
        if (leg > 0.03f)
            return pad;
        // Straps go all the way through the leg: thinner ones would tear between the cells.
        var cloth = Trousers.Distance(p);
        foreach (var strap in (ReadOnlySpan<float>)[0.20f, 0.36f, 0.46f])
            pad = MathF.Min(pad, Solid.Common(cloth - 0.0050f, MathF.Abs(p.Y - strap) - 0.016f, 0.004f));
        return pad;
    }

    /// <summary>Held by the shin; the flap above the knee leans on the thigh, or a kneeling man's would gape like a shell.</summary>
    static Pull Pull(Vector3 p)
    {
        var flap = 0.9f * Ramp.Ease(0.49f, 0.67f, p.Y);
        return new Pull((BodySide.Of(p, Bone.RightShin), 1 - flap), (BodySide.Of(p, Bone.RightKnee), flap));
    }
}
