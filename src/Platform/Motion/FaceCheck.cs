using System.Numerics;

namespace Zorvanta.Platform.Motion;

/// <summary>Looks through a batsman's clip for arms, gloves and a bat before his face, as seen from where the cameras stand.</summary>
public sealed class FaceCheck
{
    const float Step = 1 / 60f;

    // So much of a face may be behind something, and a whole one for so many seconds.
    const float Most = 0.34f;
    const float Longest = 0.1f;

    // A face that looks farther away than this can't be seen anyway.
    const float Turned = 0.4f;

    // How thick the things are that hide it, and how far the blade begins and ends below the top of the handle.
    const float UpperArm = 0.62f;
    const float Forearm = 0.45f;
    const float Glove = 0.62f;
    const float Blade = 0.45f;
    const float BladeFrom = 3;
    const float BladeTo = 8;

    static readonly (string Name, Vector3 Way)[] places =
    [
        ("the bowler's end", From(0)),
        ("mid-off", From(32)),
        ("mid-on", From(-32)),
        ("point", From(80)),
    ];

    // Brow, eyes, mouth and chin, in metres on the resting head.
    static readonly Vector3[] face =
    [
        .. from height in new[] { 1.61f, 1.65f, 1.69f, 1.73f }
        from aside in new[] { -0.05f, 0, 0.05f }
        select new Vector3(aside, height, 0.08f),
    ];

    readonly Dictionary<string, Hidden> found = [];
    readonly List<(Vector3 From, Vector3 To, float Thick)> things = [];
    readonly Rig rig = new();

    FaceCheck(Clip clip)
    {
        var pose = new Pose();
        for (var frame = 0; frame <= clip.Length / Step; frame++)
        {
            clip.PoseAt(frame * Step, pose);
            rig.Read(pose);
            FindThings();
            foreach (var (name, way) in places)
                Look(name, way, frame * Step);
        }
    }

    /// <summary>From where the face can't be seen for longer than a moment.</summary>
    public static IReadOnlyList<Hidden> Of(Clip clip) => [.. new FaceCheck(clip).found.Values.Where(hidden => hidden.Seconds > Longest)];

    /// <summary>Whether a motion is one of the strokes, by its name.</summary>
    public static bool IsStroke(string name) =>
        name.StartsWith("s_", StringComparison.Ordinal) || name.StartsWith("l_", StringComparison.Ordinal);

    static Vector3 From(float yaw) => Vector3.Transform(Vector3.UnitZ, Angles.Heading(yaw, 6, 0));

    void FindThings()
    {
        things.Clear();
        foreach (var arm in (ReadOnlySpan<Bone>)[Bone.LeftUpperArm, Bone.RightUpperArm])
        {
            var (shoulder, elbow, wrist) = (rig.Place(arm), rig.Place(arm + 1), rig.Place(arm + 2));
            things.Add((shoulder, elbow, UpperArm));
            things.Add((elbow, wrist, Forearm));
            things.Add((wrist, rig.Carry(arm + 2, Skeleton.Joint(arm + 2) + ArmPoser.Palm(arm == Bone.RightUpperArm ? 1 : -1)), Glove));
        }
        var down = Vector3.Transform(-Vector3.UnitY, rig.Turn(Bone.Prop));
        things.Add((rig.Place(Bone.Prop) + down * BladeFrom, rig.Place(Bone.Prop) + down * BladeTo, Blade));
    }

    void Look(string from, Vector3 way, float time)
    {
        if (Vector3.Dot(Vector3.Transform(Vector3.UnitZ, rig.Turn(Bone.Head)), way) < Turned)
            return;
        var hidden = (float)face.Count(point => IsHidden(rig.Carry(Bone.Head, point * Skeleton.Metre), way)) / face.Length;
        if (hidden < Most)
            return;
        var known = found.GetValueOrDefault(from) ?? new Hidden(from, 0, time, time, 0);
        known = known with { Seconds = known.Seconds + Step };
        found[from] = hidden > known.Share ? known with { Share = hidden, At = time } : known;
    }

    bool IsHidden(Vector3 point, Vector3 way)
    {
        foreach (var (from, to, thick) in things)
            if (Distance(point, way, from, to) < thick)
                return true;
        return false;
    }

    // From a ray to a line between two points.
    static float Distance(Vector3 point, Vector3 way, Vector3 from, Vector3 to)
    {
        var (line, off) = (to - from, from - point);
        var (across, along) = (line - way * Vector3.Dot(line, way), off - way * Vector3.Dot(off, way));
        var part = Math.Clamp(-Vector3.Dot(across, along) / MathF.Max(across.LengthSquared(), 1e-6f), 0, 1);
        var near = off + line * part;
        return Vector3.Dot(near, way) < 0 ? float.MaxValue : (near - way * Vector3.Dot(near, way)).Length();
    }

    /// <summary>From where the face is hidden, how much of it at worst and when, and for how many seconds it is.</summary>
    public sealed record Hidden(string From, float Share, float At, float First, float Seconds)
    {
        public override string ToString() => $"{From} {Share * 100:0} % at {At:0.00} ({Seconds:0.00} s from {First:0.00})";
    }
}
