using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.BallPlay.Batting;

/// <summary>How far a batsman who meets the ball in this pose could move up or down, in units.</summary>
/// <param name="ToRise">How far he could straighten his legs and stand on his toes.</param>
/// <param name="ToSink">How far he could sink before a knee touches the ground.</param>
/// <param name="ToFace">How far his hands could rise before they hide his chin.</param>
readonly record struct BodyRoom(float ToRise, float ToSink, float ToFace)
{
    // From the joint of the jaw down to the collar, and the width of a glove more.
    const float CollarBelowJaw = 3.75f;

    const float RaisedToesHeight = 0.8f;
    const float KneelingKneeHeight = 1;

    public static BodyRoom Of(Pose pose) =>
        new(
            MathF.Min(LimbShift.RoomToRise(pose, Bone.LeftThigh), LimbShift.RoomToRise(pose, Bone.RightThigh))
                + MathF.Min(OnToes(pose, Bone.LeftFoot), OnToes(pose, Bone.RightFoot)),
            MathF.Min(UnderKnee(pose, Bone.LeftShin), UnderKnee(pose, Bone.RightShin)),
            HeightOf(pose, Bone.Jaw) - CollarBelowJaw - MathF.Max(HeightOf(pose, Bone.LeftHand), HeightOf(pose, Bone.RightHand))
        );

    // A foot that is in the air anyway rises with the body.
    static float OnToes(Pose pose, Bone foot) =>
        HeightOf(pose, foot + 1) > RaisedToesHeight ? float.MaxValue : LimbShift.RoomOnToes(pose, foot);

    static float UnderKnee(Pose pose, Bone shin) => MathF.Max(0, HeightOf(pose, shin) - KneelingKneeHeight);

    static float HeightOf(Pose pose, Bone bone) => pose.Joint(bone).Place.Y;
}
