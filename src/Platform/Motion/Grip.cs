using System.Numerics;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Platform.Motion;

/// <summary>One hand on a handle at one moment: the ways in which it can hold it, and how much each strains the arm.</summary>
/// <param name="handle">The point of the handle that lies in the palm.</param>
/// <param name="hanging">Where the elbow points by itself.</param>
/// <param name="other">The other arm, if it has its place on the handle already.</param>
readonly struct Grip(
    BodyBulk bulk,
    int side,
    Vector3 shoulder,
    Vector3 handle,
    Vector3 blade,
    Vector3 face,
    Vector3 hanging,
    ArmLine? other = null
)
{
    // The angle between hand and blade, in degrees. The wrist can change the slant of a handle in the palm only so far.
    const float LeastSlantDegrees = 42;
    const float MostSlantDegrees = 104;
    const float UsualSlantDegrees = 66;

    // A hand further round the handle than this would hold it the wrong way.
    const float MostRoundDegrees = 60;

    // A forearm can't turn farther with its hand. This keeps the front elbow below the shoulder all through a drive.
    const float MostTwistDegrees = 110;

    // An upper arm can't point farther behind the chest or across it, as a share of its length.
    const float MostBehindChest = 0.45f;
    const float MostAcrossChest = 0.35f;

    // An elbow stays this far below its shoulder, or below a higher hand, as a share of the arm's length, so that it never hides the face.
    const float ElbowBelowShoulder = 0.15f;

    // Shares of a length, or small angles, that make no visible difference.
    const float NoDifference = 0.012f;

    readonly Limb arm = side > 0 ? Limb.RightArm : Limb.LeftArm;
    readonly Vector3 front = Angles.Across(face, blade);

    // How arm, bat and trunk lie to each other. It is kept here because the trunk is read anew for every frame.
    readonly (Vector3 Arm, Vector3 Blade, Vector3 Chest) lie = (handle - shoulder, blade, bulk.Front);

    public Vector3 ArmDirection => Vector3.Normalize(handle - shoulder);

    public bool IsLike(in Grip other) =>
        Vector3.Distance(lie.Arm, other.lie.Arm) < NoDifference * arm.Length
        && Vector3.Distance(lie.Blade, other.lie.Blade) < NoDifference
        && Vector3.Distance(lie.Chest, other.lie.Chest) < NoDifference
        && Vector3.Distance(front, other.front) < NoDifference;

    public Vector3 Towards(float angle) =>
        Vector3.Transform(
            Angles.Across(hanging, ArmDirection),
            Quaternion.CreateFromAxisAngle(ArmDirection, angle * Angles.RadiansPerDegree)
        );

    /// <param name="round">Degrees round the handle from behind the blade's face.</param>
    /// <param name="towards">Where the elbow points; only what lies square to the arm counts.</param>
    public Hold At(float round, Vector3 towards)
    {
        var (sin, cos) = MathF.SinCos(round * Angles.RadiansPerDegree);
        var push = front * cos + Vector3.Cross(blade, front) * sin;
        var usual = Reach(UsualSlantDegrees, push, towards);
        var forearm = usual.Wrist - usual.Elbow;
        var slant = MathF.Atan2(Vector3.Dot(forearm, push), Vector3.Dot(forearm, blade)) / Angles.RadiansPerDegree;
        return Reach(UsualSlantDegrees + Bent(MathF.IEEERemainder(slant - UsualSlantDegrees, 360)), push, towards);
    }

    // A wrist stiffens gradually. One that would have to bend right back gives up, because it would leap to its other side.
    static float Bent(float wanted)
    {
        var most = wanted < 0 ? UsualSlantDegrees - LeastSlantDegrees : MostSlantDegrees - UsualSlantDegrees;
        return most * MathF.Tanh(wanted / most) * SoftStep.Between(180, 110, MathF.Abs(wanted));
    }

    public float Strain(float round, in Hold hold)
    {
        var upperArm = Vector3.Normalize(hold.Elbow - shoulder);
        var forearm = Vector3.Normalize(hold.Wrist - hold.Elbow);
        var bend = MathF.Acos(Math.Clamp(Vector3.Dot(hold.Hand, forearm), -1, 1)) / Angles.RadiansPerDegree;
        var (straight, thumb) = (Angles.Across(-hold.ElbowDirection, forearm), Angles.Across(blade, hold.Hand));
        var twist =
            MathF.Atan2(Vector3.Dot(Vector3.Cross(straight, thumb), forearm), Vector3.Dot(straight, thumb)) / Angles.RadiansPerDegree;
        var wrist = Square(bend / 28) + Beyond(34, bend, 8) + Square(twist / 80) + Beyond(MostTwistDegrees, MathF.Abs(twist), 12);
        var hand = Square(round / 80) + Beyond(MostRoundDegrees, MathF.Abs(round), 10);
        var elbow =
            3.2f * (1 - Vector3.Dot(hold.ElbowDirection, Vector3.Normalize(hanging)))
            + Beyond(MostBehindChest, -Vector3.Dot(upperArm, bulk.Front), 0.12f)
            + Beyond(MostAcrossChest, -side * Vector3.Dot(upperArm, bulk.Right), 0.2f)
            + Beyond(-ElbowBelowShoulder, (hold.Elbow.Y - MathF.Max(shoulder.Y, hold.Wrist.Y)) / arm.Length, 0.08f);
        var crossed = other is { } first ? Arm(hold).Strain(first) : 0;
        return wrist + hand + elbow + crossed + bulk.Strain(shoulder, hold.Elbow, hold.Wrist, helmeted: true);
    }

    public ArmLine Arm(in Hold hold) => new(shoulder, hold.Elbow, hold.Wrist);

    Hold Reach(float slant, Vector3 push, Vector3 towards)
    {
        var (sin, cos) = MathF.SinCos(slant * Angles.RadiansPerDegree);
        var hand = push * sin + blade * cos;
        var wrist = handle - ArmPoser.HandleOf(side, hand, blade);
        var (elbow, direction, bent) = arm.HingeAt(shoulder, wrist, towards);
        return new Hold(hand, wrist, elbow, direction, bent);
    }

    // The cost of going beyond a limit. At the softness beyond it, the cost is 1.
    static float Beyond(float limit, float value, float softness) => value <= limit ? 0 : Square((value - limit) / softness);

    static float Square(float value) => value * value;

    /// <param name="ElbowDirection">Square to the line from shoulder to wrist.</param>
    /// <param name="Bent">How far the elbow lies off that line.</param>
    public readonly record struct Hold(Vector3 Hand, Vector3 Wrist, Vector3 Elbow, Vector3 ElbowDirection, float Bent);
}
