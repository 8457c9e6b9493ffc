using System.Numerics;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Motion;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Art;

/// <summary>
/// A person in a scene, who stands where his object stands and plays motions. The rules wait for their events, so they also run without a
/// window.
/// </summary>
public sealed class Actor : Component
{
    Figure? figure;
    Pose? drawnInstead;

    public MotionPlayer Motion { get; private set; } = null!;

    public Figure? Figure => figure;

    public BodyModel? Body
    {
        get => figure?.Body;
        set
        {
            if (figure != null)
                Host.View.Figures.Remove(figure);
            Motion.Girth = value?.Girth ?? BodyGirth.Average;
            figure = value == null ? null : new Figure(value) { Visible = Object.IsAwake && !IsUnseen };
            if (figure != null)
                Host.View.Figures.Add(figure);
        }
    }

    public bool CanBeSeen => Body is { } body && Host.View.CanDraw(body);

    public bool IsUnseen
    {
        get;
        set
        {
            field = value;
            figure?.Visible = Object.IsAwake && !value;
            Draw(); // otherwise he would first be seen where he was drawn last
        }
    }

    public bool IsLeftHanded
    {
        get => Motion.Mirrored;
        set => Motion.Mirrored = value;
    }

    /// <summary>What the face shows through all motions that follow. A calm face takes the mood of each motion.</summary>
    public Mood Mood
    {
        get => Motion.Mood;
        set => Motion.Mood = value;
    }

    /// <summary>The pose to draw in this frame instead of his motion's, if any.</summary>
    internal Pose? PoseInstead { get; set; }

    /// <summary>The pose in which he was drawn last.</summary>
    internal Pose DrawnPose => drawnInstead ?? Motion.Pose;

    /// <summary>What he holds, such as a bat.</summary>
    public BodyModel? Held { get; set; }

    /// <summary>
    /// A haste for <see cref="LookAt"/> with which the head has turned within the same frame, so that nobody sees it after a cut.
    /// </summary>
    public const float SpeedOfOneFrame = 1e4f;

    /// <summary>Keeps the head turned to a point in the world, or lets go of it.</summary>
    /// <param name="haste">How many times as fast as usual his head turns.</param>
    public void LookAt(Vector3? point, float haste = 1) => Motion.LookAt(InBody(point), haste);

    /// <summary>Keeps his face open to a point in the world, such as a camera, whatever he looks at.</summary>
    /// <param name="past">How many degrees he looks past it at least. The default is what people usually do.</param>
    public void ShowFaceTo(Vector3? point, float? past = null) => Motion.ShowFaceTo(InBody(point), past);

    /// <summary>Lays his hands on the person for whom they are meant, if one of these is near enough.</summary>
    public void Touch(IEnumerable<Actor> others)
    {
        if (Matrix4x4.Invert(World, out var toBody))
            Motion.Partners = [.. others.Select(other => new TouchPartner(other.Motion, other.World * toBody))];
    }

    public Vector3 Joint(Bone bone) => Vector3.Transform(Motion.Pose.Joint(bone).Place, World);

    /// <summary>Where this part of him points. He turns round in his motions, while his object stays as it is.</summary>
    public Vector3 Facing(Bone bone) => Vector3.Transform(Vector3.UnitZ, Object.Rotation * Motion.Pose.Joint(bone).Turn);

    /// <summary>Where the middle of a ball is that this hand holds.</summary>
    public Vector3 BallIn(Bone hand)
    {
        var (turn, wrist) = Motion.Pose.Joint(hand);
        return Vector3.Transform(wrist + Vector3.Transform(Grasp.Of(hand), turn), World);
    }

    public void Act(string motion, float fadeSeconds = 0.15f, float start = 0)
    {
        Motion.Speed = 1;
        Motion.Play(motion, fadeSeconds, start);
    }

    /// <summary>Plays a walk or a run at the speed at which the feet don't slide.</summary>
    public void Stride(string motion, float unitsPerSecond, float fadeSeconds = 0.2f)
    {
        if (Motion.Current != motion)
            Motion.Play(motion, fadeSeconds);
        Motion.Speed = Motion.Pace > 0 ? unitsPerSecond / Motion.Pace : 1;
    }

    /// <summary>Draws the body in another pose and place, or hides it, for as long as the actor is suspended.</summary>
    public void Draw(Pose pose, Place place, bool isSeen)
    {
        if (figure == null)
            return;
        figure.Visible = isSeen && !IsUnseen;
        pose.ToPalette(WorldAt(place), figure.Palette);
    }

    void Draw()
    {
        if (figure == null || IsUnseen)
            return;
        figure.Held = Held;
        drawnInstead = PoseInstead;
        DrawnPose.ToPalette(World, figure.Palette);
    }

    Vector3? InBody(Vector3? point) =>
        point is { } there && Matrix4x4.Invert(World, out var toBody) ? Vector3.Transform(there, toBody) : null;

    Matrix4x4 WorldAt(Place place) =>
        Matrix4x4.CreateScale(Object.WorldScale)
        * Matrix4x4.CreateFromQuaternion(place.Rotation)
        * Matrix4x4.CreateTranslation(place.Position);

    Matrix4x4 World => WorldAt(Object.Place);

    protected override void OnCreate() => Motion = new MotionPlayer(Motions.Of(Host));

    protected override void OnPhysicsStep()
    {
        Motion.Step(Time.Step);
        if (Motion.Moved == default)
            return;
        var step = new Vector3(Motion.Moved.X, 0, Motion.Moved.Z);
        Object.Position += Vector3.Transform(step * Object.WorldScale, Object.Rotation);
        Object.Rotation *= Turn.Yaw(Motion.Moved.Yaw);
    }

    protected override void OnLateStep()
    {
        Draw();
        PoseInstead = null;
    }

    protected override void OnSwitchedOn()
    {
        if (figure != null)
            figure.Visible = !IsUnseen;
    }

    protected override void OnSwitchedOff()
    {
        if (figure != null)
            figure.Visible = false;
    }

    protected override void OnDestroy() => Body = null;
}
