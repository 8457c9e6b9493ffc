using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// Where a hit goes, from close above the grass: the ball runs between us and a man who has it before him. That is who comes for it, or runs
/// after it, until he has picked it up and thrown it; or a batsman who sets off, and then the ball comes at us from the wicket. The camera
/// stands still, and a long lens brings the two together.
/// </summary>
sealed class WayView(FielderCameraController camera, ChasedPlay play)
{
    // Its place is chosen for the moment in the middle of the ball's way that is seen, in seconds: so far behind the ball, and so high.
    const float Midway = 0.6f;
    const float Behind = 90;
    const float High = 3;

    // How far to the right of the man the ball is seen then.
    const float ToBall = 9;

    // A ball that is nearer to him no longer tells from where he is seen.
    const float Grasp = 20;

    // How straight a fielder goes for the ball, or one would see his back; a batsman may run across the picture.
    const float Comes = 0.5f;
    const float Crosses = 0.05f;

    // The same for the ball, from the line on which the two are.
    const float Across = 0.45f;

    // What is seen where he is: from below his feet, where the score lies, to the air above his head, and so much beside him and the ball.
    const float Foot = -4;
    const float Air = 5;
    const float Lowest = 15;
    const float Beside = 9;
    const float BelowBall = 4;
    const float Aspect = 16 / 9f;

    // Room round his hands.
    const float Fingers = 3;

    // A ball that is nearer to us than this share of the way to him flies out of the picture.
    const float Nearest = 0.2f;

    // A ball that is farther beside him comes into the picture, or leaves it.
    const float Widest = 18;

    // About the seconds in which the picture opens and closes.
    const float Haste = 0.15f;

    static readonly Bone[] hands = [Bone.LeftHand, Bone.RightHand];

    readonly Glide glide = new();
    Batsman? runner;
    Vector3 eye;

    /// <summary>Somebody goes for the ball with his face to it, and so to us.</summary>
    public static bool ShowsFielder(ChasedPlay play)
    {
        var (man, way) = play.Fielder.Ahead(Midway, play.Side!)!.Value;
        return IsBefore(play, man, way, Comes);
    }

    /// <summary>The batsman who has the ball before him as he runs.</summary>
    public static Batsman? RunnerIn(ChasedPlay play)
    {
        // It is asked in every frame, in which a search with a condition would make garbage.
        foreach (var man in play.Batting!.Lineup.Both)
        {
            var place = man.Object.Position;
            if (IsBefore(play, place, ChasedPlay.WicketAt(man.Ends.TargetStump) - place, Crosses))
                return man;
        }
        return null;
    }

    /// <param name="isOfRunner">It is seen from where it goes.</param>
    /// <param name="isNew">It is another picture now.</param>
    /// <param name="seconds">Since the last one.</param>
    public void Film(bool isOfRunner, bool isNew, float seconds)
    {
        if (isNew)
        {
            runner = isOfRunner ? RunnerIn(play) : null;
            eye = FindPlace();
        }
        var body = runner?.Object.Require<Actor>() ?? play.Fielder.Body!;
        var man = runner == null ? FielderIn(0) : body.Joint(Bone.Pelvis) with { Y = 0 };
        var toUs = (eye - man) with { Y = 0 };
        float away = toUs.Length();
        toUs /= away;
        var right = Sight.RightOf(toUs);
        var (left, most, foot, top) = (-Beside, Beside, Foot, MathF.Max(body.Joint(Bone.Head).Y + Air, Lowest));
        foreach (var hand in hands)
            Include(body.Joint(hand), Fingers);
        if (runner != null)
            Include(runner.Body.BatTip, Fingers);
        if (play.IsBallFree && Vector3.Dot(eye - BallIn(0), toUs) > Nearest * away)
            foot = MathF.Min(foot, eye.Y * (1 - Include(BallIn(0), Beside)) - BelowBall);
        // Only what is seen beside him and below him glides: he himself keeps his place in the picture.
        var wanted = new Framing(default, new((left + most) / 2, foot, 0), MathF.Max(top - foot, (most - left) / Aspect));
        if (isNew)
            glide.Begin(wanted);
        var now = glide.Towards(wanted, Haste, seconds);
        var target = man + now.Target.X * right + (now.Target.Y + now.Height / 2) * Vector3.UnitY;
        camera.LookAt(eye, target, 2 * float.RadiansToDegrees(MathF.Atan(now.Height / 2 / away)));
        (camera.Leads, camera.Outside, camera.IsPortrait) = ((body.Figure, null), MathF.Max(Standpoint.Outside(eye, man), 0), true);
        camera.ShowsOnlyLeads = runner != null;
        camera.NearestPerson = camera.NearestThing = away - Surroundings.Passing;

        // Tells how much larger it looks than at his place.
        float Include(Vector3 place, float room)
        {
            float larger = away / (away - Vector3.Dot(place - man, toUs));
            float across = Math.Clamp(Vector3.Dot(place - man, right) * larger, -Widest, Widest);
            (left, most, top) = (MathF.Min(left, across - room), MathF.Max(most, across + room), MathF.Max(top, place.Y + Fingers));
            return larger;
        }
    }

    // On the line on which the ball and the man are then, and a little beside it: so the ball lies beside him and not before him.
    Vector3 FindPlace()
    {
        var ball = BallIn(Midway);
        var man = runner == null ? FielderIn(Midway) : runner.Object.Position with { Y = 0 };
        float apart = MathF.Max(Vector3.Distance(man, ball), Grasp);
        // Who has it already throws it back to where it was hit.
        var toUs = Vector3.Normalize(apart > Grasp ? ball - man : -play.Hit);
        float away = Behind + MathF.Max(Vector3.Dot(BallIn(0) - ball, toUs), Vector3.Dot(BallIn(2 * Midway) - ball, toUs));
        var place = ball + away * toUs - ToBall * away / apart * Sight.RightOf(toUs);
        return place with { Y = MathF.Max(High, Standpoint.HeightOutside(man, place)) };
    }

    // He has it before him, and it runs to him or off from him: one that runs across would be gone at once.
    static bool IsBefore(ChasedPlay play, Vector3 man, Vector3 way, float least)
    {
        var ball = play.BallIn(Midway);
        var toBall = (ball - man) with { Y = 0 };
        var run = (ball - play.BallIn(0)) with { Y = 0 };
        return toBall.Length() > Grasp
            && Vector3.Dot(toBall, Vector3.Normalize(way with { Y = 0 })) > least * toBall.Length()
            && Vector3.Cross(toBall, run).Length() < Across * toBall.Length() * run.Length();
    }

    Vector3 BallIn(float seconds) => play.BallIn(seconds) with { Y = 0 };

    Vector3 FielderIn(float seconds) => play.Fielder.Ahead(seconds, play.Side!)!.Value.Place with { Y = 0 };
}
