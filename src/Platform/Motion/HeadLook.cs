using System.Numerics;

namespace Zorvanta.Platform.Motion;

/// <summary>Turns a head towards something that moves, on top of what its clip does, as fast and as far as necks turn.</summary>
sealed class HeadLook
{
    // How far from the chest's own way a face turns, in degrees. From the second on it gives up what gets behind him.
    const float Widest = 66;
    const float Behind = 115;

    // A head stays on what it follows, but never turns faster than the second, in degrees a second.
    const float Quickness = 16;
    const float Fastest = 320;

    // From the first on a face is thrown back less than it wants, and never further than the second, in degrees: it would be out of sight.
    const float High = 7;
    const float Highest = 16;

    // How far a face turns away from its audience, in degrees, and what it does of the rest. The eyes go on alone.
    const float Open = 42;
    const float Beyond = 0.15f;

    // A head stops a little before what it turns to, and the eyes go on: else they would stare straight ahead like a doll's. That is this part
    // of the turn, and no more than so many degrees.
    const float EyesShare = 0.25f;
    const float EyesMost = 5;

    /// <summary>
    /// Nobody stares at his audience: what is right behind it he seems to look past by so many degrees, unless it is that much higher or lower.
    /// </summary>
    public const float UsuallyPast = 14;

    // From so many degrees on he looks past it on the other side.
    const float OtherSide = 7;

    // Over his own shoulder a face is held up, or the chin would lie on it: from the first turn aside on, and fully from the second,
    // as parts of a right angle's. It then looks so far up.
    const float Turned = 0.55f;
    const float OverShoulder = 0.92f;
    const float ChinUp = 0.07f;

    // How much of a turn the neck takes, and how far it comes forward when the face looks straight up: so the jaw stays before it.
    const float NeckShare = 0.42f;
    const float NeckForward = 40;

    // The head of a runner, who looks ahead over a chest that is bent, stays above it. Who crouches puts his chin out. So high a face looks up
    // from the chest at which he does, and so far is the neck drawn back, in degrees, halfway there.
    const float Crouched = 0.8f;
    const float DrawnBack = 11;

    // A head goes along with a trunk that leans aside, or it would be a mask that hangs before the collar: by this part of the lean, and never
    // further than the second, in degrees.
    const float LeanShare = 0.4f;
    const float LeanMost = 17;

    static readonly float highest = MathF.Tan(Highest * Angles.Degree);

    static readonly Vector3 eyes = (Skeleton.Joint(Bone.LeftEye) + Skeleton.Joint(Bone.RightEye)) / 2 - Skeleton.Joint(Bone.Head);

    // The turn of the head, in the body's space.
    Quaternion turn = Quaternion.Identity;

    // The side on which he looks past his audience: it stays while the target crosses behind.
    int side = 1;

    public Vector3? Target { get; set; }

    /// <summary>Who wants to see the face, whatever it looks at.</summary>
    public Vector3? Audience { get; set; }

    /// <summary>By how many degrees he looks past whoever wants to see it.</summary>
    public float Past { get; set; } = UsuallyPast;

    /// <summary>How many times as fast as usual it turns.</summary>
    public float Haste { get; set; } = 1;

    /// <summary>
    /// A face isn't bowed further than this, in degrees, or than its clip has it: the eyes go down alone, and stay in sight.
    /// </summary>
    public float Lowest { get; init; } = 32;

    /// <summary>Whether the neck turns along, and so moves the head.</summary>
    public bool TurnsNeck { get; set; } = true;

    public bool Busy => Target is not null || turn.W < 0.9999f;

    /// <summary>From the eyes of the turned head to its target, as the head sees it; none while there is nothing to see.</summary>
    public Vector3? Ahead { get; private set; }

    /// <summary>How steeply a head is held that wants to look so many degrees down.</summary>
    public static float Raised(float pitch) =>
        pitch < -High ? -High - (Highest - High) * MathF.Tanh((-pitch - High) / (Highest - High)) : pitch;

    /// <summary>What the neck does of a head's turn.</summary>
    /// <param name="turn">That of the head against the chest.</param>
    /// <param name="up">How steeply the face looks to the sky: its height on a way of one.</param>
    public static Quaternion NeckOf(Quaternion turn, float up)
    {
        var back = Vector3.Transform(Vector3.UnitZ, turn).Y;
        var bent = Math.Clamp((back - MathF.Max(0, up)) / Crouched, 0, 1);
        var forward = NeckForward * MathF.Max(0, up) - DrawnBack * 4 * bent * (1 - bent);
        return Quaternion.Slerp(Quaternion.Identity, turn, NeckShare) * Angles.Pitch(forward);
    }

    /// <summary>The same head, leaning with the trunk below it.</summary>
    public static Quaternion Leaning(Quaternion chest, Quaternion head)
    {
        // How the trunk leans, as who looks into the face sees it. Along the way of the face it has no lean.
        var trunk = Vector3.Transform(Vector3.Transform(Vector3.UnitY, chest), Quaternion.Inverse(head));
        var across = new Vector2(trunk.X, trunk.Y);
        var lean = MathF.Atan2(across.X, MathF.Max(across.Y, 0.2f)) / Angles.Degree * Angles.Smooth(0.1f, 0.6f, across.Length());
        return head * Angles.Lean(LeanMost * MathF.Tanh(LeanShare * lean / LeanMost));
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
            var way = Within(chest, face, Seen(target - rig.Place(Bone.Head), rig.Place(Bone.Head)));
            wanted = Short(Angles.Swing(face, OffShoulder(Vector3.Transform(Vector3.UnitX, rig.Turn(Bone.Chest)), way)));
        }
        var angle = Degrees(Quaternion.Inverse(turn) * wanted);
        var part = 1 - MathF.Exp(-Quickness * Haste * seconds);
        turn = Quaternion.Slerp(turn, wanted, MathF.Min(part, Fastest * Haste * seconds / MathF.Max(angle, 1e-3f)));
        if (TurnsNeck)
            rig.Turn(Bone.Neck) = Quaternion.Slerp(Quaternion.Identity, turn, 0.4f) * rig.Turn(Bone.Neck);
        rig.Turn(Bone.Head) = turn * rig.Turn(Bone.Head);
        rig.Write(shown, Bone.Neck, Bone.Head);
        if (Target is not null)
            Ahead = Vector3.Transform(target - rig.Place(Bone.Head), Quaternion.Inverse(rig.Turn(Bone.Head))) - eyes;
    }

    static Quaternion Short(Quaternion turn) =>
        Quaternion.Slerp(turn, Quaternion.Identity, MathF.Min(EyesShare, EyesMost / MathF.Max(Degrees(turn), 1e-3f)));

    Vector3 PastAudience(Vector3 target, Vector3 head)
    {
        if (Audience is not { } audience)
            return target;
        var way = target - head;
        var open = audience - head;
        var aside = Aside(way, open);
        if (MathF.Abs(aside) > OtherSide)
            side = MathF.Sign(aside);
        var above = MathF.Abs(Steepness(way) - Steepness(open));
        var missing = MathF.Max(0, Past - side * aside) * (1 - Angles.Smooth(Past / 2, Past, above));
        return head + Vector3.Transform(way, Angles.Yaw(side * missing));
    }

    /// <summary>The same way, turned to the audience as far as it would show them an ear.</summary>
    Vector3 Seen(Vector3 way, Vector3 head)
    {
        if (Audience is not { } audience)
            return way;
        var aside = Aside(way, audience - head);
        var hidden = MathF.Max(0, MathF.Abs(aside) - Open);
        return Vector3.Transform(way, Angles.Yaw(-MathF.Sign(aside) * hidden * (1 - Beyond)));
    }

    /// <summary>The way that a face turns which wants to look along another.</summary>
    Vector3 Within(Vector3 chest, Vector3 face, Vector3 way)
    {
        var level = new Vector2(way.X, way.Z).Length();
        if (level < 1)
            return face; // it is at his feet or above him
        var deepest = MathF.Min(-MathF.Tan(Lowest * Angles.Degree), face.Y / new Vector2(face.X, face.Z).Length());
        way = Held(way, deepest);
        var aside = Angles.Swing(chest, way);
        var angle = Degrees(aside);
        if (angle < Widest)
            return way;

        // From a bent chest the shortest way to what is behind him leads past his feet.
        var farthest = Held(Vector3.Transform(chest, Quaternion.Slerp(Quaternion.Identity, aside, Widest / angle)), deepest);
        var back = Quaternion.Slerp(Quaternion.Identity, Angles.Swing(farthest, face), Angles.Smooth(Behind, 170, angle));
        return Vector3.Transform(farthest, back);
    }

    /// <summary>The same way, with the chin above the shoulder that it passes.</summary>
    static Vector3 OffShoulder(Vector3 shoulders, Vector3 way)
    {
        var over = Angles.Smooth(Turned, OverShoulder, MathF.Abs(Vector3.Dot(shoulders, way)));
        way.Y = MathF.Max(way.Y, float.Lerp(way.Y, ChinUp, over));
        return Vector3.Normalize(way);
    }

    /// <summary>The same way, neither steeper down than this nor thrown back too far.</summary>
    static Vector3 Held(Vector3 way, float deepest)
    {
        var level = new Vector2(way.X, way.Z).Length();
        way.Y = Math.Clamp(way.Y, level * deepest, level * highest);
        return Vector3.Normalize(way);
    }

    /// <summary>By how many degrees one way leads to the right of another.</summary>
    static float Aside(Vector3 way, Vector3 other) =>
        MathF.IEEERemainder(MathF.Atan2(way.X, way.Z) - MathF.Atan2(other.X, other.Z), MathF.Tau) / Angles.Degree;

    static float Steepness(Vector3 way) => MathF.Atan2(way.Y, new Vector2(way.X, way.Z).Length()) / Angles.Degree;

    static float Degrees(Quaternion turn) => 2 * MathF.Acos(MathF.Min(MathF.Abs(turn.W), 1)) / Angles.Degree;
}
