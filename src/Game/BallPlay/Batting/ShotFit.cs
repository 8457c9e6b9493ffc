using System.Numerics;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.BallPlay.Batting;

/// <summary>Fits a stroke to the ball. Each motion is made for a ball at one place, but the ball comes to another.</summary>
sealed class ShotFit
{
    // How far the arms reach along the pitch without a step. To the side he always steps, since arms that reach across look wrong.
    const float ArmReachAlong = 2;

    // How far the arms reach down to a low ball before he bends his knees.
    const float ArmReachDown = 1.8f;

    const float ReleaseSeconds = 0.4f;

    const float ExtraStepHeight = 0.9f;

    // For each unit that the hands are lifted, the front elbow sinks by this many degrees.
    const float ElbowDegreesPerUnit = 45;

    const float MostKneeBend = 2.2f;

    // From the middle of the bat's toe to its corners.
    static readonly Vector2 corner = new(0.55f, 0.35f);

    Vector3 step;
    Vector3 arms;
    float contact;
    float bend;
    float carried;
    BladeLift blade;
    FootSwing front;
    FootSwing back;

    public bool IsOn => contact != 0;

    /// <param name="shift">The way from where the motion meets the ball to where the ball will be, in the body's space.</param>
    /// <param name="room">When he meets the ball. He straightens only if his hands would hide his face, since bent knees look best.</param>
    public void Begin(Vector3 shift, BladeLift lift, float contactTime, (FootSwing Front, FootSwing Back) swings, BodyRoom room)
    {
        step = new(shift.X, 0, Beyond(shift.Z, ArmReachAlong));
        bend =
            shift.Y > 0
                ? Math.Clamp(shift.Y - MathF.Max(room.ToFace, 0), 0, room.ToRise)
                : Math.Clamp(shift.Y + ArmReachDown, -MathF.Min(MostKneeBend, room.ToSink), 0);
        arms = shift - step - new Vector3(0, bend, 0);
        blade = lift;
        contact = contactTime;
        (front, back) = swings;
        carried = 0;
    }

    public void End() => contact = 0;

    public Vector3 Walk(float time)
    {
        float now = StepDone(time);
        float more = now - carried;
        carried = now;
        return step * more;
    }

    /// <summary>Changes a pose of the motion. A foot that isn't stepping yet stays where it is on the ground.</summary>
    /// <param name="leftFirst">Whether the left foot is the front foot, as it is for a right-hander.</param>
    public void Apply(Pose pose, float time, bool leftFirst)
    {
        if (!IsOn || time > contact + ReleaseSeconds)
            return;
        float body = StepDone(time);
        float hold = time < contact ? Part(0.5f, 1, time) : 1 - SoftStep.Between(0, ReleaseSeconds, time - contact);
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

        // hands that are lifted take the elbow along, and it would hide the chin
        LimbShift.Lower(pose, leftFirst ? Bone.LeftUpperArm : Bone.RightUpperArm, ElbowDegreesPerUnit * MathF.Max(arms.Y * hold, 0));
    }

    // How far the bat has to rise so that its end isn't in the ground.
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

    // If the leg is too short, the heel rises.
    static void Stand(Pose pose, Bone thigh, Vector3 shift)
    {
        float ground = pose.Joint(thigh + 2).Place.Y + shift.Y;
        LimbShift.Move(pose, thigh, shift);
        LimbShift.DropToes(pose, thigh + 2, pose.Joint(thigh + 2).Place.Y - ground);
    }

    Vector3 Foot(FootSwing swing, float time, float body)
    {
        float part = SoftStep.Between(swing.From, swing.To, time);
        float lift = swing.IsExtra ? ExtraStepHeight * MathF.Min(1, step.Length() / 2) * MathF.Sin(part * MathF.PI) : 0;
        return step * (part - body) + new Vector3(0, lift, 0);
    }

    // He steps from soon after the swing has begun until shortly before the bat meets the ball.
    float StepDone(float time) => Part(0.05f, 0.85f, time);

    float Part(float from, float to, float time) => SoftStep.Between(from, to, time / contact);

    static float Beyond(float way, float reach) =>
        way > reach ? way - reach
        : way < -reach ? way + reach
        : 0;
}
