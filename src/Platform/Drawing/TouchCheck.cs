using System.Numerics;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Platform.Drawing;

/// <summary>Looks through a clip, on a real body, for hands that hover over what they touch or sink into it.</summary>
public sealed class TouchCheck
{
    const float StepSeconds = 0.1f;

    // What lies farther from a hand than this isn't measured.
    const float NearDistance = 2.6f;

    readonly Vector4[] palette = new Vector4[Skeleton.Count * 3];
    readonly Vertex[] vertices;

    TouchCheck(BodyModel body) => vertices = body.Levels[Math.Min(1, body.Levels.Length - 1)].Vertices;

    /// <summary>Tells of every hand that is farther off than allowed, at its worst moment.</summary>
    public static IEnumerable<string> Of(MotionLibrary motions, string clip, BodyModel body, float most = 0.1f)
    {
        var check = new TouchCheck(body);
        var player = new MotionPlayer(motions) { Girth = body.Girth };
        Dictionary<string, (float Gap, string Part, float Time)> worst = [];
        for (var time = 0f; time < motions[clip].Length; time += StepSeconds)
        {
            player.Play(clip, start: time);
            for (var side = -1; side <= 1; side += 2)
            {
                if (Touched(motions[clip].Touches(side, time)) is not { } spot)
                    continue;
                player.Pose.ToPalette(Matrix4x4.Identity, check.palette);
                var (gap, part) = check.Gap(side, spot);
                var what = $"{(side > 0 ? "right" : "left")} hand on {spot.Name}";
                if (MathF.Abs(gap) > MathF.Abs(worst.GetValueOrDefault(what).Gap))
                    worst[what] = (gap, part, time);
            }
        }
        return worst
            .Where(one => MathF.Abs(one.Value.Gap) > most)
            .Select(static one =>
                $"{one.Key} {MathF.Abs(one.Value.Gap) * 100 / Skeleton.Metre:0.0} cm {(one.Value.Gap > 0 ? "off" : "deep")} with {one.Value.Part} at {one.Value.Time:0.0}"
            );
    }

    /// <summary>Tells of fingers that hover over a ball in the right hand, or sink into it.</summary>
    /// <param name="clip">A clip in which the hand holds a ball.</param>
    /// <param name="ball">The middle of the ball, from the joint of the resting hand.</param>
    public static IEnumerable<string> OfBall(
        MotionLibrary motions,
        string clip,
        BodyModel body,
        Vector3 ball,
        float radius,
        float most = 0.05f
    )
    {
        var check = new TouchCheck(body);
        var player = new MotionPlayer(motions) { BallHand = Bone.RightHand };
        player.Play(clip);
        player.Pose.ToPalette(Matrix4x4.Identity, check.palette);
        var middle = check.Carry(Bone.RightHand, new Vector4(Skeleton.Joint(Bone.RightHand) + ball, 1));
        foreach (var tip in (Bone[])[Bone.RightIndexTip, Bone.RightFingersTip, Bone.RightThumbTip])
        {
            var skin = check
                .vertices.Where(vertex => (Bone)vertex.Bones.R == tip)
                .Select(vertex => check.Carry(vertex, vertex.Position, 1));
            var gap = skin.Min(place => Vector3.Distance(place, middle)) - radius;
            if (MathF.Abs(gap) > most)
                yield return $"{tip} {MathF.Abs(gap) * 100 / Skeleton.Metre:0.0} cm {(gap > 0 ? "off" : "deep in")} the ball";
        }
    }

    // A hand that is still on its way touches nothing.
    static TouchSpot? Touched(float[]? shares)
    {
        var spot = shares is null ? -1 : Array.FindIndex(shares, static share => share > 0.999f);
        return spot >= 0 && TouchSpot.All[spot] is { IsPartners: false, Meeting: Meeting.None } ? TouchSpot.All[spot] : null;
    }

    // The least distance between hand and body. Below 0, it is how deep the hand is in the body.
    (float Gap, string Part) Gap(int side, TouchSpot spot)
    {
        var arm = side > 0 ? Bone.RightUpperArm : Bone.LeftUpperArm;
        var (palm, body) = (new List<(Vector3 Place, string Part)>(), new List<(Vector3 Place, Vector3 Out)>());
        foreach (var vertex in vertices)
            if ((Bone)vertex.Bones.R is var bone && IsOfHand(bone, arm))
                palm.Add((Carry(vertex, vertex.Position, 1), $"{bone}"));
        var inside = Carry(side > 0 ? spot.Bone : Skeleton.Mirror(spot.Bone), new Vector4(spot.Inside * new Vector3(side, 1, 1), 1));
        var middle = palm.Aggregate(Vector3.Zero, static (sum, skin) => sum + skin.Place) / palm.Count;
        foreach (var vertex in vertices)
        {
            if (IsOfArm((Bone)vertex.Bones.R, arm) || Vector3.Distance(Carry(vertex, vertex.Position, 1), middle) > NearDistance)
                continue;
            var cloth = (Place: Carry(vertex, vertex.Position, 1), Out: Vector3.Normalize(Carry(vertex, vertex.Normal, 0)));
            if (Vector3.Dot(cloth.Out, cloth.Place - inside) > 0) // the inside of the cloth doesn't count
                body.Add(cloth);
        }
        if (body.Count == 0)
            return (NearDistance, "all of it");
        return palm.Select(skin =>
            {
                var nearest = body.MinBy(cloth => Vector3.DistanceSquared(cloth.Place, skin.Place));
                var off = skin.Place - nearest.Place;

                // The edge of a hem looks down. What lies beside it isn't in it.
                return (MathF.Max(Vector3.Dot(off, nearest.Out), Vector3.Dot(off, Vector3.Normalize(nearest.Place - inside))), skin.Part);
            })
            .Min();
    }

    static bool IsOfArm(Bone bone, Bone arm) =>
        bone == arm
        || bone == arm + 1
        || IsOfHand(bone, arm)
        || bone
            is Bone.LeftElbow
                or Bone.RightElbow
                or Bone.LeftSleeve
                or Bone.RightSleeve
                or Bone.LeftShoulder
                or Bone.RightShoulder
                or Bone.LeftWrist
                or Bone.RightWrist
                or (>= Bone.LeftShoulderStart and <= Bone.LeftElbowEnd)
                or (>= Bone.RightShoulderStart and <= Bone.RightElbowEnd);

    static bool IsOfHand(Bone bone, Bone arm) =>
        (bone > arm + 1 && bone <= arm + 7)
        || (
            arm == Bone.RightUpperArm
                ? bone is >= Bone.RightLittle and <= Bone.RightThumbTip
                : bone is >= Bone.LeftLittle and <= Bone.LeftThumbTip
        );

    /// <param name="isPoint">1 for a point, and 0 for a direction, which is only turned.</param>
    Vector3 Carry(in Vertex vertex, Vector3 rest, float isPoint)
    {
        var point = new Vector4(rest, isPoint);
        var sum = Vector3.Zero;
        foreach (
            var (bone, weight) in (ReadOnlySpan<(byte, byte)>)
                [
                    (vertex.Bones.R, vertex.Weights.R),
                    (vertex.Bones.G, vertex.Weights.G),
                    (vertex.Bones.B, vertex.Weights.B),
                    (vertex.Bones.A, vertex.Weights.A),
                ]
        )
            sum += Carry((Bone)bone, point) * (weight / 255f);
        return sum;
    }

    Vector3 Carry(Bone bone, Vector4 rest)
    {
        var row = (int)bone * 3;
        return new Vector3(Vector4.Dot(palette[row], rest), Vector4.Dot(palette[row + 1], rest), Vector4.Dot(palette[row + 2], rest));
    }
}
