using System.Numerics;

namespace Zorvanta.Platform.Motion;

/// <summary>An arm or a leg: two bones with a hinge between them.</summary>
sealed class Limb
{
    const float LeastDistance = 1.2f;
    const float MostStretch = 0.9985f;

    readonly Bone upper;
    readonly Vector3 upperRest;
    readonly Vector3 lowerRest;
    readonly Vector3 pole;
    readonly float upperLength;
    readonly float lowerLength;

    /// <param name="upper">The bone at the root. The two bones after it are the lower one and the end.</param>
    /// <param name="pole">Where the hinge points in the rest pose.</param>
    Limb(Bone upper, Vector3 pole)
    {
        this.upper = upper;
        this.pole = pole;
        upperRest = Skeleton.Joint(upper + 1) - Skeleton.Joint(upper);
        lowerRest = Skeleton.Joint(upper + 2) - Skeleton.Joint(upper + 1);
        upperLength = upperRest.Length();
        lowerLength = lowerRest.Length();
    }

    public static readonly Limb LeftArm = new(Bone.LeftUpperArm, -Vector3.UnitZ);
    public static readonly Limb RightArm = new(Bone.RightUpperArm, -Vector3.UnitZ);
    public static readonly Limb LeftLeg = new(Bone.LeftThigh, Vector3.UnitZ);
    public static readonly Limb RightLeg = new(Bone.RightThigh, Vector3.UnitZ);

    public float Length => upperLength + lowerLength;

    /// <summary>Brings the end as near to the goal as the limb's length allows. The rig must know where the root is.</summary>
    public void Reach(Rig rig, Vector3 goal, Vector3 towards)
    {
        var root = rig.Place(upper);
        var direction = goal - root;
        var distance = Math.Clamp(direction.Length(), LeastDistance, Length * MostStretch);
        direction = Vector3.Normalize(direction);
        var hingeDirection = Angles.Across(towards, direction);
        var (along, aside) = Hinge(distance);

        var middle = root + direction * along + hingeDirection * aside;
        var end = root + direction * distance;
        var axis = Vector3.Cross(direction, -hingeDirection);
        rig.Turn(upper) = Straighten(upperRest, middle - root, axis);
        rig.Turn(upper + 1) = Straighten(lowerRest, end - middle, axis);
        rig.Place(upper + 1) = middle;
        rig.Place(upper + 2) = end;
    }

    /// <summary>How far the hinge lies along the line between root and end, and how far beside it.</summary>
    public (float Along, float Aside) Hinge(float distance)
    {
        distance = Math.Clamp(distance, LeastDistance, Length * MostStretch);
        var along = (upperLength * upperLength - lowerLength * lowerLength + distance * distance) / (2 * distance);
        return (along, MathF.Sqrt(MathF.Max(0, upperLength * upperLength - along * along)));
    }

    /// <summary>
    /// Where the hinge is when it points to one side; then that direction, square to the line between the ends, and how far off that line
    /// the hinge is.
    /// </summary>
    public (Vector3 Place, Vector3 Direction, float Off) HingeAt(Vector3 root, Vector3 end, Vector3 towards)
    {
        var line = end - root;
        var distance = line.Length();
        line /= distance;
        var direction = Angles.Across(towards, line);
        var (along, aside) = Hinge(distance);
        return (root + line * along + direction * aside, direction, aside);
    }

    public Vector3 HingeDirection(Rig rig) => Vector3.Transform(pole, rig.Turn(upper));

    Quaternion Straighten(Vector3 rest, Vector3 now, Vector3 axis) => Angles.Frame(rest, Vector3.Cross(rest, -pole), now, axis);
}
