using System.Numerics;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// A throw that comes to its wicket, as who only watches sees it: the man who wants it there, the stumps before him, and the batsman who has
/// just got home. A camera in the grass looks both in the face, with a long lens that shows them equally large.
/// </summary>
sealed class ThrowView(MatchCamera camera, RecentWays recent)
{
    // From the wicket to the camera.
    const float Away = 200;
    const float High = 2;

    // A batsman on his feet, with his helmet; and the part of the picture's height below the wicket's foot, where the score lies.
    const float Tall = 18.5f;
    const float Foot = 0.11f;
    const float Aspect = 16 / 9f;

    // How much room a man needs beside him, and a batsman on the right, who must not stand below the map.
    const float Reach = 8.5f;
    const float BelowMap = 11;
    const float HalfWicket = 4;

    // How far from the middle a batsman comes to a halt behind his crease.
    const float Home = 121;

    // Who is home looks back over the pitch, and turns to the ball by so many degrees at most.
    const float ToBall = 75;

    // Degrees from his way at which he is halfway round.
    const float Shoulder = 90;

    // Degrees from the line of the throw. Right on it, the ball would come through the lens.
    static readonly float[] asides = [.. Enumerable.Range(-16, 33).Select(static step => step * 5f)];
    const float IntoLens = 10;

    // Degrees from his look at which a face begins to turn away, and from there until one sees his back.
    const float Turned = 30;
    const float ToBack = 70;

    // Two who are seen less far apart melt into one shape, and farther apart they don't belong together.
    const float Merging = 17;
    const float Apart = 19;

    // Who stands before the wicket hides it, and from so near the line of the crease three stumps look like one.
    const float Shoulders = 8;
    const float OnePost = 42;

    // What each fault costs, and how much less it counts before he stands.
    const float AtFirst = 0.4f;
    const float AtTurn = 0.3f;
    const float ForTakersBack = 5;
    const float ForBatsmansBack = 14;
    const float ForMerging = 12;
    const float ForApart = 0.3f;
    const float ForSmall = 0.25f;
    const float ForHiddenWicket = 2;
    const float ForOnePost = 20;
    const float ForLens = 1;
    const float ForSameness = 0.6f;

    // About the seconds in which it follows them.
    const float Haste = 0.3f;

    readonly Glide glide = new();
    Vector3 wicket;
    Vector3 way;

    /// <param name="end">The wicket to which the ball comes.</param>
    /// <param name="taker">Where he is who waits for it.</param>
    /// <param name="batsman">Who belongs to that end.</param>
    /// <param name="facing">Where his chest points.</param>
    /// <param name="from">Where it was thrown.</param>
    public void Begin(StumpLocation end, Vector3 taker, Batsman batsman, Vector3 facing, Vector3 from)
    {
        wicket = ChasedPlay.WicketAt(end);
        var toBall = Vector3.Normalize((from - wicket) with { Y = 0 });
        var place = batsman.Object.Position;
        // Who still runs soon comes to a halt, and turns to the ball, always over the same shoulder.
        bool isRunning = batsman.CurrentState == Batsman.State.Run;
        var home = isRunning ? place with { Z = MathF.CopySign(Home, wicket.Z) } : place;
        var looks = isRunning ? HomeLook(toBall) : facing;
        var turning = isRunning ? Vector3.Transform(wicket, Turn.Yaw(batsman.IsLeftHand ? Shoulder : -Shoulder)) : facing;
        float line = Turn.YawOf(toBall);
        way = asides
            .Select(aside => Vector3.Transform(Vector3.UnitZ, Turn.Yaw(line + aside)))
            .MinBy(way =>
                Fault(way, toBall)
                + AtFirst * Fault(way, taker, place, facing)
                + AtTurn * Fault(way, taker, home, turning)
                + Fault(way, taker, home, looks)
            );
        recent.Add(way);
        glide.Begin(Of(way, taker, place));
    }

    public void Follow(Vector3 taker, Vector3 batsman, float seconds)
    {
        var now = glide.Towards(Of(way, taker, batsman), Haste, seconds);
        camera.LookAt(now.From, now.Target, now.Fov);
    }

    Framing Of(Vector3 way, Vector3 taker, Vector3 batsman)
    {
        var (one, other) = (Across(way, taker), Across(way, batsman));
        float left = MathF.Min(MathF.Min(one, other) - Reach, -HalfWicket);
        float right = MathF.Max(MathF.Max(one, other) + (other > one ? BelowMap : Reach), HalfWicket);
        float height = MathF.Max((right - left) / Aspect, Tall * MathF.Max(Nearness(way, batsman), 1) / (1 - Foot));
        var middle = wicket + (left + right) / 2 * Sight.RightOf(way);
        return new(middle + Away * way + High * Vector3.UnitY, middle + (0.5f - Foot) * height * Vector3.UnitY, height);
    }

    float Fault(Vector3 way, Vector3 toBall) =>
        ForTakersBack * Sight.TurnedAway(toBall, way, Turned, ToBack)
        + ForOnePost * Sight.MergedStumps(way, OnePost)
        + ForLens * MathF.Max(1 - MathF.Abs(Turn.Between(toBall, way)) / IntoLens, 0)
        + ForSameness * recent.Sameness(way);

    float Fault(Vector3 way, Vector3 taker, Vector3 batsman, Vector3 looks)
    {
        float beside = Across(way, batsman);
        float apart = MathF.Abs(Across(way, taker) - beside);
        bool isBefore = Nearness(way, batsman) > 1;
        return ForBatsmansBack * Sight.TurnedAway(looks, way, Turned, ToBack)
            + ForMerging * MathF.Max(1 - apart / Merging, 0)
            + ForApart * MathF.Max(apart - Apart, 0)
            + ForSmall * Of(way, taker, batsman).Height
            + (isBefore ? ForHiddenWicket * MathF.Max(1 - MathF.Abs(beside) / Shoulders, 0) : 0);
    }

    // Where his chest points when he has come to a halt.
    Vector3 HomeLook(Vector3 toBall)
    {
        var overPitch = -wicket;
        return Vector3.Transform(overPitch, Turn.Yaw(Math.Clamp(Turn.Between(overPitch, toBall), -ToBall, ToBall)));
    }

    // How far beside the wicket somebody is seen.
    float Across(Vector3 way, Vector3 place) => Vector3.Dot(place - wicket, Sight.RightOf(way)) * Nearness(way, place);

    // How much larger than at the wicket somebody looks there.
    float Nearness(Vector3 way, Vector3 place) => Away / (Away - Vector3.Dot(place - wicket, way));
}
