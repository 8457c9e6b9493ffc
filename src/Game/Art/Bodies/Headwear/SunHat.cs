using System.Numerics;
using Zorvanta.Game.Art.Bodies.Anatomy;
using Zorvanta.Game.Art.Bodies.Making;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Art.Bodies.Headwear;

/// <summary>A soft hat with a wide, wavy brim, for fielders in the sun and for umpires.</summary>
static class SunHat
{
    public static readonly Part Crown = new()
    {
        Name = "sun hat",
        Solid = Distance,
        Box = (new(-0.190f, 1.690f, -0.205f), new(0.190f, 1.875f, 0.205f)),
        Cell = 0.0068f,
        Pull = Pull.Only(Bone.Head),
        Gloss = _ => 0.08f,
        Charts = [BodyParts.TopChart("sun hat", Atlas.SunHat, 1.70f)],
    };

    static float Distance(Vector3 p)
    {
        var q = Head.ToHead(p);
        var crown = Solid.Ellipsoid(q, new(0, 0.040f, -0.008f), new(0.0895f, 0.0860f, 0.1085f));
        crown = Solid.Common(crown, MathF.Max(0.034f - q.Y, q.Y - 0.116f), 0.012f);
        var reach = new Vector2(q.X, (q.Z + 0.008f) * 0.92f).Length();
        var wave = 0.016f * MathF.Sin(MathF.Atan2(q.X, q.Z) * 2 + 1.6f) * Ramp.Ease(0.08f, 0.16f, reach);
        var brim = MathF.Max(MathF.Abs(q.Y - 0.039f + 0.16f * MathF.Max(0, reach - 0.08f) + wave) - 0.0036f, reach - 0.150f);
        return Solid.Join(crown, brim, 0.008f) * Head.Size;
    }
}
