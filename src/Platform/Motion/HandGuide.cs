/*
 * Shifts the hands by the gap between where the clip has the ball and where it will come. Meet
 * measures that gap once and picks the hands; Apply blends it in and out around that moment. Meet
 * must run first, because Apply reads the clip it stores.
 */
using System.Numerics;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Platform.Motion;

/// <summary>Bends a clip's arms a little, so that the hands are where the ball is when it comes.</summary>
sealed class HandGuide
{
    const float SecondsBefore = 0.35f;
    const float SecondsAfter = 0.3f;
    const float MostShift = 5;
    const float HandAtBallDistance = 2.5f;

    readonly Pose then = new();
    Clip? clip;
    float moment;
    Vector3 shift;
    bool left;
    bool right;

    /// <param name="point">Where the hands shall be, as seen from the clip's start.</param>
    public void Meet(Clip clip, ClipEvent at, Vector3 point)
    {
        this.clip = clip;
        moment = at.Time;
        shift = point - at.Place;
        if (shift.Length() > MostShift)
            shift *= MostShift / shift.Length();
        clip.PoseAt(at.Time, then);
        var body = clip.BodyAt(at.Time);
        left = IsThere(-1);
        // With neither hand near the ball, the right one is guided alone.
        right = IsThere(1) || !left;

        bool IsThere(int side)
        {
            var (turn, wrist) = then.Joint(side > 0 ? Bone.RightHand : Bone.LeftHand);
            return Vector3.Distance(body.Carry(wrist + Vector3.Transform(ArmPoser.Palm(side), turn)), at.Place) < HandAtBallDistance;
        }
    }

    public bool IsBusy(Clip playing, float time) => clip == playing && time > moment - SecondsBefore && time < moment + SecondsAfter;

    public void Apply(Rig rig, Pose shown, float time)
    {
        // Full from the moment until 0.05 seconds after it, and zero at both ends of the span that
        // IsBusy covers, so the arms don't jump.
        var strength =
            SoftStep.Between(moment - SecondsBefore, moment, time) * SoftStep.Between(moment + SecondsAfter, moment + 0.05f, time);
        // The shift is kept in the axes of the clip's start, so the body's present turn is taken
        // out for the rig.
        var move = Vector3.Transform(shift, Quaternion.Inverse(clip!.BodyAt(time).Turn)) * strength;
        if (left)
            Guide(Limb.LeftArm, Bone.LeftHand);
        if (right)
            Guide(Limb.RightArm, Bone.RightHand);

        void Guide(Limb arm, Bone hand)
        {
            arm.Reach(rig, rig.Place(hand) + move, arm.HingeDirection(rig));
            rig.Write(shown, hand - 2, hand);
        }
    }
}
