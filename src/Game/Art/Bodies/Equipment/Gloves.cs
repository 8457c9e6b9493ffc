using System.Numerics;
using Zorvanta.Game.Art.Bodies.Anatomy;
using Zorvanta.Game.Art.Bodies.Making;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Art.Bodies.Equipment;

/// <summary>Gloves over the hand, and a batsman's own, with padded fingers.</summary>
static class Gloves
{
    /// <summary>How much thicker than bare skin a batsman's glove is, without its rolls, in metres.</summary>
    public const float Padding = 0.0034f;

    /// <summary>How many times as far apart as bare fingers those in a batsman's glove lie.</summary>
    public const float Spread = 1.45f;

    public static readonly Part Batting = Make(
        "gloves",
        Batsmans,
        p => Arm.Pull(p, hand => Hand.Pull(hand, Padding, Spread)),
        p => Arm.ToRest(p, hand => Hand.ToRest(hand, Padding, Spread)),
        hand => Hand.TowardsPalm(hand, Padding, Spread)
    );

    // Between two rolls, by how far down the middle finger they are from the wrist.
    static readonly float[] seams = [0.012f, 0.054f, 0.090f, 0.131f, 0.156f, 0.200f];

    static readonly Loft cuff = new(
        new(At: 0.478f, CentreX: 0, CentreZ: 0, HalfWidth: 0.040f, Front: 0.048f, Back: 0.046f, Squareness: 2.3f),
        new(0.494f, 0, 0, 0.044f, 0.052f, 0.050f, 2.3f),
        new(0.520f, 0, 0, 0.042f, 0.050f, 0.048f, 2.3f),
        new(0.545f, 0, 0, 0.031f, 0.042f, 0.041f, 2.4f),
        new(0.580f, 0, 0, 0.026f, 0.043f, 0.043f, 2.5f)
    );

    /// <param name="solid">The modelled glove, as the arm sees it.</param>
    /// <param name="toRest">From the modelled glove to the resting one.</param>
    public static Part Make(
        string name,
        Func<Vector3, float> solid,
        Func<Vector3, Pull> pull,
        Func<Vector3, Vector3> toRest,
        Func<Vector3, float> towardsPalm
    ) =>
        new()
        {
            Name = name,
            Solid = p => solid(BodySide.ToArm(p)),
            Box = (new(-0.745f, 0.775f, -0.105f), new(0.745f, 1.170f, 0.105f)),
            Grid = new Grid
            {
                X = Grid.Planes(-0.745f, 0.745f, x => MathF.Abs(x) > 0.435f ? 0.0042f : 0.03f),
                Y = Grid.Planes(0.775f, 1.170f, _ => 0.0042f),
                Z = Grid.Planes(-0.105f, 0.105f, _ => 0.0030f),
            },
            Cell = 0.007f,
            Pull = pull,
            ToRest = toRest,
            Gloss = _ => 0.2f,
            // At rest, the fingers shade each other. An open hand would look smeared with it.
            DarkestAt = _ => 0.72f,
            Tolerance = 1.2f,
            ToleranceFromNear = 0.65f,
            Charts =
            [
                BodyParts.HandChart("glove palm", Atlas.GlovePalm, 1, relief: 0),
                BodyParts.HandChart("back of glove", Atlas.BackOfGlove, -1, relief: 0),
                // The cuff's relief ends where the hand begins, which has none. Otherwise, single triangles between the two would be dark.
                BodyParts.ArmChart("cuff", Atlas.Cuff, 0.43f, 0.58f, p => SoftStep.Between(0.552f, 0.530f, BodySide.ToArm(p).Y)),
            ],
            ChartAt = p =>
                BodySide.ToArm(p).Y < 0.555f ? 2
                : towardsPalm(Arm.FromWrist(BodySide.ToArm(p))) > 0.002f ? 0
                : 1,
        };

    /// <summary>From 0 in the seams between two rolls to 1 on top of one.</summary>
    public static float Roll(Vector3 hand)
    {
        var down = Hand.DownMiddleFinger(hand, Spread);
        for (var i = 1; i < seams.Length; i++)
            if (down < seams[i])
                return MathF.Pow(MathF.Sin(MathF.PI * Ramp.Clamp((down - seams[i - 1]) / (seams[i] - seams[i - 1]))), 0.4f);
        return 0;
    }

    /// <summary>How far a point lies before the bow of the knuckles, towards the wrist.</summary>
    public static float BeforeKnuckles(Vector3 hand) => 0.0895f + 0.10f * hand.Z - 3.3f * hand.Z * hand.Z - hand.Y;

    /// <summary>How far a point lies from the middle finger towards the little one.</summary>
    public static float BesideMiddle(Vector3 hand) => -hand.Z - 0.25f * MathF.Max(0, hand.Y - 0.079f);

    /// <summary>The hand in its glove. Leather doesn't follow the hollow of the palm.</summary>
    static float Padded(Vector3 hand) =>
        Solid.Join(
            Hand.Distance(hand, Padding, Spread),
            Solid.Ellipsoid(hand, new(0.004f, 0.046f, 0), new(0.0140f + Padding, 0.042f, 0.036f)),
            0.010f
        );

    static float Batsmans(Vector3 arm)
    {
        var hand = Arm.FromWrist(arm);
        var glove = Solid.Join(Padded(hand), Thumb.Distance(hand, Padding + 0.0022f, Spread), 0.004f);
        var towardsPalm = Hand.TowardsPalm(hand, Padding, Spread);
        if (towardsPalm < -0.002f)
            glove -= 0.0060f * Roll(hand) * SoftStep.Between(-0.002f, -0.012f, towardsPalm) * SoftStep.Between(0.016f, 0.036f, hand.Y);
        return Solid.Join(glove, cuff.Distance(arm.Y, arm.X, arm.Z), 0.014f);
    }
}
