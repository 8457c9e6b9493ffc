using System.Numerics;
using Zorvanta.Game.Art.Bodies.Clothes;
using Zorvanta.Game.Art.Bodies.Making;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Art.Bodies.Anatomy;

/// <summary>
/// The cloth around a shoulder, shared among the bones so that no arm creases it. An arm is swung in all directions and the wrinkles are
/// ironed out; every point gets the shares that come closest to the result.
/// </summary>
sealed class SmoothCloth
{
    // How far apart the points of the cloth lie, and how often their shares are improved.
    const float Cell = 0.013f;
    const int Rounds = 40;

    // How much it counts that a point moves like its neighbours, and that its normal is right, compared with its place in metres.
    const float EvenWeight = 0.04f;
    const float LightWeight = 0.025f;

    // Among the bones below, the chest stands for everything that an arm doesn't move.
    const int Unmoved = 0;

    static readonly Bone[] bones =
    [
        Bone.Chest,
        Bone.RightClavicle,
        Bone.RightArmpit,
        Bone.RightShoulderStart,
        Bone.RightShoulder,
        Bone.RightShoulderEnd,
        Bone.RightSleeve,
    ];

    readonly Func<Vector3, Pull> alone;
    readonly Vector3[] points;
    readonly float[][] shares;
    readonly Vector3[] facing;
    readonly ILookup<(int, int, int), int> near;

    /// <param name="cloth">The shape of the cloth, without folds or ends.</param>
    /// <param name="alone">What would move a point without regard to its neighbours.</param>
    public SmoothCloth(Func<Vector3, float> cloth, Func<Vector3, Pull> alone)
    {
        this.alone = alone;
        var surface = SurfaceNets.Cover(cloth, Grid.Even(new(-0.03f, 1.06f, -0.19f), new(0.42f, 1.58f, 0.19f), Cell));
        points = surface.Points;
        near = Enumerable.Range(0, points.Length).ToLookup(i => CellOf(points[i]));
        shares = Array.ConvertAll(points, p => Shares(alone(p)));

        var poses = ArmSwings.All().ToArray();
        var swings = Array.ConvertAll(poses, Palette);
        var ironing = new Ironing(surface, Array.ConvertAll(points, Freedom));
        // Where the points should be in each swing of the arm, and in which direction they should face.
        var goals = new (Vector3[] Points, Vector3[] Facing)[swings.Length];
        Parallel.For(0, swings.Length, ArtThreads.SamePriority, i =>
        {
            var (ironed, broad) = ironing.Iron(Moved(swings[i]));
            var arm = new LiftedArm(poses[i]);
            for (var p = 0; p < ironed.Length; p++)
                if (Freedom(points[p]) is > 0 and var free)
                {
                    var (point, facing) = arm.Fill(ironed[p], broad[p]);
                    ironed[p] = Vector3.Lerp(ironed[p], point, free);
                    broad[p] = Vector3.Normalize(Vector3.Lerp(broad[p], facing, free));
                }
            goals[i] = (ironed, broad);
        });

        FitShares(surface, [.. swings.Zip(goals, static (swing, goal) => (swing, goal.Points, goal.Facing))]);
        facing = new Vector3[points.Length];
        for (var i = 0; i < points.Length; i++)
        {
            foreach (var (swing, goal) in swings.Zip(goals))
                facing[i] += TurnBack(swing, shares[i], goal.Facing[i]);
            facing[i] = Vector3.Normalize(facing[i]);
        }
    }

    /// <summary>The bones that move a point of the cloth.</summary>
    public Pull Pull(Vector3 p)
    {
        var own = alone(p);
        var m = BodySide.ToRight(p);
        var freedom = SoftStep.Between(0, 0.3f, Freedom(m));
        if (freedom <= 0)
            return own;
        Span<float> found = stackalloc float[bones.Length];
        found.Clear();
        foreach (var (i, weight) in PointsNear(m))
            for (var b = 0; b < bones.Length; b++)
                found[b] += weight * shares[i][b];

        Span<float> sums = stackalloc float[Skeleton.Count];
        sums.Clear();
        float all = 0;
        float still = 0;
        foreach (var (bone, strength) in own.Bones)
        {
            all += strength;
            still += IsStill(bone) ? strength : 0;
        }
        // Neck and spine keep their shares of what the arm leaves.
        foreach (var (bone, strength) in own.Bones)
            sums[(int)bone] += strength * ((1 - freedom) / all + (IsStill(bone) ? freedom * found[Unmoved] / still : 0));
        for (var b = still > 0 ? Unmoved + 1 : Unmoved; b < bones.Length; b++)
            sums[(int)BodySide.BoneAt(p, bones[b])] += freedom * found[b];
        return Making.Pull.Of(sums);
    }

    /// <summary>The direction from which a point is lit, given the one in which the resting cloth looks there.</summary>
    public Vector3 Facing(Vector3 p, Vector3 normal)
    {
        var m = BodySide.ToRight(p);
        // With full trust, it would be wrong for an arm that swings back.
        var trust = 0.65f * SoftStep.Between(0, 0.3f, Freedom(m));
        if (trust <= 0)
            return normal;
        var sum = Vector3.Zero;
        foreach (var (i, weight) in PointsNear(m))
            sum += weight * facing[i];
        return Vector3.Normalize(Vector3.Lerp(normal, p.X < 0 ? sum with { X = -sum.X } : sum, trust));
    }

    // How much a point may be ironed, from 0 at the edges of the cloth.
    static float Freedom(Vector3 m) =>
        SoftStep.Between(1.10f, 1.20f, m.Y)
        * SoftStep.Between(0.01f, 0.06f, m.X)
        * SoftStep.Between(0.02f, 0.06f, Neckline.Outside(m))
        * SoftStep.Between(0.165f, 0.125f, BodySide.ToArm(m).Y);

    static bool IsStill(Bone bone) => bone is >= Bone.Pelvis and <= Bone.Neck;

    /// <summary>How much of a pull comes from each of the bones above. The shares add up to 1.</summary>
    static float[] Shares(Pull pull)
    {
        var shares = new float[bones.Length];
        foreach (var (bone, strength) in pull.Bones)
            shares[Math.Max(Unmoved, Array.IndexOf(bones, bone))] += strength;
        var all = shares.Sum();
        return Array.ConvertAll(shares, share => share / all);
    }

    /// <summary>
    /// Gives each point the shares that bring it closest to its goals, and that hardly differ from those of its neighbours.
    /// </summary>
    void FitShares(Surface surface, (Vector4[] Moves, Vector3[] Points, Vector3[] Facing)[] goals)
    {
        var (normals, neighbours) = (surface.Normals(), surface.Neighbours());
        var fits = new BoneFit?[points.Length];
        Parallel.For(0, points.Length, ArtThreads.SamePriority, i =>
        {
            if (Freedom(points[i]) <= 0)
                return;
            var fit = fits[i] = new BoneFit(bones.Length);
            Span<Vector3> misses = stackalloc Vector3[bones.Length];
            foreach (var (moves, places, facings) in goals)
            {
                for (var b = 0; b < bones.Length; b++)
                    misses[b] = Move(moves, bones[b], new Vector4(points[i], 1 / Skeleton.Metre)) - places[i];
                fit.Add(misses);
                for (var b = 0; b < bones.Length; b++)
                    misses[b] = LightWeight * (Vector3.Normalize(Move(moves, bones[b], new Vector4(normals[i], 0))) - facings[i]);
                fit.Add(misses);
            }
        });
        var wanted = new float[bones.Length];
        for (var round = 0; round < Rounds; round++)
        for (var i = 0; i < points.Length; i++)
        {
            if (fits[i] is not { } fit)
                continue;
            Array.Clear(wanted);
            foreach (var other in neighbours[i])
                for (var b = 0; b < bones.Length; b++)
                    wanted[b] += shares[other][b] / neighbours[i].Length;
            fit.Improve(shares[i], wanted, EvenWeight * EvenWeight * goals.Length);
        }
    }

    List<(int Point, float Weight)> PointsNear(Vector3 p)
    {
        var found = new List<(int Point, float Weight)>();
        var (x, y, z) = CellOf(p);
        for (var i = x - 1; i <= x + 1; i++)
        for (var j = y - 1; j <= y + 1; j++)
        for (var k = z - 1; k <= z + 1; k++)
            foreach (var point in near[(i, j, k)])
                found.Add((point, MathF.Exp(-2 * Vector3.DistanceSquared(points[point], p) / (Cell * Cell))));
        var all = found.Sum(static one => one.Weight);
        return found.ConvertAll(one => one with { Weight = one.Weight / all });
    }

    static (int, int, int) CellOf(Vector3 p)
    {
        const float size = 1.5f * Cell;
        return ((int)MathF.Floor(p.X / size), (int)MathF.Floor(p.Y / size), (int)MathF.Floor(p.Z / size));
    }

    Vector3[] Moved(Vector4[] moves)
    {
        var moved = new Vector3[points.Length];
        for (var i = 0; i < moved.Length; i++)
        for (var b = 0; b < bones.Length; b++)
            moved[i] += shares[i][b] * Move(moves, bones[b], new Vector4(points[i], 1 / Skeleton.Metre));
        return moved;
    }

    static Vector4[] Palette(Pose pose)
    {
        var rows = new Vector4[Skeleton.Count * 3];
        pose.ToPalette(Matrix4x4.Identity, rows);
        return rows;
    }

    /// <summary>Where a bone alone would carry a point, or turn a direction.</summary>
    static Vector3 Move(Vector4[] palette, Bone bone, Vector4 point)
    {
        var row = (int)bone * 3;
        return new(Vector4.Dot(palette[row], point), Vector4.Dot(palette[row + 1], point), Vector4.Dot(palette[row + 2], point));
    }

    /// <summary>A direction in a pose as the resting body has it.</summary>
    static Vector3 TurnBack(Vector4[] palette, float[] shares, Vector3 way)
    {
        var sum = Vector4.Zero;
        for (var b = 0; b < bones.Length; b++)
        for (var axis = 0; axis < 3; axis++)
            sum += shares[b] * way[axis] * palette[(int)bones[b] * 3 + axis];
        return new(sum.X, sum.Y, sum.Z);
    }
}
