using System.Numerics;
using System.Runtime.Intrinsics;

namespace Zorvanta.Platform.Motion;

/// <summary>Where a clip's poses come from: worked out from its own keys, or borrowed from a clip that does the same elsewhere.</summary>
abstract class ClipPoses
{
    public abstract void PoseAt(float time, Pose pose);

    public abstract GroundPlace BodyAt(float time);

    public abstract bool Stands(int side, float time);

    /// <summary>How surely a hand is on each place that hands touch; none while it is on nothing.</summary>
    public abstract float[]? Touches(int side, float time);
}

/// <summary>Poses at a steady rate. Hundreds of motions are at hand all the time, so they are packed.</summary>
sealed class OwnPoses : ClipPoses
{
    public const float Rate = 60;

    readonly float length;
    readonly Moment[] moments;

    // The bones that are turned at any time, and their turns frame by frame. All others are at rest.
    readonly Bone[] bones;
    readonly PackedTurn[] turns;

    public OwnPoses(Frame[] frames, float length)
    {
        this.length = length;
        moments = Array.ConvertAll(frames, static frame => new Moment(frame));
        bones = [.. Enum.GetValues<Bone>().Where(bone => frames.Any(frame => !frame.Pose[bone].IsIdentity))];
        turns = [.. frames.SelectMany(frame => bones.Select(bone => new PackedTurn(frame.Pose[bone])))];
    }

    public override void PoseAt(float time, Pose pose)
    {
        var (i, part) = At(time);
        var (first, second) = (moments[i], moments[i + 1]);
        pose.Root = Vector3.Lerp(first.Root, second.Root, part);
        pose.PropPlace = Vector3.Lerp(first.PropPlace, second.PropPlace, part);
        pose.TurnAllToRest();
        var before = turns.AsSpan(i * bones.Length, bones.Length);
        var after = turns.AsSpan((i + 1) * bones.Length, bones.Length);
        for (var bone = 0; bone < bones.Length; bone++)
            pose[bones[bone]] = Quaternion.Lerp(before[bone].Long, after[bone].Long, part);
    }

    public override GroundPlace BodyAt(float time)
    {
        var (i, part) = At(time);
        return GroundPlace.Between(moments[i].Body, moments[i + 1].Body, part);
    }

    public override bool Stands(int side, float time)
    {
        var moment = moments[At(time).Frame];
        return side > 0 ? moment.RightStands : moment.LeftStands;
    }

    public override float[]? Touches(int side, float time)
    {
        var moment = moments[At(time).Frame];
        return side > 0 ? moment.RightTouches : moment.LeftTouches;
    }

    (int Frame, float Part) At(float time)
    {
        var place = Math.Clamp(time / length, 0, 1) * (moments.Length - 1);
        var frame = Math.Min((int)place, moments.Length - 2);
        return (frame, place - frame);
    }

    /// <summary>A pose as it is worked out.</summary>
    internal sealed record Frame(Pose Pose, GroundPlace Body, bool LeftStands, bool RightStands)
    {
        public float[]? LeftTouches { get; init; }

        public float[]? RightTouches { get; init; }
    }

    /// <summary>All of a frame but the turns of its bones.</summary>
    readonly struct Moment(Frame frame)
    {
        public readonly Vector3 Root = frame.Pose.Root;
        public readonly Vector3 PropPlace = frame.Pose.PropPlace;
        public readonly GroundPlace Body = frame.Body;
        public readonly bool LeftStands = frame.LeftStands;
        public readonly bool RightStands = frame.RightStands;
        public readonly float[]? LeftTouches = frame.LeftTouches;
        public readonly float[]? RightTouches = frame.RightTouches;
    }

    /// <summary>A turn to a hundredth of a degree.</summary>
    readonly struct PackedTurn(Quaternion turn)
    {
        readonly long shares = Vector128
            .Narrow(Vector128.ConvertToInt32(Vector128.Round(turn.AsVector128() * short.MaxValue)), Vector128<int>.Zero)
            .AsInt64()
            .ToScalar();

        /// <summary>The turn, but not of length 1: mixing makes it so.</summary>
        public Quaternion Long =>
            Vector128.ConvertToSingle(Vector128.WidenLower(Vector128.CreateScalarUnsafe(shares).AsInt16())).AsQuaternion();
    }
}

/// <summary>
/// Another clip's poses, put elsewhere, at another speed or in the mirror. So several people who do the same cost no more than one.
/// </summary>
sealed class BorrowedPoses(Clip source, ClipCopy copying) : ClipPoses
{
    public override void PoseAt(float time, Pose pose)
    {
        source.PoseAt(time * copying.Speed, pose);
        if (copying.Mirrored)
            pose.Mirror();
        if (copying.Place != default)
            pose.Move(copying.Place);
    }

    public override GroundPlace BodyAt(float time)
    {
        var body = source.BodyAt(time * copying.Speed);
        return copying.Place.Beside(copying.Mirrored ? new GroundPlace(-body.X, body.Z, -body.Yaw) : body);
    }

    public override bool Stands(int side, float time) => source.Stands(copying.Mirrored ? -side : side, time * copying.Speed);

    public override float[]? Touches(int side, float time) => source.Touches(copying.Mirrored ? -side : side, time * copying.Speed);

    public ClipEvent Copy(ClipEvent moment)
    {
        var place = copying.Mirrored ? moment.Place * new Vector3(-1, 1, 1) : moment.Place;
        return moment with { Time = moment.Time / copying.Speed, Place = copying.Place.Carry(place) };
    }
}
