using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Game.Fielding;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// A throw that comes in when the batsmen are as good as home, and one wouldn't see them well with it, as who only watches sees it: the man behind the
/// wicket, whole like his stumps, and the ball that flies in over them into his hands.
/// </summary>
sealed class GatherView(ChasedPlay play, MatchCamera camera, ScreensAround screens, RecentWays recent)
{
    // From his post to the camera, and how high that is: from so far away the ball is in the picture for longer.
    const float Away = 240;
    const float High = 14;

    /// <summary>Nothing that is nearer has a part in it.</summary>
    public const float Clear = Away - 40;

    // Whoever is so much nearer than he is has none either.
    const float ElbowRoom = 8;

    // Below his feet there is room for the score, and above his hair and his hands for air.
    const float BelowFeet = 2.3f;
    const float Air = 1;
    const float Standing = 18.4f;

    // It opens for the ball when that is there in so many seconds, unless he would be small.
    const float Soon = 0.4f;
    const float AboveBall = 2;
    const float Highest = 23.6f;
    const float Aspect = 16 / 9f;

    // The map of the field is in the upper right corner, and a raised hand to the left of it.
    const float BesideMap = 7;
    const float Raised = 15;

    // Room beside a hand, the ball, his back and the wicket, and how far beside him those are followed.
    const float Fingers = 2;
    const float Shoulders = 7;
    const float Wicket = 3;
    const float Widest = 27;
    const float Incoming = 24;

    // Degrees from where the ball comes from: farther away he turns from us and the ball is there at once, and nearer the stumps are before his legs.
    const int FromBall = 15;
    const int AwayFromBall = 50;
    const float Best = 22;

    // He stands astride, the foot at the stumps before him: aside and towards the ball, if they are to his right. So far from each foot the stumps
    // are seen beside it, and so far from him with him.
    static readonly Vector2 frontFoot = new(2.8f, 1.8f);
    static readonly Vector2 backFoot = new(-5.4f, -1.6f);
    const float BesideFoot = 4;
    const float Far = 14;
    const float OnePost = 24;

    // Who is farther from his post still runs there, and shows his back from so many degrees beside his way on.
    const float Runs = 12;
    const float Turned = 45;
    const float ToBack = 50;

    // What each fault costs. From the side of the stumps, the arm that points at them would point away from us, and his chest too.
    const float ForAside = 0.08f;
    const float ForStumpsSide = 5;
    const float ForLegs = 2.5f;
    const float ForFar = 0.3f;
    const float ForOnePost = 3;
    const float ForBack = 4;
    const float ForScreen = 1.5f;
    const float ForSameness = 0.5f;

    // About the seconds in which the picture follows him.
    const float Haste = 0.6f;

    readonly Glide glide = new();
    Vector3 wicket;
    Vector3 post;
    Vector3 way;
    Vector3 eye;

    /// <summary>Who takes it.</summary>
    public Fielder Taker { get; private set; } = null!;

    /// <summary>Whoever is nearer is left out.</summary>
    public float NearestPerson => Vector3.Distance(eye, Man) - ElbowRoom;

    Vector3 Man => Taker.Object.Require<Actor>().Joint(Bone.Pelvis) with { Y = 0 };

    // A few steps to his post don't move the picture.
    Vector3 Middle => Vector3.Distance(Man, post) > Runs ? Man : post;

    /// <summary>Chooses from where he is seen.</summary>
    public void Begin(StumpLocation end)
    {
        wicket = ChasedPlay.WicketAt(end);
        Taker = play.TakerAt(end);
        var from = play.Ball.OriginPosition with { Y = 0 };
        post = play.PostOf(Taker, end, from);
        int hand = play.Side!.Throws.IsWicketLeft(end, post) ? -1 : 1;
        bool runs = Vector3.Distance(Taker.Position, post) > Runs;
        float least = float.MaxValue;
        for (int aside = -AwayFromBall; aside <= AwayFromBall; aside += 5)
        {
            if (Math.Abs(aside) < FromBall)
                continue;
            var tried = Turn.Ahead(Turn.YawOf(from - post) + aside);
            float stumps = Vector3.Dot(wicket - post, Sight.RightOf(tried));
            float fault =
                ForAside * MathF.Abs(MathF.Abs(aside) - Best)
                + (hand * aside > 0 ? ForStumpsSide : 0)
                + ForLegs * Math.Clamp(1 - BesideLegs(hand * stumps, Turn.Ahead(hand * aside)) / BesideFoot, 0, 2)
                + ForFar * MathF.Max(MathF.Abs(stumps) - Far, 0)
                + ForOnePost * Sight.MergedStumps(tried, OnePost)
                + ForScreen * screens.PartBehind(post, tried, Away, Standing)
                + ForSameness * recent.Sameness(tried)
                + (runs ? ForBack * Sight.TurnedAway(post - Taker.Position, tried, Turned, ToBack) : 0);
            if (fault < least)
                (way, least) = (tried, fault);
        }
        recent.Add(way);
        eye = post + Away * way + High * Vector3.UnitY;
        glide.Begin(Wanted(Middle));
    }

    // How far the stumps are seen beside the nearer foot; between both it is negative.
    static float BesideLegs(float stumps, Vector3 toCamera)
    {
        float left = frontFoot.Y * toCamera.X - frontFoot.X * toCamera.Z;
        float right = backFoot.Y * toCamera.X - backFoot.X * toCamera.Z;
        return MathF.Max(stumps - MathF.Max(left, right), MathF.Min(left, right) - stumps);
    }

    public void Film(float seconds)
    {
        var seen = glide.Towards(Wanted(Middle), Haste, seconds);
        camera.LookAt(eye, seen.Target, 2 * float.RadiansToDegrees(MathF.Atan(seen.Height / 2 / Away)));
    }

    Framing Wanted(Vector3 man)
    {
        var right = Sight.RightOf(way);
        var body = Taker.Object.Require<Actor>();
        var (least, most, top) = (-Shoulders, Shoulders, Standing);
        Include(wicket, Wicket);
        foreach (var hand in (ReadOnlySpan<Bone>)[Bone.LeftHand, Bone.RightHand])
        {
            bool isAtMap = body.Joint(hand).Y > Raised && Vector3.Dot(body.Joint(hand) - man, right) > 0;
            Include(body.Joint(hand), isAtMap ? BesideMap : Fingers);
            top = MathF.Max(top, body.Joint(hand).Y + Fingers + Air);
        }
        if (!play.Ball.IsHolded)
        {
            var ball = play.Ball.Position;
            float size = Away / MathF.Max(Away - Vector3.Dot(ball - man, way), Away / 3);
            Include(man + (ball - man) * size, Fingers, Incoming);
            if (play.SecondsToArrival < Soon)
                top = MathF.Max(top, High + (ball.Y - High) * size + AboveBall);
        }
        float height = MathF.Max(MathF.Min(top, Highest) + BelowFeet, (most - least) / Aspect);
        return new(default, man + (least + most) / 2 * right + (height / 2 - BelowFeet) * Vector3.UnitY, height);

        void Include(Vector3 place, float room, float widest = Widest)
        {
            float across = Math.Clamp(Vector3.Dot(place - man, right), -widest, widest);
            (least, most) = (MathF.Min(least, across - room), MathF.Max(most, across + room));
        }
    }
}
