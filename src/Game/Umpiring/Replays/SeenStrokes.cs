using System.Numerics;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Umpiring.Replays;

/// <summary>How the last strokes were seen. Whoever watches a match sees fifty hits, and no two near each other shall be the same picture.</summary>
sealed class SeenStrokes
{
    const int Remembered = 10;

    // How much the oldest of them still counts.
    const float Oldest = 0.5f;

    // From so many degrees on there is another stand behind him.
    const float OtherStand = 40;

    // So far are his joints from where they were in a picture of another pose.
    const float OtherPose = 5;

    // What pose, background and lens share of a picture.
    const float OfPose = 0.4f;
    const float OfStand = 0.3f;
    const float OfSight = 0.3f;

    readonly List<Look> looks = [];

    public void Add(Look look)
    {
        looks.Add(look);
        if (looks.Count > Remembered)
            looks.RemoveAt(0);
    }

    /// <summary>From 0, it is the last picture again, to 1, nothing of it has been seen.</summary>
    public float NewnessOf(Look look)
    {
        float most = 0;
        for (int i = 0; i < looks.Count; i++)
            most = MathF.Max(most, float.Lerp(1, Oldest, (looks.Count - 1 - i) / (float)Remembered) * look.Sameness(looks[i]));
        return 1 - most;
    }

    /// <summary>What makes one picture differ from another.</summary>
    /// <param name="Yaw">From where he is seen, in degrees.</param>
    /// <param name="Pose">Where in the picture his joints are, against his hips.</param>
    public sealed record Look(StrokeSight Sight, float Yaw, Vector2[] Pose)
    {
        /// <param name="joints">Where they are in the world; the first are his hips.</param>
        public static Look Of(StrokeSight sight, float yaw, Vector3[] joints)
        {
            var right = Vector3.Cross(Turn.Ahead(yaw), Vector3.UnitY);
            return new(sight, yaw, [.. joints.Select(joint => new Vector2(Vector3.Dot(joint - joints[0], right), joint.Y))]);
        }

        public float Sameness(Look other)
        {
            float stand = MathF.Max(1 - MathF.Abs(MathF.IEEERemainder(Yaw - other.Yaw, 360)) / OtherStand, 0);
            float off = Pose.Zip(other.Pose, Vector2.Distance).Average();
            float pose = MathF.Max(1 - off / OtherPose, 0);
            return OfPose * pose + OfStand * stand + OfSight * Sight.Likeness(other.Sight);
        }
    }
}
