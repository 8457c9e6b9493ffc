using System.Numerics;
using Zorvanta.Game.Art.Bodies.Anatomy;
using Zorvanta.Game.Art.Bodies.Making;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Art.Bodies.Clothes;

/// <summary>Long-sleeved tops: a blazer, closed down to its hem, and the shorter top of a tracksuit.</summary>
static class Jacket
{
    // How high above the ground the blazer ends, and how low its picture reaches.
    const float BlazerEnd = 0.838f;
    const float ChartEnd = 0.825f;

    // Cut straight, with room for a belly. With a waist it would be a woman's.
    static readonly Loft trunk = new(
        new(At: 0.800f, CentreX: 0, CentreZ: -0.002f, HalfWidth: 0.205f, Front: 0.142f, Back: 0.151f, Squareness: 2.5f),
        new(0.930f, 0, -0.002f, 0.200f, 0.142f, 0.146f, 2.4f),
        new(1.030f, 0, 0, 0.195f, 0.140f, 0.134f, 2.4f),
        new(1.120f, 0, 0, 0.192f, 0.139f, 0.128f, 2.4f),
        new(1.215f, 0, 0, 0.182f, 0.142f, 0.131f, 2.3f),
        new(1.315f, 0, -0.002f, 0.168f, 0.144f, 0.138f, 2.2f)
    );

    static readonly Loft sleeve = new(
        new(At: -0.010f, CentreX: -0.006f, CentreZ: 0, HalfWidth: 0.044f, Front: 0.054f, Back: 0.054f, Squareness: 2.3f),
        new(0.050f, -0.006f, 0, 0.057f, 0.068f, 0.067f),
        new(0.150f, 0.001f, 0, 0.061f, 0.070f, 0.066f),
        new(0.285f, 0, -0.002f, 0.053f, 0.058f, 0.059f),
        new(0.400f, 0.001f, 0.001f, 0.047f, 0.053f, 0.049f),
        new(0.525f, 0, 0, 0.036f, 0.044f, 0.042f)
    );

    // The angle from the resting arm to one that points to the sky.
    static readonly float raising = MathF.PI / 2 - MathF.Atan2(Skeleton.RightArm.Y, Skeleton.RightArm.X);

    // Around the trunk, as on a shirt. The front lies flat under lapels and pockets.
    static readonly Drape folds = new Drape(0.165f, 0.76f, 1.48f).Lay(Side(4)).Lay(Side(9).Select(fold => fold.Mirrored));

    static readonly Drape sleeveFolds = new Drape(0.052f, -0.02f, 0.55f)
        .Lay(Fold.Fan(held: new(-0.082f, 0.080f), first: 20, last: 80, count: 3, length: 0.18f, width: 0.028f, height: 0.0045f, seed: 2))
        .Lay(Fold.Fan(new(-0.082f, 0.080f), 160, 100, 3, 0.18f, 0.028f, 0.0045f, 3))
        .Lay(Fold.Fan(new(-0.010f, 0.285f), -62, 48, 3, 0.18f, 0.028f, 0.0050f, 5))
        .Lay(Fold.Fan(new(0.010f, 0.290f), 242, 132, 3, 0.18f, 0.028f, 0.0050f, 6))
        .Lay(
            new Fold(new(-0.120f, 0.400f), new(0.080f, 0.470f), 0.034f, 0.0026f, 0.12f),
            new Fold(new(0.150f, 0.370f), new(0.000f, 0.430f), 0.034f, 0.0026f, -0.12f)
        );

    public static readonly Part Blazer = Make("blazer", p => Solid.Common(Distance(p), BlazerEnd + 0.006f - p.Y, 0.002f));

    public static readonly Part Hem = new()
    {
        Name = "blazer hem",
        Handmade = level => ShirtTail.Sew(level, _ => BlazerEnd, Trunk),
        Pull = Pull,
        Charts = [BodyParts.TrunkChart("jacket", ChartEnd, Trunk)],
        BorrowsRelief = true,
        Facing = ShirtTail.Facing,
        DarkestAt = _ => 0.80f,
        Shades = false,
    };

    public static readonly Part TrackTop = Make("track top", p => Solid.Common(Distance(p), 0.950f - p.Y, 0.02f));

    /// <summary>The trunk without sleeves, on which lapels and collars lie.</summary>
    public static float Trunk(Vector3 p) =>
        Ramp.Mix(trunk.Distance(MathF.Min(p.Y, 1.30f), p.X, p.Z), Shirt.Plain(Sloped(p)), SoftStep.Between(1.28f, 1.38f, p.Y)) - 0.004f;

    static Part Make(string name, Func<Vector3, float> solid) =>
        new()
        {
            Name = name,
            Solid = solid,
            Box = (new(-0.600f, 0.770f, -0.190f), new(0.600f, 1.580f, 0.190f)),
            Cell = 0.0095f,
            Grid = new Grid
            {
                X = Grid.Planes(-0.600f, 0.600f, _ => 0.0095f),
                Y = Grid.Planes(0.770f, 1.580f, y => y < 0.91f ? 0.0050f : 0.0095f),
                Z = Grid.Planes(-0.190f, 0.190f, _ => 0.0095f),
            },
            Pull = Pull,
            Pulled = Shirt.Pulled,
            Facing = Facing,
            Tolerance = 1.2f,
            Stiffness = p => MathF.Min(BodyParts.Shirt.Stiffness(p), AtElbow(p)),
            Gloss = _ => 0.10f,
            Charts =
            [
                BodyParts.TrunkChart("jacket", ChartEnd, Trunk, folds),
                BodyParts.SleeveChart("jacket sleeve", 0.55f, 0.300f, sleeve, sleeveFolds),
            ],
            ChartAt = BodyParts.TrunkOrSleeve,
            Seams = BodyParts.Shirt.Seams,
            // As on a shirt, but its sleeves lie against the trunk farther down.
            DarkestAt = p => 0.50f + 0.45f * Ramp.Hill(BodySide.ToArm(p) - new Vector3(-0.075f, 0.15f, 0), new(0.12f, 0.28f, 0.18f)),
            InsteadOf = BodyParts.Shirt,
        };

    // The shoulders fall further from the neck than a shirt's, or they would look like a box.
    static Vector3 Sloped(Vector3 p) =>
        p with
        {
            Y = p.Y + 0.008f * SoftStep.Between(0.070f, 0.190f, MathF.Abs(p.X)) * SoftStep.Between(1.36f, 1.46f, p.Y),
        };

    static float Distance(Vector3 p)
    {
        var arm = BodySide.ToArm(p);
        return Neckline.WithOpening(Solid.Join(Trunk(p), sleeve.Distance(arm.Y, arm.X, arm.Z), 0.020f), p);
    }

    /// <summary>The folds of the right side.</summary>
    static IEnumerable<Fold> Side(int seed) =>
        [
            .. Fold.Fan(new(0.312f, 1.330f), -40, -82, 3, 0.30f, 0.042f, 0.0095f, seed + 1),
            new Fold(new(0.300f, 1.105f), new(0.470f, 1.060f), 0.030f, 0.0044f, -0.12f),
            new Fold(new(0.330f, 0.760f), new(0.350f, 1.060f), 0.044f, 0.0105f, 0.04f),
            new Fold(new(0.440f, 0.760f), new(0.420f, 1.040f), 0.044f, 0.0105f, -0.04f),
            new Fold(new(0.235f, 0.760f), new(0.250f, 1.060f), 0.040f, 0.0090f, 0.03f),
            new Fold(new(0.120f, 0.760f), new(0.140f, 0.960f), 0.040f, 0.0044f, -0.03f),
            new Fold(new(0.025f, 1.150f), new(0.200f, 1.200f), 0.036f, 0.0044f, -0.10f),
            new Fold(new(0.025f, 1.130f), new(0.220f, 1.070f), 0.036f, 0.0044f, 0.10f),
            new Fold(new(0.250f, 1.320f), new(0.150f, 1.230f), 0.040f, 0.0050f, 0.08f),
        ];

    /// <summary>How stiff the cloth is along the arm. It bends at the elbow.</summary>
    static float AtElbow(Vector3 p) =>
        BodySide.ToArm(p) is { X: > -0.09f, Y: var along } ? 1 - 0.45f * Ramp.Hill(along - 0.285f, 0.07f) : 1;

    /// <summary>
    /// A raised arm pulls the cloth of its armpit straight. It is then lit like the side of the trunk, or there would be a black gash.
    /// </summary>
    static Vector3 Facing(Vector3 p, Vector3 normal)
    {
        var armpit = Ramp.Hill(BodySide.ToArm(p) - new Vector3(-0.070f, 0.110f, 0), new(0.050f, 0.150f, 0.110f));
        var pulls = Pull(p).Bones;
        var withArm = pulls.Sum(static pull => pull.Strength * ShareOfArm(pull.Bone)) / pulls.Sum(static pull => pull.Strength);
        var (sin, cos) = MathF.SinCos(-withArm * raising);
        var straight = new Vector3(p.X < 0 ? -cos : cos, sin, 0);
        return Vector3.Normalize(Vector3.Lerp(normal, straight + new Vector3(0, 0, normal.Z), armpit));
    }

    /// <summary>How much of an arm's turn a bone makes.</summary>
    static float ShareOfArm(Bone bone) =>
        Skeleton.Follows(bone) is { } followed ? ShareOfArm(followed.Limb) * followed.Share
        : bone is Bone.RightSleeve or Bone.LeftSleeve or Bone.RightUpperArm or Bone.LeftUpperArm ? 1
        : 0;

    static Pull Pull(Vector3 p) => UnderArm.Pull(p, Distance, Alone);

    static Pull Alone(Vector3 p) => BodySide.ToArm(p) is { X: > -0.09f } ? Arm.Pull(p) : Joints.Torso(p, 0, isCoat: true);
}
