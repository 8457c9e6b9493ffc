using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// Where a hit goes, from close above the grass: the ball comes at us from the wicket, past a batsman who sets off. He is seen from beside his
/// way, where his strides are open. The camera stands still, and a long lens brings the two together.
/// </summary>
sealed class WayView(FielderCameraController camera, ChasedPlay play)
{
    // Its place is chosen for the moment in the middle of the ball's way that is seen, in seconds, and is so high.
    const float Midway = 0.6f;
    const float High = 2;

    // So far before the man the ball is seen then, from so many degrees beside his way he is seen, and so far behind the ball.
    const float Before = 12;
    const float LeastAside = 32;
    const float MostAside = 62;
    const float Behind = 130;

    // He is seen from the side of his bat, unless the ball is so many degrees on the other.
    const float OtherSide = 14;

    // A ball that is nearer to him no longer tells from where he is seen.
    const float Grasp = 20;

    // How straight he runs towards the ball at least, or one would see his back.
    const float Crosses = 0.05f;

    // The same for the ball, from the line on which the two are.
    const float Across = 0.45f;

    // What is seen where he is: from below his feet, where the score lies, to the air above his head, and so much beside him and the ball.
    const float Foot = -3;
    const float Air = 5;
    const float Lowest = 15;
    const float Beside = 9;
    const float BesideBall = 4;
    const float BelowBall = 2.8f;
    const float Aspect = 16 / 9f;

    // Room round his hands.
    const float Fingers = 3;

    // A ball that is nearer to us than this share of the way to him flies out of the picture.
    const float Nearest = 0.3f;

    // A ball that is farther beside him isn't in the picture yet, or has left it.
    const float Widest = 32;

    // About the seconds in which the picture opens and closes.
    const float Haste = 0.3f;

    static readonly Bone[] hands = [Bone.LeftHand, Bone.RightHand];

    readonly Glide glide = new();
    Batsman runner = null!;
    Vector3 eye;

    /// <summary>The batsman who has the ball before him as he runs.</summary>
    public static Batsman? RunnerIn(ChasedPlay play)
    {
        // It is asked in every frame, in which a search with a condition would make garbage.
        foreach (var man in play.Batting!.Lineup.Both)
        {
            var place = man.Object.Position;
            if (IsBefore(play, place, ChasedPlay.WicketAt(man.Ends.TargetStump) - place))
                return man;
        }
        return null;
    }

    /// <param name="isNew">It is another picture now.</param>
    /// <param name="seconds">Since the last one.</param>
    public void Film(bool isNew, float seconds)
    {
        if (isNew)
        {
            runner = RunnerIn(play)!;
            eye = FindPlace();
        }
        var body = runner.Object.Require<Actor>();
        var man = body.Joint(Bone.Pelvis) with { Y = 0 };
        var toUs = (eye - man) with { Y = 0 };
        float away = toUs.Length();
        toUs /= away;
        var right = Sight.RightOf(toUs);
        var (left, most, foot, top) = (-Beside, Beside, Foot, MathF.Max(body.Joint(Bone.Head).Y + Air, Lowest));
        foreach (var hand in hands)
            Include(body.Joint(hand), Fingers);
        Include(runner.Body.BatTip, Fingers);
        if (play.IsBallFree && IsInPicture(BallIn(0)))
            foot = MathF.Min(foot, eye.Y * (1 - Include(BallIn(0), BesideBall)) - BelowBall);
        // Only what is seen beside him and below him glides: he himself keeps his place in the picture.
        var wanted = new Framing(default, new((left + most) / 2, foot, 0), MathF.Max(top - foot, (most - left) / Aspect));
        if (isNew)
            glide.Begin(wanted);
        var now = glide.Towards(wanted, Haste, seconds);
        var target = man + now.Target.X * right + (now.Target.Y + now.Height / 2) * Vector3.UnitY;
        camera.LookAt(eye, target, 2 * float.RadiansToDegrees(MathF.Atan(now.Height / 2 / away)));
        (camera.Leads, camera.Outside, camera.IsPortrait) = ((body.Figure, null), MathF.Max(Standpoint.Outside(eye, man), 0), true);
        camera.ShowsOnlyLeads = true;
        camera.NearestPerson = camera.NearestThing = away - Surroundings.Passing;

        bool IsInPicture(Vector3 ball)
        {
            float near = Vector3.Dot(eye - ball, toUs) / away;
            return near > Nearest && MathF.Abs(Vector3.Dot(ball - man, right)) < Widest * near;
        }

        // Tells how much larger it looks than at his place.
        float Include(Vector3 place, float room)
        {
            float larger = away / (away - Vector3.Dot(place - man, toUs));
            float across = Math.Clamp(Vector3.Dot(place - man, right) * larger, -Widest, Widest);
            (left, most, top) = (MathF.Min(left, across - room), MathF.Max(most, across + room), MathF.Max(top, place.Y + Fingers));
            return larger;
        }
    }

    // As near to the line on which the ball and the man are then as he is still seen from beside his way, with the ball before him.
    Vector3 FindPlace()
    {
        var ball = BallIn(Midway);
        var man = runner.Object.Position with { Y = 0 };
        var way = ChasedPlay.WicketAt(runner.Ends.TargetStump) - man;
        float apart = MathF.Max(Vector3.Distance(man, ball), Grasp);
        float line = Turn.Between(way, apart > Grasp ? ball - man : -play.Hit);
        float side = runner.IsLeftHand ? -1 : 1;
        if (line * side < -OtherSide)
            side = -side;
        float aside = Math.Clamp(line * side + float.RadiansToDegrees(Before / apart), LeastAside, MostAside);
        var toUs = Turn.Ahead(Turn.YawOf(way) + aside * side);
        float away = Behind + MathF.Max(Vector3.Dot(BallIn(0) - man, toUs), Vector3.Dot(BallIn(2 * Midway) - man, toUs));
        var place = man + away * toUs;
        return place with { Y = MathF.Max(High, Standpoint.HeightOutside(man, place)) };
    }

    // He has it before him, and it runs to him or off from him: one that runs across would be gone at once.
    static bool IsBefore(ChasedPlay play, Vector3 man, Vector3 way)
    {
        var ball = play.BallIn(Midway);
        var toBall = (ball - man) with { Y = 0 };
        var run = (ball - play.BallIn(0)) with { Y = 0 };
        return toBall.Length() > Grasp
            && Vector3.Dot(toBall, Vector3.Normalize(way with { Y = 0 })) > Crosses * toBall.Length()
            && Vector3.Cross(toBall, run).Length() < Across * toBall.Length() * run.Length();
    }

    Vector3 BallIn(float seconds) => play.BallIn(seconds) with { Y = 0 };
}
