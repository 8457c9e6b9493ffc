using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// A run against time, as who only watches sees it: a batsman sprints past us, and beside him, far out in the field, somebody goes for the ball, or
/// has thrown it. A very long lens makes the two neighbours, and the camera goes round the runner so that they stay it.
/// </summary>
sealed class PursuitView(ChasedPlay play, MatchCamera camera, ScreensAround screens, RecentWays recent)
{
    // From the runner to the camera.
    const float Away = 1000;

    // How far beside the runner the fielder may be seen.
    static readonly float[] gaps = [-25, -21, -17, 17, 21, 25];

    // The seconds ahead that count, and how fast a batsman runs.
    static readonly float[] moments = [0, 0.4f, 0.8f, 1.2f];
    const float Pace = 52;

    // Degrees beside his way at which a runner shows his stride and his face, and how many fewer or more leave nothing of it.
    const float Stride = 66;
    const float Least = 40;
    const float Most = 86;

    // Whoever is nearer to the runner isn't far out in the field, and the camera would swing round the two.
    const float Near = 90;

    // From the middle of a man to where his legs end, and his bat behind him.
    const float Legs = 7;
    const float Bat = 13;

    // Degrees from his look at which a fielder's face begins to turn away, and from there until one sees his back.
    const float Turned = 70;
    const float ToBack = 70;

    // What each fault costs, and from which sum on it isn't worth a picture.
    const float ForNoStride = 1;
    const float ForNoFace = 20;
    const float ForBack = 2;
    const float ForMerging = 1.5f;
    const float ForHiddenBall = 1.5f;
    const float ForNoBall = 2;
    const float ForWide = 0.05f;
    const float ForScreen = 1;
    const float ForNotTheHitter = 0.3f;
    const float ForSameness = 1;
    const float Poor = 12;

    // About the seconds in which the picture opens and closes.
    const float Haste = 0.4f;

    readonly Glide glide = new();
    float gap;
    StumpLocation end;

    /// <summary>Nobody who is nearer has a part in it.</summary>
    public const float Clear = Away - Surroundings.Passing;

    /// <summary>Who runs.</summary>
    public Batsman Runner { get; private set; } = null!;

    /// <summary>Whose ball it is.</summary>
    public Actor Fielder { get; private set; } = null!;

    /// <summary>It is another man's ball now, or the runner is home, or off for another run.</summary>
    public bool IsOver => play.Fielder.Body != Fielder || Runner.Ends.DestinationReached || ChasedPlay.HasLeft(Runner, end);

    /// <summary>Looks for the best view of two such men. False when there is none.</summary>
    public bool Begin()
    {
        if (play.Fielder.Body is not { } body)
            return false;
        Fielder = body;
        float least = Poor;
        foreach (var man in play.Batting!.Lineup.Both)
        foreach (float tried in gaps)
        {
            float fault = Fault(man, tried);
            if (fault < least)
                (Runner, gap, least) = (man, tried, fault);
        }
        if (least >= Poor)
            return false;
        end = Runner.Ends.TargetStump;
        recent.Add(WayNow(Runner, gap));
        glide.Begin(Frame().Framing);
        return true;
    }

    public void Film(float seconds)
    {
        var frame = Frame();
        frame.Film(camera, glide.Towards(frame.Framing, Haste, seconds));
    }

    RunFrame Frame()
    {
        var frame = new RunFrame(RunFrame.PlaceOf(Runner.Object.Require<Actor>()), WayNow(Runner, gap), Away);
        frame.Include(Runner);
        frame.Include(Fielder);
        frame.IncludeBall(play.Ball.Position);
        return frame;
    }

    Vector3 WayNow(Batsman man, float gap) =>
        RunFrame.WayBeside(RunFrame.PlaceOf(man.Object.Require<Actor>()), RunFrame.PlaceOf(Fielder), gap, Away);

    float Fault(Batsman man, float gap)
    {
        var ahead = Vector3.UnitZ * MathF.Sign(ChasedPlay.WicketAt(man.Ends.TargetStump).Z);
        if (man.Ends.DestinationReached)
            return Poor;
        float fault = (man == play.Batting!.GetStriker() ? 0 : ForNotTheHitter) + ForSameness * recent.Sameness(WayNow(man, gap));
        foreach (float moment in moments)
        {
            var runner = RunFrame.PlaceOf(man.Object.Require<Actor>()) + Pace * moment * ahead;
            var (other, look) = play.IsThrown
                ? (RunFrame.PlaceOf(Fielder), Fielder.Facing(Bone.Chest))
                : play.Fielder.Ahead(moment, play.Side!)!.Value;
            var way = RunFrame.WayBeside(runner, other, gap, Away);
            var frame = new RunFrame(runner, way, Away);
            var (across, size) = frame.Seen(other);
            float ball = MathF.Abs(frame.Seen(play.BallIn(moment)).Across);
            float aside = MathF.Abs(Turn.Between(ahead, way));
            bool isBehind = across * Vector3.Dot(ahead, Sight.RightOf(way)) < 0;
            fault +=
                (
                    ForNoStride * MathF.Abs(aside - Stride) / (Stride - Least)
                    + (aside is < Least or > Most || Vector3.Distance(runner, other) < Near ? ForNoFace : 0)
                    + ForBack * Sight.TurnedAway(look, way, Turned, ToBack)
                    + ForMerging * Math.Clamp(((isBehind ? Bat : Legs) + Legs * size - MathF.Abs(across)) / Legs, 0, 1)
                    + (ball < Legs ? ForHiddenBall : 0)
                    + (ball > RunFrame.WidestBall ? ForNoBall : 0)
                    + ForWide * MathF.Abs(across)
                    + ForScreen * screens.PartBehind(runner, way, Away, RunFrame.Least * RunFrame.Aspect / 2)
                ) / moments.Length;
        }
        return fault;
    }
}
