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

    // How far they leave their place in the clip, in degrees.
    const float Farthest = 75;

    // They are held under the line of sight by this part of the distance.
    const float Under = 0.25f;

    // Hands that go up go apart too, between these two heights of the ball, so that the face stays free. Heights are parts of the distance.
    const float Low = 0.1f;
    const float High = 0.6f;
    const float Apart = 1.3f;

    readonly Rig rig = new();
    Quaternion turn = Quaternion.Identity;
    float strength;
    float raised;

    public bool Busy => strength > 0;

    /// <summary>Lets time pass.</summary>
    /// <param name="isWanted">Whether the clip has its hands out for something that can be seen.</param>
    public void Step(bool isWanted, float seconds) => strength = Math.Clamp(strength + (isWanted ? seconds / Out : -seconds / Back), 0, 1);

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
        Reach(Limb.LeftArm, Bone.LeftHand, -1);
        Reach(Limb.RightArm, Bone.RightHand, 1);

        void Reach(Limb arm, Bone hand, int side)
        {
            var aside = Vector3.Transform(Vector3.UnitX, rig.Turn(Bone.Chest)) * (side * Apart * raised * part);
            var place = chest + Vector3.Transform(rig.Place(hand) - chest, now) + aside;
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
        if (angle > Farthest)
            wanted = Quaternion.Slerp(Quaternion.Identity, wanted, Farthest / angle);
        var part = strength > 0.01f ? 1 - MathF.Exp(-Quickness * seconds) : 1;
        turn = Quaternion.Slerp(turn, wanted, part);
        raised = float.Lerp(raised, Angles.Smooth(Low, High, way.Y), part);
    }
}
