using System.Numerics;

namespace Zorvanta.Platform.Motion;

/// <summary>
/// One hand on a handle at one moment: the ways in which it can hold it, and how much wrist, forearm and elbow strain in each.
/// </summary>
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
    // A handle lies across the palm at a slant; this much the wrist can close and open it.
    const float Closest = 42;
    const float Widest = 104;
    const float Usual = 66;

    // A hand further round the handle than this would hold it the wrong way.
    const float FarRound = 60;

    // A forearm turns this far with its hand: the front elbow hangs below the shoulder all through a drive, and never rises to the chin.
    const float FarthestTwist = 110;

    // An upper arm goes no farther behind the chest or across it than this, as a share of its length.
    const float FarthestBack = 0.45f;
    const float FarthestAcross = 0.35f;

    // An elbow stays so far below its shoulder, or below a hand that is higher still, as a share of the arm: never before the chin.
    const float Lowered = 0.15f;

    // A share of a length, or a small angle, that makes no difference.
    const float Same = 0.012f;

    readonly Limb arm = side > 0 ? Limb.RightArm : Limb.LeftArm;
    readonly Vector3 front = Angles.Across(face, blade);

    // How arm, bat and trunk lie to each other; the trunk is read anew for every frame.
    readonly (Vector3 Arm, Vector3 Blade, Vector3 Chest) lie = (handle - shoulder, blade, bulk.Front);

    /// <summary>From the shoulder to the handle.</summary>
    public Vector3 Way => Vector3.Normalize(handle - shoulder);

    /// <summary>Whether body and bat lie to each other as they did there, or so nearly that nobody could tell.</summary>
    public bool IsLike(in Grip other) =>
        Vector3.Distance(lie.Arm, other.lie.Arm) < Same * arm.Length
        && Vector3.Distance(lie.Blade, other.lie.Blade) < Same
        && Vector3.Distance(lie.Chest, other.lie.Chest) < Same
        && Vector3.Distance(front, other.front) < Same;

    /// <summary>A place for the elbow, in degrees round the arm from where it hangs.</summary>
    public Vector3 Towards(float angle) =>
        Vector3.Transform(Angles.Across(hanging, Way), Quaternion.CreateFromAxisAngle(Way, angle * Angles.Degree));

    /// <param name="round">Degrees round the handle from behind the blade's face.</param>
    /// <param name="towards">Where the elbow points; only what lies square to the arm counts.</param>
    public Hold At(float round, Vector3 towards)
    {
        var (sin, cos) = MathF.SinCos(round * Angles.Degree);
        var push = front * cos + Vector3.Cross(blade, front) * sin;
        var usual = Reach(Usual, push, towards);
        var forearm = usual.Wrist - usual.Elbow;
        var slant = MathF.Atan2(Vector3.Dot(forearm, push), Vector3.Dot(forearm, blade)) / Angles.Degree;
        return Reach(Usual + Bent(MathF.IEEERemainder(slant - Usual, 360)), push, towards);
    }

    // A wrist stiffens little by little. One that would have to bend right back gives up, or it would leap to its other side.
    static float Bent(float wanted)
    {
        var most = wanted < 0 ? Usual - Closest : Widest - Usual;
        return most * MathF.Tanh(wanted / most) * Angles.Smooth(180, 110, MathF.Abs(wanted));
    }

    public float Strain(float round, in Hold hold)
    {
        var upperArm = Vector3.Normalize(hold.Elbow - shoulder);
        var forearm = Vector3.Normalize(hold.Wrist - hold.Elbow);
        var bend = MathF.Acos(Math.Clamp(Vector3.Dot(hold.Hand, forearm), -1, 1)) / Angles.Degree;
        var (straight, thumb) = (Angles.Across(-hold.ElbowWay, forearm), Angles.Across(blade, hold.Hand));
        var twist = MathF.Atan2(Vector3.Dot(Vector3.Cross(straight, thumb), forearm), Vector3.Dot(straight, thumb)) / Angles.Degree;
        var wrist = Square(bend / 28) + Beyond(34, bend, 8) + Square(twist / 80) + Beyond(FarthestTwist, MathF.Abs(twist), 12);
        var hand = Square(round / 80) + Beyond(FarRound, MathF.Abs(round), 10);
        var elbow =
            3.2f * (1 - Vector3.Dot(hold.ElbowWay, Vector3.Normalize(hanging)))
            + Beyond(FarthestBack, -Vector3.Dot(upperArm, bulk.Front), 0.12f)
            + Beyond(FarthestAcross, -side * Vector3.Dot(upperArm, bulk.Right), 0.2f)
            + Beyond(-Lowered, (hold.Elbow.Y - MathF.Max(shoulder.Y, hold.Wrist.Y)) / arm.Length, 0.08f);
        var crossed = other is { } first ? Arm(hold).Strain(first) : 0;
        return wrist + hand + elbow + crossed + bulk.Strain(shoulder, hold.Elbow, hold.Wrist, helmeted: true);
    }

    public ArmLine Arm(in Hold hold) => new(shoulder, hold.Elbow, hold.Wrist);

    Hold Reach(float slant, Vector3 push, Vector3 towards)
    {
        var (sin, cos) = MathF.SinCos(slant * Angles.Degree);
        var hand = push * sin + blade * cos;
        var wrist = handle - ArmPoser.HandleOf(side, hand, blade);
        var (elbow, way, bent) = arm.HingeAt(shoulder, wrist, towards);
        return new Hold(hand, wrist, elbow, way, bent);
    }

    // The cost of going beyond a limit. The softness is how far that is still possible.
    static float Beyond(float limit, float value, float softness) => value <= limit ? 0 : Square((value - limit) / softness);

    static float Square(float value) => value * value;

    /// <param name="Hand">The way the hand points from the wrist.</param>
    /// <param name="Wrist">Where the wrist is.</param>
    /// <param name="Elbow">Where the elbow is.</param>
    /// <param name="ElbowWay">The way the elbow points, square to the line from shoulder to wrist.</param>
    /// <param name="Bent">How far the elbow lies off that line.</param>
    public readonly record struct Hold(Vector3 Hand, Vector3 Wrist, Vector3 Elbow, Vector3 ElbowWay, float Bent);
}
