using System.Numerics;

namespace Zorvanta.Platform.Motion;

/// <summary>
/// Holds the hands of a clip out towards what the body watches: up for a high ball, down for one along the ground. The next clip finds them
/// where its script has them, before it takes hold of anything.
/// </summary>
sealed class ReachingHands
{
    // Seconds until the hands are out, and until they are back.
    const float Out = 0.35f;
    const float Back = 0.12f;

    // How fast they follow.
    const float Quickness = 9;

    // The face stays free: they are held under the line of sight by this part of the distance.
    const float Under = 0.25f;

    readonly Rig rig = new();
    Quaternion turn = Quaternion.Identity;
    float farthest;
    float strength;

    public bool Busy => strength > 0;

    /// <summary>Lets time pass.</summary>
    /// <param name="degrees">How far the hands may leave their place in the clip; 0 calls them back.</param>
    public void Step(float degrees, float seconds)
    {
        if (degrees > 0)
            farthest = degrees;
        strength = Math.Clamp(strength + (degrees > 0 ? seconds / Out : -seconds / Back), 0, 1);
    }

    /// <param name="pose">As the clip has it.</param>
    /// <param name="target">What the hands are for, in the body's space; none leaves them where they are.</param>
    public void Apply(Pose pose, Vector3? target, float seconds)
    {
        rig.Read(pose);
        var chest = (rig.Place(Bone.LeftUpperArm) + rig.Place(Bone.RightUpperArm)) / 2;
        if (target is { } seen)
            Follow((rig.Place(Bone.LeftHand) + rig.Place(Bone.RightHand)) / 2 - chest, seen - chest, seconds);
        var part = Angles.Smooth(0, 1, strength);
        var now = Quaternion.Slerp(Quaternion.Identity, turn, part);
        Reach(Limb.LeftArm, Bone.LeftHand);
        Reach(Limb.RightArm, Bone.RightHand);

        void Reach(Limb arm, Bone hand)
        {
            var place = chest + Vector3.Transform(rig.Place(hand) - chest, now);
            arm.Reach(rig, place, Vector3.Transform(arm.HingeWay(rig), now));
            rig.Turn(hand) = now * rig.Turn(hand);
            rig.Write(pose, hand - 2, hand);
        }
    }

    void Follow(Vector3 hands, Vector3 way, float seconds)
    {
        way = Vector3.Normalize(Vector3.Normalize(way) - Vector3.UnitY * Under);
        var wanted = Angles.Swing(Vector3.Normalize(hands), way);
        var angle = 2 * MathF.Acos(MathF.Min(MathF.Abs(wanted.W), 1)) / Angles.Degree;
        wanted = Quaternion.Slerp(Quaternion.Identity, wanted, MathF.Min(1, farthest / MathF.Max(angle, 1e-3f)));
        var part = strength > 0.01f ? 1 - MathF.Exp(-Quickness * seconds) : 1;
        turn = Quaternion.Slerp(turn, wanted, part);
    }
}
