using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Shots;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// The hit for whoever only watches: from near and low, with all of the bat's way and the ball that flies past. He is alone in the picture,
/// as keeper and slips have nothing to do yet.
/// </summary>
sealed class HitView(MatchCamera camera, Batsman striker)
{
    // On the side to which the ball flies there is so much more room.
    const float ForBall = 8;

    // For so many seconds it lies on the blade or is still near it. After as many as the second figure tells, he only ends his swing.
    const float OnBlade = 0.018f;
    const float Longest = 0.065f;

    // Nearer to the edge, as a share of the picture, one has lost it; and so one has under the speed and the map in the upper right corner.
    const float Edge = 0.08f;
    const float BesideMap = 0.75f;
    const float BelowMap = 0.18f;

    // The camera goes round him between these seconds from the hit, most of the way after it.
    const float Begins = -0.1f;
    const float Ends = 0.13f;

    // A drive is a long stride, which one sees from the side: from so far beside the ball's way, or it would cover him.
    const float OnSide = -25;
    const float OffSide = 105;
    const float BesideBall = 25;
    const float LeastOfDrive = 65;
    const float MostOfDrive = 115;
    const float RoundDrive = 12;

    // Who hits to the leg side turns there, and the camera goes with his face. A pull takes the bat all the way round him, and the camera keeps
    // before it, or one would look at its end.
    static readonly (float From, float To) ofPull = (100, -70);
    static readonly (float From, float To) ofLegSide = (58, 0);
    static readonly (float From, float To) ofCut = (15, 35);

    // Whoever stands nearer, as a share of the way to him, or so much farther away, has no part in it.
    const float Nearest = 0.8f;
    const float Farthest = 12;

    float age;

    /// <param name="age">Seconds since the hit; below zero before it.</param>
    public static Framing Of(Batsman man, float age)
    {
        var (from, to) = SidesOf(man);
        float part = Ease.Part(age, Begins, Ends - Begins);
        float side = float.Lerp(from, to, part * part);
        var ball = Vector3.Transform(Vector3.UnitZ, Turn.Yaw(man.Strokes.Selected?.shotAngle ?? 180));
        return StrokeView.From(man, side, ForBall * Vector3.Dot(ball, Sight.RightOf(StrokeView.WayFrom(man, side))));
    }

    /// <summary>The ball has flown out of the picture. Without it, a stroke tells nothing.</summary>
    public bool IsOver(Vector3 ball) => age > Longest || (age > OnBlade && !IsSeen(camera.Host.View.Camera.Project(ball, 16 / 9f)));

    /// <summary>Whom and what the camera sees in such a picture.</summary>
    public static (float Nearest, float Farthest) Reach(Framing picture)
    {
        float away = Vector3.Distance(picture.From, picture.Target);
        return (Nearest * away, away + Farthest);
    }

    public void Film(float seconds)
    {
        age += seconds;
        var now = Of(striker, age);
        camera.LookAt(now.From, now.Target, now.Fov);
        camera.Leads = (striker.Object.Require<Actor>().Figure, null);
        (camera.NearestPerson, camera.FarthestPerson) = Reach(now);
        camera.NearestThing = camera.NearestPerson;
    }

    static bool IsSeen(Vector3 ball) =>
        ball is { X: > Edge and < 1 - Edge, Y: > Edge and < 1 - Edge, Z: > 0 } and not { X: > BesideMap, Y: < BelowMap };

    static (float From, float To) SidesOf(Batsman man)
    {
        var shot = man.Strokes.Selected;
        float straight = MathF.IEEERemainder((shot?.shotAngle ?? 180) - 180, 360);
        float ball = man.IsLeftHand ? -straight : straight;
        float drive = Math.Clamp(ball + BesideBall, LeastOfDrive, MostOfDrive);
        return shot != null && ShotBook.IsPull(shot.shot.playType) ? ofPull
            : ball < OnSide ? ofLegSide
            : ball > OffSide || (shot != null && ShotBook.IsCut(shot.shot.playType)) ? ofCut
            : (drive, drive + RoundDrive);
    }
}
