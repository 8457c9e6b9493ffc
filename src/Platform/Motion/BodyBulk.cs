using System.Numerics;

namespace Zorvanta.Platform.Motion;

/// <summary>The room that a dressed trunk and a head take up in a pose. Arms and bats have to keep out of it.</summary>
sealed class BodyBulk
{
    const float CapHeight = 0.5f;

    // Points farther away from the spine or the neck than this are outside, and aren't measured.
    const float Far = 2.6f;
    const float FarFromNeck = 3.6f;
    const float Outside = -1;

    // Slices of the resting trunk, in metres: height, half its width, half its depth, and how far forward its middle lies.
    static readonly (float Height, float Width, float Depth, float Forward, Bone Bone, float ToNext)[] slices =
    [
        (0.88f, 0.198f, 0.147f, -0.008f, Bone.Pelvis, 0),
        (1.03f, 0.166f, 0.118f, 0.002f, Bone.Pelvis, 0.1f),
        (1.12f, 0.163f, 0.112f, 0.009f, Bone.LowerSpine, 0),
        (1.22f, 0.183f, 0.125f, 0.009f, Bone.LowerSpine, 0.85f),
        (1.315f, 0.205f, 0.138f, 0.003f, Bone.UpperSpine, 0.5f),
        (1.395f, 0.198f, 0.133f, -0.005f, Bone.Chest, 0),
        (1.448f, 0.171f, 0.111f, -0.014f, Bone.Chest, 0),
        (1.488f, 0.116f, 0.086f, -0.022f, Bone.Chest, 0),
    ];
    static readonly int chest = Array.FindIndex(slices, static slice => slice.Bone == Bone.Chest);

    static readonly (Vector3 Middle, Vector3 Size)[] bareHead =
    [
        Ball(1.732f, -0.018f, 0.097f, 0.102f, 0.120f),
        Ball(1.647f, 0.028f, 0.090f, 0.107f, 0.083f),
    ];
    static readonly (Vector3 Middle, Vector3 Size)[] helmet =
    [
        Ball(1.738f, -0.018f, 0.121f, 0.125f, 0.145f),
        Ball(1.622f, 0.008f, 0.132f, 0.097f, 0.168f),
    ];

    // The upper arm grows out of the trunk, so it is only tested from this part of its length on.
    const float FreeUpperArmStart = 0.65f;

    const float SleeveRadius = 0.3f;
    const float DepthOfStrainOne = 0.15f;

    static readonly (float Along, float Thickness)[] forearm = [(0, 0.46f), (0.3f, 0.48f), (0.65f, 0.4f), (1, 0.32f)];

    readonly Slice[] trunk = new Slice[slices.Length];
    Quaternion toHead;
    Vector3 head;

    public Vector3 Front => trunk[chest].Front;

    public Vector3 Right => trunk[chest].Right;

    public void Read(Rig rig)
    {
        for (var i = 0; i < trunk.Length; i++)
        {
            var (height, width, depth, forward, bone, toNext) = slices[i];
            var middle = new Vector3(0, height, forward) * Skeleton.Metre;
            var turn = Quaternion.Slerp(rig.Turn(bone), rig.Turn(bone + 1), toNext);
            trunk[i] = new Slice(
                Vector3.Lerp(rig.Carry(bone, middle), rig.Carry(bone + 1, middle), toNext),
                Vector3.Transform(Vector3.UnitX, turn),
                Vector3.Transform(Vector3.UnitZ, turn),
                width * Skeleton.Metre,
                depth * Skeleton.Metre
            );
        }
        toHead = Quaternion.Inverse(rig.Turn(Bone.Head));
        head = rig.Place(Bone.Head);
    }

    /// <summary>How deep a point lies in the trunk; below 0 it is outside.</summary>
    public float InTrunk(Vector3 point)
    {
        var deepest = Outside;
        for (var i = 1; i < trunk.Length; i++)
            deepest = MathF.Max(deepest, trunk[i - 1].Depth(trunk[i], point));
        return deepest;
    }

    public float InHead(Vector3 point, bool helmeted)
    {
        if (Vector3.DistanceSquared(point, head) > FarFromNeck * FarFromNeck)
            return Outside;
        var own = Vector3.Transform(point - head, toHead) + Skeleton.Joint(Bone.Head);
        var deepest = Outside;
        foreach (var (middle, size) in helmeted ? helmet : bareHead)
            deepest = MathF.Max(deepest, Depth(own - middle, size));
        return deepest;
    }

    public float Strain(Vector3 shoulder, Vector3 elbow, Vector3 wrist, bool helmeted)
    {
        var deepest = MathF.Max(0, InTrunk(Vector3.Lerp(shoulder, elbow, FreeUpperArmStart)) + SleeveRadius);
        foreach (var (along, thickness) in forearm)
        {
            var point = Vector3.Lerp(elbow, wrist, along);
            deepest = MathF.Max(deepest, InTrunk(point) + thickness);
            if (along > 0)
                deepest = MathF.Max(deepest, InHead(point, helmeted) + thickness);
        }
        return deepest * deepest / (DepthOfStrainOne * DepthOfStrainOne);
    }

    /// <summary>The shortest way for a hand out of the trunk, and never backwards.</summary>
    public Vector3 WayOut(Vector3 wrist)
    {
        var (depth, slice) = (Outside, 0);
        for (var i = 1; i < trunk.Length; i++)
            if (trunk[i - 1].Depth(trunk[i], wrist) is var here && here > depth)
            {
                depth = here;
                slice = i;
            }
        depth += forearm[^1].Thickness;
        return depth <= 0 ? default : trunk[slice].Out(wrist) * depth;
    }

    static (Vector3, Vector3) Ball(float height, float forward, float width, float tall, float depth) =>
        (new Vector3(0, height, forward) * Skeleton.Metre, new Vector3(width, tall, depth) * Skeleton.Metre);

    // How deep a point lies in an ellipsoid: exact at its surface, and near enough elsewhere.
    static float Depth(Vector3 point, Vector3 size)
    {
        var near = point / size;
        var steep = near / size;
        var (distance, slope) = (near.Length(), steep.Length());
        return slope < 1e-4f ? size.Z : MathF.Min(size.Z, distance * (1 - distance) / slope);
    }

    readonly record struct Slice(Vector3 Middle, Vector3 Right, Vector3 Front, float Width, float Thick)
    {
        public Vector3 Out(Vector3 point)
        {
            var off = point - Middle;
            var (right, front) = (Vector3.Dot(off, Right) / (Width * Width), MathF.Max(0, Vector3.Dot(off, Front)) / (Thick * Thick));
            return Vector3.Normalize(Right * right + Front * (front + 0.2f));
        }

        public float Depth(in Slice next, Vector3 point)
        {
            var line = next.Middle - Middle;
            var along = Math.Clamp(Vector3.Dot(point - Middle, line) / line.LengthSquared(), 0, 1);
            var off = point - Middle - line * along;
            if (off.LengthSquared() > Far * Far)
                return Outside;
            var (right, front) = (Vector3.Lerp(Right, next.Right, along), Vector3.Lerp(Front, next.Front, along));
            var own = new Vector3(Vector3.Dot(off, right), 0, Vector3.Dot(off, front));
            own.Y = MathF.Sqrt(MathF.Max(0, off.LengthSquared() - own.LengthSquared()));
            return BodyBulk.Depth(own, new Vector3(float.Lerp(Width, next.Width, along), CapHeight, float.Lerp(Thick, next.Thick, along)));
        }
    }
}
