using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.BattingInput;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.Fielding;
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
    }

    // Seconds for which the ball is seen to leave the bat, and until the picture leaves the striker: after a long hit later.
    const float Contact = 0.1f;
    const float Stroke = 0.7f;
    const float LongStroke = 1.3f;
    const float LongFlight = 1.8f;

    // How fast one picture goes over into the next. One from farther away is cut to.
    const float Briskness = 5;
    const float LookBriskness = 9;
    const float Leap = 80;

    // Everything so far behind the man or the ball is out of focus.
    const float Depth = 45;

    // Of the way to the man: nobody else comes between.
    const float ClearOfBacks = 0.65f;

    // RUN and the view of the runners lie over the right third of the picture.
    const float BesideRun = -0.25f;
    const float ShiftSpeed = 3;

    readonly FlightView flightView = new();
    readonly PursuitView pursuitView = new();
    readonly ChasedMan fielder = new();

    FielderController? side;
    Batsman? striker;
    RunUI? run;
    bool isBeyondReach;
    Vector3 bat;
    Vector3 hit;
    Picture picture;
    Framing now;
    Vector3 lateEye;
    Framing lateLook;
    float age;

    protected override void Begin()
    {
        var eye = Camera.Host.View.Camera;
        Camera.Position = eye.Position;
        Camera.Rotation = eye.Rotation;
        Camera.FieldOfView = eye.FieldOfView;
        Camera.BlurBeyond = eye.BlurBeyond;
        Camera.ShiftAcross = 0;
        side = Camera.Host.Scenes.Find<FielderController>();
        striker = Camera.Host.Scenes.Find<BattingController>()?.GetStriker();
        run = Camera.Host.Scenes.Find<RunUI>();
        bat = Ball.Position with { Y = 0 };
        hit = Ball.Velocity with { Y = 0 };
        picture = Picture.Delivery;
        isBeyondReach = false;
        age = 0;
        fielder.Forget();
    }

    public override void Follow(float seconds)
    {
        age += seconds;
        Camera.ShiftAcross = float.Lerp(Camera.ShiftAcross, run is { IsShown: true } ? BesideRun : 0, MathF.Min(ShiftSpeed * seconds, 1));
        fielder.Watch(side, seconds);
        var next = Choose();
        if (next != Picture.Delivery)
            Show(next, seconds);
    }

    public override void BallHitStump(Vector3 stumps) => Camera.Host.Scenes.Find<CameraManager>()?.EnableStumpsHitCamera(stumps);

    bool IsHit => striker != null && Ball.Thrower == PlayerType.Batsman && !Ball.IsStopped;

    // Where his body is: he steps out to the ball, and runs at once.
    Vector3 Striker => striker!.Object.Require<Actor>().Joint(Bone.Pelvis) with { Y = 0 };

    Picture Choose()
    {
        if (age < Contact)
            return Picture.Delivery;
        if (Ball.Thrower == PlayerType.Fielder)
            return Ball.IsStopped ? Picture.Pursuit : Picture.Throw;
        if (striker == null)
            return Picture.Pursuit;
        if (Ball.Thrower == PlayerType.Bowler || (isBeyondReach && IsHit))
            return Picture.Stroke;
        if (Ball.HasBounced || Ball.IsStopped)
            return picture == Picture.Stroke && age < Stroke ? Picture.Stroke : Picture.Pursuit;
        bool isLong = Ball.Leg.FallsThrough(0, Camera.Host.Physics.Gravity) is > LongFlight;
        if (age < (isLong ? LongStroke : Stroke) || side is { Forecast.IsSix: true })
            return Picture.Stroke;
        return isLong && fielder.Place != null ? Picture.Catch : Picture.Pursuit;
    }

    /// <summary>The striker is seen from the end that he runs to, and a wicket that is thrown at with the pitch before the camera.</summary>
    Vector3 FaceFrom(Picture next, Vector3 man) =>
        next switch
        {
            Picture.Stroke => -Vector3.UnitZ,
            Picture.Throw => Vector3.UnitZ * man.Z,
            _ => now.From - man,
        };

    void Show(Picture next, float seconds)
    {
        var ideal = Compose(next, seconds);
        if (!ideal.Fits && next is Picture.Catch or Picture.Pursuit && IsHit)
        {
            isBeyondReach = true;
            next = Picture.Stroke;
            ideal = Compose(next, seconds);
        }
        if (next != picture || HasOtherMan(next))
            BeginGlide(ideal);
        picture = next;
        lateEye *= MathF.Exp(-Briskness * seconds);
        lateLook *= MathF.Exp(-LookBriskness * seconds);
        now = (ideal with { Eye = ideal.Eye + lateEye }).Frame() + lateLook;
        Camera.LookAt(now.From, now.Target, now.Fov);
        float away = Vector3.Distance(now.From, ideal.Man);
        Camera.BlurBeyond = MathF.Max(Vector3.Distance(now.From, Ball.Position), away) + Depth;
        Camera.NearestPerson = away * ClearOfBacks;
    }

    Composition Compose(Picture next, float seconds)
    {
        var wicket = new Vector3(0, 0, MathF.CopySign(Creases.Bowling, Ball.NextTargetPosition.Z));
        var man = next == Picture.Stroke ? Striker : fielder.Place ?? (next == Picture.Throw ? wicket : bat);
        var way = next == Picture.Stroke ? hit : (next == Picture.Throw ? Ball.OriginPosition : bat) - man;
        bool isNew = next != picture || HasOtherMan(next);
        if (next == Picture.Pursuit)
        {
            if (isNew)
                pursuitView.Begin(man, Ball.IsHolded ? now.From : Ball.Position);
            return pursuitView.Compose(man, fielder.Facing, Ball, seconds);
        }
        if (isNew)
            flightView.Begin(way, FaceFrom(next, man));
        return flightView.Compose(man, way, Ball.Position);
    }

    bool HasOtherMan(Picture next) => next != Picture.Stroke && fielder.HasLeapt;

    void BeginGlide(Composition next)
    {
        lateEye = now.From - next.Eye;
        if (picture == Picture.Delivery || fielder.HasLeapt || lateEye.Length() > Leap)
            (lateEye, lateLook) = (default, default);
        else
            lateLook = now + (next with { Eye = now.From }).Frame() * -1;
    }
}
