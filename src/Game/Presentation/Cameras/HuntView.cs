using System.Numerics;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Motion;
using Angle = Zorvanta.Platform.Geometry.Turn;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// Whoever goes for the ball, large and from before him, as who only watches sees him: down to his knees while he runs, down to the grass
/// when he bends for the ball, and up to his hand when he throws it.
/// </summary>
sealed class HuntView(MatchCamera camera)
{
    // How far away the camera stands, unless the boards are nearer.
    const float Away = 120;
    const float Nearest = 60;
    const float BeforeBoards = 35;

    // It sees him as high as the middle of the picture, less this share: so he towers before the stands.
    const float Lower = 0.3f;

    // How much fits into the picture's height at least.
    const float Least = 13.5f;

    // His knees, and the foot of a picture that shows the grass: there the score has room.
    const float Knees = 4.4f;
    const float BelowGrass = -2.4f;

    // Above the joint of his head: over his hair, and over the ball in the hand that throws it.
    const float AboveHead = 4.9f;
    const float AboveThrow = 7.4f;

    // A throwing hand gets its room while it comes up from so far below that joint: it is faster than the picture.
    const float Raising = 5;
    const float HeadOfRunner = 14;

    // How near him the ball is when the picture begins to go down to it, and when it is there.
    const float Sinks = 52;
    const float Down = 30;

    // A ball that he has lifted higher no longer needs the grass.
    const float Lifted = 5;

    // The room that he has before him, or the ball.
    const float Ahead = 4.4f;

    // Degrees beside his way, and beside his throw on the side to which he turns his chest.
    const float Aside = 30;
    const float OpenSide = 42;

    // Farther round it cuts, as soon as he has turned so far towards the camera.
    const float MostRound = 60;
    const float HasTurned = 80;

    // About the seconds in which it comes round, and in which it follows him: he rises with the ball at once.
    const float Round = 0.35f;
    const float Haste = 0.18f;
    const float HasteWithBall = 0.09f;

    readonly Glide glide = new();
    float yaw;
    float side;
    bool isNew;

    /// <param name="running">Where he runs or looks.</param>
    /// <param name="toBall">From him to the ball.</param>
    public void Begin(Vector3 running, Vector3 toBall)
    {
        side = MathF.CopySign(1, Angle.Between(running, toBall));
        yaw = Angle.YawOf(running) + side * Aside;
        isNew = true;
    }

    /// <summary>He has the ball, and turns to throw it there.</summary>
    public void Turn(Vector3 facing, Vector3 aim, float seconds)
    {
        float open = Angle.YawOf(aim) + OpenSide;
        float round = Angle.Between(Way, WayOf(open));
        if (MathF.Abs(round) < MostRound)
            yaw += round * (1 - MathF.Exp(-seconds / Round));
        else if (MathF.Abs(Angle.Between(facing, WayOf(open))) < HasTurned)
            (yaw, isNew) = (open, true);
    }

    /// <param name="man">Where he is.</param>
    /// <param name="figure">How he is seen.</param>
    /// <param name="ball">Where the ball is, or where it left his hand.</param>
    /// <param name="isTaken">He has it, or has thrown it.</param>
    /// <param name="seconds">Since the last picture.</param>
    public void Film(Vector3 man, Figure? figure, Vector3 ball, bool isTaken, float seconds)
    {
        var wanted = Of(man, figure?.Joint(Bone.Head).Y ?? HeadOfRunner, ball, isTaken).Moved(-man);
        if (isNew)
            glide.Begin(wanted);
        isNew = false;
        var now = glide.Towards(wanted, isTaken ? HasteWithBall : Haste, seconds).Moved(man);
        camera.LookAt(now.From, now.Target, now.Fov);
    }

    Framing Of(Vector3 man, float head, Vector3 ball, bool isTaken)
    {
        float down = isTaken ? 1 - Ease.Part(ball.Y, 0, Lifted) : 1 - Ease.Part(Vector3.Distance(man, ball), Down, Sinks - Down);
        float foot = float.Lerp(Knees, BelowGrass, down);
        float raised = isTaken ? Ease.Part(ball.Y, head - Raising, Raising) : 0;
        float top = head + float.Lerp(AboveHead, AboveThrow, raised);
        float height = MathF.Max(top - foot, Least);
        float middle = top - height / 2;
        var right = Sight.RightOf(Way);
        float aside = Math.Clamp(Vector3.Dot(ball - man, right) / 2, -Ahead, Ahead);
        float room = Boundary.DistanceFrom(Boundary.Within(man, margin: 1), yaw) + BeforeBoards;
        float away = Math.Clamp(room, Nearest, Away);
        return new(man + Way * away + middle * (1 - Lower) * Vector3.UnitY, man + right * aside + middle * Vector3.UnitY, height);
    }

    // From him to us.
    Vector3 Way => WayOf(yaw);

    static Vector3 WayOf(float yaw) => Vector3.Transform(Vector3.UnitZ, Angle.Yaw(yaw));
}
