using System.Numerics;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// A four, from beyond the rope: the ball comes towards us over the grass, and whoever chases it comes too late. The camera slides along the
/// rope, so that the ball is always beside him.
/// </summary>
sealed class RopeView(FielderCameraController camera, ChasedPlay play)
{
    // How far beyond the rope it is, against how far before it the man will be.
    const float Beyond = 0.8f;
    const float Nearest = 80;
    const float Farthest = 260;
    const float EyeHeight = 2.2f;

    // Degrees from the look straight into the field, and how finely it looks for its place.
    const float MostAside = 60;
    const int Looks = 10;

    // So far beside him the ball is seen, where he is.
    const float BesideHim = 12;

    // Room over his hair, beside him, and round the ball. The score lies below.
    const float Air = 6;
    const float Shoulders = 10;
    const float Widest = 24;
    const float RoundBall = 3.4f;
    const float BelowBall = 5;
    const float Foot = -3.4f;
    const float Deepest = -11;
    const float Head = 16;
    const float Aspect = 16 / 9f;

    // About the seconds in which the picture follows them.
    const float Haste = 0.25f;

    readonly Glide glide = new();
    Vector3 crossing;
    float away;
    float side;

    public void Film(bool isNew, float seconds)
    {
        var man = ManIn(0);
        var figure = play.Fielder.Body?.Figure;
        if (isNew)
            glide.Begin(Of(man, figure));
        var now = glide.Towards(Of(man, figure), Haste, seconds);
        camera.LookAt(now.From, now.Target, now.Fov);
        camera.Leads = (figure, null);
        camera.Outside = MathF.Max(Standpoint.Outside(now.From, man), 0);
        (camera.ShowsOnlyLeads, camera.IsPortrait) = (true, true);
        camera.NearestPerson = camera.NearestThing = Vector3.Distance(now.From, man) - Surroundings.Passing;
    }

    /// <summary>False for a man who comes along the rope: he and the ball don't fit into one picture from there.</summary>
    public bool FindPlace()
    {
        float left = play.SecondsToRope;
        crossing = BallIn(left);
        var late = ManIn(left);
        away = Math.Clamp(Beyond * Vector3.Distance(crossing, late), Nearest, Farthest);
        side = Slides(1) < Slides(-1) ? 1 : -1;
        return MathF.Max(MathF.Abs(YawFor(ManIn(0), BallIn(0))), MathF.Abs(YawFor(late, crossing))) < MostAside - 1;

        // How far it would have to go for that.
        float Slides(float to)
        {
            side = to;
            return MathF.Abs(YawFor(ManIn(0), BallIn(0)) - YawFor(late, crossing));
        }
    }

    // Degrees from the look straight into the field, from where the ball is just beside him.
    float YawFor(Vector3 man, Vector3 ball)
    {
        var (least, most) = (-MostAside, MostAside);
        for (int i = 0; i < Looks; i++)
        {
            float middle = (least + most) / 2;
            // From farther round it moves to the other side of him.
            if (Beside(From(middle), man, ball) > side * BesideHim)
                most = middle;
            else
                least = middle;
        }
        return (least + most) / 2;
    }

    Vector3 From(float yaw) => crossing + away * Turn.Ahead(Turn.YawOf(Boundary.OutwardsFrom(crossing)) + yaw);

    Framing Of(Vector3 man, Figure? figure)
    {
        var ball = play.IsAtRope ? Boundary.Within(play.BallIn(0), margin: 0) : play.BallIn(0);
        var eye = From(YawFor(man, ball));
        eye.Y = MathF.Max(EyeHeight, Standpoint.HeightOutside(man, eye));
        float beside = Beside(eye, man, ball);
        float larger = Vector3.Distance(eye, man) / Vector3.Distance(eye, ball);
        float high = eye.Y + (ball.Y - eye.Y) * larger;
        float foot = Math.Clamp(high - BelowBall, Deepest, Foot);
        float top = (figure?.Joint(Bone.Head).Y ?? Head) + Air;
        float left = Math.Clamp(RoundBall - beside, Shoulders, Widest);
        float right = Math.Clamp(RoundBall + beside, Shoulders, Widest);
        float height = MathF.Max(top - foot, (left + right) / Aspect);
        var across = Sight.RightOf(Vector3.Normalize((eye - man) with { Y = 0 }));
        return new(eye, man + (right - left) / 2 * across + (foot + height / 2) * Vector3.UnitY, height);
    }

    // How far to the right of a man something is seen, where he is.
    static float Beside(Vector3 eye, Vector3 man, Vector3 thing)
    {
        var way = (eye - man) with { Y = 0 };
        float away = way.Length();
        way /= away;
        return Vector3.Dot(thing - man, Sight.RightOf(way)) * away / (away - Vector3.Dot(thing - man, way));
    }

    Vector3 BallIn(float seconds) => play.BallIn(seconds) with { Y = 0 };

    Vector3 ManIn(float seconds) => play.Fielder.Ahead(seconds, play.Side!)!.Value.Place with { Y = 0 };
}
