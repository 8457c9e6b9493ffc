using System.Numerics;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.BallPlay.Batting;

/// <summary>
/// Fits a shot to the ball: every motion is made for one place, and the ball comes to another. The batsman steps to the line, bends or
/// rises a little, and his arms bring the bat the rest of the way.
/// </summary>
sealed class ShotFit
{
    // How far the arms reach along the pitch without a step. To the side the feet do it all, since arms that reach across look wrong.
    const float ArmsAlong = 2;

    // Seconds after the contact in which the arms come back to their motion.
    const float Release = 0.4f;

    const float FootLift = 0.9f;

    // Degrees by which the front elbow sinks for every unit that the hands are lifted.
    const float ElbowDrop = 45;
    const float DeepestBend = 2.2f;
    const float HighestRise = 1.5f;
    const float HighestSpring = 2.6f;

    Vector3 step;
    Vector3 arms;
    float contact;
    float bend;
    float spring;
    float carried;

    /// <summary>A shot is being fitted.</summary>
    public bool IsOn => contact != 0;

    /// <summary>Fits the motion that begins now.</summary>
    /// <param name="shift">From the motion's own place of contact to where the ball will be, as the body sees it.</param>
    /// <param name="contactTime">When the motion meets the ball.</param>
    /// <param name="legRoom">How far his legs can still straighten then: better he rises to a high ball than his arms before his face.</param>
    /// <param name="faceRoom">How far his hands can go up before they hide his face. He springs off the ground for the rest.</param>
    public void Begin(Vector3 shift, float contactTime, float legRoom, float faceRoom)
    {
        step = new(shift.X, 0, Beyond(shift.Z, ArmsAlong));
        float rise = MathF.Max(MathF.Min(legRoom, HighestRise), MathF.Min(shift.Y - faceRoom, HighestSpring));
        bend = shift.Y > 0 ? MathF.Min(shift.Y, rise) : Math.Clamp(shift.Y + 0.5f, -DeepestBend, 0);
        spring = MathF.Max(bend - MathF.Min(legRoom, HighestRise), 0);
        arms = shift - step - new Vector3(0, bend, 0);
        contact = contactTime;
        carried = 0;
    }

    public void End() => contact = 0;

    /// <summary>How far the body has come since the last time, as it sees the ground itself.</summary>
    public Vector3 Walk(float time)
    {
        float now = Part(0.05f, 0.85f, time);
        float more = now - carried;
        carried = now;
        return step * more;
    }

    /// <summary>Bends a pose of the motion. Feet that have not come along yet stay where they are on the ground.</summary>
    /// <param name="leftFirst">The left foot is the front foot, as a right-hander's is.</param>
    public void Apply(Pose pose, float time, bool leftFirst)
    {
        if (!IsOn || time > contact + Release)
            return;
        float body = Part(0.05f, 0.85f, time);
        float hold = time < contact ? Part(0.5f, 1, time) : 1 - Smooth((time - contact) / Release);
        var sink = new Vector3(0, bend * hold, 0);
        pose.Root += sink;
        var drawnUp = new Vector3(0, spring * hold, 0); // with a bent knee
        Stand(pose, leftFirst ? Bone.LeftThigh : Bone.RightThigh, Foot(Part(0.1f, 0.45f, time), body) - sink + drawnUp);
        Stand(pose, leftFirst ? Bone.RightThigh : Bone.LeftThigh, Foot(Part(0.4f, 0.8f, time), body) - sink);
        pose.PropPlace += arms * hold + sink;
        LimbShift.Move(pose, Bone.LeftUpperArm, arms * hold);
        LimbShift.Move(pose, Bone.RightUpperArm, arms * hold);

        // Hands that are lifted leave the front elbow below the chin.
        LimbShift.Lower(pose, leftFirst ? Bone.LeftUpperArm : Bone.RightUpperArm, ElbowDrop * MathF.Max(arms.Y * hold, 0));
    }

    // A foot that can't stay on the ground leaves it with the toes last.
    static void Stand(Pose pose, Bone thigh, Vector3 shift)
    {
        float ground = pose.Joint(thigh + 2).Place.Y + shift.Y;
        LimbShift.Move(pose, thigh, shift);
        LimbShift.DropToes(pose, thigh + 2, pose.Joint(thigh + 2).Place.Y - ground);
    }

    Vector3 Foot(float part, float body) =>
        step * (part - body) + new Vector3(0, FootLift * MathF.Min(1, step.Length() / 2) * MathF.Sin(part * MathF.PI), 0);

    // From 0 to 1 between two parts of the way to the contact.
    float Part(float from, float to, float time) => Smooth((time / contact - from) / (to - from));

    static float Smooth(float part)
    {
        part = Math.Clamp(part, 0, 1);
        return part * part * (3 - 2 * part);
    }

    static float Beyond(float way, float reach) =>
        way > reach ? way - reach
        : way < -reach ? way + reach
        : 0;
}
