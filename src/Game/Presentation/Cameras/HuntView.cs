using System.Numerics;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Motion;
using Angle = Zorvanta.Platform.Geometry.Turn;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// Whoever goes for the ball, as who only watches sees him. The camera lies in the grass beyond the ball, which rolls large before it, and he
/// charges at both. When he has it, the picture is of him and his throw.
/// </summary>
sealed class HuntView(MatchCamera camera)
{
    // How far away the camera stands at least, and how much farther than the ball, as a share of the way to it.
    const float Nearest = 33;
    const float BeyondBall = 0.3f;
    const float BeforeBoards = 35;

    // A foot or a hand that he puts before him is so much nearer to it than he.
    const float Stride = 0.7f;

    // How high it lies, the higher the nearer the ball is to him. It rises with one that hops, and has it so far below the picture's top.
    const float InTheGrass = 1.1f;
    const float AtKnees = 2.2f;
    const float BelowTop = 5;

    // Above the joint of his head: over his hair, and over the ball in the hand that throws it.
    const float AboveHead = 4.9f;
    const float AboveThrow = 7.4f;

    // A throwing hand gets its room while it comes up from so far below that joint: it is faster than the picture.
    const float Raising = 5;
    const float HeadOfRunner = 14;

    // Below a ball in the grass the score has so much room, as a share of the picture's height.
    const float ForScore = 0.12f;

    // How much fits into the picture's height at least.
    const float Least = 15;

    // How far beside him the ball is seen, and how far round he is seen at most when it is at his feet: on the side of the hand that takes it.
    const float BallBeside = 13;
    const float MostAside = 48;

    // A ball that is nearer to him no longer tells from where to look at him, and from so much farther away the camera keeps up with it.
    const float Grasp = 14;
    const float Free = 40;

    // The most room that he has before him.
    const float Ahead = 6.5f;

    // Degrees beside his throw, on the side to which he turns his chest.
    const float OpenSide = 42;

    // Farther round it cuts, as soon as he has turned so far towards the camera.
    const float MostRound = 60;
    const float HasTurned = 80;

    // About the seconds in which it comes round to his throw, and to the ball; and in which it follows his head and his hands.
    const float Round = 0.35f;
    const float Slow = 0.12f;
    const float Quick = 0.005f;
    const float Haste = 0.08f;

    float yaw;
    float top;
    float aside;
    bool isNew;

    /// <param name="running">Where he runs or looks.</param>
    /// <param name="toBall">From him to the ball.</param>
    public void Begin(Vector3 running, Vector3 toBall)
    {
        yaw = Beside((toBall with { Y = 0 }).Length() > Grasp ? toBall : running, toBall);
        isNew = true;
    }

    /// <summary>He has the ball, and turns to throw it there.</summary>
    public void Turn(Vector3 facing, Vector3 aim, float seconds)
    {
        float open = Angle.YawOf(aim) + OpenSide;
        float round = Angle.Between(Way, WayOf(open));
        if (MathF.Abs(round) < MostRound)
            ComeRound(open, Round, seconds);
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
        var toBall = (ball - man) with { Y = 0 };
        float free = toBall.Length() - Grasp;
        if (!isTaken && free > 0)
            ComeRound(Beside(toBall, toBall), float.Lerp(Slow, Quick, MathF.Min(free / Free, 1)), seconds);
        float gone = MathF.Max(Vector3.Dot(toBall, Way), 0);
        float room = Boundary.DistanceFrom(Boundary.Within(man, margin: 1), yaw) + BeforeBoards;
        float away = MathF.Max(MathF.Min(gone * (1 + BeyondBall), room), Nearest);
        float near = MathF.Min(1 - gone / away, Stride); // the ball or his front foot, as a share of the way to him
        var right = Sight.RightOf(Way);
        float head = figure?.Joint(Bone.Head).Y ?? HeadOfRunner;
        float raised = isTaken ? Ease.Part(ball.Y, head - Raising, Raising) : 0;
        float part = isNew ? 1 : 1 - MathF.Exp(-seconds / Haste);
        top = float.Lerp(top, head + float.Lerp(AboveHead, AboveThrow, raised), part);
        aside = float.Lerp(aside, Math.Clamp(Vector3.Dot(toBall, right) / near / 2, -Ahead, Ahead), part);
        isNew = false;
        float low = float.Lerp(InTheGrass, AtKnees, near);
        float grass = low - low / near; // below the ball
        float height = MathF.Max((top - grass) / (1 - ForScore), Least);
        float eye = isTaken ? low : MathF.Max(low, (ball.Y - near * (top - BelowTop)) / (1 - near));
        var middle = man + right * aside + Vector3.UnitY * (top - height / 2);
        camera.LookAt(man + Way * away + Vector3.UnitY * eye, middle, 2 * float.RadiansToDegrees(MathF.Atan(height / 2 / away)));
    }

    void ComeRound(float to, float haste, float seconds) => yaw += Angle.Between(Way, WayOf(to)) * (1 - MathF.Exp(-seconds / haste));

    // So far round that the ball keeps its place beside him in the picture.
    static float Beside(Vector3 way, Vector3 toBall)
    {
        float gone = MathF.Max((toBall with { Y = 0 }).Length(), Grasp);
        float near = 1 - gone / MathF.Max(gone * (1 + BeyondBall), Nearest);
        float aside = float.RadiansToDegrees(MathF.Asin(MathF.Min(BallBeside * near / gone, 1)));
        return Angle.YawOf(way) + MathF.Min(aside, MostAside);
    }

    // From him to us.
    Vector3 Way => WayOf(yaw);

    static Vector3 WayOf(float yaw) => Vector3.Transform(Vector3.UnitZ, Angle.Yaw(yaw));
}
