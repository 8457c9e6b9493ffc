using System.Numerics;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Game.Fielding;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// A wicket to which the ball comes, with the man who takes it and the batsman there. The camera flies in behind the ball.
/// </summary>
sealed class WicketView(ChasedPlay play, Surroundings around)
{
    const float Aspect = 16 / 9f;

    // How far away the ball is, as a share of the way to the wicket, and how far from there the camera is.
    const float BallNear = 0.4f;
    const float Nearest = 105;
    const float Farthest = 480;

    // It sees a high throw come down, and is low at last.
    const float BallHigh = 16;
    const float Lowest = 3.5f;

    // Degrees at which it looks down at most. Whoever may run sees even the highest throw before the wicket.
    const float Steepest = 3;
    const float SteepestForRun = 16;

    // Degrees from the line of the throw.
    static readonly float[] asides = [0, 5, 10, 18, 28, 40, 55, 75, -5, -10, -18, -28, -40, -55, -75];

    // From so near the line of the crease, three stumps look like one.
    const float OnePost = 16;

    // About the seconds in which it follows the men.
    const float Haste = 0.3f;
    const float Rising = 0.15f;

    // A batsman who is still farther away has no place in it yet.
    const float Arriving = 60;

    // How far behind his wicket he comes to a halt, and from how far before his crease one sees him run in.
    const float Beyond = 22;
    const float Coming = 40;

    // Shares of the picture, from its middle: the score lies at its foot, and the map in its upper right corner.
    const float Foot = 0.34f;
    const float Left = 0.42f;
    const float Right = 0.36f;

    // How much room a man needs beside him, and the least that fits into the picture's height.
    const float Reach = 8;
    const float Least = 30;

    // Degrees from his look at which a face begins to turn away, and from there until one sees his back.
    const float Turned = 50;
    const float ToBack = 70;

    // Two who stand less far apart melt into one shape, and stumps before a man are a fence.
    const float Merging = 17;
    const float Fence = 6;

    // What each fault costs. Whoever may run wants the ball right before the wicket.
    const float ForTakersBack = 2;
    const float ForBatsmansBack = 1.7f;
    const float ForMerging = 12;
    const float ForFence = 1.5f;
    const float ForSmall = 7;
    const float ForBallAside = 2.5f;
    const float ForBallAsideOfRun = 60;
    const float ForOnePost = 2;

    // From the wicket to the camera.
    Vector3 way;
    float away;
    float high;
    Vector2 fit;

    public StumpLocation End { get; private set; }

    public Vector3 Wicket => ChasedPlay.WicketAt(End);

    public (Figure? One, Figure? Other) Leads => (around.FigureAt(TakersPlace), around.FigureAt(around.PlaceOf(Batsman, 0)));

    Fielder? Taker => play.Side!.Pursuit.Holder ?? play.Side.Duties.GuardOf(End);

    Vector3 TakersPlace => Taker?.Position ?? Wicket;

    int Batsman => around.At(play.Batting!.Running.GetBatsman(End).Object.Position);

    Vector3? BatsmansPlace => around.PlaceOf(Batsman, 0) is var place && Vector3.Distance(place, Wicket) < Arriving ? place : null;

    /// <summary>How far away the nearer of both is.</summary>
    public float DistanceFrom(Vector3 eye) =>
        MathF.Min(Vector3.Distance(eye, TakersPlace), Vector3.Distance(eye, BatsmansPlace ?? TakersPlace));

    /// <summary>Chooses from where it is best seen.</summary>
    public void Choose(StumpLocation end)
    {
        End = end;
        float least = float.MaxValue;
        float throwing = Turn.YawOf(BallFrom);
        float forBallAside = play.IsRunOffered ? ForBallAsideOfRun : ForBallAside;
        foreach (float aside in asides)
        {
            var tried = Turn.Ahead(throwing + aside);
            float fault = Fault(tried) + forBallAside * MathF.Abs(aside) / 90;
            if (fault < least)
                (way, least) = (tried, fault);
        }
    }

    /// <param name="cuts">It comes from elsewhere.</param>
    public void Film(MatchCamera camera, bool cuts, float seconds)
    {
        var ball = play.BallIn(0);
        float comes = play.Ball.IsHolded ? 0 : Vector3.Dot(ball - Wicket, way);
        float wantedAway = Math.Clamp(comes / (1 - BallNear), Nearest, Farthest);
        float steepness = MathF.Tan(float.DegreesToRadians(play.IsRunOffered ? SteepestForRun : Steepest));
        float wantedHigh = play.Ball.IsHolded
            ? Lowest
            : Math.Clamp((ball.Y - BallNear * BallHigh) / (1 - BallNear), Lowest, wantedAway * steepness);
        var wanted = Fit(way, TakersPlace, BatsmansPlace);
        if (cuts)
            (away, high, fit) = (wantedAway, wantedHigh, wanted);
        away = float.Lerp(away, wantedAway, 1 - MathF.Exp(-seconds / Rising));
        high = float.Lerp(high, wantedHigh, 1 - MathF.Exp(-seconds / Rising));
        fit = Vector2.Lerp(fit, wanted, 1 - MathF.Exp(-seconds / Haste));
        float fov = 2 * float.RadiansToDegrees(MathF.Atan(fit.Y / 2 / away));
        camera.LookAt(
            Wicket + way * away + Vector3.UnitY * high,
            Wicket + Sight.RightOf(way) * fit.X + Vector3.UnitY * (Foot * fit.Y),
            fov
        );
    }

    Vector3 BallFrom => (play.Ball.IsHolded ? play.Ball.OriginPosition : play.BallIn(0)) - Wicket;

    /// <summary>How far beside the wicket the picture's middle is, and how much fits into its height.</summary>
    Vector2 Fit(Vector3 way, Vector3 taker, Vector3? batsman)
    {
        var right = Sight.RightOf(way);
        var (low, high) = (-2f, 2f);
        Include(taker);
        if (batsman is { } other)
            Include(other);
        float height = MathF.Max((high - low) / ((Left + Right) * Aspect), Least);
        return new((low + high) / 2 + (Left - Right) / 2 * Aspect * height, height);

        void Include(Vector3 place)
        {
            float across = Vector3.Dot(place - Wicket, right);
            (low, high) = (MathF.Min(low, across - Reach), MathF.Max(high, across + Reach));
        }
    }

    float Fault(Vector3 way)
    {
        // He goes to his post meanwhile.
        var taker = play.Ball.IsHolded ? TakersPlace : play.Side!.Wickets.PostAt(End, play.Ball.OriginPosition);
        var facing = play.Ball.IsHolded && Taker != null ? Taker.Forward : play.Ball.OriginPosition - Wicket;
        var batsman = around.PlaceOf(Batsman, 0);
        var look = around.FacingOf(Batsman);
        if (play.Batting!.Running.IsRunMade)
        {
            // Soon he comes to a halt behind his crease, and looks back. Who still runs in shows his face to the other side first.
            look = RunLane.Behind(End, batsman) < -Coming ? way : -Wicket;
            batsman.Z = Wicket.Z + MathF.CopySign(Beyond, Wicket.Z);
        }
        return ForSmall * (Fit(way, taker, batsman).Y / Least - 1)
            + ForTakersBack * Sight.TurnedAway(facing, way, Turned, ToBack)
            + ForBatsmansBack * Sight.TurnedAway(look, way, Turned, ToBack)
            + ForFence * (Near(taker, Wicket, Fence) + Near(batsman, Wicket, Fence))
            + ForMerging * Near(batsman, taker, Merging)
            + ForOnePost * Sight.MergedStumps(way, OnePost);

        // From 0, so far apart in the picture, to 1, one before the other.
        float Near(Vector3 one, Vector3 other, float apart) =>
            MathF.Max(1 - MathF.Abs(Vector3.Dot(one - other, Vector3.Cross(Vector3.UnitY, way))) / apart, 0);
    }
}
