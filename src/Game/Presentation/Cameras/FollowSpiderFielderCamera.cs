using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.BattingInput;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.Fielding;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// Flies low over the grass, and has always a man before it: the striker with his hit, then the man who goes for the ball, then whoever
/// holds it. It leaves broken wickets to the camera at the stumps.
/// </summary>
sealed class FollowSpiderFielderCamera(FielderCameraController camera) : AfterShotStyle(camera)
{
    enum Picture
    {
        Delivery,
        Stroke,
        Catch,
        Pursuit,
        Throw,
        Bowler,
    }

    // The ball leaves the bat in the picture of the delivery, for so many seconds at most and not nearer to its edge.
    const float Contact = 0.35f;
    const float Edge = 0.07f;

    // Seconds until the picture leaves the striker: after a long hit later.
    const float Stroke = 0.7f;
    const float LongStroke = 1.3f;
    const float LongFlight = 1.8f;

    // Seconds after which a ball that nobody has hit leaves the picture to the man who has bowled it.
    const float Missed = 0.8f;

    // A ball that is hit so nearly towards the camera, in degrees, would be past it at once.
    const float Oncoming = 60;

    // Everything so far behind the man or the ball is out of focus, and so much of the way to the man is kept free.
    const float Depth = 45;
    const float ClearOfBacks = 0.75f;

    // Crowd, boards and screens can still be read in play.
    const float Softness = 0.0025f;

    // RUN and the view of the runners lie over the right third of the picture, a beginner's hints in its upper left corner.
    const float BesideRun = -0.25f;
    const float SideBesideRun = 0.25f;
    const float ShiftSpeed = 8;

    readonly FlightView strokeView = new(behind: 138);
    readonly FlightView waitingView = new(behind: 122);
    readonly PursuitView pursuitView = new();
    readonly PictureGlide glide = new(camera);
    readonly ChasedMan fielder = new();

    FielderController? side;
    Batsman? striker;
    RunUI? run;
    Vector3 bat;
    Vector3 hit;
    Picture picture;
    bool isBeyondReach;
    float age;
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
        striker = Camera.Host.Scenes.Find<BattingController>()?.GetStriker();
        run = Camera.Host.Scenes.Find<RunUI>();
        bat = Ball.Position with { Y = 0 };
        hit = Ball.Velocity with { Y = 0 };
        picture = Picture.Delivery;
        isBeyondReach = false;
        age = 0;
        held = 0;
        fielder.Forget();
        glide.Begin(bat);
    }

    public override void Follow(float seconds)
    {
        age += seconds;
        held = Ball.IsHolded ? held + seconds : 0;
        Camera.ShiftAcross = float.Lerp(Camera.ShiftAcross, IsRunOffered ? BesideRun : 0, MathF.Min(ShiftSpeed * seconds, 1));
        fielder.Watch(side, seconds);
        if (picture != Picture.Delivery || age > Contact || !IsBallSeen)
            Show(Choose(), seconds);
    }

    public override void BallHitStump(Vector3 stumps) => Camera.Host.Scenes.Find<CameraManager>()?.EnableStumpsHitCamera(stumps);

    bool IsBallSeen =>
        Camera.Host.View.Camera.Project(Ball.Position, 16 / 9f) is { X: > Edge and < 1 - Edge, Y: > Edge and < 1 - Edge, Z: > 0 };

    bool IsRunOffered => run is { IsShown: true };

    bool IsHit => striker != null && Ball.Thrower == PlayerType.Batsman && !Ball.IsStopped;

    // Where his body is: he steps out to the ball, and runs at once.
    Vector3 Striker => striker!.Object.Require<Actor>().Joint(Bone.Pelvis) with { Y = 0 };

    Picture Choose()
    {
        if (Ball.Thrower == PlayerType.Fielder)
            return Ball.IsStopped ? Picture.Pursuit : Picture.Throw;
        if (striker == null)
            return Picture.Pursuit;
        if (Ball.Thrower == PlayerType.Bowler)
            return held > Missed && side != null ? Picture.Bowler : Picture.Stroke;
        if (IsHit && (isBeyondReach || side is { Forecast.IsSix: true }))
            return Picture.Stroke;
        if (Ball.HasBounced || Ball.IsStopped)
            return picture is Picture.Delivery or Picture.Stroke && age < Stroke ? Picture.Stroke : Picture.Pursuit;
        bool isLong = Ball.Leg.FallsThrough(0, Camera.Host.Physics.Gravity) is > LongFlight;
        if (age < (isLong ? LongStroke : Stroke))
            return Picture.Stroke;
        return isLong && fielder.Place != null ? Picture.Catch : Picture.Pursuit;
    }

    void Show(Picture next, float seconds)
    {
        var wanted = Compose(next, seconds);
        if (IsHit && next != Picture.Stroke && !wanted.Fits)
        {
            // It flies over the man: the striker can look after it.
            isBeyondReach = true;
            next = Picture.Stroke;
            wanted = Compose(next, seconds);
        }
        if (IsNew(next))
            glide.Change(wanted);
        if (picture == Picture.Delivery && MathF.Abs(Turn.Between(hit, Camera.Position - bat)) < Oncoming)
            glide.Cut();
        picture = next;
        glide.Follow(wanted, seconds);
        float man = Vector3.Distance(Camera.Position, wanted.Man);
        float ball = Vector3.Distance(Camera.Position, wanted.Ball);
        Camera.BlurBeyond = MathF.Max(man, ball) + Depth;
        Camera.NearestPerson = man * ClearOfBacks;
        Camera.Blur = Softness;
    }

    Composition Compose(Picture next, float seconds)
    {
        var composition = next switch
        {
            Picture.Stroke => WithFlight(strokeView, Striker, hit, seenFrom: -Vector3.UnitZ, IsNew(next)),
            Picture.Catch or Picture.Throw => WithFlight(waitingView, Waiting, Ball.OriginPosition - Waiting, Beyond(Waiting), IsNew(next)),
            _ => FromFront(next, seconds),
        };
        return IsRunOffered ? composition with { Side = SideBesideRun } : composition;
    }

    Composition WithFlight(FlightView view, Vector3 man, Vector3 way, Vector3 seenFrom, bool isNew)
    {
        if (isNew)
            view.Begin(way, seenFrom);
        return view.Compose(man, way, Ball.Position);
    }

    Composition FromFront(Picture next, float seconds)
    {
        var bowler = next == Picture.Bowler ? side!.Team.Bowler : null;
        var man = bowler?.Position ?? fielder.Place ?? bat;
        var ball = bowler == null ? Ball.Position : man + StumpsHitCamera.Chest;
        if (IsNew(next))
            pursuitView.Begin(man, Ball.IsHolded ? Camera.Position : ball);
        return pursuitView.Compose(man, bowler?.Forward ?? fielder.Facing, ball, Ball.IsHolded, seconds);
    }

    bool IsNew(Picture next) => next != picture || (next != Picture.Stroke && fielder.HasLeapt);

    // With the pitch before the camera.
    static Vector3 Beyond(Vector3 wicket) => new(0, 0, wicket.Z);

    // Where nobody waits for a throw, the wicket does.
    Vector3 Waiting => fielder.Place ?? new(0, 0, MathF.CopySign(Creases.Bowling, Ball.NextTargetPosition.Z));
}
