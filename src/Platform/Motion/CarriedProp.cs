using System.Numerics;

namespace Zorvanta.Platform.Motion;

/// <summary>
/// A prop that goes with one hand. A closed hand can hold a handle only at a slight slant, so the wrist does most of its lean.
/// </summary>
/// <param name="Hand">How the hand turns for it, against where it would be without.</param>
/// <param name="Prop">How the prop lies, against the hand that hasn't turned yet.</param>
readonly record struct CarriedProp(Quaternion Hand, Quaternion Prop)
{
    const float MostSlantDegrees = 26;
    const float MostWristDegrees = 48;

    /// <summary>How much a handle lies across the fingers of this hand, from 0 to 1.</summary>
    public static float Slanted(int side, CarryGoal carry) =>
        Math.Clamp(carry.Hand * side, 0, 1) * Math.Clamp(carry.LeanDegrees / MostSlantDegrees, 0, 1);

    public static CarriedProp Of(int side, CarryGoal carry)
    {
        var arm = Skeleton.RightArm * new Vector3(side, 1, 1);
        var turned = Quaternion.CreateFromAxisAngle(arm, side * carry.RollDegrees * Angles.RadiansPerDegree);
        return new(
            turned * Lean(Math.Clamp(carry.LeanDegrees - MostSlantDegrees, 0, MostWristDegrees)),
            turned * Lean(carry.LeanDegrees) * Angles.Frame(-Vector3.UnitY, Vector3.UnitZ, Vector3.UnitZ, Vector3.UnitY)
        );

        Quaternion Lean(float degrees) =>
            Quaternion.CreateFromAxisAngle(Vector3.Normalize(Vector3.Cross(arm, Vector3.UnitZ)), -degrees * Angles.RadiansPerDegree);
    }
}
