using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.BattingInput;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Game.Fielding;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// Flies low over the grass, and has always a man at work before it: the striker with his hit, then whoever runs, goes for the ball, throws
/// it or takes it at the wicket. It leaves broken wickets to the camera at the stumps.
/// </summary>
sealed partial class FollowSpiderFielderCamera(FielderCameraController camera) : AfterShotStyle(camera)
{
    enum Picture
    {
        Delivery,
        Stroke,
        Flight,
        Hope,
        Landing,
        Catch,
        Runner,
        Fielder,
        Return,
        Bowler,

        /// <summary>For a player who decides about a run: the ball, and the man who goes for it.</summary>
        Decision,
    }

    // The ball leaves the bat in the picture of the delivery, for so many seconds at most and not nearer to its edge.
    const float Contact = 0.35f;
    const float Edge = 0.07f;

    // Seconds for which the striker is seen to finish his stroke.
    const float Stroke = 0.5f;

    // Seconds for which a ball flies that men look after, and for which the striker does.
    const float LongFlight = 1.8f;
    const float Watching = 1.5f;

    // Seconds before the rope at which the man below a six takes over.
    const float BeforeRope = 0.3f;

    // Seconds after which a ball that nobody has hit leaves the picture to the man who has bowled it.
    const float Missed = 0.8f;

    // Seconds for which a picture lasts at least, and for which a fielder is seen before he has the ball.
    const float Least = 0.9f;
    const float Soon = 0.7f;

    // Seconds from the ball in his hand until he turns to throw, and for which he is seen after it has left him.
    const float Gathering = 0.6f;
    const float Release = 0.5f;

    // How high somebody is, how much of the picture a striker takes at least, and where the upper half of a man begins.
    const float WithBatUp = 23;
    const float StrikerSeen = 0.62f;
    const float Crouching = 15;
    const float Legs = 7;

    // About the seconds in which a picture follows what happens in it; a high ball, or a run to decide about, can't wait.
    const float Haste = 0.2f;
    const float Hurry = 0.05f;

    // Everything so far behind the man is out of focus, and so much of the way to him is kept free.
    const float Depth = 45;
    const float ClearOfBacks = 0.75f;
    const float ClearAtWicket = 0.9f;

    // Crowd, boards and screens can still be read in play.
    const float Softness = 0.0025f;

    // RUN and the view of the runners lie over the right third of the picture, a beginner's hints in its upper left corner.
    const float BesideRun = -0.25f;
    const float SideBesideRun = 0.25f;
    const float ShiftSpeed = 8;

    // Ball and fielder come before size for a player who decides about a run.
    const float LeastSeenBesideRun = 0.22f;

    readonly ActionView actionView = new();
    readonly FlightView flightView = new();
    readonly PursuitView pursuitView = new();
    readonly PictureGlide glide = new(camera);
    readonly ChasedMan fielder = new();

    FielderController? side;
    RunningBetweenWickets? running;
    Batsman? striker;
    Batsman? runner;
    Fielder? onlooker;
    RunUI? run;
    Vector3 hit;
    Picture picture;
    float age;
    float shown;
    float held;

    protected override void Begin()
    {
        var eye = Camera.Host.View.Camera;
        Camera.Position = eye.Position;
        Camera.Rotation = eye.Rotation;
        Camera.FieldOfView = eye.FieldOfView;
        Camera.NearestPerson = eye.NearestPerson;
        Camera.BlurBeyond = eye.BlurBeyond;
        Camera.Blur = eye.Blur;
        Camera.ShiftAcross = 0;
        side = Camera.Host.Scenes.Find<FielderController>();
        var batting = Camera.Host.Scenes.Find<BattingController>();
        striker = runner = batting?.GetStriker();
        running = batting?.Running;
        run = Camera.Host.Scenes.Find<RunUI>();
        hit = Ball.Velocity with { Y = 0 };
        picture = Picture.Delivery;
        age = 0;
        shown = 0;
        held = 0;
        fielder.Forget();
        glide.Begin(OnGround(Ball.Position));
    }

    public override void Follow(float seconds)
    {
        age += seconds;
        shown += seconds;
        held = Ball.IsHolded ? held + seconds : 0;
        Camera.ShiftAcross = float.Lerp(Camera.ShiftAcross, IsRunOffered ? BesideRun : 0, MathF.Min(ShiftSpeed * seconds, 1));
        fielder.Watch(side, atOnce: IsRunOffered, seconds);
        if (picture != Picture.Delivery || age > Contact || !IsBallSeen)
            Show(Choose(), seconds);
    }

    public override void BallHitStump(Vector3 stumps)
    {
        if (Camera.Host.Scenes.Find<CameraManager>() is not { } cameras)
            return;
        cameras.EnableStumpsHitCamera(stumps);
        cameras.StumpsHitCamera.ShowWicket(stumps, isRunOut: Ball.IsHolded || Ball.Thrower == PlayerType.Fielder);
    }

    void Show(Picture next, float seconds)
    {
        bool isNew =
            next != picture
            || (next == Picture.Fielder && IsTurningToThrow)
            || (next is Picture.Fielder or Picture.Decision && fielder.HasLeapt);
        if (next == Picture.Runner)
            isNew |= FindRunner();
        var wanted = Compose(next, isNew, seconds);
        if (isNew)
        {
            glide.Change(wanted);
            shown = 0;
        }
        picture = next;
        glide.Follow(wanted, next is Picture.Decision or Picture.Flight ? Hurry : Haste, seconds);
        float man = Vector3.Distance(Camera.Position, wanted.Man);
        Camera.BlurBeyond = man + Depth;
        Camera.NearestPerson = man * (next == Picture.Return ? ClearAtWicket : ClearOfBacks);
        Camera.Blur = Softness;
    }

    // Who is seen.

    Picture Choose()
    {
        if (striker == null || side == null)
            return Ball.Thrower == PlayerType.Fielder ? Picture.Return : Picture.Decision;
        if (Ball.Thrower == PlayerType.Bowler)
            return held > Missed ? Picture.Bowler : Picture.Stroke;
        if (picture == Picture.Delivery || (picture == Picture.Stroke && shown < Stroke))
            return Picture.Stroke;
        if (picture == Picture.Landing || (side.Forecast.IsSix && Boundary.IsOut(side.Forecast.After(BeforeRope))))
            return Picture.Landing;
        if (BusyEnd is { } end)
            return ChooseAtWicket(end);
        if (IsHigh)
            return age < Watching ? Picture.Flight
                : side.Forecast.IsSix || fielder.Place == null ? Picture.Hope
                : Picture.Catch;
        if (IsRunOffered)
            return Picture.Decision;
        float left = Ball.IsHolded ? 0 : fielder.SecondsToBall(side);
        if (left < Soon)
            return Picture.Fielder;
        if (shown < Least && picture != Picture.Stroke)
            return picture;
        if (IsRunning && picture != Picture.Runner && left > Soon + Least)
            return Picture.Runner;
        return fielder.IsRunning ? Picture.Fielder : picture;
    }

    Picture ChooseAtWicket(StumpLocation end)
    {
        // Who is home runs out his speed in the picture.
        var batsman = running!.GetBatsman(end);
        bool isSeen = picture == Picture.Runner && runner == batsman;
        if (!IsRunOffered && batsman.CurrentState == Batsman.State.Run && (isSeen || !batsman.Ends.DestinationReached))
            return Picture.Runner;
        return Ball.IsHolded || Camera.Host.Time.Now - Ball.ThrowTime > Release ? Picture.Return : Picture.Fielder;
    }

    // True when it is another man.
    bool FindRunner()
    {
        var before = runner;
        if (BusyEnd is { } end)
            runner = running!.GetBatsman(end);
        else if (picture != Picture.Runner)
            runner = picture == Picture.Stroke ? striker : running!.GetBatsman(EndNear(side!.Forecast.After(Soon)));
        return runner != before;
    }

    bool IsBallSeen =>
        Camera.Host.View.Camera.Project(Ball.Position, 16 / 9f) is { X: > Edge and < 1 - Edge, Y: > Edge and < 1 - Edge, Z: > 0 };

    bool IsRunOffered => run is { IsShown: true };
    bool IsRunning => running is { IsUnderWay: true };

    // The wicket at which the ball is, or to which it is thrown.
    StumpLocation? BusyEnd => side!.Pursuit.ThrownTo ?? side.Pursuit.Holder?.GuardedEnd;

    bool IsHigh =>
        Ball.Thrower == PlayerType.Batsman
        && !Ball.HasBounced
        && !Ball.IsHolded
        && Ball.Leg.FallsThrough(0, Camera.Host.Physics.Gravity) is > LongFlight;
}
