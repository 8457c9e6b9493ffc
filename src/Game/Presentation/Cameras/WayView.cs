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
sealed class WayView(FielderCameraController camera, ChasedPlay play, ScreensAround screens)
{
    // It is so high.
    const float High = 2;

    // From so many degrees beside his way he is seen, so far behind the ball.
    static readonly float[] asides = [.. Enumerable.Range(0, 33).Select(static step => 14 + 2f * step)];
    static readonly int[] sides = [1, -1];
    const float Behind = 130;

    // The ball is looked for in the picture after so many seconds, and so far before his legs at least. Where it is missing more than once,
    // there is no such picture.
    static readonly float[] moments = [0.1f, 0.35f, 0.6f, 0.85f, 1.1f];
    const float ClearOfLegs = 6;
    const float MostMissed = 1.5f;

    // He runs past the camera: at the end he is seen from so many degrees beside his way at most, or one would see his back.
    const float MostAside = 82;

    // How fast he runs, and the degrees between which one sees both his strides and his face.
    const float Pace = 58;
    const float Strides = 34;
    const float Face = 60;

    // What each fault costs.
    const float ForNoBall = 1;
    const float ForBack = 4;
    const float ForBallAtLegs = 0.3f;
    const float ForNoStride = 0.035f;
    const float ForNoFace = 0.05f;
    const float ForBatBehindHim = 0.5f;
    const float ForScreen = 0.8f;

    // What is seen where he is: from below his feet, where the score lies, to the air above his head, and so much beside him and the ball.
    const float Foot = -3;
    const float Air = 5;
    const float Lowest = 15;
    const float Beside = 9;
    const float BesideBall = 4;
    const float BelowBall = 2.8f;
    const float Aspect = 16 / 9f;
    const float HalfWidth = 20;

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

    /// <summary>The batsman who can be seen with the ball before him as he runs.</summary>
    public static Batsman? RunnerIn(ChasedPlay play)
    {
        // It is asked in every frame, in which a search with a condition would make garbage.
        foreach (var man in play.Batting!.Lineup.Both)
        foreach (int side in sides)
        foreach (float aside in asides)
            if (FaultOfBall(play, man, ToUs(man, side * aside)) < MostMissed * ForNoBall)
                return man;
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

    // From where one sees the ball before him for longest, and how he runs.
    Vector3 FindPlace()
    {
        var man = PlaceOf(runner);
        var (best, least) = (default(Vector3), float.MaxValue);
        foreach (int side in sides)
        foreach (float aside in asides)
        {
            var toUs = ToUs(runner, side * aside);
            float away = AwayFrom(play, man, toUs);
            bool isBatBehindHim = side > 0 == runner.IsLeftHand;
            float fault =
                FaultOfBall(play, runner, toUs)
                + ForNoStride * MathF.Max(Strides - aside, 0)
                + ForNoFace * MathF.Max(aside - Face, 0)
                + (isBatBehindHim ? ForBatBehindHim : 0)
                // He runs into the picture from the edge behind him.
                + ForScreen * screens.PartBehind(man, toUs, away, HalfWidth, side * (HalfWidth - Beside));
            if (fault < least)
                (best, least) = (man + away * toUs, fault);
        }
        return best with { Y = MathF.Max(High, Standpoint.HeightOutside(man, best)) };
    }

    static float FaultOfBall(ChasedPlay play, Batsman runner, Vector3 toUs)
    {
        var (man, way, right) = (PlaceOf(runner), WayOf(runner), Sight.RightOf(toUs));
        float away = AwayFrom(play, man, toUs);
        float fault = MathF.Abs(Turn.Between(way, away * toUs - Pace * moments[^1] * way)) > MostAside ? ForBack : 0;
        foreach (float moment in moments)
        {
            var off = play.BallIn(moment) - man - Pace * moment * way;
            float near = 1 - Vector3.Dot(off, toUs) / away;
            float ahead = Vector3.Dot(off, right) / near * MathF.Sign(Vector3.Dot(way, right));
            fault +=
                near < Nearest || MathF.Abs(ahead) > Widest ? ForNoBall
                : ahead < ClearOfLegs ? ForBallAtLegs
                : 0;
        }
        return fault;
    }

    // Behind the ball, wherever it is meanwhile.
    static float AwayFrom(ChasedPlay play, Vector3 man, Vector3 toUs) =>
        Behind + MathF.Max(Vector3.Dot(play.BallIn(0) - man, toUs), Vector3.Dot(play.BallIn(moments[^1]) - man, toUs));

    static Vector3 ToUs(Batsman runner, float aside) => Turn.Ahead(Turn.YawOf(WayOf(runner)) + aside);

    static Vector3 PlaceOf(Batsman runner) => runner.Object.Position with { Y = 0 };

    static Vector3 WayOf(Batsman runner) =>
        Vector3.Normalize((ChasedPlay.WicketAt(runner.Ends.TargetStump) - runner.Object.Position) with { Y = 0 });

    Vector3 BallIn(float seconds) => play.BallIn(seconds) with { Y = 0 };
}
