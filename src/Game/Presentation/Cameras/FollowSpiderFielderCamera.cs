using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.BattingInput;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.Fielding;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// Chases the ball from behind on its own way, with the man whose ball it is in the picture, so that one sees whether there is a run.
/// It leaves broken wickets to the camera at the stumps.
/// </summary>
sealed class FollowSpiderFielderCamera(FielderCameraController camera) : AfterShotStyle(camera)
{
    const float Distance = 125;
    const float Height = 13;
    const float Rise = 0.1f;

    // Once somebody holds the ball it sinks, and has the men before the stands.
    const float HeightForHolder = 9;
    const float FollowSpeed = 3.5f;
    const float LookSpeed = 7;
    const float ZoomSpeed = 3;

    // A ball near the grass has a long lens, a high one room for the place where it comes down.
    const float LowFov = 21;
    const float HighFov = 36;
    const float ThrownFov = 30;

    // The picture closes in on the man who holds the ball, until it is so high around him.
    const float HeldHeight = 38;

    // The picture closes in on the ball and the man who goes for it, and opens up to have both.
    const float ClosestFov = 15;
    const float WidestFov = 58;

    // They stand so much of the picture's height below its middle: the crowd fills the top.
    const float Headroom = 0.09f;

    // The striker's feet are at most so far below the middle: the score lies under that.
    const float AboveScore = 0.33f;

    // Rather than open up farther for his feet, it flies past him.
    const float WidestForFeet = 36;

    // Degrees a second at which it swings round behind the ball.
    const float Swing = 80;

    // Seconds for which it leaves the picture as it was, so that the stroke is seen to its end.
    const float Stroke = 0.3f;

    // It begins so far behind the batsman that he is in the picture, and has caught up when the ball is so far away from him.
    const float BehindBatsman = 160;
    const float Starts = 120;
    const float HasCaughtUp = 350;

    // A man who runs after the ball is seen from so far behind him, but not from farther behind the ball than this.
    const float BehindPursuer = 130;
    const float Farthest = 330;

    // So much wider than the way between the two.
    const float Room = 1.2f;

    // RUN and the view of the runners lie over the right third of the picture.
    const float BesideRun = -0.25f;

    readonly ThrowView throwView = new(camera);
    readonly LoftedHit loftedHit = new(camera);

    FielderController? side;
    BattingController? batting;
    RunUI? run;
    Vector3 bat;
    Vector3? pursuer;
    float yaw;
    float age;
    bool isChasing;

    protected override void Begin()
    {
        var eye = Camera.Host.View.Camera;
        Camera.Position = eye.Position;
        Camera.Rotation = eye.Rotation;
        Camera.FieldOfView = eye.FieldOfView;
        bat = Ball.Position;
        pursuer = null;
        age = 0;
        isChasing = false;
        side = Camera.Host.Scenes.Find<FielderController>();
        batting = Camera.Host.Scenes.Find<BattingController>();
        run = Camera.Host.Scenes.Find<RunUI>();
        Camera.ShiftAcross = 0;
        throwView.End();
        loftedHit.Begin(Ball);
    }

    public override void Follow(float seconds)
    {
        if (!isChasing && !IsTimeToChase(seconds))
            return;
        Camera.ShiftAcross = float.Lerp(Camera.ShiftAcross, Aside, MathF.Min(ZoomSpeed * seconds, 1));
        bool isThrown = Ball.Thrower == PlayerType.Fielder;
        if (isThrown)
            throwView.Watch(Ball);
        if (throwView.IsOn)
        {
            throwView.Follow(Ball, seconds);
            return;
        }
        var along = Ball.Velocity with { Y = 0 };
        if (!isThrown && along.LengthSquared() > 60 * 60)
            yaw += Math.Clamp(Turn.Between(Way, along), -Swing * seconds, Swing * seconds);
        WatchPursuer(seconds);
        LookPastKeeper();
        if (!HasLeftField)
            Camera.Position = Vector3.Lerp(Camera.Position, Behind, MathF.Min(FollowSpeed * seconds, 1));
        var (target, wide) = Ball.IsHolded ? WithHolder(Framed) : WithPursuer(Framed);
        Camera.TurnSlowly(target, LookSpeed * seconds);
        float fov = isThrown && !Ball.IsHolded ? ThrownFov : wide;
        Camera.FieldOfView = float.Lerp(Camera.FieldOfView, fov, MathF.Min(ZoomSpeed * seconds, 1));
    }

    public override void BallHitStump(Vector3 stumps) => Camera.Host.Scenes.Find<CameraManager>()?.EnableStumpsHitCamera(stumps);

    bool IsTimeToChase(float seconds)
    {
        age += seconds;
        if (loftedHit.Follow(Ball, seconds) || age < Stroke)
            return false;
        isChasing = true;
        yaw = Ball.Thrower == PlayerType.Batsman ? Turn.YawOf(Ball.Velocity) : 0;
        WatchPursuer(seconds);
        Camera.Position = Behind;
        (var target, Camera.FieldOfView) = WithPursuer(Framed);
        Camera.TurnTo(target);
        Camera.ShiftAcross = Aside;
        return true;
    }

    float Aside => run is { IsShown: true } ? BesideRun : 0;

    /// <summary>Of a ball that goes back to the bowler's end, the keeper's back would hide the most.</summary>
    void LookPastKeeper()
    {
        const float elbowRoom = 12;
        bool isBehindHim = Way.Z < -0.5f && batting != null;
        float striker = isBehindHim ? Vector3.Distance(batting!.GetStriker().Object.Position, Camera.Position) : 0;
        Camera.NearestPerson = MathF.Max(striker - elbowRoom, 0);
    }

    /// <summary>When another man takes the ball over, the picture pans to him.</summary>
    void WatchPursuer(float seconds)
    {
        if (HasLeftField || Ball.IsStopped || side?.Duties.Pursuer is not { } man)
        {
            pursuer = null;
            return;
        }
        var chest = man.Position + StumpsHitCamera.Chest;
        pursuer = Vector3.Lerp(pursuer ?? chest, chest, MathF.Min(LookSpeed * seconds, 1));
    }

    /// <summary>A player who runs wants to know how near that man is to the ball: the picture turns and opens to show both.</summary>
    (Vector3 Target, float Fov) WithPursuer(Vector3 target)
    {
        const float lowBall = 25;
        const float highBall = 60;
        const float across = 0.85f;
        const float upwards = 1.9f; // the score takes the foot of the picture
        if (Ball.Height > lowBall)
            return (target, float.Lerp(LowFov, HighFov, MathF.Min((Ball.Height - lowBall) / (highBall - lowBall), 1)));
        var look = Vector3.Normalize(target - Camera.Position);
        float fov = LowFov;
        if (pursuer is { } man)
        {
            var toMan = Vector3.Normalize(man - Camera.Position);
            float aside = MathF.Abs(Turn.Between(look, toMan));
            float below = float.RadiansToDegrees(MathF.Abs(MathF.Asin(look.Y) - MathF.Asin(toMan.Y)));
            float needed = MathF.Max(aside * across, below * upwards);
            // Too far apart for one picture: the ball has it.
            if (needed <= WidestFov)
            {
                look = Vector3.Normalize(look + toMan * 0.8f);
                fov = MathF.Max(ClosestFov, needed * Room);
            }
        }
        return WithStriker(look, fov);
    }

    (Vector3 Target, float Fov) WithHolder(Vector3 target)
    {
        float fov = float.RadiansToDegrees(HeldHeight / Vector3.Distance(Camera.Position, Ball.Position));
        return WithStriker(Vector3.Normalize(target - Camera.Position), fov);
    }

    /// <summary>Where the striker is in the picture, it opens and sinks until the score no longer cuts off his feet.</summary>
    (Vector3 Target, float Fov) WithStriker(Vector3 look, float fov)
    {
        float feet = StrikersFeet(look, fov);
        if (feet <= AboveScore * WidestForFeet)
            fov = MathF.Max(fov, feet / AboveScore);
        else
            feet = 0;
        float headroom = MathF.Min(Headroom * fov, AboveScore * fov - feet);
        return (Camera.Position + look + Vector3.UnitY * float.DegreesToRadians(headroom), fov);
    }

    /// <summary>How many degrees below the middle of the picture the striker stands, or 0 while he isn't in it.</summary>
    float StrikersFeet(Vector3 look, float fov)
    {
        if (batting?.GetStriker() is not { } striker)
            return 0;
        var way = striker.Object.Position with { Y = 0 } - Camera.Position;
        bool isSeen = Vector3.Dot(way, look) > 0 && MathF.Abs(Turn.Between(look, way)) < fov;
        return isSeen ? MathF.Max(float.RadiansToDegrees(MathF.Asin(look.Y) - MathF.Asin(Vector3.Normalize(way).Y)), 0) : 0;
    }

    Vector3 Way => Vector3.Transform(Vector3.UnitZ, Turn.Yaw(yaw));

    // The higher the ball, the farther it hangs back.
    Vector3 Behind
    {
        get
        {
            float away = Vector3.Distance(Ball.Position with { Y = 0 }, bat with { Y = 0 });
            float batsman =
                away < Starts
                    ? away + BehindBatsman
                    : float.Lerp(Starts + BehindBatsman, 0, MathF.Min((away - Starts) / (HasCaughtUp - Starts), 1));
            float chaser = pursuer is { } man ? MathF.Min(Vector3.Dot(Ball.Position - man, Way) + BehindPursuer, Farthest) : 0;
            float back = MathF.Max(Distance, MathF.Max(batsman, chaser));
            float height = Ball.IsHolded ? HeightForHolder : Height + (back - Distance) * Rise;
            return OverTheField(Ahead - Way * (back + Ball.Height * 0.6f) + Vector3.UnitY * height);
        }
    }

    // It hurries ahead of a throw, to be at the wicket when the ball is.
    Vector3 Ahead =>
        Ball.Thrower == PlayerType.Fielder && !Ball.IsStopped && Ball.WaypointsAhead is [.., var aim]
            ? Vector3.Lerp(Ball.Position, aim.position, 0.7f)
            : Ball.Position;
}
