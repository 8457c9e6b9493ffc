using System.Numerics;

namespace Zorvanta.Platform.Motion;

/// <summary>Looks for moments of a clip at which arms, gloves or the thing in the hands hide the face from a camera.</summary>
public sealed class FaceCheck
{
    const float StepSeconds = 1 / 60f;

    const float HiddenShareAllowed = 0.34f;
    const float HiddenSecondsAllowed = 0.1f;

    // A face that is turned farther away can't be seen anyway. This is the cosine of the angle.
    const float LeastFacing = 0.4f;

    // How thick the things are that can hide the face. The blade is measured from the top of the handle.
    const float UpperArmRadius = 0.62f;
    const float ForearmRadius = 0.45f;
    const float GloveRadius = 0.62f;
    const float BladeRadius = 0.45f;
    const float BladeStart = 3;
    const float BladeEnd = 8;

    // Points from the chin up to the brows, in metres on the resting head.
    static readonly Vector3[] face =
    [
        .. from height in new[] { 1.61f, 1.65f, 1.69f, 1.73f }
        from aside in new[] { -0.05f, 0, 0.05f }
        select new Vector3(aside, height, 0.08f),
    ];

    readonly Dictionary<string, Hidden> found = [];
    readonly List<(Vector3 From, Vector3 To, float Thick)> things = [];
    readonly Rig rig = new();

    FaceCheck(Clip clip, IEnumerable<(string Name, float Yaw)> cameras)
    {
        var places = cameras.Select(static camera => (camera.Name, Direction: DirectionTo(camera.Yaw))).ToList();
        var pose = new Pose();
        for (var frame = 0; frame <= clip.Length / StepSeconds; frame++)
        {
            clip.PoseAt(frame * StepSeconds, pose);
            rig.Read(pose);
            FindThings();
            foreach (var (name, direction) in places)
                Look(name, direction, frame * StepSeconds);
        }
    }

    /// <summary>The cameras from which the face is hidden for too long.</summary>
    /// <param name="cameras">The direction to each, in degrees from the way that the body faces.</param>
    public static IReadOnlyList<Hidden> Of(Clip clip, IEnumerable<(string Name, float Yaw)> cameras) =>
        [.. new FaceCheck(clip, cameras).found.Values.Where(hidden => hidden.Seconds > HiddenSecondsAllowed)];

    static Vector3 DirectionTo(float yaw) => Vector3.Transform(Vector3.UnitZ, Angles.Heading(yaw, 6, 0));

    void FindThings()
    {
        things.Clear();
        foreach (var arm in (ReadOnlySpan<Bone>)[Bone.LeftUpperArm, Bone.RightUpperArm])
        {
            var (shoulder, elbow, wrist) = (rig.Place(arm), rig.Place(arm + 1), rig.Place(arm + 2));
            things.Add((shoulder, elbow, UpperArmRadius));
            things.Add((elbow, wrist, ForearmRadius));
            things.Add(
                (wrist, rig.Carry(arm + 2, Skeleton.Joint(arm + 2) + ArmPoser.Palm(arm == Bone.RightUpperArm ? 1 : -1)), GloveRadius)
            );
        }
        var down = Vector3.Transform(-Vector3.UnitY, rig.Turn(Bone.Prop));
        things.Add((rig.Place(Bone.Prop) + down * BladeStart, rig.Place(Bone.Prop) + down * BladeEnd, BladeRadius));
    }

    void Look(string from, Vector3 direction, float time)
    {
        if (Vector3.Dot(Vector3.Transform(Vector3.UnitZ, rig.Turn(Bone.Head)), direction) < LeastFacing)
            return;
        var hidden = (float)face.Count(point => IsHidden(rig.Carry(Bone.Head, point * Skeleton.Metre), direction)) / face.Length;
        if (hidden < HiddenShareAllowed)
            return;
        var known = found.GetValueOrDefault(from) ?? new Hidden(from, 0, time, time, 0);
        known = known with { Seconds = known.Seconds + StepSeconds };
        found[from] = hidden > known.Share ? known with { Share = hidden, At = time } : known;
    }

    bool IsHidden(Vector3 point, Vector3 direction)
    {
        foreach (var (from, to, thick) in things)
            if (Distance(point, direction, from, to) < thick)
                return true;
        return false;
    }

    static float Distance(Vector3 point, Vector3 direction, Vector3 from, Vector3 to)
    {
        var (line, off) = (to - from, from - point);
        var (across, along) = (line - direction * Vector3.Dot(line, direction), off - direction * Vector3.Dot(off, direction));
        var part = Math.Clamp(-Vector3.Dot(across, along) / MathF.Max(across.LengthSquared(), 1e-6f), 0, 1);
        var near = off + line * part;
        return Vector3.Dot(near, direction) < 0 ? float.MaxValue : (near - direction * Vector3.Dot(near, direction)).Length();
    }

    /// <summary>A camera from which the face is hidden.</summary>
    public sealed record Hidden(string From, float Share, float At, float First, float Seconds)
    {
        public override string ToString() => $"{From} {Share * 100:0} % at {At:0.00} ({Seconds:0.00} s from {First:0.00})";
    }
}
