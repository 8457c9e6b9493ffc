using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Umpiring.Reviews.Edges;

/// <summary>
/// A copy of the striker, dressed as he is, who plays a shot at a ball that brushes his bat or leaves daylight beside it.
/// </summary>
sealed class UltraEdgeBatsman
{
    const float BallRadius = 0.36f;
    const float Daylight = 0.55f;

    // Of the resting bat, as its model has it.
    static readonly Vector3 bladeMiddle = new(0, -6.4f, 0.1f);
    const float HalfWidth = 0.54f;
    const float HalfDepth = 0.22f;

    static readonly Vector3 ballVelocity = new(0, 8, 200);
    static readonly Matrix4x4 crease = Matrix4x4.CreateFromQuaternion(Turn.Yaw(180)) * Matrix4x4.CreateTranslation(0, 0, Creases.Popping);

    readonly View view;
    readonly Clip shot;
    readonly Figure? figure;
    readonly Prop? ball;
    readonly Pose pose = new();
    readonly bool isLeftHand;
    readonly float contact;

    // What an edge adds to the ball's velocity.
    readonly Vector3 deflection;

    public UltraEdgeBatsman(View view, Actor striker, Prop? matchBall, Clip shot, bool isEdged)
    {
        (this.view, this.shot, isLeftHand, contact) = (view, shot, striker.IsLeftHanded, shot.Event("contact")?.Time ?? 0);
        if (striker.Body is { } body)
            view.Figures.Add(figure = new(body) { Held = striker.Held });
        if (matchBall != null)
            view.Props.Add(ball = new(matchBall.Body));

        TakePose(0);
        var bat = pose.Carry(Bone.Prop) * crease;
        var outwards = OutsideEdgeOf(bat);
        float blade = HalfWidth * Along(Vector3.UnitX) + HalfDepth * Along(Vector3.UnitZ);
        Passing = Vector3.Transform(bladeMiddle, bat) + outwards * (blade + BallRadius + (isEdged ? 0 : Daylight));
        deflection = isEdged ? outwards * 14 : default;
        Show(0);

        float Along(Vector3 ofBat) => MathF.Abs(Vector3.Dot(Vector3.TransformNormal(ofBat, bat), outwards));
    }

    /// <summary>Where the ball is when it is level with the bat.</summary>
    public Vector3 Passing { get; }

    public Vector3 Ball { get; private set; }

    /// <param name="seconds">From the moment in which the ball passes the bat.</param>
    public void Show(float seconds)
    {
        TakePose(seconds);
        if (figure != null)
            pose.ToPalette(crease, figure.Palette);
        Ball = Passing + ballVelocity * seconds + deflection * MathF.Max(seconds, 0);
        ball?.Place =
            Matrix4x4.CreateRotationX(seconds * 60) * Matrix4x4.CreateTranslation(Ball with { Y = MathF.Max(Ball.Y, BallRadius) });
    }

    public void Remove()
    {
        view.Figures.RemoveAll(one => one == figure);
        view.Props.RemoveAll(one => one == ball);
    }

    void TakePose(float seconds)
    {
        float time = Math.Clamp(contact + seconds, 0, shot.Length);
        shot.PoseAt(time, pose);
        pose.Move(shot.BodyAt(time));
        if (isLeftHand)
            pose.Mirror();
    }

    /// <summary>Across the blade as the bowler sees it: to the off side of an upright bat, above a level one.</summary>
    Vector3 OutsideEdgeOf(Matrix4x4 bat)
    {
        var across = Vector3.Normalize(Vector3.Cross(Vector3.TransformNormal(Vector3.UnitY, bat), Vector3.UnitZ));
        return Vector3.Dot(across, new(isLeftHand ? 1 : -1, 1, 0)) < 0 ? -across : across;
    }
}
