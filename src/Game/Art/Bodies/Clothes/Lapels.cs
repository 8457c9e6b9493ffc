using System.Numerics;
using Zorvanta.Game.Art.Bodies.Anatomy;
using Zorvanta.Game.Art.Bodies.Making;
using Zorvanta.Game.Art.Bodies.Sculpting;

namespace Zorvanta.Game.Art.Bodies.Clothes;

/// <summary>What is sewn on the front of a blazer and stands off it.</summary>
static class Lapels
{
    /// <summary>How high the upper button is, at which the blazer begins to open.</summary>
    public const float Button = 1.17f;

    /// <summary>The flap over the right pocket: its heights, and how far aside it lies.</summary>
    public static readonly (float Low, float High, float Inner, float Outer) Pocket = (0.965f, 1.008f, 0.072f, 0.155f);

    /// <summary>How high the lapels reach.</summary>
    public const float Top = 1.465f;

    public static readonly Part Pair = Make("lapel", level =>
        Surface.Of([.. new[] { -1, 1 }.SelectMany(side => new[] { Lapel(side, level), Flap(side) })])
    );

    public static readonly Part Tie = Make("tie", level =>
        Surface.Of(
            Patch(1.445f, Button + 0.02f, 9, 0.003f, y => (-TieWidth(y), TieWidth(y))),
            Patch(1.494f, 1.440f, 5, 0.012f, y => (-KnotWidth(y), KnotWidth(y)))
        )
    );

    /// <summary>How far aside the inner edge of a lapel is at a height.</summary>
    public static float Opening(float y) => 0.195f * (y - Button);

    /// <summary>How far aside its outer edge is, with the notch near the top.</summary>
    public static float Edge(float y) =>
        Opening(y) + 0.058f * Ramp.Clamp((y - Button) / 0.235f) - 0.034f * Ramp.Clamp((y - 1.405f) / 0.04f) + 0.004f;

    static float TieWidth(float y) => MathF.Min(0.009f + 0.11f * (1.440f - y), Opening(y) + 0.002f);

    static float KnotWidth(float y) => 0.010f + 0.42f * MathF.Min(0.035f, y - 1.440f);

    static Part Make(string name, Func<int, Surface> surface) =>
        new()
        {
            Name = name,
            Handmade = surface,
            Pull = Joints.Torso,
            // The thin sides would look like dashed lines from afar.
            Facing = static (p, _) => Solid.Normal(Jacket.Trunk, p, 0.004f),
            DarkestAt = _ => 0.85f,
            Shades = false,
            LastLevel = 2,
        };

    static Surface Lapel(int side, int level) =>
        Patch(Top, Button - 0.005f, level == 0 ? 16 : 6, 0.007f, y => Sided(side, Opening(y) - 0.002f, Edge(y)));

    static Surface Flap(int side) => Patch(Pocket.High, Pocket.Low, 2, 0.0045f, _ => Sided(side, Pocket.Inner, Pocket.Outer));

    static (float Left, float Right) Sided(int side, float inner, float outer) => side > 0 ? (inner, outer) : (-outer, -inner);

    /// <summary>A raised piece of cloth between two heights. Its border drops to the jacket all around.</summary>
    static Surface Patch(float top, float bottom, int rows, float raised, Func<float, (float Left, float Right)> edges)
    {
        float[] across = [0, 0.02f, 0.14f, 0.5f, 0.86f, 0.98f, 1];
        return Surface.Sheet(across.Length, rows + 2, false, (column, row) =>
        {
            var y = Ramp.Mix(top, bottom, Math.Clamp(row - 1, 0, rows - 1) / (rows - 1f));
            var (left, right) = edges(y);
            var p = new Vector3(Ramp.Mix(left, right, across[column]), y, 0.17f);
            while (p.Z > 0 && Jacket.Trunk(p) > 0)
                p.Z -= 0.0005f;
            var isBorder = column == 0 || column == across.Length - 1 || row == 0 || row == rows + 1;
            return p + Solid.Normal(Jacket.Trunk, p, 0.004f) * (isBorder ? -0.002f : raised);
        });
    }
}
