using System.Numerics;
using Zorvanta.Game.Art.Bodies.Anatomy;
using Zorvanta.Game.Art.Bodies.Making;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Art.Bodies.Clothes;

/// <summary>The ends of short sleeves.</summary>
static class Cuffs
{
    /// <summary>How far the hem reaches up the sleeve.</summary>
    public const float Depth = 0.020f;

    // How far beyond the end of the sleeve, and outside its cloth.
    static readonly (float Along, float Out)[] hem =
    [
        (-Depth - 0.0105f, -0.0040f),
        (-Depth - 0.0100f, 0.0016f),
        (-0.0020f, 0.0026f),
        (0, 0.0014f),
        (0, -0.0008f),
    ];
    static readonly (float Along, float Out)[] inside = [(0.0003f, -0.0004f), (-0.004f, -0.0030f), (-0.009f, -0.0320f)];

    public static readonly Part Hems = new()
    {
        Name = "cuffs",
        Handmade = level => Sew(hem, level),
        Pull = Joints.Torso,
        Charts = [BodyParts.SleeveChart("sleeve", BodyParts.SleeveChartEnd, Shirt.Sleeve)],
        BorrowsRelief = true,
        DarkestAt = _ => 0.80f,
        Shades = false,
    };

    public static readonly Part Linings = new()
    {
        Name = "sleeve linings",
        Handmade = level => Sew(inside, level),
        Pull = Joints.Torso,
        // The cuff is lit like the end of the sleeve. What faces only the arm would look like a black hole around it.
        Facing = (p, _) => p.X > 0 ? Skeleton.RightArm : Skeleton.LeftArm,
        DarkestAt = _ => 0.85f,
        Shades = false,
        LastLevel = 1,
    };

    static Surface Sew((float Along, float Out)[] profile, int level)
    {
        int around = level switch
        {
            0 => 32,
            1 => 16,
            2 => 8,
            _ => 6,
        };
        return Surface.Of(Ring(1), Ring(-1));

        Surface Ring(int side) => Surface.Sheet(around, profile.Length, true, (column, row) =>
            {
                var (sin, cos) = MathF.SinCos(side * column * MathF.Tau / around);
                var along = Shirt.SleeveEnd + profile[row].Along;
                var reach = Reach(along, sin, cos) + profile[row].Out;
                var p = BodySide.FromArm(new Vector3(sin * reach, along, cos * reach));
                return p with { X = side * p.X };
            });
    }

    /// <summary>How far from the middle of the arm the sleeve is in one direction.</summary>
    static float Reach(float along, float sin, float cos)
    {
        var reach = 0.08f;
        for (var i = 0; i < 6; i++)
            reach -= Shirt.Sleeve.Distance(along, sin * reach, cos * reach);
        return reach;
    }
}
