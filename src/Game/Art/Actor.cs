using System.Numerics;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Motion;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Art;

/// <summary>
/// A person of a scene: stands where its object stands and plays motions. The motions run without a window too, since the
/// rules wait for their events; only then there is no body to be seen.
/// </summary>
public sealed class Actor : Component
{
    Figure? figure;
    Pose? drawn;

    /// <summary>Plays the motions, looks at things and guides the hands; the events of a clip come from here.</summary>
    public MotionPlayer Motion { get; private set; } = null!;

    /// <summary>The person in the picture; null while nothing is drawn.</summary>
    public Figure? Figure => figure;

    /// <summary>The person's body; null while nothing is drawn.</summary>
    public BodyModel? Body
    {
        get => figure?.Body;
        set
        {
            if (figure != null)
                Host.View.Figures.Remove(figure);
            Motion.Girth = value?.Girth ?? BodyGirth.Average;
            figure = value == null ? null : new Figure(value) { Visible = Object.IsAwake && !IsUnseen, GivesWay = GivesWay };
            if (figure != null)
                Host.View.Figures.Add(figure);
        }
    }

    /// <summary>He is dressed, and his body is ready to be drawn.</summary>
    public bool CanBeSeen => Body is { } body && Host.View.CanDraw(body);

    /// <summary>He goes on as ever, but isn't drawn.</summary>
    public bool IsUnseen
    {
        get;
        set
        {
            field = value;
            figure?.Visible = Object.IsAwake && !value;
            Draw(); // or the first picture of him would have him where he was seen last
        }
    }

    /// <summary>He is left out of a picture in which he would stand right behind somebody else.</summary>
    public bool GivesWay
    {
        get;
        set
        {
            field = value;
            figure?.GivesWay = value;
        }
    }

    /// <summary>Left-handers move as right-handers do in a mirror.</summary>
    public bool IsLeftHanded
    {
        get => Motion.Mirrored;
        set => Motion.Mirrored = value;
    }

    /// <summary>What the face tells, through whatever motions follow. A calm face takes the mood of each motion.</summary>
    public Mood Mood
    {
        get => Motion.Mood;
        set => Motion.Mood = value;
    }

    /// <summary>What is drawn in this frame in place of his motion's pose, if something is.</summary>
    internal Pose? Shown { get; set; }

    /// <summary>The pose in which he was drawn last.</summary>
    internal Pose Drawn => drawn ?? Motion.Pose;

    /// <summary>What the hands hold in motions that carry something: a bat, a trophy.</summary>
    public BodyModel? Held { get; set; }

    /// <summary>The haste with which a head is where it shall be in the same frame: after a cut nobody may see it turn.</summary>
    public const float AtOnce = 1e4f;

    /// <summary>Keeps the head turned to a point in the world, such as the head of whoever speaks; none lets it go.</summary>
    /// <param name="point">What he looks at.</param>
    /// <param name="haste">How many times as fast as usual his head turns.</param>
    public void LookAt(Vector3? point, float haste = 1) => Motion.LookAt(InBody(point), haste);

    /// <summary>Whatever he looks at, his face stays open to a point in the world, such as a camera; none lets it go.</summary>
    /// <param name="point">Where that is.</param>
    /// <param name="past">By how many degrees he looks past it at least; if left out, as people usually do.</param>
    public void ShowFaceTo(Vector3? point, float? past = null) => Motion.ShowFaceTo(InBody(point), past);

    /// <summary>Lays his hands on whom they are meant for, if one of these is near enough.</summary>
    public void Touch(IEnumerable<Actor> others)
    {
        if (Motion.WantsPartner && Matrix4x4.Invert(World, out var toBody))
            Motion.Partners = [.. others.Select(other => new TouchPartner(other.Motion, other.World * toBody))];
    }

    /// <summary>Where a joint is in the world: a hand that holds the ball, a foot at the crease.</summary>
    public Vector3 Joint(Bone bone) => Vector3.Transform(Motion.Pose.Joint(bone).Place, World);

    /// <summary>Where this part of him points: he turns round in his motions, and not as a whole.</summary>
    public Vector3 Facing(Bone bone) => Vector3.Transform(Vector3.UnitZ, Object.Rotation * Motion.Pose.Joint(bone).Turn);

    /// <summary>Where the middle of a ball is that one of his hands holds.</summary>
    public Vector3 BallIn(Bone hand)
    {
        var (turn, wrist) = Motion.Pose.Joint(hand);
        return Vector3.Transform(wrist + Vector3.Transform(Grasp.Of(hand), turn), World);
    }

    /// <summary>Plays a motion at its own speed.</summary>
    /// <param name="start">The second of the motion to begin with.</param>
    public void Act(string motion, float fadeSeconds = 0.15f, float start = 0)
    {
        Motion.Speed = 1;
        Motion.Play(motion, fadeSeconds, start);
    }

    /// <summary>Plays a walk or a run so fast that the feet hold the ground while whoever asks moves the object.</summary>
    public void Stride(string motion, float unitsPerSecond, float fadeSeconds = 0.2f)
    {
        if (Motion.Current != motion)
            Motion.Play(motion, fadeSeconds);
        Motion.Speed = Motion.Pace > 0 ? unitsPerSecond / Motion.Pace : 1;
    }

    /// <summary>
    /// Shows the body in a pose and at a place that are not its own, or not at all: for as long as the actor is suspended.
    /// </summary>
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
        drawn = Shown;
        Drawn.ToPalette(World, figure.Palette);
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
        var way = new Vector3(Motion.Moved.X, 0, Motion.Moved.Z);
        Object.Position += Vector3.Transform(way * Object.WorldScale, Object.Rotation);
        Object.Rotation *= Turn.Yaw(Motion.Moved.Yaw);
    }

    protected override void OnLateStep()
    {
        Draw();
        Shown = null;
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
