using System.Numerics;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Umpiring.Replays;

/// <summary>Finds the side from which somebody is seen best: with face and chest, and with neither hands nor bat before his face.</summary>
sealed class BestSide
{
    // Degrees between the sides that are tried.
    const int Step = 10;

    // A face and a chest are as good a little from the side as from straight ahead.
    const float FullFace = 0.85f;
    const float FullChest = 0.7f;

    // What counts how much, against a face.
    const float Chest = 0.7f;
    const float BallsWay = 0.3f;
    const float Hidden = 1.3f;
    const float Known = 0.4f;
    const float BallHidden = 0.7f;

    // A stand close behind him is worse than one beyond the field, with the sky above it.
    const float Depth = 0.6f;
    const float Deep = 500;

    // What is so near to the line from the camera to the face hides it.
    const float Wide = 4.2f;

    // The camera's last side is known, and so is all that lies within so many degrees of it.
    const float Alike = 45;

    static readonly Vector3 eyes = new(0, 1.2f, 0);
    static readonly Vector3 middleOfBlade = new(0, -5, 0);

    // Joints in the middle of what can hide a ball.
    static readonly Bone[] bulky = [Bone.Pelvis, Bone.Chest, Bone.LeftThigh, Bone.RightThigh, Bone.LeftShin, Bone.RightShin];

    readonly List<Look> looks = [];

    /// <summary>The way that the ball takes; the camera would rather have it come near.</summary>
    public Vector3 BallsWayOut { get; init; }

    /// <summary>Where he is.</summary>
    public required Vector3 Place { get; init; }

    /// <summary>A side from which he has just been seen.</summary>
    public float? LastSide { get; init; }

    /// <summary>Notes how he stands at one time.</summary>
    /// <param name="ball">Where the ball is, if it should be seen then.</param>
    public void Add(PersonRecorder person, float time, Vector3? ball)
    {
        var head = person.JointAt(Bone.Head, time);
        looks.Add(
            new(
                head.Carry(eyes),
                head.Forward,
                person.JointAt(Bone.Chest, time).Forward,
                person.JointAt(Bone.LeftHand, time).Position,
                person.JointAt(Bone.RightHand, time).Position,
                person.JointAt(Bone.Prop, time).Carry(middleOfBlade),
                ball,
                ball == null ? [] : [.. bulky.Select(bone => person.JointAt(bone, time).Position)]
            )
        );
    }

    /// <summary>The best side for a part of the times, in degrees as seen from him.</summary>
    /// <param name="near">The side that it has to be near, and by how many degrees.</param>
    public float Find(Range times, float away, float height, (float Yaw, float Reach)? near = null)
    {
        var seen = looks[times];
        var (best, most) = (0f, float.MinValue);
        for (int yaw = 0; yaw < 360; yaw += Step)
        {
            if (near is { } from && MathF.Abs(Between(from.Yaw, yaw)) > from.Reach)
                continue;
            var way = Way(yaw);
            float worth =
                BallsWay * Vector3.Dot(way, BallsWayOut)
                + Depth * MathF.Min(Boundary.DistanceFrom(Boundary.Within(Place, margin: 1), yaw + 180) / Deep, 1);
            if (LastSide is { } last && MathF.Abs(Between(last, yaw)) < Alike)
                worth -= Known;
            foreach (var look in seen)
                worth += look.From((look.Face + away * way) with { Y = height }) / seen.Count;
            if (worth > most)
                (best, most) = (yaw, worth);
        }
        return best;
    }

    public static Vector3 Way(float yaw) => Vector3.Transform(Vector3.UnitZ, Turn.Yaw(yaw));

    public static float Between(float from, float to) => Turn.Between(Way(from), Way(to));

    // 1 for what is right before a point as seen along a way, 0 for what leaves it free.
    static float Hides(Vector3 thing, Vector3 point, Vector3 way)
    {
        float before = Vector3.Dot(thing - point, way);
        return before < 0 ? 0 : MathF.Max(1 - Vector3.Distance(thing, point + before * way) / Wide, 0);
    }

    readonly record struct Look(
        Vector3 Face,
        Vector3 FaceWay,
        Vector3 ChestWay,
        Vector3 LeftHand,
        Vector3 RightHand,
        Vector3 Blade,
        Vector3? Ball,
        Vector3[] Body
    )
    {
        public float From(Vector3 eye)
        {
            var way = Vector3.Normalize(eye - Face);
            float hidden = MathF.Max(MathF.Max(Hides(LeftHand, Face, way), Hides(RightHand, Face, way)), Hides(Blade, Face, way));
            return MathF.Min(Vector3.Dot(FaceWay, way), FullFace)
                + Chest * MathF.Min(Vector3.Dot(ChestWay, way), FullChest)
                - Hidden * hidden
                - BallHidden * HiddenBall(eye);
        }

        float HiddenBall(Vector3 eye)
        {
            float hidden = 0;
            if (Ball is { } ball)
                foreach (var part in Body)
                    hidden = MathF.Max(hidden, Hides(part, ball, Vector3.Normalize(eye - ball)));
            return hidden;
        }
    }
}
