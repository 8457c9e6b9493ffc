using System.Numerics;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Art.Bodies.Anatomy;

/// <summary>A right arm in all the directions that it can reach, spread as evenly as possible.</summary>
static class ArmSwings
{
    const int Directions = 60;

    public static IEnumerable<Pose> All() =>
        Enumerable.Range(0, Directions).Select(i => EvenDirections.Of(i, Directions)).Where(IsReached).Select(Pointing);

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
