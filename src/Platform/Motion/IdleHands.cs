/*
 * Samples a clip for one hand after the other and yields a text for each stretch in which that
 * hand hovers near the body almost without moving. At each step the clip fills the pose, the rig
 * reads the pose and the bulk reads the rig, in this order, so that all measurements belong to the
 * same moment. Gap and Holds help to decide whether the hand is idle, and Nearest finds the name
 * for the text. The search runs only while its result is enumerated.
 */
using System.Numerics;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Platform.Motion;

/// <summary>Looks through a clip for hands that stand still close to the body but touch nothing, which looks wrong.</summary>
public static class IdleHands
{
    const float StepSeconds = 0.1f;
    /// <summary>
    /// Compared from one sample to the next, so a hand slower than about 0.6 a second is still.
    /// </summary>
    const float MostStillDistance = 0.06f;
    const float LeastIdleSeconds = 0.35f;

    const float TouchingDistance = 0.12f;
    const float BesideDistance = 0.9f;

    const float ThighRadius = 0.85f;
    const float ShinRadius = 0.6f;

    public static IEnumerable<string> Of(Clip clip)
    {
        var (rig, bulk, pose) = (new Rig(), new BodyBulk(), new Pose());
        foreach (var side in (int[])[-1, 1])
        {
            var (since, before, found) = (-1f, Vector3.Zero, "");
            for (var time = 0f; time <= clip.Length; time += StepSeconds)
            {
                clip.PoseAt(time, pose);
                rig.Read(pose);
                bulk.Read(rig);
                var hand = side > 0 ? Bone.RightHand : Bone.LeftHand;
                var skin = new HandRest(side, BodyGirth.BarePalm).Skin(rig.Place(hand), rig.Turn(hand));
                // Seen from the pelvis, a hand that a walking or turning body merely carries along
                // doesn't move.
                var own = Vector3.Transform(skin - rig.Place(Bone.Pelvis), Quaternion.Inverse(rig.Turn(Bone.Pelvis)));
                var gap = Gap(rig, bulk, skin);
                var isIdle =
                    gap is > TouchingDistance and < BesideDistance
                    && clip.Touches(side, time) is null
                    && Vector3.Distance(own, before) < MostStillDistance
                    && !Holds(rig, side, skin);
                before = own;
                if (isIdle)
                {
                    since = since < 0 ? time : since;
                    found = $"{Nearest(rig, side, skin)}, {gap * 100 / Skeleton.Metre:0} cm off";
                }
                // A stretch ends at the first sample that isn't idle, or at the clip's last one,
                // or else it would go unreported. Idle from 0.5 to 0.8 and not at 0.9, it lasts
                // 0.4 seconds and is reported; with one sample less it lasts 0.3 and is dropped.
                if ((!isIdle || time + StepSeconds > clip.Length) && since >= 0)
                {
                    if (time - since >= LeastIdleSeconds)
                        yield return $"{(side > 0 ? "right" : "left")} hand idle from {since:0.0} to {time:0.0} by the {found}";
                    since = -1;
                }
            }
        }
    }

    static float Gap(Rig rig, BodyBulk bulk, Vector3 skin)
    {
        // Depths are positive inside the body, so a hand that is in it gets a negative gap and
        // isn't idle.
        var gap = -MathF.Max(bulk.InTrunk(skin), bulk.InHead(skin, helmeted: false));
        foreach (var thigh in (ReadOnlySpan<Bone>)[Bone.LeftThigh, Bone.RightThigh])
        {
            gap = MathF.Min(gap, Segment.Distance(skin, rig.Place(thigh), rig.Place(thigh + 1)) - ThighRadius);
            gap = MathF.Min(gap, Segment.Distance(skin, rig.Place(thigh + 1), rig.Place(thigh + 2)) - ShinRadius);
        }
        return gap;
    }

    /// <summary>
    /// A hand is also occupied when it is near the handle or the other arm, whose bones are
    /// therefore those of the opposite side.
    /// </summary>
    static bool Holds(Rig rig, int side, Vector3 skin)
    {
        const float held = 1.2f;
        var arm = side > 0 ? Bone.LeftUpperArm : Bone.RightUpperArm;
        var end = rig.Place(Bone.Prop) + Vector3.Transform(-Vector3.UnitY * 3, rig.Turn(Bone.Prop));
        return Segment.Distance(skin, rig.Place(Bone.Prop), end) < held
            || Segment.Distance(skin, rig.Place(arm), rig.Place(arm + 1)) < held
            || Segment.Distance(skin, rig.Place(arm + 1), rig.Place(arm + 3)) < held;
    }

    static string Nearest(Rig rig, int side, Vector3 skin)
    {
        var (least, name) = (float.MaxValue, "");
        foreach (var spot in TouchSpot.All)
        {
            // A spot to be skipped gets the least distance so far, which can't be less than
            // itself.
            var distance =
                spot.IsPartners || spot.Meeting != Meeting.None
                    ? least
                    : Vector3.Distance(TouchPlace.Of(spot, rig, side, spot.Reach).Point, skin);
            if (distance < least)
                (least, name) = (distance, spot.Name);
        }
        return name;
    }
}
