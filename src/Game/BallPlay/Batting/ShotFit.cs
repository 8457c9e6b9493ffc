using System.Numerics;
using Zorvanta.Platform.Geometry;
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

    // How far they reach down to a low ball before he bends his knees: a batsman bows to it, and doesn't sit down.
    const float ArmsDown = 1.8f;

    // Seconds after the contact in which the arms come back to their motion.
    const float Release = 0.4f;

    const float FootLift = 0.9f;

    // Degrees by which the front elbow sinks for every unit that the hands are lifted.
    const float ElbowDrop = 45;
    const float DeepestBend = 2.2f;

    // From the middle of the bat's end to its corners.
    static readonly Vector2 corner = new(0.55f, 0.35f);

    Vector3 step;
    Vector3 arms;
    float contact;
    float bend;
    float carried;
    BladeLift blade;
    FootSwing front;
    FootSwing back;

    /// <summary>A shot is being fitted.</summary>
    public bool IsOn => contact != 0;

    /// <summary>Fits the motion that begins now.</summary>
    /// <param name="shift">From the motion's own place of contact to where the ball will be, as the body sees it.</param>
    /// <param name="lift">What the blade does of it by itself, and the shift leaves out.</param>
    /// <param name="contactTime">When the motion meets the ball.</param>
    /// <param name="swings">When his feet are in the air before.</param>
    /// <param name="legRoom">How far his legs can still straighten then.</param>
    /// <param name="toeRoom">How much higher he gets on his toes.</param>
    /// <param name="kneeRoom">How high his lower knee is above the ground.</param>
    /// <param name="faceRoom">How far his hands can go up before they hide his face. Only for the rest he rises, since bent knees look best.</param>
    public void Begin(
        Vector3 shift,
        BladeLift lift,
        float contactTime,
        (FootSwing Front, FootSwing Back) swings,
        float legRoom,
        float toeRoom,
        float kneeRoom,
        float faceRoom
    )
    {
        step = new(shift.X, 0, Beyond(shift.Z, ArmsAlong));
        bend =
            shift.Y > 0
                ? Math.Clamp(shift.Y - MathF.Max(faceRoom, 0), 0, legRoom + toeRoom)
                : Math.Clamp(shift.Y + ArmsDown, -MathF.Min(DeepestBend, kneeRoom), 0);
        arms = shift - step - new Vector3(0, bend, 0);
        blade = lift;
        contact = contactTime;
        (front, back) = swings;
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

    /// <summary>How far the body still goes until then.</summary>
    public Vector3 WalkLeft(float time) => step * (Part(0.05f, 0.85f, time) - carried);

    /// <summary>Bends a pose of the motion. Feet that have not come along yet stay where they are on the ground.</summary>
    /// <param name="leftFirst">The left foot is the front foot, as a right-hander's is.</param>
    public void Apply(Pose pose, float time, bool leftFirst)
    {
        if (!IsOn || time > contact + Release)
            return;
        float body = Part(0.05f, 0.85f, time);
        float hold = time < contact ? Part(0.5f, 1, time) : 1 - SoftStep.Between(0, Release, time - contact);
        var sink = new Vector3(0, bend * hold, 0);
        pose.Root += sink;
        Stand(pose, leftFirst ? Bone.LeftThigh : Bone.RightThigh, Foot(front, time, body) - sink);
        Stand(pose, leftFirst ? Bone.RightThigh : Bone.LeftThigh, Foot(back, time, body) - sink);
        pose.PropPlace += sink;
        blade.Apply(pose, hold);
        pose.PropPlace += arms * hold;
        var lift = OverGround(pose);
        pose.PropPlace += lift;
        var reach = arms * hold + lift;
        TrunkLean.MakeRoom(pose, reach);
        LimbShift.Move(pose, Bone.LeftUpperArm, reach);
        LimbShift.Move(pose, Bone.RightUpperArm, reach);

        // Hands that are lifted leave the front elbow below the chin.
        LimbShift.Lower(pose, leftFirst ? Bone.LeftUpperArm : Bone.RightUpperArm, ElbowDrop * MathF.Max(arms.Y * hold, 0));
    }

    // How far the end of the bat would be in the pitch: he doesn't reach so deep.
    static Vector3 OverGround(Pose pose)
    {
        var turn = pose[Bone.Prop];
        float toe = pose.PropPlace.Y + Vector3.Transform(BatsmanBody.BatToe, turn).Y;
        float lowest =
            toe
            - corner.X * MathF.Abs(Vector3.Transform(Vector3.UnitX, turn).Y)
            - corner.Y * MathF.Abs(Vector3.Transform(Vector3.UnitZ, turn).Y);
        return new Vector3(0, MathF.Max(0, -lowest), 0);
    }

    // Where the leg is too short, the heel rises.
    static void Stand(Pose pose, Bone thigh, Vector3 shift)
    {
        float ground = pose.Joint(thigh + 2).Place.Y + shift.Y;
        LimbShift.Move(pose, thigh, shift);
        LimbShift.DropToes(pose, thigh + 2, pose.Joint(thigh + 2).Place.Y - ground);
    }

    // Where a foot has got to with its share of the step.
    Vector3 Foot(FootSwing swing, float time, float body)
    {
        float part = SoftStep.Between(swing.From, swing.To, time);
        float lift = swing.IsExtra ? FootLift * MathF.Min(1, step.Length() / 2) * MathF.Sin(part * MathF.PI) : 0;
        return step * (part - body) + new Vector3(0, lift, 0);
    }

    // From 0 to 1 between two parts of the way to the contact.
    float Part(float from, float to, float time) => SoftStep.Between(from, to, time / contact);

    static float Beyond(float way, float reach) =>
        way > reach ? way - reach
        : way < -reach ? way + reach
        : 0;
}
