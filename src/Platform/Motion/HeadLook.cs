using System.Numerics;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Platform.Motion;

/// <summary>Turns a head towards something that moves, as fast and as far as a neck allows.</summary>
sealed class HeadLook
{
    // A face turns no farther than the first from where the chest points. What gets farther behind than the second is given up.
    const float MostTurnDegrees = 66;
    const float GivenUpDegrees = 115;

    const float TurnsASecond = 16;
    const float MostDegreesASecond = 320;

    // A face leans back less than it wants from the first angle on, and never beyond the second, so that it is seen from below.
    const float EasyUpDegrees = 7;
    const float MostUpDegrees = 16;

    // A face may turn this far from its audience. Beyond that, the eyes do a part of the turn.
    const float FreeFromAudienceDegrees = 42;
    const float ShareBeyond = 0.15f;

    // A head stops a little before what it looks at, and the eyes do the rest. Otherwise they would stare like a doll's.
    const float EyesShare = 0.25f;
    const float MostEyesDegrees = 5;

    /// <summary>Nobody stares at his audience: he looks this many degrees past it.</summary>
    public const float UsualDegreesPastAudience = 14;

    // The side on which he looks past his audience changes only when the target is this far on the other one.
    const float OtherSideDegrees = 7;

    // A face that looks over its own shoulder is held up, or the chin would lie on it. These are sines of the turn.
    const float ChinUpStart = 0.55f;
    const float ChinUpFull = 0.92f;
    const float ChinUpHeight = 0.07f;

    // When the face looks straight up, the neck comes forward, so that the jaw stays in front of it.
    const float NeckShare = 0.42f;
    const float NeckForwardDegrees = 40;

    // In a crouch the chin comes out. Half-way to the face height of a crouch, the neck is drawn back the farthest.
    const float CrouchedFaceHeight = 0.8f;
    const float NeckBackDegrees = 11;

    // A head leans along with the trunk, but less. Otherwise it would hang in front of the collar like a mask.
    const float LeanShare = 0.4f;
    const float MostLeanDegrees = 17;

    static readonly float steepestUp = MathF.Tan(MostUpDegrees * Angles.RadiansPerDegree);

    static readonly Vector3 eyes = (Skeleton.Joint(Bone.LeftEye) + Skeleton.Joint(Bone.RightEye)) / 2 - Skeleton.Joint(Bone.Head);

    Quaternion turn = Quaternion.Identity;

    int pastSide = 1;

    public Vector3? Target { get; set; }

    /// <summary>Where those stand who want to see the face.</summary>
    public Vector3? Audience { get; set; }

    public float DegreesPastAudience { get; set; } = UsualDegreesPastAudience;

    public float SpeedFactor { get; set; } = 1;

    /// <summary>A face isn't bowed further than this, in degrees, unless its clip bows it more.</summary>
    public float MostDownDegrees { get; init; } = 32;

    public bool TurnsNeck { get; set; } = true;

    public bool IsBusy => Target is not null || turn.W < 0.9999f;

    /// <summary>The way from the eyes to the target, as the turned head sees it; null while there is no target.</summary>
    public Vector3? Ahead { get; private set; }

    public static float Raised(float pitch) =>
        pitch < -EasyUpDegrees
            ? -EasyUpDegrees - (MostUpDegrees - EasyUpDegrees) * MathF.Tanh((-pitch - EasyUpDegrees) / (MostUpDegrees - EasyUpDegrees))
            : pitch;

    /// <param name="up">How high the face looks, from -1 to 1.</param>
    public static Quaternion NeckOf(Quaternion turn, float up)
    {
        var back = Vector3.Transform(Vector3.UnitZ, turn).Y;
        var bent = Math.Clamp((back - MathF.Max(0, up)) / CrouchedFaceHeight, 0, 1);
        var forward = NeckForwardDegrees * MathF.Max(0, up) - NeckBackDegrees * 4 * bent * (1 - bent);
        return Quaternion.Slerp(Quaternion.Identity, turn, NeckShare) * Angles.Pitch(forward);
    }

    public static Quaternion Leaning(Quaternion chest, Quaternion head)
    {
        var trunk = Vector3.Transform(Vector3.Transform(Vector3.UnitY, chest), Quaternion.Inverse(head));
        var across = new Vector2(trunk.X, trunk.Y);
        var lean =
            MathF.Atan2(across.X, MathF.Max(across.Y, 0.2f)) / Angles.RadiansPerDegree * SoftStep.Between(0.1f, 0.6f, across.Length());
        return head * Angles.Lean(MostLeanDegrees * MathF.Tanh(LeanShare * lean / MostLeanDegrees));
    }

    public void Apply(Rig rig, Pose shown, float seconds)
    {
        Ahead = null;
        var wanted = Quaternion.Identity;
        var target = Target is { } point ? PastAudience(point, rig.Place(Bone.Head)) : default;
        if (Target is not null)
        {
            var face = Vector3.Transform(Vector3.UnitZ, rig.Turn(Bone.Head));
            var chest = Vector3.Transform(Vector3.UnitZ, rig.Turn(Bone.Chest));
            var direction = Reachable(chest, face, OpenToAudience(target - rig.Place(Bone.Head), rig.Place(Bone.Head)));
            wanted = WithoutEyesShare(Angles.Swing(face, OffShoulder(Vector3.Transform(Vector3.UnitX, rig.Turn(Bone.Chest)), direction)));
        }
        var angle = DegreesOf(Quaternion.Inverse(turn) * wanted);
        var part = 1 - MathF.Exp(-TurnsASecond * SpeedFactor * seconds);
        turn = Quaternion.Slerp(turn, wanted, MathF.Min(part, MostDegreesASecond * SpeedFactor * seconds / MathF.Max(angle, 1e-3f)));
        if (TurnsNeck)
            rig.Turn(Bone.Neck) = Quaternion.Slerp(Quaternion.Identity, turn, 0.4f) * rig.Turn(Bone.Neck);
        rig.Turn(Bone.Head) = turn * rig.Turn(Bone.Head);
        rig.Write(shown, Bone.Neck, Bone.Head);
        if (Target is not null)
            Ahead = Vector3.Transform(target - rig.Place(Bone.Head), Quaternion.Inverse(rig.Turn(Bone.Head))) - eyes;
    }

    static Quaternion WithoutEyesShare(Quaternion turn) =>
        Quaternion.Slerp(turn, Quaternion.Identity, MathF.Min(EyesShare, MostEyesDegrees / MathF.Max(DegreesOf(turn), 1e-3f)));

    Vector3 PastAudience(Vector3 target, Vector3 head)
    {
        if (Audience is not { } audience)
            return target;
        var direction = target - head;
        var open = audience - head;
        var aside = DegreesAside(direction, open);
        if (MathF.Abs(aside) > OtherSideDegrees)
            pastSide = MathF.Sign(aside);
        var above = MathF.Abs(SteepnessDegrees(direction) - SteepnessDegrees(open));
        var missing =
            MathF.Max(0, DegreesPastAudience - pastSide * aside)
            * (1 - SoftStep.Between(DegreesPastAudience / 2, DegreesPastAudience, above));
        return head + Vector3.Transform(direction, Angles.Yaw(pastSide * missing));
    }

    /// <summary>Turns a direction towards the audience until one ear at most is hidden.</summary>
    Vector3 OpenToAudience(Vector3 direction, Vector3 head)
    {
        if (Audience is not { } audience)
            return direction;
        var aside = DegreesAside(direction, audience - head);
        var hidden = MathF.Max(0, MathF.Abs(aside) - FreeFromAudienceDegrees);
        return Vector3.Transform(direction, Angles.Yaw(-MathF.Sign(aside) * hidden * (1 - ShareBeyond)));
    }

    Vector3 Reachable(Vector3 chest, Vector3 face, Vector3 direction)
    {
        var level = new Vector2(direction.X, direction.Z).Length();
        if (level < 1)
            return face; // the target is at his feet or above him
        var deepest = MathF.Min(-MathF.Tan(MostDownDegrees * Angles.RadiansPerDegree), face.Y / new Vector2(face.X, face.Z).Length());
        direction = Held(direction, deepest);
        var aside = Angles.Swing(chest, direction);
        var angle = DegreesOf(aside);
        if (angle < MostTurnDegrees)
            return direction;

        // From a bent chest, the shortest way to what lies behind leads past the feet. So the face stays level.
        var farthest = Held(Vector3.Transform(chest, Quaternion.Slerp(Quaternion.Identity, aside, MostTurnDegrees / angle)), deepest);
        var back = Quaternion.Slerp(Quaternion.Identity, Angles.Swing(farthest, face), SoftStep.Between(GivenUpDegrees, 170, angle));
        return Vector3.Transform(farthest, back);
    }

    static Vector3 OffShoulder(Vector3 shoulders, Vector3 direction)
    {
        var over = SoftStep.Between(ChinUpStart, ChinUpFull, MathF.Abs(Vector3.Dot(shoulders, direction)));
        direction.Y = MathF.Max(direction.Y, float.Lerp(direction.Y, ChinUpHeight, over));
        return Vector3.Normalize(direction);
    }

    static Vector3 Held(Vector3 direction, float deepest)
    {
        var level = new Vector2(direction.X, direction.Z).Length();
        direction.Y = Math.Clamp(direction.Y, level * deepest, level * steepestUp);
        return Vector3.Normalize(direction);
    }

    static float DegreesAside(Vector3 direction, Vector3 other) =>
        MathF.IEEERemainder(MathF.Atan2(direction.X, direction.Z) - MathF.Atan2(other.X, other.Z), MathF.Tau) / Angles.RadiansPerDegree;

    static float SteepnessDegrees(Vector3 direction) =>
        MathF.Atan2(direction.Y, new Vector2(direction.X, direction.Z).Length()) / Angles.RadiansPerDegree;

    static float DegreesOf(Quaternion turn) => 2 * MathF.Acos(MathF.Min(MathF.Abs(turn.W), 1)) / Angles.RadiansPerDegree;
}
