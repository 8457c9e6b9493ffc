using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.Umpiring.Replays;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Interface.Painting;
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

    // All that a picture of him has to show, with the room that it takes.
    static readonly (Bone Bone, Vector3 Off, float Room)[] outline =
    [
        (Bone.Pelvis, default, 1),
        (Bone.Head, new(0, 1.6f, 0), 1.4f),
        (Bone.LeftHand, default, 1),
        (Bone.RightHand, default, 1),
        (Bone.LeftFoot, default, 1.8f),
        (Bone.RightFoot, default, 1.8f),
        (Bone.Prop, BatsmanBody.BatToe, 0.4f),
    ];

    // Seconds of the shot over which he has to be in it.
    static readonly float[] looks = [0, -0.05f, 0.04f];

    // The way that is seen behind the ball: for so many seconds, in so many steps.
    const float Flown = 0.04f;
    const int Steps = 24;

    // The burst at an edge: a small one, and it stays while the shot is rocked.
    const float BurstAge = 0.35f;
    const float BurstSize = 0.5f;

    // Seconds by which his eyes are behind the ball: they are before him, and his face is open.
    const float Late = 0.08f;

    readonly SteadyGaze gaze = new();
    readonly GlowingWay way = new(Tone.Ball);
    readonly List<Vector3> flown = [];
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

        way.Put(view);
        TakePose(0);
        var bat = pose.Carry(Bone.Prop) * crease;
        var outwards = OutsideEdgeOf(bat);
        float blade = HalfWidth * Along(Vector3.UnitX) + HalfDepth * Along(Vector3.UnitZ);
        Passing = Vector3.Transform(bladeMiddle, bat) + outwards * (blade + BallRadius + (isEdged ? 0 : Daylight));
        deflection = isEdged ? outwards * 14 : default;
        Show(0);

        float Along(Vector3 ofBat) => MathF.Abs(Vector3.Dot(Vector3.TransformNormal(ofBat, bat), outwards));
    }

    // Where the ball is when it is level with the bat.
    Vector3 Passing { get; }

    /// <summary>What has to be in a picture of his shot, his hips first.</summary>
    public List<Spot> Spots()
    {
        var spots = new List<Spot>();
        foreach (float seconds in looks)
        {
            TakePose(seconds);
            foreach (var (bone, off, room) in outline)
            {
                var (turn, joint) = pose.Joint(bone);
                spots.Add(new(Vector3.Transform(joint + Vector3.Transform(off, turn), crease), room));
            }
        }
        return spots;
    }

    /// <param name="seconds">From the moment in which the ball passes the bat.</param>
    public void Show(float seconds)
    {
        TakePose(seconds);
        gaze.Apply(pose, SeenByHim(BallAt(seconds - Late)), SeenByHim(view.Camera.Position), 1);
        if (figure != null)
            pose.ToPalette(crease, figure.Palette);
        ball?.Place = Matrix4x4.CreateRotationX(seconds * 60) * Matrix4x4.CreateTranslation(BallAt(seconds));
        flown.Clear();
        for (int step = 0; step <= Steps; step++)
            flown.Add(BallAt(seconds - Flown * (1 - step / (float)Steps)));
        way.Draw(flown, 0, Steps / 2);
    }

    /// <summary>Lets it be seen, or no longer, that the ball brushes his bat.</summary>
    public void Spark(bool isSeen)
    {
        view.Particles.Clear();
        if (isSeen)
            Sparks.Throw(view.Particles, Passing, -Vector3.UnitZ, BurstAge, BurstSize);
    }

    public void Remove()
    {
        way.Remove(view);
        view.Particles.Clear();
        view.Figures.RemoveAll(one => one == figure);
        view.Props.RemoveAll(one => one == ball);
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

    /// <summary>Across the blade as the bowler sees it: to the off side of an upright bat, above a level one.</summary>
    Vector3 OutsideEdgeOf(Matrix4x4 bat)
    {
        var across = Vector3.Normalize(Vector3.Cross(Vector3.TransformNormal(Vector3.UnitY, bat), Vector3.UnitZ));
        return Vector3.Dot(across, new(isLeftHand ? 1 : -1, 1, 0)) < 0 ? -across : across;
    }
}
