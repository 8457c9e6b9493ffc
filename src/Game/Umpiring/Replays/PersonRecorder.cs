using System.Numerics;
using System.Runtime.CompilerServices;
using Zorvanta.Game.Art;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Umpiring.Replays;

/// <summary>Records a person bone by bone, with his bat. So a replay shows everything that was fitted to the ball, too.</summary>
sealed class PersonRecorder(Actor actor) : ObjectRecorder
{
    // The bones after the prop follow from the others.
    const int Bones = (int)Bone.Prop + 1;

    readonly RecordedKeys<Key> keys = new();
    readonly Pose before = new();
    readonly Pose after = new();

    /// <summary>Whether he is left out of the picture, where he would block the view.</summary>
    public bool IsHidden { get; set; }

    public override void Record() => keys.Clear();

    public override void Sample(float time)
    {
        var pose = actor.Drawn;
        ref var key = ref keys.Add(time);
        key.Place = actor.Object.Place;
        key.Root = pose.Root;
        key.PropPlace = pose.PropPlace;
        key.IsSeen = actor.Object.IsAwake;
        for (int bone = 0; bone < Bones; bone++)
            key.Turns[bone] = pose[(Bone)bone];
    }

    public override void PlayBack(float time)
    {
        if (keys.IsEmpty)
            return;
        var place = PoseAt(time, out bool isSeen);
        actor.Draw(before, place, isSeen && !IsHidden);
    }

    public Place[] JointsAt(float time, Bone[] bones)
    {
        if (keys.IsEmpty)
            return [.. bones.Select(_ => actor.Object.Place)];
        var place = PoseAt(time, out _);
        return [.. bones.Select(JointThen)];

        Place JointThen(Bone bone)
        {
            var (turn, joint) = before.Joint(bone);
            return place.Carry(new Place(joint * actor.Object.WorldScale, turn));
        }
    }

    public override void StopPlayBack()
    {
        IsHidden = false;
        if (actor.Body != null)
            actor.Draw(actor.Motion.Pose, actor.Object.Place, actor.Object.IsAwake);
    }

    // The pose is left in "before".
    Place PoseAt(float time, out bool isSeen)
    {
        var (first, second, part) = keys.Find(time);
        Unpack(keys[first], before);
        Unpack(keys[second], after);
        before.BlendHolding(before, after, part); // a simple blend would tear the bat out of his hands in a fast swing
        isSeen = keys[first].IsSeen;
        var (from, to) = (keys[first].Place, keys[second].Place);
        return new(Vector3.Lerp(from.Position, to.Position, part), Quaternion.Slerp(from.Rotation, to.Rotation, part));
    }

    static void Unpack(in Key key, Pose pose)
    {
        pose.Root = key.Root;
        pose.PropPlace = key.PropPlace;
        for (int bone = 0; bone < Bones; bone++)
            pose[(Bone)bone] = key.Turns[bone];
    }

    struct Key
    {
        public Place Place;
        public Vector3 Root;
        public Vector3 PropPlace;
        public BoneTurns Turns;
        public bool IsSeen;
    }

    [InlineArray(Bones)]
    struct BoneTurns
    {
        Quaternion first;
    }
}
