using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Umpiring.Reviews.Edges;

/// <summary>A copy of the striker, who plays his shot again. The ball touches his bat, or passes it with a gap.</summary>
sealed class UltraEdgeBatsman
{
    // The ball is shown larger than it is, because everybody looks for it.
    const float Magnified = 1.7f;
    const float BallRadius = 0.36f * Magnified;

    // Between the bat and a ball that misses it.
    const float GapBesideBat = 0.55f;

    // In the space of the bat's model.
    static readonly Vector3 bladeMiddle = new(0, -6.4f, 0.1f);
    const float HalfWidth = 0.54f;
    const float HalfDepth = 0.22f;

    static readonly Vector3 ballVelocity = new(0, 8, 200);
    static readonly Matrix4x4 crease = Matrix4x4.CreateFromQuaternion(Turn.Yaw(180)) * Matrix4x4.CreateTranslation(0, 0, Creases.Popping);

    // What must be in a picture of him, with the room that it takes: bat, face and feet.
    static readonly (Bone Bone, Vector3 Off, float Room)[] parts =
    [
        (Bone.Prop, BatsmanBody.BatToe, 0.3f),
        (Bone.LeftHand, default, 0.8f),
        (Bone.RightHand, default, 0.8f),
        (Bone.Head, new(0, 2, 0), 1.6f),
        (Bone.LeftToes, default, 0.8f),
        (Bone.RightToes, default, 0.8f),
    ];

    // The burst of sparks at an edge. It doesn't change while the shot moves forwards and back.
    const float BurstAge = 0.35f;
    const float BurstSize = 1.1f;

    // A white ball is hard to see in front of white pads, so the end of its way is drawn as well.
    const float WaySeconds = 0.03f;
    const int Steps = 8;
    const float WayWidth = 0.6f;

    // His eyes follow the ball with this delay, so that they are open and his face is seen.
    const float EyesDelay = 0.08f;

    // The batsman fears that he has touched the ball.
    static readonly Expression fright = Expression.Of(Mood.Alarmed) with { Jaw = 15, Firmness = 1 };

    readonly SteadyGaze gaze = new();
    readonly GlowingTrail flown = new(Tone.Ball);
    readonly List<Vector3> way = [];
    readonly View view;
    readonly Clip shot;
    readonly Figure? figure;
    readonly Prop? ball;
    readonly Pose pose = new();
    readonly bool isLeftHand;
    readonly float contact;

    readonly Vector3 deflection;

    public UltraEdgeBatsman(View view, Actor striker, Prop? matchBall, Clip shot, bool isEdged)
    {
        (this.view, this.shot, isLeftHand, contact) = (view, shot, striker.IsLeftHanded, shot.Event("contact")?.Time ?? 0);
        if (striker.Body is { } body)
        {
            figure = new(body) { Held = striker.Held };
            view.Figures.Add(figure);
        }
        if (matchBall != null)
        {
            ball = new(matchBall.Body);
            view.Props.Add(ball);
        }
        flown.Put(view);

        TakePose(0);
        var blade = pose.Carry(Bone.Prop) * crease;
        var outwards = OutsideEdgeOf(blade);
        float reach = HalfWidth * Along(Vector3.UnitX) + HalfDepth * Along(Vector3.UnitZ);
        Passing = Vector3.Transform(bladeMiddle, blade) + outwards * (reach + BallRadius + (isEdged ? 0 : GapBesideBat));
        deflection = isEdged ? outwards * 14 : default;
        Spots = [new(Passing, 1.5f), .. parts.Select(SpotOf)];
        Show(0);

        float Along(Vector3 ofBat) => MathF.Abs(Vector3.Dot(Vector3.TransformNormal(ofBat, blade), outwards));
    }

    /// <summary>What must be in a picture of the moment at which the ball passes the bat. The ball comes first.</summary>
    public IReadOnlyList<Spot> Spots { get; }

    // Where the ball passes the bat.
    Vector3 Passing { get; }

    /// <param name="seconds">The time since the ball passed the bat.</param>
    public void Show(float seconds)
    {
        TakePose(seconds);
        fright.Apply(pose);
        gaze.Apply(pose, SeenByHim(BallAt(seconds - EyesDelay)), SeenByHim(view.Camera.Position), 1);
        if (figure != null)
            pose.ToPalette(crease, figure.Palette);
        ball?.Place =
            Matrix4x4.CreateScale(Magnified) * Matrix4x4.CreateRotationX(seconds * 60) * Matrix4x4.CreateTranslation(BallAt(seconds));
        way.Clear();
        for (int step = Steps; step >= 0; step--)
            way.Add(BallAt(seconds - WaySeconds * step / Steps));
        flown.Draw(way, 0, Steps - 1, WayWidth);
    }

    public void Spark(bool isSeen)
    {
        view.Particles.Clear();
        if (isSeen)
            Sparks.Throw(view.Particles, Passing, -Vector3.UnitZ, BurstAge, BurstSize);
    }

    public void Remove()
    {
        view.Particles.Clear();
        flown.Remove(view);
        view.Figures.RemoveAll(one => one == figure);
        view.Props.RemoveAll(one => one == ball);
    }

    Spot SpotOf((Bone Bone, Vector3 Off, float Room) part)
    {
        var (turn, joint) = pose.Joint(part.Bone);
        return new(Vector3.Transform(joint + Vector3.Transform(part.Off, turn), crease), part.Room);
    }

    static Vector3 SeenByHim(Vector3 place) => Matrix4x4.Invert(crease, out var toBody) ? Vector3.Transform(place, toBody) : place;

    Vector3 BallAt(float seconds)
    {
        var place = Passing + ballVelocity * seconds + deflection * MathF.Max(seconds, 0);
        return place with { Y = MathF.Max(place.Y, BallRadius) };
    }

    void TakePose(float seconds)
    {
        float time = Math.Clamp(contact + seconds, 0, shot.Length);
        shot.PoseAt(time, pose);
        pose.Move(shot.BodyAt(time));
        if (isLeftHand)
            pose.Mirror();
    }

    /// <summary>The direction in which the bat's outside edge faces: to the off side of an upright bat, and up from a level one.</summary>
    Vector3 OutsideEdgeOf(Matrix4x4 bat)
    {
        var across = Vector3.Normalize(Vector3.Cross(Vector3.TransformNormal(Vector3.UnitY, bat), Vector3.UnitZ));
        return Vector3.Dot(across, new(isLeftHand ? 1 : -1, 1, 0)) < 0 ? -across : across;
    }
}
