/*
 * Stores a motion's poses and events in a binary stream and reads them back; Read and Write must
 * agree on the order and type of each value, since no field names are written.
 */
using System.Collections.Immutable;
using System.Numerics;

namespace Zorvanta.Platform.Motion;

/// <summary>The finished poses and events of a motion. They can be kept until the scripts or this folder's code change.</summary>
public sealed class BakedMotion
{
    internal BakedMotion(OwnPoses poses, ImmutableArray<ClipEvent> events) => (Poses, Events) = (poses, events);

    internal OwnPoses Poses { get; }

    internal ImmutableArray<ClipEvent> Events { get; }

    public static BakedMotion Read(BinaryReader reader)
    {
        // The poses come first in the stream, so reading them leaves the reader at the event
        // count.
        var poses = new OwnPoses(reader);
        var events = new ClipEvent[reader.ReadInt32()];
        // C# evaluates arguments from left to right, so each event is read as name, time, X, Y, Z,
        // just as Write puts them.
        for (var i = 0; i < events.Length; i++)
            events[i] = new(
                reader.ReadString(),
                reader.ReadSingle(),
                new Vector3(reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle())
            );
        return new(poses, [.. events]);
    }

    public void Write(BinaryWriter writer)
    {
        Poses.Write(writer);
        writer.Write(Events.Length);
        foreach (var (name, time, place) in Events)
        {
            writer.Write(name);
            writer.Write(time);
            writer.Write(place.X);
            writer.Write(place.Y);
            writer.Write(place.Z);
        }
    }
}
