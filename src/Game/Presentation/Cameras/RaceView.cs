using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.Fielding;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// Who wins a run: a wicket that has just been broken, the fielder who did it and the batsman who comes. Both show their faces, and the
/// wicket stands between them.
/// </summary>
sealed class RaceView
{
    // Farther from the wicket nobody has a part in it.
    const float MostForRunner = 90;
    const float MostForFielder = 28;

    // From the wicket to the camera, which is as low as a photographer who lies in the grass. From so far away whoever is behind the other
    // looks as large as he, and nobody comes between.
    const float Away = 260;
    const float Between = 60;
    const float High = 4.5f;

    // Shares of the picture, from its middle: the score lies at its foot. Nothing comes nearer to its sides.
    const float Top = 0.42f;
    const float Foot = 0.33f;
    const float Wings = 0.45f;
    const float Aspect = 16 / 9f;
    const float Least = 17;

    // How much room there is around a joint, and above that of the head.
    const float Room = 1.5f;
    const float Hair = 4;

    // Whoever has a longer way to the line still runs.
    const float LastStep = 8;

    // Whose head is lower than this lies on the ground.
    const float Lying = 6;

    // Degrees from his look at which a face begins to turn away, and from there until one sees his back.
    const float Turned = 40;
    const float ToBack = 60;

    // So far apart they are seen at least, in units at the wicket, and the degrees from the line of the crease at which three stumps are one.
    const float Apart = 11;
    const float Shoulders = 6;
    const float OnePost = 18;

    // What each fault costs.
    const float ForRunnersBack = 3;
    const float ForFieldersBack = 2;
    const float ForMerging = 2;
    const float ForHiddenWicket = 1.5f;
    const float ForOnePost = 2;
    const float ForWide = 0.03f;

    // About the seconds in which the picture opens for who reaches out of it.
    const float Haste = 0.12f;

    static readonly float[] asides = [.. Enumerable.Range(0, 30).Select(static step => step * 12f)];
    static readonly Bone[] ends = [Bone.Head, Bone.LeftHand, Bone.RightHand, Bone.LeftFoot, Bone.RightFoot];

    readonly Vector3 wicket;
    readonly Batsman runner;
    readonly Actor fielder;
    readonly Vector3 looks;
    readonly Vector3 asks;
    readonly Vector3 way;
    Vector4 box;

    RaceView(Vector3 wicket, Batsman runner, Actor fielder, Vector3 umpire, bool isOver)
    {
        this.wicket = wicket with { Y = 0 };
        this.runner = runner;
        this.fielder = fielder;
        float outwards = wicket.Z > 0 ? 0 : 180;
        // He comes from the pitch, and on his belly he still looks ahead. Home on his feet he soon turns round, to see what has become of him.
        bool looksBack = isOver && runner.Body.Joint(Bone.Head).Y > Lying && ChasedPlay.WayLeft(runner) < LastStep;
        looks = Vector3.UnitZ * (looksBack ? -MathF.Sign(wicket.Z) : MathF.Sign(wicket.Z));
        // As soon as the bails are off he turns there.
        asks = umpire - fielder.Object.Position;
        way = asides.Select(aside => Turn.Ahead(outwards + aside)).MinBy(Fault);
        box = Box(way);
    }

    /// <summary>Whoever is near the wicket; nothing where it isn't a matter of two.</summary>
    /// <param name="umpire">Where the man is whom the fielders ask.</param>
    /// <param name="isOver">Now they do.</param>
    public static RaceView? At(Vector3 wicket, BattingController? batting, FielderController? side, Vector3 umpire, bool isOver)
    {
        var runner = batting?.Lineup.Both.MinBy(man => From(man.Object.Position));
        var fielder = side?.GetAllFielders().MinBy(man => From(man.Object.Position));
        return
            runner != null
            && fielder != null
            && From(runner.Object.Position) < MostForRunner
            && From(fielder.Position) < MostForFielder
            && !(isOver && RunsOff(runner))
            ? new(wicket, runner, fielder.Object.Require<Actor>(), umpire, isOver)
            : null;

        // He is past it, and shows us his back.
        bool RunsOff(Batsman man) =>
            ChasedPlay.WayLeft(man) < 0
            && man.Body.Joint(Bone.Head).Y > Lying
            && man.Object.Require<Actor>().Facing(Bone.Chest).Z * wicket.Z > 0;

        float From(Vector3 place) => Vector3.Distance(place with { Y = 0 }, wicket with { Y = 0 });
    }

    /// <summary>Whether it shows this one.</summary>
    public bool IsOf(Vector3 other) => other.Z * wicket.Z > 0;

    public void Film(MatchCamera camera, float seconds)
    {
        box = Vector4.Lerp(box, Box(way), 1 - MathF.Exp(-seconds / Haste));
        camera.NearestPerson = Away - Between;
        camera.Leads = (runner.Object.Get<Actor>()?.Figure, fielder.Figure);
        float height = HeightOf(box);
        float across = (box.Y - box.X) / 2;
        var target = wicket + across * Sight.RightOf(way) + Vector3.UnitY * (Foot * height - box.Z);
        camera.LookAt(wicket + Away * way + High * Vector3.UnitY, target, 2 * float.RadiansToDegrees(MathF.Atan(height / 2 / Away)));
    }

    static float HeightOf(Vector4 box) =>
        MathF.Max(MathF.Max((box.X + box.Y) / (2 * Wings * Aspect), (box.Z + box.W) / (Top + Foot)), Least);

    // To the left, to the right, down and up from the wicket's foot, as it is seen in the wicket's plane.
    Vector4 Box(Vector3 way)
    {
        var box = new Vector4(2, 2, 0, 8);
        foreach (var bone in ends)
        {
            float hair = bone == Bone.Head ? Hair : 0;
            Include(fielder.Joint(bone) + hair * Vector3.UnitY);
            Include(runner.Body.Joint(bone) + hair * Vector3.UnitY);
        }
        Include(runner.Body.BatTip);
        return box;

        void Include(Vector3 place)
        {
            var (across, up) = Seen(place, way);
            box = Vector4.Max(box, new(Room - across, Room + across, Room - up, Room + up));
        }
    }

    (float Across, float Up) Seen(Vector3 place, Vector3 way)
    {
        var off = place - wicket;
        float larger = Away / MathF.Max(Away - Vector3.Dot(off, way), Away / 3);
        return (Vector3.Dot(off, Sight.RightOf(way)) * larger, High + (off.Y - High) * larger);
    }

    float Fault(Vector3 way)
    {
        var (runnerAt, fielderAt) = (runner.Body.Joint(Bone.Head), fielder.Joint(Bone.Head));
        float running = Seen(runnerAt, way).Across;
        float breaking = Seen(fielderAt, way).Across;
        return ForRunnersBack * Sight.TurnedAway(looks, way, Turned, ToBack)
            + ForFieldersBack * Sight.TurnedAway(asks, way, Turned, ToBack)
            + ForMerging * (Near(running, breaking, Apart) + Near(running, 0, Apart))
            + ForHiddenWicket * Near(breaking, 0, Shoulders)
            + ForOnePost * Sight.MergedStumps(way, OnePost)
            + ForWide * HeightOf(Box(way));
    }

    // From 0, so far apart in the picture, to 1, one before the other.
    static float Near(float one, float other, float apart) => MathF.Max(1 - MathF.Abs(one - other) / apart, 0);
}
