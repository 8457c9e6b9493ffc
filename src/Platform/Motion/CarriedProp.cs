using System.Numerics;

namespace Zorvanta.Platform.Motion;

/// <summary>
/// A prop that goes with one hand: its blade sticks out past the thumb, leans towards the fingers, and turns out from the palm. A closed hand
/// holds a handle across, at a slant at most, so the wrist does most of this.
/// </summary>
/// <param name="Hand">How the hand turns for it, against where it would be without.</param>
/// <param name="Prop">How the prop lies, against the hand that hasn't turned yet.</param>
readonly record struct CarriedProp(Quaternion Hand, Quaternion Prop)
{
    // In degrees. The handle leans in the fingers by the first part of all, and the wrist by the next.
    const float Slant = 26;
    const float Wrist = 48;

    /// <summary>How far a hand's fingers lean with what it carries, from 0 to 1.</summary>
    public static float Slanted(int side, ReadOnlySpan<float> carry) =>
        Math.Clamp(carry[0] * side, 0, 1) * Math.Clamp(carry[2] / Slant, 0, 1);

    public static CarriedProp Of(int side, ReadOnlySpan<float> carry)
    {
        var arm = Skeleton.RightArm * new Vector3(side, 1, 1);
        var turned = Quaternion.CreateFromAxisAngle(arm, side * carry[3] * Angles.Degree);
        return new(
            turned * Lean(Math.Clamp(carry[2] - Slant, 0, Wrist)),
            turned * Lean(carry[2]) * Angles.Frame(-Vector3.UnitY, Vector3.UnitZ, Vector3.UnitZ, Vector3.UnitY)
        );

        Quaternion Lean(float degrees) =>
            Quaternion.CreateFromAxisAngle(Vector3.Normalize(Vector3.Cross(arm, Vector3.UnitZ)), -degrees * Angles.Degree);
    }
}
