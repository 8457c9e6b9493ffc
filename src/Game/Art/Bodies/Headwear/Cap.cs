/*
 * Shapes the team's cap as a crown, measured as a solid in Distance, and a peak, made by Brim from
 * Fit. Both come once for the head and once for the hands, where they follow Bone.Prop instead.
 * Loose copies values from Crown and Peak while the class is initialised, so it must stay below
 * them.
 */
using System.Numerics;
using Zorvanta.Game.Art.Bodies.Anatomy;
using Zorvanta.Game.Art.Bodies.Making;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Art.Bodies.Headwear;

/// <summary>The team's cap: six panels, a button on top, and a curved peak.</summary>
static class Cap
{
    public static readonly Part Crown = new()
    {
        Name = "cap",
        Solid = Distance,
        Box = (new(-0.115f, 1.690f, -0.150f), new(0.115f, 1.875f, 0.140f)),
        Cell = 0.0048f,
        Pull = Pull.Only(Bone.Head),
        Tolerance = 0.7f,
        Gloss = _ => 0.15f,
        Charts = [BodyParts.TopChart("cap", Atlas.Cap)],
    };

    public static readonly Part Peak = new()
    {
        Name = "cap peak",
        Handmade = level => Brim.Peak(Fit, level),
        Pull = Pull.Only(Bone.Head),
        Gloss = _ => 0.15f,
        Shades = false,
    };

    /// <summary>A cap in somebody's hands. Its crown has a picture of its own, except for a strip that leaves the peak plain.</summary>
    public static readonly Part[] Loose =
    [
        new()
        {
            // This crown's picture ends at 0.75 of the height, and the peak takes its colour from
            // one spot at 0.9, outside it.
            Name = "cap in hand",
            Solid = Distance,
            Box = Crown.Box,
            Cell = Crown.Cell,
            Pull = Pull.Only(Bone.Prop),
            Gloss = Crown.Gloss,
            Shades = false,
            Charts = [BodyParts.TopChart("cap in hand", new(0, 0, 1, 0.75f))],
        },
        new()
        {
            Name = "loose cap peak",
            Handmade = Peak.Handmade,
            SpotOf = static (_, _) => new(0.5f, 0.9f),
            Pull = Pull.Only(Bone.Prop),
            Gloss = Peak.Gloss,
            Shades = false,
        },
    ];

    /// <summary>
    /// The negative droop lifts the front of the peak by 0.16 × 0.054, about 0.009. The curl lowers
    /// it by 0.0075 at 0.05 to either side.
    /// </summary>
    static BrimFit Fit =>
        new(
            Height: 0.049f,
            Width: 0.0825f,
            Depth: 0.1010f,
            Middle: -0.007f,
            Length: 0.054f,
            Thickness: 0.0024f,
            Droop: -0.16f,
            Curl: 3.0f,
            Angle: 1.15f
        );

    /// <summary>How far a direction lies from the nearest of the six seams, from 0 to 1.</summary>
    public static float Seam(Vector3 q) => MathF.Abs(MathF.Sin(MathF.Atan2(q.X, q.Z + 0.008f) * 3 + 1.57f));

    static float Distance(Vector3 p)
    {
        var q = Head.ToHead(p);
        var cap = Solid.Ellipsoid(q, new(0, 0.036f, -0.007f), new(0.0835f, 0.0850f, 0.1020f));
        // Taking away from the distance swells the front panels.
        cap -= 0.008f * SoftStep.Between(0, 0.09f, q.Z) * SoftStep.Between(0.03f, 0.08f, q.Y);
        // Adding to it cuts the seams in, up to 0.0016 deep. They fade out towards the top, where
        // all six would run together.
        cap += 0.0016f * SoftStep.Between(0.11f, 0, Seam(q)) * SoftStep.Between(0.118f, 0.06f, q.Y);
        // Keeps what is above the rim, which climbs from 0.012 at the back to 0.044 at the front.
        cap = Solid.Common(cap, Ramp.Mix(0.012f, 0.044f, SoftStep.Between(-0.085f, 0.085f, q.Z)) - q.Y, 0.004f);
        // The button is centred on the top of the ellipsoid, at 0.036 + 0.085 = 0.121. Head.Size
        // turns the head's measures back into those of p.
        return Solid.Join(cap, Solid.Sphere(q, new(0, 0.121f, -0.008f), 0.006f), 0.004f) * Head.Size;
    }
}
