using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Game.Fielding;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// A throw that comes in, as who only watches sees it: from the grass before the wicket one sees the crease, the man who waits behind the stumps, the ball
/// that flies to him, and the batsman who has to get there, or is home. The camera stays where it is until all is decided.
/// </summary>
sealed class ReturnView(ChasedPlay play, MatchCamera camera, ScreensAround screens, RecentWays recent)
{
    // From the wicket to the camera, and how high that is.
    const float Away = 240;
    const float High = 5;

    /// <summary>Nobody and nothing so much nearer than the wicket has a part in it.</summary>
    public const float Clear = Away - 60;

    // Shares of the picture, from its middle: the score lies at its foot. Nothing comes nearer to its sides.
    const float Top = 0.475f;
    const float Foot = 0.385f;
    const float Wings = 0.46f;
    const float Aspect = 16 / 9f;
    const float Least = 21;

    // Whoever is farther beside the wicket runs into the picture, or out of it. A bat that goes farther up loses its tip.
    const float Widest = 23;
    const float Highest = 29;
    const float OverBat = 1.2f;

    // A man from his middle to his elbow, a batsman with his bat and his fist, and up to the air above his hair.
    const float Elbow = 8;
    const float Arms = 10.5f;
    const float Tall = 20.5f;

    // Whose head is lower isn't on his feet any more.
    const float Diving = 11;

    // A runner comes at that pace. Behind his crease he slows down, and is so much farther when he stands, after so many seconds.
    const float Pace = 58;
    const float Beyond = 33;
    const float Halting = 1.2f;

    // So many seconds behind the crease he begins to turn round, and then he has come round: by way of the side of his free hand he turns to
    // the side where the ball is then.
    const float Turns = 0.6f;
    const float HasTurned = 1.2f;
    const float MostTurned = 240;

    // The moments that count, in seconds, and how many of them if nobody has to fear it: then it is soon over.
    static readonly float[] moments = [0.1f, 0.5f, 0.9f, 1.3f, 1.7f, 2.1f];
    const int Few = 3;

    // Degrees from his look at which a face begins to turn away, and from there until one sees his back.
    const float Turned = 40;
    const float ToBack = 95;

    // The ball comes from beside the camera: from behind it one wouldn't see it fly, and from farther aside it is there at once.
    const float NearBall = 14;
    const float FarFromBall = 38;

    // There is room for it so far before the wicket.
    const float Incoming = 22;

    // So far apart men are seen at least, and a wicket from a man's legs, and the degrees at which three stumps are one.
    const float Apart = 15;
    const float Legs = 7.5f;
    const float OnePost = 24;

    // What each fault costs.
    const float ForRunnersBack = 11;
    const float ForTakersBack = 6;
    const float ForMerging = 7;
    const float ForLegs = 1.2f;
    const float ForMap = 0.5f;
    const float ForOnePost = 3;
    const float ForBall = 2;
    const float ForWide = 0.12f;
    const float ForCut = 4;
    const float ForScreen = 3;
    const float ForSameness = 0.5f;

    // About the seconds in which the picture follows them.
    const float Haste = 0.5f;

    readonly Glide glide = new();
    readonly (Vector3 Place, Vector3 Look)[] running = new (Vector3, Vector3)[moments.Length];
    Vector3 wicket;
    Vector3 way;
    Vector3 incoming;
    float top;
    int count;

    /// <summary>The wicket to which it comes.</summary>
    public StumpLocation? End { get; private set; }

    /// <summary>Who awaits it there.</summary>
    public Fielder Taker { get; private set; } = null!;

    /// <summary>Who has to be home there.</summary>
    public Batsman Runner { get; private set; } = null!;

    /// <summary>He throws himself for his crease, and one sees it.</summary>
    public bool ShowsDive =>
        Runner.Body.Joint(Bone.Head) is { Y: < Diving } head && MathF.Abs(Seen(head with { Y = 0 }, way).Across) < Widest + Elbow;

    /// <summary>Chooses from where it is seen.</summary>
    public void Begin(StumpLocation end)
    {
        End = end;
        wicket = ChasedPlay.WicketAt(end);
        Taker = play.TakerAt(end);
        Runner = play.Batting!.Running.GetBatsman(end);
        var from = (play.IsThrown ? play.Ball.OriginPosition : play.Ball.Position) with { Y = 0 };
        var post = play.PostOf(Taker, end, from);
        incoming = wicket + Incoming * Vector3.Normalize(from - wicket);
        Foresee();
        count = play.IsContested ? moments.Length : Few;
        float least = float.MaxValue;
        for (int i = 0; i < 72; i++)
        {
            var tried = Turn.Ahead(i * 5);
            float fault = Fault(tried, post, from - wicket);
            if (fault < least)
                (way, least) = (tried, fault);
        }
        recent.Add(way);
        top = Tall;
        Open();
        glide.Begin(Wanted(post));
    }

    public void Film(float seconds)
    {
        Open();
        var seen = glide.Towards(Wanted(Taker.Position), Haste, seconds);
        var target = wicket + seen.Target.X * Sight.RightOf(way) + seen.Target.Y * Vector3.UnitY;
        camera.LookAt(wicket + Away * way + High * Vector3.UnitY, target, 2 * float.RadiansToDegrees(MathF.Atan(seen.Height / 2 / Away)));
    }

    // For a bat that goes up.
    void Open() =>
        top = Math.Clamp(
            MathF.Max(Seen(Runner.Body.BatTip, way).Up, Seen(Taker.Object.Require<Actor>().Joint(Bone.Head), way).Up) + OverBat,
            top,
            Highest
        );

    Framing Wanted(Vector3 taker)
    {
        var (left, right, foot) = BoxOf(way, taker, Runner.Body.Joint(Bone.Pelvis) with { Y = 0 });
        float height = HeightOf(left, right, foot, top);
        return new(default, new((right - left) / 2, Foot * height - foot, 0), height);
    }

    static float HeightOf(float left, float right, float foot, float top) =>
        MathF.Max(MathF.Max((left + right) / (2 * Wings * Aspect), (foot + top) / (Top + Foot)), Least);

    // To the left, to the right and down from the wicket's foot, as it is seen in the wicket's plane.
    (float Left, float Right, float Foot) BoxOf(Vector3 way, Vector3 taker, Vector3 runner)
    {
        float ball = Seen(incoming, way).Across;
        var box = (Left: MathF.Max(3, -ball), Right: MathF.Max(3, ball), Foot: 1f);
        Include(taker, Elbow);
        Include(runner, Arms);
        return box;

        void Include(Vector3 man, float room)
        {
            var (across, up) = Seen(man, way);
            across = Math.Clamp(across, -Widest, Widest);
            box = (MathF.Max(box.Left, room - across), MathF.Max(box.Right, room + across), Math.Clamp(1 - up, box.Foot, 3));
        }
    }

    // Where the batsman will be, and where he will look.
    void Foresee()
    {
        var now = Runner.Body.Joint(Bone.Pelvis) with { Y = 0 };
        float behind = RunLane.Behind(End!.Value, now);
        // Since he has crossed his line.
        float time = behind < 0 ? behind / Pace : Halting * (1 - MathF.Sqrt(MathF.Max(1 - behind / Beyond, 0)));
        float hand = Runner.IsLeftHand ? 1 : -1;
        float outwards = Turn.YawOf(Outwards);
        float ballSide = BallIn(MathF.Max(Turns - time, 0)).X - now.X;
        float round = hand * Turn.Between(Outwards, ballSide * Vector3.UnitX);
        round = MathF.Min(round < 0 ? round + 360 : round, MostTurned);
        for (int i = 0; i < moments.Length; i++)
        {
            float then = time + moments[i];
            float part = Math.Clamp((then - Turns) / (HasTurned - Turns), 0, 1);
            float left = MathF.Max(1 - then / Halting, 0);
            float place = then < 0 ? Pace * then : Beyond * (1 - left * left);
            running[i] =
                Runner.CurrentState == Batsman.State.Run
                    ? (now + (place - behind) * Outwards, Turn.Ahead(outwards + hand * part * round))
                    : (now, BatsmansLook.ChestOf(Runner));
        }
    }

    // It ends at the wicket.
    Vector3 BallIn(float seconds)
    {
        var (ball, speed) = (play.Ball.Position, play.Ball.Velocity);
        return play.Ball.IsHolded || speed.Length() * seconds > Vector3.Distance(ball, wicket) ? wicket : ball + speed * seconds;
    }

    Vector3 Outwards => Vector3.UnitZ * MathF.Sign(wicket.Z);

    (float Across, float Up) Seen(Vector3 place, Vector3 way)
    {
        var off = place - wicket;
        float larger = Away / MathF.Max(Away - Vector3.Dot(off, way), Away / 3);
        return (Vector3.Dot(off, Sight.RightOf(way)) * larger, High + (off.Y - High) * larger);
    }

    float Fault(Vector3 way, Vector3 post, Vector3 ballFrom)
    {
        float taking = Seen(post, way).Across;
        float aside = MathF.Abs(Turn.Between(ballFrom, way));
        float fault =
            ForTakersBack * Back(ballFrom, way)
            + ForBall * (MathF.Max(1 - aside / NearBall, 0) + Math.Clamp((aside - FarFromBall) / 90, 0, 1))
            + ForLegs * Near(taking, 0, Legs)
            + ForOnePost * Sight.MergedStumps(way, OnePost)
            + ForScreen * screens.PartBehind(wicket, way, Away, Widest)
            + ForSameness * recent.Sameness(way);
        foreach (var (place, look) in running.AsSpan(0, count))
        {
            var (left, right, foot) = BoxOf(way, post, place);
            float across = Seen(place, way).Across;
            fault +=
                (
                    ForRunnersBack * Back(look, way)
                    + ForMerging * Near(across, taking, Apart)
                    + ForLegs * Near(across, 0, Legs)
                    + (across > taking ? ForMap : 0)
                    + ForCut * Math.Clamp((MathF.Abs(across) - Widest) / Arms, 0, 1)
                    + ForWide * HeightOf(left, right, foot, Tall)
                ) / count;
        }
        return fault;
    }

    // A cheek that is turned away a little costs nearly nothing.
    static float Back(Vector3 look, Vector3 way) => MathF.Pow(Sight.TurnedAway(look, way, Turned, ToBack), 2);

    // From 0, so far apart in the picture, to 1, one before the other.
    static float Near(float one, float other, float apart) => MathF.Max(1 - MathF.Abs(one - other) / apart, 0);
}
