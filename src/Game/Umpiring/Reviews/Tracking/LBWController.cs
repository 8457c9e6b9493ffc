using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Umpiring.Replays;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Timing;
using Result = Zorvanta.Game.Umpiring.Reviews.DRSController.Result;

namespace Zorvanta.Game.Umpiring.Reviews.Tracking;

/// <summary>Ball tracking. It bowls the last ball again on an empty field. The verdict comes from the points that are drawn.</summary>
sealed class LBWController : Component
{
    const float SLOW_DOWN_TIME_SCALE = 0.25f;
    const float ViewSeconds = 2;

    // The z at which the ball is still in the bowler's hand.
    const float ReleaseZ = -Creases.Popping;

    // The view over the wicket shows at least this height. Otherwise there would be only grass behind it.
    const float LeastHeightSeen = 13;

    // Squared. A ball that passes a point this near has reached it.
    const float BALL_TARGET_SQR_DIFFERENCE = 2;

    // In seconds of game time. The slowest ball takes half as long.
    const float LongestFlightSeconds = 3.5f;

    static readonly Vector3 wicket = new(0, 0, Creases.Bowling);

    readonly LBWCamera camera = new();
    TrackingMarks marks = null!;
    Ball ball = null!;
    StumpController stumps = null!;

    StruckBatsman? striker;
    Result umpireDecision;
    Vector3 pitch;
    Vector3 impactPoint;
    Vector3 lastPosition;
    bool isLeftHandBatsman;
    bool trackBall;

    public bool IsShown { get; private set; }

    /// <summary>Null until the ball has pitched.</summary>
    public Finding? Pitching { get; private set; }
    public Finding? Impact { get; private set; }
    public Finding? Wickets { get; private set; }

    public void ShowVirtualReplay(Result onField, Action<Result> callback)
    {
        var (bowling, batting) = (Require<BowlingController>(), Require<BattingController>());
        (pitch, impactPoint, isLeftHandBatsman) = (bowling.Pitch, batting.BallImpactPoint, batting.GetStriker().IsLeftHand);
        umpireDecision = onField;
        Pitching = null;
        Impact = null;
        Wickets = null;
        Host.Scenes.ClearField(true);
        ShowBallAids(false);
        bowling.RebowlLastBall(0.25f);
        ball.Trace.SetTraceRouteEndPoint(TraceLine.StumpPlane, BallReachedStumps);
        marks.Begin();
        striker = Host.Scenes.Find<ReplayController>()?.StrikerStruckAt(impactPoint);
        camera.KeepsAllSharp = Host.View.Ground is { Footing: Footing.Sand };
        camera.Begin(
            [.. SpotsAt(ReleaseZ), .. SpotsAt(impactPoint.Z)],
            [.. Wicket(), new(wicket with { Y = LeastHeightSeen }, 0)],
            SpotsAt(impactPoint.Z),
            pitch,
            isLeftHandBatsman ? -1 : 1
        );
        Require<IReviewCameras>().EnableReviewCamera(camera.Eye);
        IsShown = true;
        trackBall = true;
        lastPosition = ball.Position;
        Time.Scale = SLOW_DOWN_TIME_SCALE;
        Run(Show(callback));
    }

    protected override void OnCreate()
    {
        ball = Require<Ball>();
        stumps = Require<StumpController>();
        marks = new(ball);
    }

    protected override void OnPhysicsStep()
    {
        if (trackBall)
            Track();
    }

    protected override void OnFrame()
    {
        if (trackBall)
            Time.Scale = SLOW_DOWN_TIME_SCALE; // in every frame, because the end of a pause resets it
        if (!IsShown)
            return;
        if (Time.Scale > 0)
            camera.Glide(Time.Delta / Time.Scale, isComing: trackBall);
        if (camera.ShowsStriker)
            striker?.Show(ball.Position.Z);
        else
            striker?.Leave();
        marks.Draw(camera.Eye, Time.Delta, camera.ShowsStriker);
    }

    protected override void OnShow(Ui ui)
    {
        if (IsShown)
            LBWUI.Show(ui, umpireDecision, Pitching, Impact, Wickets);
    }

    IEnumerator<Wait> Show(Action<Result> callback)
    {
        for (double limit = Time.Now + LongestFlightSeconds; trackBall && Time.Now < limit; )
            yield return Wait.Frame;
        trackBall = false;
        Time.Scale = GameData.DEFAULT_TIME_SCALE;
        do yield return Wait.Seconds(ViewSeconds);
        while (camera.NextView());
        FinishReplay();
        callback(IsOut ? Result.Out : Result.NotOut);
    }

    bool IsOut =>
        Pitching is { } pitching
        && Impact is { } impact
        && Wickets is { } wickets
        && stumps.LBW.IsOut(pitching.Position, impact.Position, wickets.IsInLine, isLeftHandBatsman);

    // What must be in the picture when the ball has come this far: the striker and his wicket.
    List<Spot> SpotsAt(float z)
    {
        var spots = striker?.SpotsAt(z) ?? [new(impactPoint, 8)];
        return [.. spots, .. Wicket()];
    }

    static List<Spot> Wicket() => [new(wicket, 1), new(wicket with { Y = 7.2f }, 1)];

    void Track()
    {
        if (Pitching == null && Passed(pitch) is { } bounce)
        {
            Pitching = new(bounce, stumps.IsPositionWithinLegStump(bounce, isLeftHandBatsman));
            marks.MarkPitch(bounce);
        }
        if (Impact == null && Passed(impactPoint) is { } pad)
        {
            Impact = new(pad, stumps.IsPositionInLine(pad));
            marks.MarkImpact(pad, goesOn: !ball.IsStopped);
        }
        lastPosition = ball.Position;
    }

    /// <summary>
    /// The place where the last step came nearest to a point, if it has passed it. A long step can't jump over the point.
    /// </summary>
    Vector3? Passed(Vector3 point)
    {
        var way = ball.Position - lastPosition;
        if (way.Z <= 0 || (ball.Position.Z < point.Z && !ball.IsStopped))
            return null;
        var nearest = lastPosition + way * Math.Clamp(Vector3.Dot(point - lastPosition, way) / way.LengthSquared(), 0, 1);
        return Vector3.DistanceSquared(nearest, point) < BALL_TARGET_SQR_DIFFERENCE ? nearest : null;
    }

    void BallReachedStumps()
    {
        Track();
        Wickets = new(ball.Position, stumps.IsPositionInLine(ball.Position));
        if (Wickets.Value.IsInLine)
            marks.MarkWicket(ball.Position);
        else
            marks.MarkMiss(ball.Position);
        trackBall = false;
    }

    void FinishReplay()
    {
        IsShown = false;
        ball.Stop();
        ball.SetPosition(Vector3.Zero);
        ball.Trace.EnableTraceRoute(false);
        ball.Trace.SetTraceRouteEndPoint(null, null);
        ShowBallAids(true);
        marks.Hide();
        striker?.Leave();
        striker = null;
        Host.Scenes.ClearField(false);
    }

    void ShowBallAids(bool show)
    {
        ball.EnableTrail(show);
        ball.EnableBallIndicator(show);
    }
}
