/*
 * Answers, for a time in a clip, how the body is posed, where it is, whether a foot stands and
 * what a hand touches. OwnPoses holds evenly spaced frames: At turns a time into a frame and a
 * share of the way to the next, places and turns are blended between the two, and foot and touch
 * data come from the earlier one. BorrowedPoses holds no frames: it asks its source at a scaled
 * time, with the sides swapped if mirrored, and moves the result to its own place.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace Zorvanta.Platform.Motion;

/// <summary>The poses of a clip.</summary>
abstract class ClipPoses
{
    public abstract void PoseAt(float time, Pose pose);

    public abstract GroundPlace BodyAt(float time);

    public abstract bool Stands(int side, float time);

    /// <summary>How much a hand is on each of the touch spots, from 0 to 1; null while it is on none.</summary>
    public abstract float[]? Touches(int side, float time);
}

/// <summary>Poses at a steady rate. Hundreds of motions are in memory all the time, so they are packed.</summary>
sealed class OwnPoses : ClipPoses
{
    public const float FramesASecond = 60;

    readonly float length;
    readonly Moment[] moments;

    // Only bones that turn at some time are kept, with their turns frame by frame.
    readonly Bone[] bones;
    /// <summary>
    /// The turn of bones[b] in frame f is at f * bones.Length + b, so a frame's turns lie side by
    /// side.
    /// </summary>
    readonly PackedTurn[] turns;

    /// <summary>
    /// Needs at least two frames, because a blended sample reads a frame and the one after it.
    /// </summary>
    public OwnPoses(Frame[] frames, float length)
    {
        this.length = length;
        moments = Array.ConvertAll(frames, Moment.Of);
        // A bone at rest in each frame is dropped; PoseAt turns it back to rest instead.
        bones = [.. Enum.GetValues<Bone>().Where(bone => frames.Any(frame => !frame.Pose[bone].IsIdentity))];
        turns = [.. frames.SelectMany(frame => bones.Select(bone => new PackedTurn(frame.Pose[bone])))];
    }

    public OwnPoses(BinaryReader reader)
    {
        length = reader.ReadSingle();
        moments = new Moment[reader.ReadInt32()];
        for (var i = 0; i < moments.Length; i++)
            moments[i] = Moment.Read(reader);
        // Bones are stored as the raw bytes of the enum, so renumbering Bone or changing its
        // underlying type gives stored data another meaning.
        bones = new Bone[reader.ReadInt32()];
        reader.BaseStream.ReadExactly(MemoryMarshal.AsBytes(bones.AsSpan()));
        turns = new PackedTurn[moments.Length * bones.Length];
        reader.BaseStream.ReadExactly(MemoryMarshal.AsBytes(turns.AsSpan()));
    }

    public void Write(BinaryWriter writer)
    {
        writer.Write(length);
        writer.Write(moments.Length);
        foreach (var moment in moments)
            moment.Write(writer);
        writer.Write(bones.Length);
        writer.Write(MemoryMarshal.AsBytes(bones.AsSpan()));
        writer.Write(MemoryMarshal.AsBytes(turns.AsSpan()));
    }

    public override void PoseAt(float time, Pose pose)
    {
        var (i, part) = At(time);
        var (first, second) = (moments[i], moments[i + 1]);
        pose.Root = Vector3.Lerp(first.Place.Root, second.Place.Root, part);
        pose.PropPlace = Vector3.Lerp(first.Place.Prop, second.Place.Prop, part);
        // Bones that aren't kept would otherwise hold whatever the given pose had before.
        pose.TurnAllToRest();
        var before = turns.AsSpan(i * bones.Length, bones.Length);
        var after = turns.AsSpan((i + 1) * bones.Length, bones.Length);
        // Lerp takes the shorter way round and brings the result to length 1, as the unpacked
        // turns are not quite that long.
        for (var bone = 0; bone < bones.Length; bone++)
            pose[bones[bone]] = Quaternion.Lerp(before[bone].Unscaled, after[bone].Unscaled, part);
    }

    public override GroundPlace BodyAt(float time)
    {
        var (i, part) = At(time);
        return GroundPlace.Between(moments[i].Place.Body, moments[i + 1].Place.Body, part);
    }

    public override bool Stands(int side, float time)
    {
        var place = moments[At(time).Frame].Place;
        return side > 0 ? place.RightStands : place.LeftStands;
    }

    /// <summary>
    /// Hands out the stored array itself, so callers must not write to it.
    /// </summary>
    public override float[]? Touches(int side, float time)
    {
        var moment = moments[At(time).Frame];
        return side > 0 ? moment.RightTouches : moment.LeftTouches;
    }

    (int Frame, float Part) At(float time)
    {
        // With 121 frames over 2 s, 1.01 s gives 60.6, which is frame 60 and part 0.6. Times
        // outside the clip give its first or last frame.
        var place = Math.Clamp(time / length, 0, 1) * (moments.Length - 1);
        // At the very end the place is 120, but the result is frame 119 with part 1, so that the
        // frame after it still exists.
        var frame = Math.Min((int)place, moments.Length - 2);
        return (frame, place - frame);
    }

    internal sealed record Frame(Pose Pose, GroundPlace Body, bool LeftStands, bool RightStands)
    {
        public float[]? LeftTouches { get; init; }

        public float[]? RightTouches { get; init; }
    }

    /// <summary>All of a frame but the turns of its bones.</summary>
    readonly record struct Moment(Place Place, float[]? LeftTouches, float[]? RightTouches)
    {
        public static Moment Of(Frame frame) =>
            new(
                new(frame.Pose.Root, frame.Pose.PropPlace, frame.Body, frame.LeftStands, frame.RightStands),
                frame.LeftTouches,
                frame.RightTouches
            );

        public static Moment Read(BinaryReader reader)
        {
            Place place = default;
            reader.BaseStream.ReadExactly(MemoryMarshal.AsBytes(new Span<Place>(ref place)));
            return new(place, ReadTouches(reader), ReadTouches(reader));
        }

        public void Write(BinaryWriter writer)
        {
            var place = Place;
            writer.Write(MemoryMarshal.AsBytes(new Span<Place>(ref place)));
            WriteTouches(writer, LeftTouches);
            WriteTouches(writer, RightTouches);
        }

        static float[]? ReadTouches(BinaryReader reader)
        {
            // One byte holds the count, so at most 255 shares fit. Null is stored as 0, and an
            // empty array comes back as null too.
            var shares = new float[reader.ReadByte()];
            reader.BaseStream.ReadExactly(MemoryMarshal.AsBytes(shares.AsSpan()));
            return shares.Length == 0 ? null : shares;
        }

        static void WriteTouches(BinaryWriter writer, float[]? shares)
        {
            writer.Write((byte)(shares?.Length ?? 0));
            writer.Write(MemoryMarshal.AsBytes(shares.AsSpan()));
        }
    }

    /// <summary>
    /// Goes to and from the stream as raw memory, so it may hold no references, and a change to its
    /// fields changes the stored format.
    /// </summary>
    readonly record struct Place(Vector3 Root, Vector3 Prop, GroundPlace Body, bool LeftStands, bool RightStands);

    /// <summary>A turn, exact to a hundredth of a degree.</summary>
    readonly struct PackedTurn(Quaternion turn)
    {
        /// <summary>
        /// Each part, from -1 to 1, becomes a 16-bit whole number, so four fit in 8 bytes: 0.5
        /// turns into 16384. Narrow keeps only the low bits, so larger parts would come out wrong.
        /// </summary>
        readonly long shares = Vector128
            .Narrow(Vector128.ConvertToInt32(Vector128.Round(turn.AsVector128() * short.MaxValue)), Vector128<int>.Zero)
            .AsInt64()
            .ToScalar();

        /// <summary>The turn, not yet brought to length 1: blending two of them does that anyway.</summary>
        public Quaternion Unscaled =>
            Vector128.ConvertToSingle(Vector128.WidenLower(Vector128.CreateScalarUnsafe(shares).AsInt16())).AsQuaternion();
    }
}

/// <summary>Another clip's poses in another place, at another speed or mirrored, which need no memory of their own.</summary>
sealed class BorrowedPoses(Clip source, ClipCopy copying) : ClipPoses
{
    public override void PoseAt(float time, Pose pose)
    {
        source.PoseAt(time * copying.Speed, pose);
        // Mirrored before it is moved, so that the place itself is not mirrored. BodyAt keeps the
        // same order.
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

    /// <summary>
    /// Goes the other way than the poses: it turns source time into the copy's time, so 1 s at
    /// speed 2 becomes 0.5 s.
    /// </summary>
    public ClipEvent Copy(ClipEvent moment)
    {
        var place = copying.Mirrored ? moment.Place * new Vector3(-1, 1, 1) : moment.Place;
        return moment with { Time = moment.Time / copying.Speed, Place = copying.Place.Carry(place) };
    }
}
