using System.Numerics;

namespace Zorvanta.Platform.Motion;

/// <summary>
/// How the bones hang together, and where their joints lie at rest, in world units. The body stands at the origin, looks along +z, and its
/// right hand is at +x.
/// </summary>
public static class Skeleton
{
    public const int Count = (int)Bone.RightThumbTip + 1;

    /// <summary>World units in a metre.</summary>
    public const float Metre = 10;

    public static readonly Vector3 RightArm = new(0.643f, -0.766f, 0);

    public static readonly Vector3 LeftArm = RightArm with { X = -RightArm.X };

    public static readonly Vector3 RightPalm = new(RightArm.Y, -RightArm.X, 0);

    /// <summary>The axis about which the right thumb's second joint turns.</summary>
    public static readonly Vector3 RightThumbHinge = RightPalm * -0.75f + RightArm * 0.21f + new Vector3(0, 0, -0.63f);

    /// <summary>How far a resting finger is bent at the knuckle, in degrees.</summary>
    public const float RestingKnuckle = 38;

    /// <summary>How far a resting finger is bent at its middle joint, in degrees.</summary>
    public const float RestingFinger = 48;

    const int None = -1;

    /// <summary>How much farther from the shoulder a point of the arm lies than in the model, in metres.</summary>
    public static float ArmStretch(float down) => 0.045f * Math.Clamp((down - 0.12f) / 0.40f, 0, 1);

    // In metres, for the middle and the right side. The left side is its mirror image.
    static readonly (Bone Bone, int Parent, Vector3 Joint)[] right =
    [
        (Bone.Pelvis, None, new(0, 0.98f, 0)),
        (Bone.LowerSpine, (int)Bone.Pelvis, new(0, 1.07f, 0)),
        (Bone.UpperSpine, (int)Bone.LowerSpine, new(0, 1.19f, -0.005f)),
        (Bone.Chest, (int)Bone.UpperSpine, new(0, 1.31f, -0.01f)),
        (Bone.Neck, (int)Bone.Chest, new(0, 1.50f, -0.02f)),
        (Bone.Head, (int)Bone.Neck, new(0, 1.585f, -0.005f)),
        (Bone.Jaw, (int)Bone.Head, new(0, 1.615f, 0.010f)),
        // Lids, lip, brow and cheek turn about points deep in the head, so that the skin slides over eyeballs and skull.
        (Bone.Eyelids, (int)Bone.Head, new(0, 1.696f, 0.050f)),
        (Bone.LowerLids, (int)Bone.Head, new(0, 1.696f, 0.050f)),
        (Bone.UpperLip, (int)Bone.Head, new(0, 1.630f, 0)),
        (Bone.RightBrow, (int)Bone.Head, new(0.036f, 1.722f, -0.010f)),
        (Bone.RightCheek, (int)Bone.Head, new(0, 1.590f, 0.020f)),
        (Bone.RightEye, (int)Bone.Head, new(0.034f, 1.696f, 0.070f)),
        (Bone.RightClavicle, (int)Bone.Chest, new(0.03f, 1.445f, 0)),
        (Bone.RightUpperArm, (int)Bone.RightClavicle, Arm(0)),
        (Bone.RightForearm, (int)Bone.RightUpperArm, Arm(0.285f)),
        (Bone.RightHand, (int)Bone.RightForearm, Arm(0.540f)),
        (Bone.RightIndex, (int)Bone.RightHand, Hand(0.002f, 0.0875f, 0.0305f)),
        (Bone.RightIndexTip, (int)Bone.RightIndex, Hand(0.026f, 0.1175f, 0.0315f)),
        (Bone.RightFingers, (int)Bone.RightHand, Hand(0.002f, 0.0885f, 0)),
        (Bone.RightFingersTip, (int)Bone.RightFingers, Hand(0.028f, 0.1200f, 0)),
        (Bone.RightThumb, (int)Bone.RightHand, Hand(0.004f, 0.0220f, 0.0280f)),
        (Bone.RightThigh, (int)Bone.Pelvis, new(0.095f, 0.94f, 0)),
        (Bone.RightShin, (int)Bone.RightThigh, new(0.107f, 0.505f, 0.008f)),
        (Bone.RightFoot, (int)Bone.RightShin, new(0.117f, 0.085f, -0.012f)),
        (Bone.RightToes, (int)Bone.RightFoot, new(0.124f, 0.028f, 0.118f)),
        (Bone.Prop, None, Vector3.Zero),
        (Bone.RightShoulder, (int)Bone.RightClavicle, Arm(0)),
        (Bone.RightElbow, (int)Bone.RightUpperArm, Arm(0.285f)),
        (Bone.RightHip, (int)Bone.Pelvis, new(0.095f, 0.94f, 0)),
        (Bone.RightKnee, (int)Bone.RightThigh, new(0.107f, 0.505f, 0.008f)),
        (Bone.RightSleeve, (int)Bone.RightClavicle, Arm(0)),
        (Bone.RightShoulderStart, (int)Bone.RightClavicle, Arm(0)),
        (Bone.RightShoulderEnd, (int)Bone.RightClavicle, Arm(0)),
        (Bone.RightElbowStart, (int)Bone.RightUpperArm, Arm(0.285f)),
        (Bone.RightElbowEnd, (int)Bone.RightUpperArm, Arm(0.285f)),
        (Bone.RightKneeStart, (int)Bone.RightThigh, new(0.107f, 0.505f, 0.008f)),
        (Bone.RightKneeEnd, (int)Bone.RightThigh, new(0.107f, 0.505f, 0.008f)),
        (Bone.RightWrist, (int)Bone.RightForearm, Arm(0.540f)),
        (Bone.RightArmpit, (int)Bone.Chest, new(0.208f, 1.330f, -0.010f)),
        (Bone.RightTail, (int)Bone.Pelvis, new(0.095f, 1.01f, -0.11f)),
        (Bone.RightLittle, (int)Bone.RightHand, Hand(0.002f, 0.0790f, -0.0295f)),
        (Bone.RightLittleTip, (int)Bone.RightLittle, Hand(0.025f, 0.1020f, -0.0305f)),
        (Bone.RightThumbTip, (int)Bone.RightThumb, Hand(0.012f, 0.0520f, 0.0500f)),
    ];

    static readonly int[] parents = new int[Count];
    static readonly Vector3[] joints = new Vector3[Count];

    static Skeleton()
    {
        foreach (var (bone, parent, joint) in right)
        {
            parents[(int)bone] = parent;
            joints[(int)bone] = joint * Metre;
            var left = Mirror(bone);
            if (left == bone)
                continue;
            parents[(int)left] = (int)Mirror((Bone)parent);
            joints[(int)left] = new Vector3(-joint.X, joint.Y, joint.Z) * Metre;
        }
    }

    public static Bone? Parent(Bone bone) => parents[(int)bone] == None ? null : (Bone)parents[(int)bone];

    /// <summary>Where the bone's joint lies in the rest pose, in world units from the point between the feet.</summary>
    public static Vector3 Joint(Bone bone) => joints[(int)bone];

    /// <summary>The limb that a soft joint follows, and its share of the limb's turn; null for every other bone.</summary>
    public static (Bone Limb, float Share)? Follows(Bone bone) =>
        bone switch
        {
            Bone.LeftShoulderStart => (Bone.LeftSleeve, 0.25f),
            Bone.LeftShoulder => (Bone.LeftSleeve, 0.5f),
            Bone.LeftShoulderEnd => (Bone.LeftSleeve, 0.75f),
            Bone.LeftElbowStart => (Bone.LeftForearm, 0.25f),
            Bone.LeftElbow => (Bone.LeftForearm, 0.5f),
            Bone.LeftElbowEnd => (Bone.LeftForearm, 0.75f),
            Bone.LeftHip => (Bone.LeftThigh, 0.5f),
            Bone.LeftKneeStart => (Bone.LeftShin, 0.25f),
            Bone.LeftKnee => (Bone.LeftShin, 0.5f),
            Bone.LeftKneeEnd => (Bone.LeftShin, 0.75f),
            _ => Mirror(bone) is var left && left < bone && Follows(left) is var (limb, share) ? (Mirror(limb), share) : null,
        };

    public static Bone Mirror(Bone bone) =>
        bone switch
        {
            >= Bone.LeftBrow and <= Bone.LeftEye => bone + (Bone.RightBrow - Bone.LeftBrow),
            >= Bone.RightBrow and <= Bone.RightEye => bone - (Bone.RightBrow - Bone.LeftBrow),
            >= Bone.LeftClavicle and <= Bone.LeftThumb => bone + (Bone.RightClavicle - Bone.LeftClavicle),
            >= Bone.RightClavicle and <= Bone.RightThumb => bone - (Bone.RightClavicle - Bone.LeftClavicle),
            >= Bone.LeftThigh and <= Bone.LeftToes => bone + (Bone.RightThigh - Bone.LeftThigh),
            >= Bone.RightThigh and <= Bone.RightToes => bone - (Bone.RightThigh - Bone.LeftThigh),
            Bone.LeftShoulder or Bone.LeftElbow or Bone.LeftHip or Bone.LeftKnee => bone + 2,
            Bone.RightShoulder or Bone.RightElbow or Bone.RightHip or Bone.RightKnee => bone - 2,
            Bone.LeftSleeve => Bone.RightSleeve,
            Bone.RightSleeve => Bone.LeftSleeve,
            >= Bone.LeftShoulderStart and <= Bone.LeftThumbTip => bone + (Bone.RightTail - Bone.LeftTail),
            >= Bone.RightShoulderStart and <= Bone.RightThumbTip => bone - (Bone.RightTail - Bone.LeftTail),
            _ => bone,
        };

    // A point of the resting right hand, from its wrist.
    static Vector3 Hand(float palmwards, float down, float thumbwards) => Arm(0.540f + down, thumbwards) + RightPalm * palmwards;

    static Vector3 Arm(float down, float forward = 0) =>
        new Vector3(0.196f, 1.450f, -0.012f) + RightArm * (down + ArmStretch(down)) + new Vector3(0, 0, forward);
}
