using System.Numerics;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Art.Bodies.Anatomy;

/// <summary>A right arm in all the directions that it can reach, spread as evenly as possible.</summary>
static class ArmSwings
{
    const int Directions = 60;

    static readonly float golden = MathF.PI * (3 - MathF.Sqrt(5));

    public static IEnumerable<Pose> All()
    {
        for (var i = 0; i < Directions; i++)
        {
            var height = 1 - (2 * i + 1f) / Directions;
            var (sin, cos) = MathF.SinCos(i * golden);
            var way = new Vector3(sin, 0, cos) * MathF.Sqrt(1 - height * height) + new Vector3(0, height, 0);
            if (IsReached(way))
                yield return Pointing(way);
        }
    }

    // An arm can't reach through the trunk and the head, nor far behind the back.
    static bool IsReached(Vector3 way) => way is { Z: > -0.8f, X: > -0.62f, Y: < 0.97f } && (way.X > 0 || way.Z > 0.25f);

    static Pose Pointing(Vector3 way)
    {
        var pose = new Pose();
        var shoulder = ShoulderLift.Of(1, way);
        var swing = Quaternion.Normalize(new(Vector3.Cross(Skeleton.RightArm, way), 1 + Vector3.Dot(Skeleton.RightArm, way)));
        pose[Bone.RightClavicle] = shoulder;
        pose[Bone.RightUpperArm] = Quaternion.Inverse(shoulder) * swing;
        return pose;
    }
}
