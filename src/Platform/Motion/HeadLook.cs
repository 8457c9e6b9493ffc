using System.Numerics;

namespace Zorvanta.Platform.Motion;

/// <summary>Turns a head towards something that moves, on top of what its clip does, as fast and as far as necks turn.</summary>
sealed class HeadLook
{
    const float Widest = 70;
    const float Quickness = 7;

    // A face isn't bowed lower than this: the eyes go down alone, and stay in sight.
    const float Lowest = -0.3f;

    // From the first on a face is thrown back less than it wants, and never further than the second, in degrees: it would be out of sight.
    const float High = 10;
    const float Highest = 23;

    // How much of a turn the neck takes, and how far it comes forward when the face looks straight up: so the jaw stays before it.
    const float NeckShare = 0.42f;
    const float NeckForward = 40;

    static readonly float highest = MathF.Tan(Highest * Angles.Degree);

    static readonly Vector3 eyes = (Skeleton.Joint(Bone.LeftEye) + Skeleton.Joint(Bone.RightEye)) / 2 - Skeleton.Joint(Bone.Head);

    // The turn of the head, in the body's space.
    Quaternion turn = Quaternion.Identity;

    public Vector3? Target { get; set; }

    /// <summary>Whether the neck turns along, and so moves the head.</summary>
    public bool TurnsNeck { get; set; } = true;

    public bool Busy => Target is not null || turn.W < 0.9999f;

    /// <summary>From the eyes of the turned head to its target, as the head sees it; none while there is nothing to see.</summary>
    public Vector3? Ahead { get; private set; }

    /// <summary>How steeply a head is held that wants to look so many degrees down.</summary>
    public static float Raised(float pitch) =>
        pitch < -High ? -High - (Highest - High) * MathF.Tanh((-pitch - High) / (Highest - High)) : pitch;

    /// <summary>What the neck does of a head's turn.</summary>
    public static Quaternion NeckOf(Quaternion turn)
    {
        var up = MathF.Max(0, Vector3.Transform(Vector3.UnitZ, turn).Y);
        return Quaternion.Slerp(Quaternion.Identity, turn, NeckShare) * Angles.Pitch(NeckForward * up);
    }

    public void Apply(Rig rig, Pose shown, float seconds)
    {
        Ahead = null;
        var wanted = Quaternion.Identity;
        if (Target is { } target)
        {
            var way = target - rig.Place(Bone.Head);
            var face = Vector3.Transform(Vector3.UnitZ, rig.Turn(Bone.Head));
            var ahead = Vector3.Transform(Vector3.UnitZ, rig.Turn(Bone.Chest));
            var level = new Vector2(way.X, way.Z).Length();
            if (level < 1 || Vector3.Dot(ahead, way) < 0)
                way = face; // it is too near, above or behind him
            else
                way.Y = Math.Clamp(way.Y, Lowest * way.Length(), level * highest);
            wanted = Angles.Swing(face, Vector3.Normalize(way));
            var angle = 2 * MathF.Acos(MathF.Min(wanted.W, 1)) / Angles.Degree;
            if (angle > Widest)
                wanted = Quaternion.Slerp(Quaternion.Identity, wanted, Widest / angle);
        }
        turn = Quaternion.Slerp(turn, wanted, 1 - MathF.Exp(-Quickness * seconds));
        if (TurnsNeck)
            rig.Turn(Bone.Neck) = Quaternion.Slerp(Quaternion.Identity, turn, 0.4f) * rig.Turn(Bone.Neck);
        rig.Turn(Bone.Head) = turn * rig.Turn(Bone.Head);
        rig.Write(shown, Bone.Neck, Bone.Head);
        if (Target is { } seen)
            Ahead = Vector3.Transform(seen - rig.Place(Bone.Head), Quaternion.Inverse(rig.Turn(Bone.Head))) - eyes;
    }
}
