using System.Numerics;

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

/// <summary>Poses at a steady rate.</summary>
sealed class OwnPoses(OwnPoses.Frame[] frames, float length) : ClipPoses
{
    public const float Rate = 60;

    public override void PoseAt(float time, Pose pose)
    {
        var (i, part) = At(time);
        pose.Blend(frames[i].Pose, frames[i + 1].Pose, part);
    }

    public override GroundPlace BodyAt(float time)
    {
        var (i, part) = At(time);
        return GroundPlace.Between(frames[i].Body, frames[i + 1].Body, part);
    }

    public override bool Stands(int side, float time)
    {
        var frame = frames[At(time).Frame];
        return side > 0 ? frame.RightStands : frame.LeftStands;
    }

    public override float[]? Touches(int side, float time)
    {
        var frame = frames[At(time).Frame];
        return side > 0 ? frame.RightTouches : frame.LeftTouches;
    }

    (int Frame, float Part) At(float time)
    {
        var place = Math.Clamp(time / length, 0, 1) * (frames.Length - 1);
        var frame = Math.Min((int)place, frames.Length - 2);
        return (frame, place - frame);
    }

    internal sealed record Frame(Pose Pose, GroundPlace Body, bool LeftStands, bool RightStands)
    {
        public float[]? LeftTouches { get; init; }

        public float[]? RightTouches { get; init; }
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
