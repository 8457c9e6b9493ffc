using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Game.Fielding;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// A throw that comes in when the batsmen are as good as home, as who only watches sees it: the man at the wicket, from the thigh up, calls for the
/// ball, and it falls from above into his hands.
/// </summary>
sealed class GatherView(ChasedPlay play, MatchCamera camera, ScreensAround screens, RecentWays recent)
{
    // From him to the camera, which looks level from the height of his chest.
    const float Away = 130;
    const float High = 12;

    /// <summary>Nothing that is nearer has a part in it.</summary>
    public const float Clear = Away - 8;

    // From his thighs, with room for the score, to the air above his hair and his hands.
    const float Thigh = 6.3f;
    const float Air = 1.6f;
    const float Standing = 21.5f;

    // It opens for the ball when that is there in so many seconds, but not so far that he would be small.
    const float Soon = 0.6f;
    const float AboveBall = 1.5f;
    const float Highest = 24.5f;
    const float Aspect = 16 / 9f;

    // Room beside a hand and his back, and on the side from which the ball comes.
    const float Fingers = 2.5f;
    const float Shoulders = 8;
    const float Incoming = 13.5f;

    // Degrees from where the ball comes from: farther away he turns from us and the ball is there at once, and nearer his hands would be before
    // his face.
    const int FromBall = 20;
    const int AwayFromBall = 50;
    const float Best = 30;

    // Who is farther from his post still runs there, and shows his back from so many degrees beside his way on.
    const float Runs = 12;
    const float Turned = 45;
    const float ToBack = 50;

    // What each fault costs.
    const float ForBack = 4;
    const float ForAside = 0.03f;
    const float ForScreen = 1.5f;
    const float ForSameness = 0.5f;

    // About the seconds in which the picture follows him.
    const float Haste = 0.5f;

    readonly Glide glide = new();
    Vector3 way;
    float comesFrom;

    /// <summary>Who takes it.</summary>
    public Fielder Taker { get; private set; } = null!;

    /// <summary>Chooses from where he is seen.</summary>
    public void Begin(StumpLocation end)
    {
        Taker = play.TakerAt(end);
        var from = play.Ball.OriginPosition with { Y = 0 };
        var post = play.PostOf(Taker, end, from);
        bool runs = Vector3.Distance(Taker.Position, post) > Runs;
        float least = float.MaxValue;
        for (int aside = -AwayFromBall; aside <= AwayFromBall; aside += 5)
        {
            if (Math.Abs(aside) < FromBall)
                continue;
            var tried = Turn.Ahead(Turn.YawOf(from - post) + aside);
            float fault =
                ForAside * MathF.Abs(MathF.Abs(aside) - Best)
                + ForScreen * screens.PartBehind(post, tried, Away, Standing)
                + ForSameness * recent.Sameness(tried)
                + (runs ? ForBack * Sight.TurnedAway(post - Taker.Position, tried, Turned, ToBack) : 0);
            if (fault < least)
                (way, least) = (tried, fault);
        }
        recent.Add(way);
        comesFrom = MathF.Sign(Vector3.Dot(from - post, Sight.RightOf(way)));
        glide.Begin(Wanted());
    }

    public void Film(float seconds)
    {
        var seen = glide.Towards(Wanted(), Haste, seconds).Moved(Taker.Position); // who runs to his post stays in the picture
        camera.LookAt(seen.From, seen.Target, 2 * float.RadiansToDegrees(MathF.Atan(seen.Height / 2 / Away)));
    }

    Framing Wanted()
    {
        var man = Taker.Position;
        var right = Sight.RightOf(way);
        var body = Taker.Object.Require<Actor>();
        var (least, most, top) = (-Shoulders, Shoulders, Standing);
        Include(comesFrom * Incoming, 0);
        foreach (var hand in (ReadOnlySpan<Bone>)[Bone.LeftHand, Bone.RightHand])
        {
            Include(Vector3.Dot(body.Joint(hand) - man, right), Fingers);
            top = MathF.Max(top, body.Joint(hand).Y + Fingers + Air);
        }
        if (!play.Ball.IsHolded && play.SecondsToArrival < Soon)
        {
            var ball = play.Ball.Position;
            float size = Away / MathF.Max(Away - Vector3.Dot(ball - man, way), Away / 3);
            top = MathF.Max(top, High + (ball.Y - High) * size + AboveBall);
        }
        float height = MathF.Max(MathF.Min(top, Highest) - Thigh, (most - least) / Aspect);
        var middle = (least + most) / 2 * right + (height / 2 + Thigh) * Vector3.UnitY;
        return new(Away * way + High * Vector3.UnitY, middle, height);

        void Include(float across, float room) => (least, most) = (MathF.Min(least, across - room), MathF.Max(most, across + room));
    }
}
