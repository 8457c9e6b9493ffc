/*
 * Defines the parts of a dressed person, such as the head, shirt, arms and shoes, and the charts
 * that lay pictures on them. A part takes its shape from a distance function or a handmade mesh,
 * and adds the bones that pull it, its shading and its charts. The methods further down build
 * charts for tops, sleeves, hands and headwear, and several parts here use them. BodyMaker
 * remembers meshes by part name and imprints by part and chart name, so parts need distinct names,
 * as do the charts within a part. Static fields are filled in the order of the text, so a chart
 * that a part reads directly must stand above it.
 */
using System.Numerics;
using Zorvanta.Game.Art.Bodies.Anatomy;
using Zorvanta.Game.Art.Bodies.Clothes;
using Zorvanta.Game.Art.Bodies.Making;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Art.Bodies;

/// <summary>The pieces of which every dressed person is put together.</summary>
static class BodyParts
{
    /// <summary>How far down the arm the picture of a shirt's sleeve reaches, and how low that of its trunk.</summary>
    public const float SleeveChartEnd = 0.26f;
    /// <summary>
    /// TrunkChart measures its fade from here: relief is at 0.45 up to a height of 0.915 and whole
    /// from 0.990.
    /// </summary>
    public const float ShirtChartEnd = 0.880f;

    /// <summary>
    /// Head reads this field while the class initialises, so it has to stay above Head. The factors
    /// of Trust are multiplied, so one zero is enough to remove the relief: below 1.565, above
    /// 1.81, further than 0.080 to the side, or on the lids. FromAxis undoes only the shift of
    /// 0.005, not the move out of the chin's way.
    /// </summary>
    static readonly Chart faceChart = new WrapChart
    {
        Name = "face",
        Patch = Atlas.Head,
        ToAxis = p => Anatomy.Head.OutOfChinsWay(p) - new Vector3(0, 0, 0.005f),
        FromAxis = p => p + new Vector3(0, 0, 0.005f),
        Along = (1.830f, 1.520f),
        Outside = 0.16f,
        FrontFirst = 0.75f,
        Trust = p =>
            SoftStep.Between(1.565f, 1.59f, p.Y)
            * SoftStep.Between(1.81f, 1.79f, p.Y)
            * SoftStep.Between(0.080f, 0.070f, MathF.Abs(p.X))
            * (1 - Anatomy.Head.LidSkin(p)),
    };

    /// <summary>
    /// The planes lie closest where the face has its finest shapes. In Y, the two bands with a step
    /// of 0.0013 lie inside the wider band from 1.600 to 1.73, so they must be tested first, or
    /// they would get 0.0024. Gloss starts at 0.52 and drops to 0.18 on top of the head, before the
    /// two spots near the mouth take off more.
    /// </summary>
    public static readonly Part Head = new()
    {
        Name = "head",
        Solid = Anatomy.Head.Distance,
        Box = (new(-0.105f, 1.44f, -0.140f), new(0.105f, 1.850f, 0.140f)),
        Cell = 0.004f,
        Grid = new Grid
        {
            X = Grid.Planes(-0.118f, 0.118f, x => MathF.Abs(x) < 0.058f ? 0.0021f : 0.0028f),
            Y = Grid.Planes(1.435f, 1.850f, y => y is > 1.685f and < 1.708f or > 1.611f and < 1.630f ? 0.0013f
                : y is > 1.600f and < 1.73f ? 0.0024f
                : 0.0050f),
            Z = Grid.Planes(-0.140f, 0.140f, z => z > 0.055f ? 0.0022f : 0.0045f),
        },
        Pull = Anatomy.Head.Pull,
        ToRest = Anatomy.Head.Close,
        Tolerance = 0.66f,
        Stiffness = p => Anatomy.Head.Stiffness(Anatomy.Head.ToHead(p)),
        IsSkin = true,
        Facing = Anatomy.Head.Facing,
        // A shine would look like milk where a beard begins under the lip, and like varnish on a bald head.
        Gloss = p =>
            0.52f
            - 0.34f * SoftStep.Between(0.045f, 0.085f, Anatomy.Head.ToHead(p).Y)
            - 0.36f * Ramp.Hill(Anatomy.Head.ToHead(p) - new Vector3(0, -0.088f, 0.090f), new(0.024f, 0.011f, 0.040f))
            - 0.36f * Ramp.Hill(Anatomy.Head.ToHead(p) - new Vector3(0, -0.052f, 0.090f), new(0.024f, 0.006f, 0.040f)),
        DarkestAt = p => Anatomy.Head.Darkest(Anatomy.Head.ToHead(p)),
        Charts = [faceChart],
    };

    // The shader recognises an eye as skin that is as glossy as varnish.
    public static readonly Part Eyes = new()
    {
        Name = "eyes",
        Solid = p => Solid.Sphere(BodySide.ToRight(Anatomy.Head.ToHead(p)), Eye.EyeballCentre, Eye.EyeballRadius),
        Handmade = Eye.Eyeballs,
        Pull = p => new Pull((p.X > 0 ? Bone.RightEye : Bone.LeftEye, 1)),
        Gloss = _ => 1,
        IsSkin = true,
        DarkestAt = _ => 0.9f,
        Shades = false,
        Charts =
        [
            new FlatChart
            {
                // Both eyes read the same patch, because ToView subtracts the pupil's offset with
                // the sign of the point's own side. FromView adds the positive offset, so it leads
                // back to the right eye only. Low.Y is greater than High.Y, which puts the top of
                // the eyeball first.
                Name = "eye",
                Patch = Atlas.Eye,
                // The eyes aren't mirrored, so that the catch-light lies on the same side of both pupils.
                ToView = p => Anatomy.Head.ToHead(p) - new Vector3(MathF.CopySign(Eye.PupilX, p.X), 0, Eye.EyeballCentre.Z),
                FromView = p => Anatomy.Head.FromHead(p + new Vector3(Eye.PupilX, 0, Eye.EyeballCentre.Z)),
                Low = new(-Eye.EyeballRadius, Eye.EyeballRadius),
                High = new(Eye.EyeballRadius, -Eye.EyeballRadius),
                Depth = (0.025f, 0),
                Trust = _ => 0,
            },
        ],
    };

    /// <summary>
    /// One bone with the whole weight keeps the teeth rigid with the skull. They count as skin like
    /// the eyes, so their gloss has to stay clear of 1, by which the shader knows an eye.
    /// </summary>
    public static readonly Part Teeth = new()
    {
        Name = "teeth",
        Handmade = Mouth.Teeth,
        Pull = _ => new Pull((Bone.Head, 1)),
        Gloss = _ => 0.5f,
        IsSkin = true,
        DarkestAt = _ => 0.9f,
        Shades = false,
        LastLevel = 2,
    };

    /// <summary>
    /// Built when a point of the shirt is first asked for its bones or its facing, and then shared
    /// by both, so that they follow the same cloth. Lazy lets only one thread build it, which
    /// matters because people are made in parallel.
    /// </summary>
    static readonly Lazy<SmoothCloth> aroundShoulders = new(static () => new(Clothes.Shirt.Endless, Joints.Torso));

    /// <summary>
    /// ChartAt returns a position in Charts, so the trunk must stay first and the sleeve second.
    /// The armhole is also a seam, and TrunkOrSleeve tests the same function, so the change of
    /// picture falls on that seam. Rows are 0.005 apart up to 0.022 above the hem and 0.010
    /// elsewhere. DarkestAt rises from 0.45 to as much as 0.95 under the arm.
    /// </summary>
    public static readonly Part Shirt = new()
    {
        Name = "shirt",
        Solid = Clothes.Shirt.Distance,
        Pulled = Clothes.Shirt.Pulled,
        Box = (new(-0.41f, 0.87f, -0.19f), new(0.41f, 1.58f, 0.19f)),
        Grid = new Grid
        {
            X = Grid.Planes(-0.41f, 0.41f, _ => 0.010f),
            Y = Grid.Planes(0.875f, 1.58f, y => y < Clothes.Shirt.Hem + 0.022f ? 0.0050f : 0.010f),
            Z = Grid.Planes(-0.19f, 0.19f, _ => 0.010f),
        },
        Pull = p => aroundShoulders.Value.Pull(p),
        Facing = (p, normal) => aroundShoulders.Value.Facing(p, normal),
        Charts =
        [
            TrunkChart("shirt", ShirtChartEnd, Clothes.Shirt.Trunk, ShirtFolds.Trunk),
            SleeveChart("sleeve", SleeveChartEnd, Clothes.Shirt.Sleeve, ShirtFolds.Sleeve),
        ],
        ChartAt = TrunkOrSleeve,
        Seams = [Clothes.Shirt.Armhole, Clothes.Shirt.MiddleOfBack],
        Tolerance = 1.9f,
        Stiffness = p =>
            1
            - 0.5f * Ramp.Hill(BodySide.ToArm(p) - new Vector3(-0.04f, 0.11f, 0), new(0.12f, 0.13f, 0.2f))
            - 0.45f * Ramp.Hill(BodySide.ToArm(p) - new Vector3(0.065f, 0.02f, 0), new(0.05f, 0.07f, 0.09f))
            - 0.4f * Ramp.Hill(p - new Vector3(0, 1.48f, 0), new(0.10f, 0.06f, 0.12f)),
        // The neck's part also avoids a dark patch under the head.
        DarkestAt = p =>
            0.45f
            + 0.50f * Ramp.Hill(BodySide.ToArm(p) - new Vector3(-0.075f, 0.06f, 0), new(0.12f, 0.20f, 0.18f))
            + 0.45f * Ramp.Hill(p - new Vector3(0, 1.50f, -0.10f), new(0.16f, 0.10f, 0.08f)),
    };

    /// <summary>
    /// Arm.WithHand takes a point of the body, so it can be passed as it is.
    /// </summary>
    public static readonly Part Arms = ArmsOf("arms", Arm.WithHand);

    /// <summary>
    /// Arm.Bare expects a point in the arm's own frame, so the point is converted first.
    /// </summary>
    public static readonly Part HandlessArms = ArmsOf("handless arms", p => Arm.Bare(BodySide.ToArm(p)));

    /// <summary>
    /// The greater of two distances keeps only what lies inside both shapes. At 0.40 down the arm
    /// the second is 0.09, which is outside, so the forearm is cut off. At 0.60 it is −0.11, and
    /// the hand decides wherever its own distance is greater.
    /// </summary>
    public static readonly Part Hands = ArmsOf("hands", p => MathF.Max(Arm.WithHand(p), 0.49f - BodySide.ToArm(p).Y));

    /// <summary>
    /// The three kinds of arm differ only in name and solid. ChartAt gives 0 for the arm, 1 for the
    /// palm and 2 for the back, in the order of Charts. The arm's picture reaches down to 0.59 and
    /// those of the hand start at 0.52, so both cover the change at 0.54, and the arm's relief
    /// fades out around it, from 0.525 to 0.555.
    /// </summary>
    static Part ArmsOf(string name, Func<Vector3, float> solid) =>
        new()
        {
            Name = name,
            Solid = solid,
            Box = (new(-0.72f, 0.81f, -0.10f), new(0.72f, 1.52f, 0.10f)),
            Grid = new Grid
            {
                X = Grid.Planes(-0.72f, 0.72f, x => MathF.Abs(x) > 0.52f ? 0.0032f : 0.0075f),
                Y = Grid.Planes(0.81f, 1.52f, y => y < 1.055f ? 0.0032f : 0.0075f),
                Z = Grid.Planes(-0.10f, 0.10f, _ => 0.0022f),
            },
            Cell = 0.006f,
            Pull = Arm.Pull,
            ToRest = p => Arm.ToRest(p),
            IsSkin = true,
            Tolerance = 1.2f,
            ToleranceFromNear = 0.75f,
            Stiffness = p => 1 - 0.78f * Ramp.Hill(BodySide.ToArm(p).Y - 0.288f, 0.06f),
            Gloss = _ => 0.38f,
            Charts =
            [
                ArmChart("arm", Atlas.Arm, 0.09f, 0.59f, p => SoftStep.Between(0.555f, 0.525f, BodySide.ToArm(p).Y)),
                HandChart("palm", Atlas.Palm, 1),
                HandChart("back of hand", Atlas.BackOfHand, -1),
            ],
            ChartAt = p =>
                BodySide.ToArm(p).Y < 0.54f ? 0
                : Anatomy.Hand.TowardsPalm(Arm.FromWrist(BodySide.ToArm(p))) > 0.002f ? 1
                : 2,
        };

    /// <summary>
    /// The seam at X = 0 parts the legs, which share one picture. Stiffness falls to 0.38 at a
    /// height of 0.490, the knee. DarkestAt is 0.72 on most of the cloth but 0.42 in the middle
    /// from 0.77 up.
    /// </summary>
    public static readonly Part Trousers = new()
    {
        Name = "trousers",
        Solid = Clothes.Trousers.Distance,
        Pulled = Clothes.Trousers.Pulled,
        Box = (new(-0.22f, 0.03f, -0.17f), new(0.22f, 1.03f, 0.16f)),
        Pull = Joints.Leg,
        Tolerance = 2.2f,
        // Coarser cloth would stand off a bent knee in spikes.
        Stiffness = p => 1 - 0.62f * Ramp.Hill(p.Y - 0.490f, 0.12f),
        // The thighs shade each other at rest, but in a stride only the seam between them is dark.
        DarkestAt = p => 0.72f - 0.30f * SoftStep.Between(0.050f, 0.012f, MathF.Abs(p.X)) * SoftStep.Between(0.66f, 0.77f, p.Y),
        Charts =
        [
            new WrapChart
            {
                // ToAxis mirrors a left leg onto the right one and then centres it, and FromAxis
                // returns to the right leg. Trust takes the greater of two steps: below 0.76 the
                // relief is whole even at X = 0, while above 0.82 it vanishes there and is whole
                // again 0.030 to the side.
                Name = "trousers",
                Patch = Atlas.Trousers,
                ToAxis = p => BodySide.ToRight(p) - new Vector3(Clothes.Trousers.Middle, 0, 0),
                FromAxis = p => p + new Vector3(Clothes.Trousers.Middle, 0, 0),
                Along = (1.04f, 0.04f),
                Outside = 0.2f,
                Folds = Clothes.Trousers.Folds,
                Paired = true,
                Trust = p => MathF.Max(SoftStep.Between(0, 0.030f, MathF.Abs(p.X)), SoftStep.Between(0.82f, 0.76f, p.Y)),
            },
        ],
        Seams = [p => p.X],
    };

    /// <summary>
    /// The welt both chooses the chart and forms the seam: where it is positive the point belongs
    /// to the top, chart 1, and otherwise to the side, chart 0. Planes are 0.0025 apart below
    /// 0.032, for the edge of the sole, and 0.007 above.
    /// </summary>
    public static readonly Part Shoes = new()
    {
        Name = "shoes",
        Solid = Clothes.Shoes.Distance,
        Box = (new(-0.19f, -0.01f, -0.11f), new(0.19f, 0.12f, 0.23f)),
        Grid = new Grid
        {
            X = Grid.Planes(-0.19f, 0.19f, _ => 0.007f),
            Y = Grid.Planes(-0.01f, 0.12f, y => y < 0.032f ? 0.0025f : 0.007f),
            Z = Grid.Planes(-0.11f, 0.23f, _ => 0.007f),
        },
        Cell = 0.007f,
        Pull = Joints.Foot,
        Tolerance = 1.2f,
        ToleranceFromNear = 1.5f,
        // The sole bends with the toes.
        Stiffness = p => 1 - 0.5f * Ramp.Hill(p.Z - 0.100f, 0.055f),
        Gloss = _ => 0.35f,
        Charts =
        [
            new FlatChart
            {
                // Depth goes from 0.2, beyond the widest point of the box, inwards to 0.115, so
                // this is the outer side of a shoe. The inner side has the same Z and Y, so it
                // reads the same place in the picture.
                Name = "shoe",
                Paired = true,
                Patch = Atlas.Shoe,
                ToView = p => new Vector3(p.Z, p.Y, MathF.Abs(p.X)),
                FromView = p => new Vector3(p.Z, p.Y, p.X),
                Low = new(-0.10f, 0.11f),
                High = new(0.22f, 0),
                Depth = (0.2f, 0.115f),
                Trust = _ => 0,
            },
            new FlatChart
            {
                Name = "top of shoe",
                Paired = true,
                Patch = Atlas.TopOfShoe,
                ToView = p => new Vector3(p.Z, MathF.Abs(p.X), p.Y),
                FromView = p => new Vector3(p.Y, p.Z, p.X),
                Low = new(-0.10f, 0.062f),
                High = new(0.22f, 0.180f),
                Depth = (0.12f, 0),
            },
        ],
        ChartAt = p => Clothes.Shoes.Welt(p) > 0 ? 1 : 0,
        Seams = [Clothes.Shoes.Welt],
    };

    /// <summary>
    /// Follows the same joints as Shoes. With another pull, the treads would come away from the
    /// sole when the foot bends.
    /// </summary>
    public static readonly Part Treads = new()
    {
        Name = "treads",
        Handmade = Clothes.Shoes.Treads,
        Pull = Joints.Foot,
        LastLevel = 1,
        Shades = false,
    };

    /// <summary>
    /// Also pulled like Shoes, to stay in the sole. The lowest LastLevel of the handmade parts
    /// drops these tiny shapes first.
    /// </summary>
    public static readonly Part Spikes = new()
    {
        Name = "spikes",
        Handmade = Clothes.Shoes.Spikes,
        Pull = Joints.Foot,
        Gloss = _ => 0.6f,
        LastLevel = 0,
        Shades = false,
    };

    /// <summary>
    /// The result is an index, so a top that uses it must list its trunk chart before its sleeve
    /// chart. A point exactly on the armhole counts as trunk.
    /// </summary>
    public static int TrunkOrSleeve(Vector3 p) => Clothes.Shirt.Armhole(p) > 0 ? 1 : 0;

    /// <summary>The picture of a top, around the trunk.</summary>
    /// <param name="trunk">The cloth without its sleeves, which would hide it from the side.</param>
    public static WrapChart TrunkChart(string name, float hem, Func<Vector3, float> trunk, params Drape[] folds) =>
        new()
        {
            Name = name,
            Patch = Atlas.Shirt,
            ToAxis = p => p + new Vector3(0, 0, 0.005f),
            FromAxis = p => p - new Vector3(0, 0, 0.005f),
            Along = (1.555f, hem),
            Outside = 0.30f,
            Under = trunk,
            Folds = folds,
            Trust = p =>
            {
                // The hem is measured by height, but the armpit is easier to bound in the arm's
                // frame, where Y runs down the arm and negative X is its underside.
                var arm = BodySide.ToArm(p);
                // The three steps are multiplied, so this is 1 only where all agree, as at arm.Y
                // 0.02, arm.X −0.11 and 0.14 from the middle. Within 0.09 of the middle it is 0,
                // so the chest and spine keep their relief.
                var underArm =
                    SoftStep.Between(-0.045f, 0.02f, arm.Y)
                    * SoftStep.Between(-0.15f, -0.11f, arm.X)
                    * SoftStep.Between(0.09f, 0.14f, MathF.Abs(p.X));
                // A sewn end keeps it flatter.
                var aboveHem = Ramp.Mix(0.45f, 1, SoftStep.Between(hem + 0.035f, hem + 0.110f, p.Y));
                // High on the trunk aboveHem is 1, so an underArm of 1 leaves 1 − 1 = 0.
                // ReliefOfSleeve has the same armhole factor, so both pictures treat their common
                // seam alike.
                return Clothes.Shirt.AwayFromArmhole(p) * (aboveHem - underArm);
            },
        };

    /// <summary>The picture of a sleeve, around the arm.</summary>
    /// <param name="end">How far down the arm it reaches.</param>
    /// <param name="sleeve">The sleeve without the trunk, which would hide it from below.</param>
    public static WrapChart SleeveChart(string name, float end, Loft sleeve, params Drape[] folds) =>
        SleeveChart(name, end, 0.120f, sleeve, folds);

    /// <inheritdoc cref="SleeveChart(string, float, Loft, Drape[])"/>
    /// <param name="free">How far down the arm its underside lies against the trunk.</param>
    /// <param name="sleeve">The cloth without the trunk.</param>
    public static WrapChart SleeveChart(string name, float end, float free, Loft sleeve, params Drape[] folds) =>
        ArmChart(name, Atlas.Sleeve, -0.06f, end, p => ReliefOfSleeve(p, free), sleeve, folds);

    // Next to the trunk, the sleeve has no relief of its own. That reaches furthest down under the arm.
    static float ReliefOfSleeve(Vector3 p, float free)
    {
        // Trust functions receive points of the body, so each has to convert for itself.
        var arm = BodySide.ToArm(p);
        // On the upper side, from X = 0.03 on, this is 0.065. On the underside, from −0.035 on, it
        // is the value of free, which is 0.120 in the shorter overload.
        var start = Ramp.Mix(0.065f, free, SoftStep.Between(0.03f, -0.035f, arm.X));
        // With those numbers the relief is whole from 0.110 down the arm on top, but only from
        // 0.165 underneath. The second step removes it beyond −0.095, on the side of the trunk.
        return SoftStep.Between(start, start + 0.045f, arm.Y)
            * SoftStep.Between(-0.095f, -0.075f, arm.X)
            * Clothes.Shirt.AwayFromArmhole(p);
    }

    /// <summary>
    /// ToArm brings both arms into one frame, so one patch serves the pair. Along rises from top to
    /// bottom here because Y grows towards the hand, whereas in TrunkChart it falls with height.
    /// The trust function is handed points of the body, not of the arm.
    /// </summary>
    public static WrapChart ArmChart(
        string name,
        Patch patch,
        float top,
        float bottom,
        Func<Vector3, float> trust,
        Loft? under = null,
        params Drape[] folds
    ) =>
        new()
        {
            Name = name,
            Patch = patch,
            ToAxis = BodySide.ToArm,
            FromAxis = BodySide.FromArm,
            Along = (top, bottom),
            Outside = 0.12f,
            Under = under is null ? null : p => DistanceAlongArm(under, BodySide.ToArm(p)),
            Trust = trust,
            Paired = true,
            Folds = folds,
        };

    /// <summary>
    /// A loft takes the position along its axis first, so Y moves to the front. In the usual order
    /// the sleeve would be measured across instead of along the arm.
    /// </summary>
    static float DistanceAlongArm(Loft loft, Vector3 arm) => loft.Distance(arm.Y, arm.X, arm.Z);

    /// <param name="side">1 for the palm, −1 for the back.</param>
    /// <param name="relief">How much of the fine relief shows. Where fingers meet, all of it would look like a black crack.</param>
    public static FlatChart HandChart(string name, Patch patch, int side, float relief = 0.5f) =>
        new()
        {
            Name = name,
            Patch = patch,
            ToView = p =>
            {
                // Both hands land in the same frame here, so one picture fits left and right.
                var arm = BodySide.ToArm(p);
                // Side must be 1 or −1, because FromView undoes the sign by multiplying with it
                // again. For the back of the hand, an X of 0.03 becomes a depth of 0.03, and −0.03
                // × −1 gives 0.03 again.
                return new Vector3(arm.Z, arm.Y, -arm.X * side);
            },
            FromView = p => BodySide.FromArm(new Vector3(-p.Z * side, p.Y, p.X)),
            Low = new(-0.074f, 0.52f),
            High = new(0.096f, 0.75f),
            Depth = (0.10f, -0.10f),
            Paired = true,
            Trust = _ => relief,
        };

    /// <summary>The picture of hair, or of what is worn on the head.</summary>
    /// <param name="reach">How far down it goes, as an angle from straight up in radians.</param>
    public static DomeChart TopChart(string name, Patch patch, float reach = 2.15f) =>
        new()
        {
            Name = name,
            Patch = patch,
            Middle = Anatomy.Head.FromHead(new(0, 0.030f, -0.008f)),
            Reach = reach,
            Outside = 0.20f,
            Trust = p => SoftStep.Between(0, 0.025f, new Vector2(p.X, p.Z + 0.013f).Length()),
        };
}
