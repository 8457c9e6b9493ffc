using System.Numerics;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Platform.Motion;

/// <summary>Holds the hands out towards what the body watches, until the next clip needs them.</summary>
sealed class ReachingHands
{
    const float OutSeconds = 0.35f;
    const float BackSeconds = 0.12f;

    const float TurnsASecond = 9;

    // The hands are held below the line of sight by this part of the distance, so that they don't hide the face.
    const float BelowSight = 0.25f;

    readonly Rig rig = new();
    Quaternion turn = Quaternion.Identity;
    float mostDegrees;
    float strength;

    public bool IsBusy => strength > 0;

    public void Step(float degrees, float seconds)
    {
        if (degrees > 0)
            mostDegrees = degrees;
        strength = Math.Clamp(strength + (degrees > 0 ? seconds / OutSeconds : -seconds / BackSeconds), 0, 1);
    }

    /// <param name="target">What the hands reach for, in the body's space.</param>
    public void Apply(Pose pose, Vector3? target, float seconds)
    {
        rig.Read(pose);
        var chest = (rig.Place(Bone.LeftUpperArm) + rig.Place(Bone.RightUpperArm)) / 2;
        if (target is { } seen)
            Follow((rig.Place(Bone.LeftHand) + rig.Place(Bone.RightHand)) / 2 - chest, seen - chest, seconds);
        var part = SoftStep.Between(0, 1, strength);
        var now = Quaternion.Slerp(Quaternion.Identity, turn, part);
        Reach(Limb.LeftArm, Bone.LeftHand);
        Reach(Limb.RightArm, Bone.RightHand);

        void Reach(Limb arm, Bone hand)
        {
            var place = chest + Vector3.Transform(rig.Place(hand) - chest, now);
            arm.Reach(rig, place, Vector3.Transform(arm.HingeDirection(rig), now));
            rig.Turn(hand) = now * rig.Turn(hand);
            rig.Write(pose, hand - 2, hand);
        }
    }

    void Follow(Vector3 hands, Vector3 direction, float seconds)
    {
        direction = Vector3.Normalize(Vector3.Normalize(direction) - Vector3.UnitY * BelowSight);
        var wanted = Angles.Swing(Vector3.Normalize(hands), direction);
        var angle = 2 * MathF.Acos(MathF.Min(MathF.Abs(wanted.W), 1)) / Angles.RadiansPerDegree;
        wanted = Quaternion.Slerp(Quaternion.Identity, wanted, MathF.Min(1, mostDegrees / MathF.Max(angle, 1e-3f)));
        var part = strength > 0.01f ? 1 - MathF.Exp(-TurnsASecond * seconds) : 1;
        turn = Quaternion.Slerp(turn, wanted, part);
    }
}
