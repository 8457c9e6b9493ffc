/*
 * To works out, from the pose at contact, one rotation that raises the meeting spot by the wanted
 * height, and Apply then adds any share of it to a pose, moving trunk, bat and arms together.
 */
using System.Numerics;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.BallPlay.Batting;

/// <summary>Turns the blade up to a ball that comes higher than the stroke's motion has it.</summary>
/// <param name="Angle">In radians.</param>
/// <param name="Raised">How far the spot moves that meets the ball.</param>
readonly record struct BladeLift(Vector3 Axis, float Angle, Vector3 Raised)
{
    const float MostAngle = 36 * MathF.PI / 180;

    public static BladeLift To(Pose contact, Vector3 spot, float height)
    {
        var blade = Vector3.Transform(spot, contact[Bone.Prop]);
        var axis = Vector3.Cross(blade, Vector3.UnitY);
        // With nothing to raise, or a blade so near the vertical that it gives no axis, the result
        // is a zero lift, which Apply skips.
        if (height <= 0 || axis.LengthSquared() < 1e-4f)
            return default;
        float length = blade.Length();
        float slope = MathF.Asin(blade.Y / length);
        // For a blade 5 long whose spot is 4 below the handle, a height of 1 means going from
        // about -53 to -37 degrees, a turn of 16. A height of 3 would need about 42 and is cut to
        // 36, so Raised then falls short of it.
        float angle = Math.Clamp(MathF.Asin(Math.Clamp((blade.Y + height) / length, -1, 1)) - slope, 0, MostAngle);
        axis = Vector3.Normalize(axis);
        return new(axis, angle, Vector3.Transform(blade, Quaternion.CreateFromAxisAngle(axis, angle)) - blade);
    }

    public void Apply(Pose pose, float part)
    {
        if (Angle * part <= 0)
            return;
        Straighten(pose, part);
        var turn = Quaternion.CreateFromAxisAngle(Axis, Angle * part);
        pose[Bone.Prop] = Quaternion.Normalize(turn * pose[Bone.Prop]);
        Turn(pose, Bone.LeftUpperArm, turn);
        Turn(pose, Bone.RightUpperArm, turn);
    }

    // At most until half upright. Head and hands keep their places.
    void Straighten(Pose pose, float part)
    {
        var up = Vector3.Transform(Vector3.UnitY, pose.Joint(Bone.Chest).Turn);
        var across = Vector3.Cross(up, Vector3.UnitY);
        if (across.LengthSquared() < 1e-4f)
            return;
        float bowed = MathF.Acos(Math.Clamp(up.Y, -1, 1));
        TrunkLean.Turn(pose, Quaternion.CreateFromAxisAngle(Vector3.Normalize(across), MathF.Min(Angle, bowed / 2) * part));
    }

    /// <summary>
    /// The hand is two bones after the upper arm. It circles the bat's own place by the same turn
    /// as the bat, so the grip is kept.
    /// </summary>
    static void Turn(Pose pose, Bone arm, Quaternion turn)
    {
        var (handTurn, place) = pose.Joint(arm + 2);
        LimbShift.Bring(pose, arm, pose.PropPlace + Vector3.Transform(place - pose.PropPlace, turn), turn * handTurn);
    }
}
