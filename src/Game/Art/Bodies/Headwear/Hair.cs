using System.Numerics;
using Zorvanta.Game.Art.Bodies.Anatomy;
using Zorvanta.Game.Art.Bodies.Making;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Art.Bodies.Headwear;

/// <summary>The hair of a style: its mass, which grows out of the painted scalp, and the locks on it.</summary>
static class Hair
{
    public const string LockPaint = "locks";

    /// <summary>The parts for a style, or what of it shows under a hat. Very short hair is only painted, and has none.</summary>
    public static Part[] Of(HairStyle style, bool underHat)
    {
        if (style == HairStyle.Patka)
            return underHat ? [] : [Mass("patka", Patka.Distance)];
        if (!Haircut.Exists(style))
            return [];
        var cut = Haircut.Of(style);
        if (underHat)
            return cut.Fall is null ? [] : [Mass($"hair {style} under a hat", p => UnderHat(cut, Head.ToHead(p)))];
        var mass = Mass($"hair {style}", p => Grown(cut, Head.ToHead(p)));
        return cut.Comb is null ? [mass] : [mass, LocksOf(cut)];
    }

    static Part Mass(string name, Func<Vector3, float> solid) =>
        new()
        {
            Name = name,
            Solid = solid,
            Box = (new(-0.150f, 1.52f, -0.200f), new(0.150f, 1.88f, 0.145f)),
            Cell = 0.0044f,
            Pull = Pull.Only(Bone.Head),
            Tolerance = 0.9f,
            Gloss = _ => 0.30f,
            Facing = OverBrow,
            DarkestAt = _ => 0.75f,
            Charts = [BodyParts.TopChart("hair", Atlas.Hair, 2.85f)],
        };

    static Part LocksOf(Haircut cut) =>
        new()
        {
            Name = $"locks {cut.Style}",
            Paint = LockPaint,
            Handmade = level => Locks.Of(cut, level),
            SpotOf = (level, point) => Locks.SpotOf(cut, level, point),
            Pull = Pull.Only(Bone.Head),
            Gloss = _ => 0.36f,
            // Locks are lit as one head of hair. With a bright edge round each of them, they would look like chopped wood.
            Facing = (p, normal) => OverBrow(p, AsOne(normal, Solid.Normal(cut.Distance, Head.ToHead(p), 0.012f))),
            DarkestAt = _ => 0.85f,
            Shades = false,
            LastLevel = 1,
        };

    // What lies under a lock stays as it is.
    static Vector3 AsOne(Vector3 normal, Vector3 ofHair) =>
        Vector3.Normalize(Vector3.Lerp(normal, ofHair, 0.85f * SoftStep.Between(-0.8f, 0, Vector3.Dot(normal, ofHair))));

    // Where hair bulges over the forehead, it faces the grass. Such a dark edge would look like a headband.
    static Vector3 OverBrow(Vector3 p, Vector3 normal)
    {
        var q = Head.ToHead(p);
        var part = SoftStep.Between(0, 0.040f, q.Z) * SoftStep.Between(0.020f, 0.045f, q.Y);
        return Vector3.Normalize(normal with { Y = Ramp.Mix(normal.Y, MathF.Max(normal.Y, 0.45f), part) });
    }

    /// <summary>Leaves out what would lie under the skin of face and neck.</summary>
    static float Grown(Haircut cut, Vector3 q)
    {
        var bare = -0.010f - Hairline.Above(cut.Style, BodySide.ToRight(q));
        return MathF.Max(cut.Distance(q), cut.Fall is null ? bare : MathF.Min(bare, cut.Fall(q) - 0.004f));
    }

    // A hat presses the hair flat towards its rim, and hides what is above.
    static float UnderHat(Haircut cut, Vector3 q)
    {
        var overRim = q.Y - Ramp.Mix(0.018f, 0.048f, SoftStep.Between(-0.08f, 0.08f, q.Z));
        var pressed = Head.Smooth(BodySide.ToRight(q)) - Ramp.Mix(0.050f, 0.0035f, SoftStep.Between(-0.045f, -0.008f, overRim));
        return MathF.Max(Grown(cut, q), MathF.Max(overRim, pressed));
    }
}
