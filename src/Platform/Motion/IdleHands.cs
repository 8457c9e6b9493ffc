using System.Numerics;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Platform.Motion;

/// <summary>Looks through a clip for hands that stand still beside the body as if they lay on it, and touch nothing.</summary>
public static class IdleHands
{
    const float Step = 0.1f;
    const float Still = 0.06f;
    const float Shortest = 0.35f;

    // From the skin of the palm to the cloth.
    const float Touching = 0.12f;
    const float Beside = 0.9f;

    const float Thigh = 0.85f;
    const float Shin = 0.6f;

    /// <summary>Which hand, from when to when, and the place that it is nearest to.</summary>
    public static IEnumerable<string> Of(Clip clip)
    {
        var (rig, bulk, pose) = (new Rig(), new BodyBulk(), new Pose());
        foreach (var side in (int[])[-1, 1])
        {
            var (since, before, found) = (-1f, Vector3.Zero, "");
            for (var time = 0f; time <= clip.Length; time += Step)
            {
                clip.PoseAt(time, pose);
                rig.Read(pose);
                bulk.Read(rig);
                var hand = side > 0 ? Bone.RightHand : Bone.LeftHand;
                var skin = new HandRest(side, BodyGirth.BarePalm).Skin(rig.Place(hand), rig.Turn(hand));
                var own = Vector3.Transform(skin - rig.Place(Bone.Pelvis), Quaternion.Inverse(rig.Turn(Bone.Pelvis)));
                var gap = Gap(rig, bulk, skin);
                var isIdle =
                    gap is > Touching and < Beside
                    && clip.Touches(side, time) is null
                    && Vector3.Distance(own, before) < Still
                    && !Holds(rig, side, skin);
                before = own;
                if (isIdle)
                {
                    since = since < 0 ? time : since;
                    found = $"{Nearest(rig, side, skin)}, {gap * 100 / Skeleton.Metre:0} cm off";
                }
                if ((!isIdle || time + Step > clip.Length) && since >= 0)
                {
                    if (time - since >= Shortest)
                        yield return $"{(side > 0 ? "right" : "left")} hand idle from {since:0.0} to {time:0.0} by the {found}";
                    since = -1;
                }
            }
        }
    }

    static float Gap(Rig rig, BodyBulk bulk, Vector3 skin)
    {
        var gap = -MathF.Max(bulk.InTrunk(skin), bulk.InHead(skin, helmeted: false));
        foreach (var thigh in (ReadOnlySpan<Bone>)[Bone.LeftThigh, Bone.RightThigh])
        {
            gap = MathF.Min(gap, Segment.Distance(skin, rig.Place(thigh), rig.Place(thigh + 1)) - Thigh);
            gap = MathF.Min(gap, Segment.Distance(skin, rig.Place(thigh + 1), rig.Place(thigh + 2)) - Shin);
        }
        return gap;
    }

    // The bat or a cup, or the other arm.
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
