using System.Numerics;

namespace Zorvanta.Platform.Motion;

/// <summary>An arm as two straight lines with flesh round them, to tell whether it is in the way of the other arm.</summary>
readonly record struct ArmLine(Vector3 Shoulder, Vector3 Elbow, Vector3 Wrist)
{
    // The ends of the arms aren't compared, because arms may meet at the shoulders and on a handle.
    const float UpperArmStart = 0.4f;
    const float ForearmEnd = 0.7f;

    const float Radius = 0.42f;
    const float DepthOfStrainOne = 0.15f;

    (Vector3 From, Vector3 To) UpperArm => (Vector3.Lerp(Shoulder, Elbow, UpperArmStart), Elbow);
    (Vector3 From, Vector3 To) Forearm => (Elbow, Vector3.Lerp(Elbow, Wrist, ForearmEnd));

    public static ArmLine Of(Rig rig, Bone upperArm) => new(rig.Place(upperArm), rig.Place(upperArm + 1), rig.Place(upperArm + 2));

    public float Depth(in ArmLine other) =>
        2 * Radius
        - MathF.Min(
            MathF.Min(ShortestDistance(UpperArm, other.UpperArm), ShortestDistance(UpperArm, other.Forearm)),
            MathF.Min(ShortestDistance(Forearm, other.UpperArm), ShortestDistance(Forearm, other.Forearm))
        );

    public float Strain(in ArmLine other) => Depth(other) is > 0 and var depth ? depth * depth / (DepthOfStrainOne * DepthOfStrainOne) : 0;

    static float ShortestDistance((Vector3 From, Vector3 To) one, (Vector3 From, Vector3 To) other)
    {
        var (line, otherLine, apart) = (one.To - one.From, other.To - other.From, one.From - other.From);
        var (length, otherLength, alike) = (line.LengthSquared(), otherLine.LengthSquared(), Vector3.Dot(line, otherLine));
        var (ahead, otherAhead) = (Vector3.Dot(line, apart), Vector3.Dot(otherLine, apart));
        var askew = length * otherLength - alike * alike;
        var along = askew > 1e-5f ? Math.Clamp((alike * otherAhead - ahead * otherLength) / askew, 0, 1) : 0;
        var otherAlong = Math.Clamp((alike * along + otherAhead) / otherLength, 0, 1);
        along = Math.Clamp((alike * otherAlong - ahead) / length, 0, 1);
        return (apart + line * along - otherLine * otherAlong).Length();
    }
}
