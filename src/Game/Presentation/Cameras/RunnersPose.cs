using System.Numerics;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>What one sees of a runner from close, now and in the moments that his motion still has before it.</summary>
sealed class RunnersPose
{
    // Seconds ahead. All count alike: who is home comes round within them, and is best seen from where his face is halfway.
    static readonly float[] moments = [0.02f, 0.17f, 0.32f, 0.47f, 0.62f];

    // Degrees at which a face and a chest begin to turn away, and from there until nothing is left of them.
    const float FaceTurned = 48;
    const float ChestTurned = 62;
    const float ToBack = 45;

    // He has eyes for his partner or the ball, and not for us.
    const float Stares = 18;

    // The middle of a face lies so far above the joint of the head, and before it. Nearer to it in the picture, a bat or a wrist hides it.
    const float Up = 1.1f;
    const float Before = 0.9f;
    const float Clear = 2.6f;
    const float ClearOfFist = 3.6f;

    // What each fault costs.
    const float ForFace = 16;
    const float ForStare = 0.5f;
    const float ForChest = 8;
    const float ForHidden = 7;

    readonly (Vector3 Face, Vector3 Chest, Vector3 Middle, Vector3 Grip, Vector3 Tip, Vector3 Fist)[] poses = new (
        Vector3,
        Vector3,
        Vector3,
        Vector3,
        Vector3,
        Vector3
    )[moments.Length];
    readonly Pose pose = new();

    /// <summary>Sees what he is about to do.</summary>
    public void Foresee(Batsman man)
    {
        var (body, turn) = (man.Body, man.Object.Rotation);
        var clip = body.Library[body.Motion.Current];
        for (int i = 0; i < moments.Length; i++)
        {
            float time = body.Motion.Time + moments[i] * body.Motion.Speed;
            clip.PoseAt(clip.Loop ? time % clip.Length : MathF.Min(time, clip.Length), pose);
            if (man.IsLeftHand)
                pose.Mirror();
            var head = pose.Joint(Bone.Head);
            var face = Vector3.Transform(Vector3.UnitZ, head.Turn);
            poses[i] = (
                InWorld(face) with
                {
                    Y = 0,
                },
                InWorld(Vector3.Transform(Vector3.UnitZ, pose.Joint(Bone.Chest).Turn)) with
                {
                    Y = 0,
                },
                InWorld(head.Place + Up * Vector3.UnitY + Before * face),
                InWorld(Vector3.Transform(default, pose.Carry(Bone.Prop))),
                InWorld(Vector3.Transform(BatsmanBody.BatToe, pose.Carry(Bone.Prop))),
                InWorld(pose.Joint(man.IsLeftHand ? Bone.RightHand : Bone.LeftHand).Place)
            );
        }

        Vector3 InWorld(Vector3 own) => Vector3.Transform(own, turn);
    }

    /// <summary>What speaks against the view from there.</summary>
    /// <param name="way">From him to the camera.</param>
    /// <param name="count">How many of the moments are asked for.</param>
    public float FaultFrom(Vector3 way, int count = int.MaxValue)
    {
        float fault = 0;
        for (int i = 0; i < Math.Min(count, poses.Length); i++)
            fault += FaultOf(i, way);
        return fault;
    }

    float FaultOf(int moment, Vector3 way)
    {
        var (face, chest, middle, grip, tip, fist) = poses[moment];
        var right = Sight.RightOf(way);
        var bat = Flat(tip) - Flat(grip);
        float along = Math.Clamp(-Vector2.Dot(Flat(grip), bat) / MathF.Max(bat.LengthSquared(), 0.01f), 0, 1);
        return ForFace * Sight.TurnedAway(face, way, FaceTurned, ToBack)
            + ForStare * MathF.Max(1 - MathF.Abs(Turn.Between(face, way)) / Stares, 0)
            + ForChest * Sight.TurnedAway(chest, way, ChestTurned, ToBack)
            + ForHidden * (Hidden((Flat(grip) + along * bat).Length(), Clear) + Hidden(Flat(fist).Length(), ClearOfFist));

        Vector2 Flat(Vector3 place) => new(Vector3.Dot(place - middle, right), place.Y - middle.Y);
        static float Hidden(float away, float clear) => MathF.Max(1 - away / clear, 0);
    }
}
