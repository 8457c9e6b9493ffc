using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Game.Fielding;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// A throw that comes in when the batsmen are as good as home, as who only watches sees it: the man at the wicket, large and alone, with the
/// stumps beside him, and the ball that flies over them into his hands.
/// </summary>
sealed class GatherView(ChasedPlay play, MatchCamera camera, ScreensAround screens, RecentWays recent)
{
    // From him to the camera, and how high that is.
    const float Away = 130;
    const float High = 6;

    /// <summary>Nobody and nothing so much nearer than he is has a part in it.</summary>
    public const float Clear = Away - 40;

    // Below his feet there is room for the score, and above his hair and his hands for air.
    const float BelowFeet = 2.3f;
    const float Air = 2;
    const float Standing = 19.5f;
    const float Highest = 24;
    const float Aspect = 16 / 9f;

    // Room beside a hand, his back and the wicket. On its side one sees so much of the ball's way.
    const float Fingers = 2.5f;
    const float Shoulders = 7;
    const float Wicket = 3;
    const float Incoming = 17;

    // Degrees from where the ball comes from: farther away he turns from us, and nearer the stumps are before his legs. When he has it he turns
    // to his right, to throw: from the other side an arm would hide his face.
    const int FromBall = 20;
    const int AwayFromBall = 45;
    const float Best = 30;

    // So far from him the stumps are seen beside his legs, and with him.
    const float Legs = 6;
    const float Far = 14;
    const float OnePost = 24;

    // What each fault costs.
    const float ForAside = 0.03f;
    const float ForSide = 4;
    const float ForLegs = 3;
    const float ForFar = 0.3f;
    const float ForOnePost = 3;
    const float ForScreen = 1.5f;
    const float ForSameness = 0.5f;

    // About the seconds in which the picture follows him.
    const float Haste = 0.5f;

    readonly Glide glide = new();
    Vector3 wicket;
    Vector3 way;
    Vector3 eye;
    float ballSide;

    /// <summary>Who takes it.</summary>
    public Fielder Taker { get; private set; } = null!;

    /// <summary>Chooses from where he is seen.</summary>
    public void Begin(StumpLocation end)
    {
        wicket = ChasedPlay.WicketAt(end);
        Taker = play.TakerAt(end);
        var from = play.Ball.OriginPosition with { Y = 0 };
        var post = play.PostOf(Taker, end, from);
        float least = float.MaxValue;
        for (int aside = -AwayFromBall; aside <= AwayFromBall; aside += 5)
        {
            if (Math.Abs(aside) < FromBall)
                continue;
            var tried = Turn.Ahead(Turn.YawOf(from - post) + aside);
            float stumps = MathF.Abs(Vector3.Dot(wicket - post, Sight.RightOf(tried)));
            float fault =
                ForAside * MathF.Abs(MathF.Abs(aside) - Best)
                + (aside < 0 ? ForSide : 0)
                + ForLegs * MathF.Max(1 - stumps / Legs, 0)
                + ForFar * MathF.Max(stumps - Far, 0)
                + ForOnePost * Sight.MergedStumps(tried, OnePost)
                + ForScreen * screens.PartBehind(post, tried, Away, Highest)
                + ForSameness * recent.Sameness(tried);
            if (fault < least)
                (way, least) = (tried, fault);
        }
        recent.Add(way);
        eye = post + Away * way + High * Vector3.UnitY;
        ballSide = MathF.Sign(Vector3.Dot(from - post, Sight.RightOf(way)));
        glide.Begin(Wanted(post));
    }

    public void Film(float seconds)
    {
        var seen = glide.Towards(Wanted(Taker.Object.Require<Actor>().Joint(Bone.Pelvis) with { Y = 0 }), Haste, seconds);
        camera.LookAt(eye, seen.Target, 2 * float.RadiansToDegrees(MathF.Atan(seen.Height / 2 / Away)));
    }

    Framing Wanted(Vector3 man)
    {
        var right = Sight.RightOf(way);
        var body = Taker.Object.Require<Actor>();
        var (least, most, top) = (-Shoulders, Shoulders, Standing);
        Include(wicket, Wicket);
        Include(man + ballSide * Incoming * right, 0);
        foreach (var hand in (ReadOnlySpan<Bone>)[Bone.LeftHand, Bone.RightHand])
        {
            Include(body.Joint(hand), Fingers);
            top = MathF.Max(top, body.Joint(hand).Y + Air);
        }
        float height = MathF.Max(MathF.Min(top, Highest) + BelowFeet, (most - least) / Aspect);
        return new(default, man + (least + most) / 2 * right + (height / 2 - BelowFeet) * Vector3.UnitY, height);

        void Include(Vector3 place, float room)
        {
            float across = Math.Clamp(Vector3.Dot(place - man, right), -Incoming, Incoming);
            (least, most) = (MathF.Min(least, across - room), MathF.Max(most, across + room));
        }
    }
}
