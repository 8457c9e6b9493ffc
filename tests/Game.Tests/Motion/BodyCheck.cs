using System.Numerics;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Tests.Motion;

/// <summary>
/// Watches a clip in slow motion for what no body does: sliding feet, limbs in the ground, a bat that floats, joints that wring or jump.
/// </summary>
sealed class BodyCheck
{
    const float Step = 1 / 120f;

    // A clip that is longer repeats itself.
    const float LongestSeconds = 5;

    // A bat whose handle and toe are no higher than this lies in the grass, where it was dropped on purpose.
    const float Lying = 1;

    // One that is all above this height has been thrown up.
    const float HighUp = 22;

    static readonly (string Name, Bone Bone, Vector3 Point)[] soles =
    [
        ("left forefoot", Bone.LeftToes, Skeleton.Joint(Bone.LeftToes) with { Y = 0 }),
        ("right forefoot", Bone.RightToes, Skeleton.Joint(Bone.RightToes) with { Y = 0 }),
        ("left heel", Bone.LeftFoot, new(-1.17f, 0, -0.5f)),
        ("right heel", Bone.RightFoot, new(1.17f, 0, -0.5f)),
        ("left tip", Bone.LeftToes, new(-1.2f, 0, 2.05f)),
        ("right tip", Bone.RightToes, new(1.2f, 0, 2.05f)),
    ];

    // Other parts of the body that may sink into the ground.
    static readonly (string Name, Bone Bone, Vector3 Point, float Thickness)[] others =
    [
        ("left knee", Bone.LeftShin, Skeleton.Joint(Bone.LeftShin), 0.5f),
        ("right knee", Bone.RightShin, Skeleton.Joint(Bone.RightShin), 0.5f),
        ("left elbow", Bone.LeftForearm, Skeleton.Joint(Bone.LeftForearm), 0.3f),
        ("right elbow", Bone.RightForearm, Skeleton.Joint(Bone.RightForearm), 0.3f),
        ("left hand", Bone.LeftFingers, Skeleton.Joint(Bone.LeftFingers), 0.15f),
        ("right hand", Bone.RightFingers, Skeleton.Joint(Bone.RightFingers), 0.15f),
        ("hips", Bone.Pelvis, Skeleton.Joint(Bone.Pelvis), 0.9f),
        ("head", Bone.Head, Skeleton.Joint(Bone.Head) + new Vector3(0, 1, 0), 1),
        ("bat's toe", Bone.Prop, BatsmanBody.BatToe, 0),
    ];

    readonly Clip clip;
    readonly bool holdsBat;
    readonly Pose pose = new();
    readonly Dictionary<string, (Vector3 Place, Vector3 Speed)> last = [];
    readonly Dictionary<string, float> slipped = [];

    public BodyCheck(Clip clip)
    {
        this.clip = clip;
        clip.PoseAt(0, pose);
        holdsBat = pose.PropPlace.Y > -20;
        for (var time = 0f; time < MathF.Min(clip.Length, LongestSeconds); time += Step)
            Look(time);
    }

    /// <summary>How far a forefoot slips while it is on the ground, at worst, in units.</summary>
    public Worst Slide { get; } = new();

    /// <summary>How deep something is in the ground, at worst.</summary>
    public Worst Sunk { get; } = new();

    /// <summary>How high the lower foot is above the ground when he doesn't leap, at worst.</summary>
    public Worst Hanging { get; } = new();

    /// <summary>How far the nearer hand is from the bat, at worst.</summary>
    public Worst LooseBat { get; } = new();

    /// <summary>How far a wrist bends, at worst, in degrees.</summary>
    public Worst Wrist { get; } = new();

    /// <summary>How far a shin leans sideways over its foot, at worst, in degrees.</summary>
    public Worst Ankle { get; } = new();

    /// <summary>How hard a joint is thrown about, at worst, in units a second squared.</summary>
    public Worst Jerk { get; } = new();

    /// <summary>How high the lower foot is.</summary>
    public static float AboveGround(Pose pose) => soles.Min(sole => Vector3.Transform(sole.Point, pose.Carry(sole.Bone)).Y);

    void Look(float time)
    {
        clip.PoseAt(time, pose);
        var body = clip.BodyAt(time);
        if (!(clip.Event("leap")?.Time <= time && time <= clip.Event("land")?.Time))
            Hanging.Note(AboveGround(pose), time, "both feet");
        foreach (var (name, bone, rest) in soles)
        {
            var place = At(bone, rest);
            var known = last.TryGetValue(name, out var before);
            Sunk.Note(-place.Y, time, name);
            if (known && name.EndsWith("forefoot", StringComparison.Ordinal))
            {
                bool isOnGround = place.Y < 0.1f && before.Place.Y < 0.1f;
                float slip = Vector2.Distance(new(place.X, place.Z), new(before.Place.X, before.Place.Z));
                slipped[name] = isOnGround ? slipped.GetValueOrDefault(name) + slip : 0;
                Slide.Note(slipped[name], time, name);
            }
            Remember(name, place, time);
        }
        foreach (var (name, bone, rest, thickness) in others)
        {
            if (bone == Bone.Prop && !holdsBat)
                continue;
            var place = At(bone, rest);
            Sunk.Note(thickness - place.Y, time, name);
            Remember(name, place, time);
        }
        Wrist.Note(Bend(Bone.LeftHand), time, "left wrist");
        Wrist.Note(Bend(Bone.RightHand), time, "right wrist");
        Ankle.Note(Lean(Bone.LeftFoot), time, "left ankle");
        Ankle.Note(Lean(Bone.RightFoot), time, "right ankle");
        var (handle, toe) = (pose.PropPlace.Y, At(Bone.Prop, BatsmanBody.BatToe).Y);
        if (holdsBat && MathF.Max(handle, toe) > Lying && MathF.Min(handle, toe) < HighUp)
            LooseBat.Note(MathF.Min(FromHandle(pose, Bone.LeftHand), FromHandle(pose, Bone.RightHand)), time, "hands");

        Vector3 At(Bone bone, Vector3 rest) => body.Carry(Vector3.Transform(rest, pose.Carry(bone)));
    }

    void Remember(string name, Vector3 place, float time)
    {
        if (!last.TryGetValue(name, out var before))
        {
            last[name] = (place, default);
            return;
        }
        var speed = (place - before.Place) / Step;
        if (time > Step * 1.5f && name != "bat's toe")
            Jerk.Note((speed - before.Speed).Length() / Step, time, name);
        last[name] = (place, speed);
    }

    float Bend(Bone hand)
    {
        var arm = Vector3.Normalize(Skeleton.Joint(hand) - Skeleton.Joint(hand - 1));
        return MathF.Acos(Math.Clamp(Vector3.Dot(arm, Vector3.Transform(arm, pose[hand])), -1, 1)) * 180 / MathF.PI;
    }

    float Lean(Bone foot)
    {
        var (turn, ankle) = pose.Joint(foot);
        var shin = Vector3.Normalize(pose.Joint(foot - 1).Place - ankle);
        return MathF.Asin(MathF.Abs(Vector3.Dot(shin, Vector3.Transform(Vector3.UnitX, turn)))) * 180 / MathF.PI;
    }

    /// <summary>How far the palm is from the handle of the bat.</summary>
    public static float FromHandle(Pose pose, Bone hand)
    {
        var side = hand == Bone.RightHand ? 1 : -1;
        var palm = Vector3.Transform(Skeleton.Joint(hand) + new Vector3(side * 0.34f, -0.87f, 0), pose.Carry(hand));
        var handle = Vector3.Transform(-Vector3.UnitY, pose[Bone.Prop]);
        var along = Math.Clamp(Vector3.Dot(palm - pose.PropPlace, handle), 0, 3);
        return Vector3.Distance(palm, pose.PropPlace + handle * along);
    }

    /// <summary>How many degrees a hand is bent against its forearm.</summary>
    public static float WristBend(Pose pose, Bone hand)
    {
        var (turn, wrist) = pose.Joint(hand);
        var forearm = Vector3.Normalize(wrist - pose.Joint(hand - 1).Place);
        var way = Vector3.Transform(hand == Bone.RightHand ? Skeleton.RightArm : Skeleton.LeftArm, turn);
        return float.RadiansToDegrees(MathF.Acos(Math.Clamp(Vector3.Dot(forearm, way), -1, 1)));
    }

    /// <summary>The worst value seen, and when and where.</summary>
    internal sealed class Worst
    {
        string where = "";

        public float Value { get; private set; } = float.MinValue;

        public void Note(float value, float time, string name)
        {
            if (value > Value)
            {
                Value = value;
                where = $"{name} at {time:0.00}";
            }
        }

        public override string ToString() => $"{Value:0.0} ({where})";
    }
}
