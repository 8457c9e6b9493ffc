using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>How large a picture of a runner has to be, so that he and whoever keeps him company are in it as a whole.</summary>
/// <param name="man">Where he is.</param>
/// <param name="way">The level way from him to the camera.</param>
/// <param name="away">How far away it is.</param>
struct RunFrame(Vector3 man, Vector3 way, float away)
{
    /// <summary>How high the camera is.</summary>
    public const float High = 6;

    /// <summary>So much is seen at least: from below his feet, where the score lies, to the air above his head.</summary>
    public const float Least = 22;
    public const float Aspect = 16 / 9f;
    const float Foot = -3.4f;
    const float Hair = 4.6f;

    // Room beside a trunk, and beside hands, feet and the bat.
    const float Trunk = 8;
    const float Fingers = 2;
    const float Ball = 3;
    const float WidestWithBall = 46;

    // So far before and behind him a runner's bat swings.
    const float Swing = 12;

    /// <summary>A ball that is so far beside him is out of the picture.</summary>
    public const float WidestBall = 30;

    static readonly Bone[] ends = [Bone.LeftHand, Bone.RightHand, Bone.LeftFoot, Bone.RightFoot];

    float left;
    float right;
    float top;

    // Who or what is farther beside him is left out, and a ball that flies higher.
    const float Widest = 46;
    const float Highest = 19;

    public static Vector3 PlaceOf(Actor man) => man.Joint(Bone.Pelvis) with { Y = 0 };

    /// <summary>From a man to a camera that sees somebody behind him so far to the right.</summary>
    /// <param name="away">How far away it is.</param>
    /// <param name="most">It goes no more degrees round him for that.</param>
    public static Vector3 WayBeside(Vector3 man, Vector3 other, float gap, float away, float most = 60)
    {
        var off = (man - other) with { Y = 0 };
        float sine = gap * (away + off.Length()) / (away * off.Length());
        float round = float.RadiansToDegrees(MathF.Asin(Math.Clamp(sine, -1, 1)));
        return Turn.Ahead(Turn.YawOf(off) - Math.Clamp(round, -most, most));
    }

    /// <summary>How far to his right a place is seen, and how large somebody looks there.</summary>
    public readonly (float Across, float Size) Seen(Vector3 place)
    {
        var off = place - man;
        float size = away / MathF.Max(away - Vector3.Dot(off, way), away / 3);
        return (Vector3.Dot(off, Sight.RightOf(way)) * size, size);
    }

    public void Include(Batsman runner)
    {
        // A picture that opened and closed for it with every stride would pump.
        var swing = Swing * Vector3.Normalize(ChasedPlay.WicketAt(runner.Ends.TargetStump) with { Y = 0 });
        Include(man - swing, Fingers);
        Include(man + swing, Fingers);
        Include(runner.Object.Require<Actor>());
        Include(runner.Body.BatTip, Fingers);
    }

    public void Include(Actor person)
    {
        Include(person.Joint(Bone.Head) + Hair * Vector3.UnitY, Trunk);
        foreach (var end in ends)
            Include(person.Joint(end), Fingers);
    }

    /// <summary>The ball, unless it is far from those who are in it already: they come first.</summary>
    public void IncludeBall(Vector3 ball)
    {
        float across = Seen(ball).Across;
        if (ball.Y < Highest && MathF.Max(right, across) - MathF.Min(left, across) < WidestWithBall)
            Include(ball, Ball);
    }

    /// <summary>So far to his right there is room, whoever is there.</summary>
    public void OpenTo(float across) => (left, right) = (MathF.Min(left, across), MathF.Max(right, across));

    public void Include(Vector3 place, float room)
    {
        var (across, size) = Seen(place);
        if (MathF.Abs(across) > Widest)
            return;
        (left, right) = (MathF.Min(left, across - room * size), MathF.Max(right, across + room * size));
        top = MathF.Max(top, High + (place.Y - High) * size);
    }

    /// <summary>Its middle beside him, and its height.</summary>
    public readonly Framing Framing =>
        new(default, new((left + right) / 2, 0, 0), MathF.Max(MathF.Max(top - Foot, (right - left) / Aspect), Least));

    /// <summary>Films such a picture.</summary>
    public readonly void Film(MatchCamera camera, Framing seen)
    {
        var target = man + seen.Target.X * Sight.RightOf(way) + (Foot + seen.Height / 2) * Vector3.UnitY;
        camera.LookAt(man + away * way + High * Vector3.UnitY, target, 2 * float.RadiansToDegrees(MathF.Atan(seen.Height / 2 / away)));
    }
}
