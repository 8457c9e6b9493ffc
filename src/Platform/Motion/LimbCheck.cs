/*
 * Steps through a clip at 60 frames a second and collects where arms, and a bat if one is held,
 * sink into the trunk, the head, the legs or each other. The constructor does the whole search: it
 * decides from the first pose whether there is a bat, then poses the rig and the bulk for each
 * frame and lets the LookAt methods test points on them. They pass their depths to Note, which
 * merges them into one Overlap for each pair of limb and obstacle. Of then drops short brushes of
 * the arms and returns the rest.
 */
using System.Numerics;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Platform.Motion;

/// <summary>Looks through a clip for arms and bats that pass through the body.</summary>
public sealed class LimbCheck
{
    const float StepSeconds = 1 / 60f;
    const float DepthAllowed = 0.2f;
    const float FootHeight = 0.6f;
    const float PadRadius = 0.9f;
    const float ThighRadius = 0.8f;
    const float ForearmRadius = 0.25f;

    // Arms that swing past each other with the bat may brush for so many seconds. Folded arms lie on each other anyway.
    const string OtherArm = "right arm";
    const float BrushSecondsAllowed = 0.1f;

    // Tested points, as distances from the top of the handle. The lower ones lie on the blade.
    static readonly float[] alongBat = [2.8f, 3.6f, 4.4f, 5.2f, 6, 6.8f, 7.6f, 8.4f];

    const float HalfBladeWidth = 0.5f;
    const float HandleLength = 3;
    /// <summary>
    /// Measured from the palm to the middle line of the handle.
    /// </summary>
    const float GraspDistance = 0.5f;

    readonly Dictionary<(string, string), Overlap> found = [];
    readonly Pose pose = new();
    readonly Rig rig = new();
    readonly BodyBulk bulk = new();
    readonly bool holdsBat;
    /// <summary>
    /// Note stamps its overlaps with this, so it must be set before a frame is tested. Being
    /// readonly, it can only be set in the constructor, where the loop therefore has to stay.
    /// </summary>
    readonly float time;

    LimbCheck(Clip clip)
    {
        clip.PoseAt(0, pose);
        // Decided once, at time 0, and kept for the whole clip, even if the hand lets go later.
        holdsBat = HoldsBat();
        for (var frame = 0; frame <= clip.Length / StepSeconds; frame++)
        {
            time = frame * StepSeconds;
            clip.PoseAt(time, pose);
            rig.Read(pose);
            bulk.Read(rig);
            LookAtArm("left", Bone.LeftUpperArm);
            LookAtArm("right", Bone.RightUpperArm);
            if (!holdsBat)
                continue;
            Note("left arm", OtherArm, ArmLine.Of(rig, Bone.LeftUpperArm).Depth(ArmLine.Of(rig, Bone.RightUpperArm)));
            LookAtBat();
        }
    }

    /// <summary>
    /// The time of a brush runs from its first frame to its last, so two short ones far apart count
    /// as one long one and are kept.
    /// </summary>
    public static IReadOnlyCollection<Overlap> Of(Clip clip) =>
        [.. new LimbCheck(clip).found.Values.Where(overlap => overlap.Into != OtherArm || overlap.To - overlap.From > BrushSecondsAllowed)];

    // A person who holds a bat by its handle also wears a helmet and pads. A cup is held elsewhere.
    bool HoldsBat()
    {
        // A prop at the zero point counts as no prop.
        if (pose.PropPlace == default)
            return false;
        rig.Read(pose);
        var palm = rig.Carry(Bone.RightHand, Skeleton.Joint(Bone.RightHand) + ArmPoser.Palm(1));
        var end = pose.PropPlace + Vector3.Transform(-Vector3.UnitY, pose[Bone.Prop]) * HandleLength;
        return Segment.Distance(palm, pose.PropPlace, end) < GraspDistance;
    }

    void LookAtArm(string side, Bone arm)
    {
        var (shoulder, elbow, wrist) = (rig.Place(arm), rig.Place(arm + 1), rig.Place(arm + 2));
        Note($"{side} upper arm", "trunk", bulk.InTrunk(Vector3.Lerp(shoulder, elbow, 0.65f)));
        Note($"{side} elbow", "trunk", bulk.InTrunk(elbow));
        Note($"{side} wrist", "trunk", bulk.InTrunk(wrist));
        foreach (var part in (ReadOnlySpan<float>)[0.25f, 0.5f, 0.75f])
        {
            // The three points share one name, so only the deepest of them shows in the result.
            var point = Vector3.Lerp(elbow, wrist, part);
            Note($"{side} forearm", "trunk", bulk.InTrunk(point));
            Note($"{side} forearm", holdsBat ? "helmet" : "head", bulk.InHead(point, holdsBat));
            if (holdsBat)
                LookAtLegs($"{side} forearm", point, ForearmRadius);
        }
    }

    void LookAtBat()
    {
        var turn = rig.Turn(Bone.Prop);
        foreach (var along in alongBat)
        foreach (var aside in (ReadOnlySpan<float>)[-HalfBladeWidth, 0, HalfBladeWidth])
        {
            var point = rig.Place(Bone.Prop) + Vector3.Transform(new Vector3(aside, -along, 0), turn);
            Note("bat", "trunk", bulk.InTrunk(point));
            Note("bat", "helmet", bulk.InHead(point, helmeted: true));
            LookAtLegs("bat", point);
        }
    }

    void LookAtLegs(string limb, Vector3 point, float girth = 0)
    {
        LookAtLeg(limb, point, girth, "left", Bone.LeftThigh);
        LookAtLeg(limb, point, girth, "right", Bone.RightThigh);
    }

    void LookAtLeg(string limb, Vector3 point, float girth, string side, Bone thigh)
    {
        var (hip, knee, ankle) = (rig.Place(thigh), rig.Place(thigh + 1), rig.Place(thigh + 2));
        Note(limb, $"{side} thigh", girth + ThighRadius - Segment.Distance(point, hip, knee));
        // The pad ends a little above the ankle, so that the foot's height is left out of the
        // test.
        Note(limb, $"{side} pad", girth + PadRadius - Segment.Distance(point, knee, ankle + Vector3.Normalize(knee - ankle) * FootHeight));
    }

    /// <summary>
    /// The first overlap sets From, each later one moves To, and only a deeper one moves Depth and
    /// At. Depths of 0.3 at 1.00, 0.5 at 1.10 and 0.4 at 1.20 give 0.5 at 1.10, from 1.00 to 1.20.
    /// </summary>
    void Note(string limb, string into, float depth)
    {
        if (depth <= DepthAllowed)
            return;
        // Starting from depth 0, a new entry takes over the present depth below, as that is above
        // DepthAllowed.
        var known = found.GetValueOrDefault((limb, into)) ?? new Overlap(limb, into, 0, time, time, time);
        known = known with { To = time };
        found[(limb, into)] = depth > known.Depth ? known with { Depth = depth, At = time } : known;
    }

    public sealed record Overlap(string Limb, string Into, float Depth, float At, float From, float To)
    {
        public override string ToString() => $"{Limb} in {Into} {Depth * 100 / Skeleton.Metre:0} cm at {At:0.00} ({From:0.00}-{To:0.00})";
    }
}
