using System.Numerics;
using Zorvanta.Game.Art.Bodies.Anatomy;
using Zorvanta.Game.Art.Bodies.Making;
using Zorvanta.Game.Art.Bodies.Sculpting;

namespace Zorvanta.Game.Art.Bodies.Clothes;

/// <summary>The end of a shirt: a ring of folded cloth that stays an even line from near and far.</summary>
static class ShirtTail
{
    /// <summary>How far the ring reaches up the shirt.</summary>
    public const float Depth = 0.014f;

    // How far above the end of the shirt, and outside its cloth. The inside reaches the trousers, or a low camera would look up into a
    // black gap.
    static readonly (float Up, float Out)[] profile =
    [
        (Depth + 0.0105f, -0.0050f),
        (Depth + 0.0100f, 0.0014f),
        (0.0025f, 0.0022f),
        (0, 0.0008f),
        (0.0010f, -0.0014f),
        (0.0060f, -0.0240f),
    ];

    public static readonly Part Hem = new()
    {
        Name = "shirt hem",
        Handmade = level => Sew(level, Shirt.HemAt, Shirt.Skirt),
        Pull = Joints.Torso,
        Charts = [BodyParts.TrunkChart("shirt", BodyParts.ShirtChartEnd, Shirt.Trunk)],
        BorrowsRelief = true,
        Facing = Facing,
        DarkestAt = _ => 0.80f,
        Shades = false,
    };

    /// <summary>The inside of the ring is lit like its end. What faces only the trousers would be black.</summary>
    public static Vector3 Facing(Vector3 p, Vector3 normal)
    {
        var away = Vector3.Normalize(new Vector3(p.X, 0, p.Z));
        return Vector3.Dot(normal, away) > 0.3f ? normal : Vector3.Normalize(away - 0.5f * Vector3.UnitY);
    }

    /// <summary>Sews the ring along the end of a top.</summary>
    /// <param name="cloth">The cloth as if it went on beyond its end.</param>
    public static Surface Sew(int level, Func<Vector3, float> heightAt, Func<Vector3, float> cloth)
    {
        int around = level switch
        {
            0 => 56,
            1 => 32,
            2 => 16,
            _ => 10,
        };
        // Coarse cloth bulges, and would show through.
        var room = 0.0004f * level;
        int[] kept = level == 0 ? [0, 1, 2, 3, 4, 5] : [0, 1, 3, 5];
        return Surface.Sheet(around, kept.Length, true, (column, row) =>
        {
            var angle = column * MathF.Tau / around;
            var (sin, cos) = MathF.SinCos(angle);
            var (up, away) = profile[kept[row]];
            var height = heightAt(new Vector3(sin, 0, cos)) + up;
            // A pipe that opens between two points would come out over the hem.
            var half = 0.7f * MathF.PI / around;
            var reach = new[] { angle - half, angle, angle + half }.Max(near => Reach(cloth, near, height, away + room));
            return new Vector3(sin * reach, height, cos * reach);
        });
    }

    /// <summary>How far from the middle of the body the cloth is in one direction, or what lies outside it.</summary>
    static float Reach(Func<Vector3, float> cloth, float angle, float height, float away)
    {
        var (sin, cos) = MathF.SinCos(angle);
        var reach = 0.20f;
        for (var i = 0; i < 8; i++)
            reach -= cloth(new Vector3(sin * reach, height, cos * reach)) - away;
        return reach;
    }
}
