using System.Numerics;
using System.Runtime.CompilerServices;
using Zorvanta.Game.Art;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Umpiring.Replays;

/// <summary>Records a person bone by bone, with his bat, so that a replay also shows how he was fitted to the ball.</summary>
sealed class PersonRecorder(Actor actor) : ObjectRecorder
{
    // The bones after the prop follow from the others.
    const int Bones = (int)Bone.Prop + 1;

    readonly RecordedKeys<Key> keys = new();

    // The pose that was last looked up, and the recorded one after it.
    readonly Pose pose = new();
    readonly Pose nextPose = new();

    /// <summary>Whether he is left out of the picture, where he would block the view.</summary>
    public bool IsHidden { get; set; }

    public override void Record() => keys.Clear();

    public override void Sample(float time)
    {
        var drawn = actor.DrawnPose;
        ref var key = ref keys.Add(time);
        key.Place = actor.Object.Place;
        key.Root = drawn.Root;
        key.PropPlace = drawn.PropPlace;
        key.IsSeen = actor.Object.IsAwake;
        for (int bone = 0; bone < Bones; bone++)
            key.Turns[bone] = drawn[(Bone)bone];
    }

    public override void PlayBack(float time)
    {
        if (keys.IsEmpty)
            return;
        var place = LookUpPose(time, out bool isSeen);
        actor.Draw(pose, place, isSeen && !IsHidden);
    }

    public Place[] JointsAt(float time, Bone[] bones)
    {
        if (keys.IsEmpty)
            return [.. bones.Select(_ => actor.Object.Place)];
        var place = LookUpPose(time, out _);
        return [.. bones.Select(JointThen)];

        Place JointThen(Bone bone)
        {
            var (turn, joint) = pose.Joint(bone);
            return place.Carry(new Place(joint * actor.Object.WorldScale, turn));
        }
    }

    public override void StopPlayBack()
    {
        IsHidden = false;
        if (actor.Body != null)
            actor.Draw(actor.Motion.Pose, actor.Object.Place, actor.Object.IsAwake);
    }

    // Puts the pose at that time into the field, and returns where he was.
    Place LookUpPose(float time, out bool isSeen)
    {
        var (first, second, part) = keys.Find(time);
        Unpack(keys[first], pose);
        Unpack(keys[second], nextPose);
        pose.BlendHolding(pose, nextPose, part); // a simple blend would tear the bat out of his hands in a fast swing
        isSeen = keys[first].IsSeen;
        var (from, to) = (keys[first].Place, keys[second].Place);
        return new(Vector3.Lerp(from.Position, to.Position, part), Quaternion.Slerp(from.Rotation, to.Rotation, part));
    }

    static void Unpack(in Key key, Pose into)
    {
        into.Root = key.Root;
        into.PropPlace = key.PropPlace;
        for (int bone = 0; bone < Bones; bone++)
            into[(Bone)bone] = key.Turns[bone];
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
