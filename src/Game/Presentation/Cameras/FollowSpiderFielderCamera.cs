using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Game.Fielding;
using Zorvanta.Game.Umpiring;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// Stands behind the pitch, on the line along which the ball was hit, and looks that way until the ball is dead: a hit flies away from the
/// camera, and a throw comes back towards it. The camera follows the ball for a part of its way and zooms for the rest.
/// </summary>
sealed class FollowSpiderFielderCamera(FielderCameraController camera) : AfterShotStyle(camera)
{
    // The view of the delivery stays this long after the hit, so that one sees which way the ball goes.
    const float StrokeSeconds = 0.3f;

    const float DistanceBehindWicket = 230;
    const float Height = 70;

    // The share of the ball's way that the camera moves along.
    const float ShareOfBallsWay = 0.5f;

    // The camera stands this far beside the ball's way, so that nobody on that way covers the ball.
    const float DistanceAside = 90;

    // For each unit of the ball's height, the camera stands this much farther back.
    const float DistancePerHeight = 0.7f;

    const float SecondsToMove = 0.6f;

    // After the hit, the striker's wicket stays in the picture for this long.
    const float WicketSeconds = 1.1f;

    // The picture has room for the way that the ball will go in this time, and for a longer way as it comes off the bat.
    const float SecondsAhead = 0.3f;
    const float SecondsAheadOffBat = 0.8f;

    const float HipHeight = 9;

    // The share of the picture's height that the score takes. Somebody who stands so near before the camera that his hips lie below the
    // score is left out of the picture.
    const float ScoreShare = 0.06f;

    // But nobody is left out who is farther away than this share of the distance to the ball and to the man who goes for it.
    const float MostShareOfDistance = 0.85f;

    static readonly Vector3 headHeight = new(0, 20, 0);
    static readonly Vector3 stumpsHeight = new(0, 7, 0);

    readonly GroupLens lens = new();
    readonly SoftMove flight = new(SecondsToMove);

    BattingController batting = null!;
    FielderController fielders = null!;

    // The level direction in which the camera looks.
    Vector3 ahead;

    // From the ball's way to the camera.
    Vector3 aside;

    // The seconds since the hit.
    float age;

    public override bool HasTakenOver => age >= StrokeSeconds;

    protected override void Begin()
    {
        batting = Camera.Host.Scenes.Require<BattingController>();
        fielders = Camera.Host.Scenes.Require<FielderController>();
        var eye = Camera.Host.View.Camera;
        (Camera.Position, Camera.Rotation, Camera.FieldOfView) = (eye.Position, eye.Rotation, eye.FieldOfView);
        Camera.NearestPerson = eye.NearestPerson;
        age = 0;
    }

    public override void Follow(float seconds)
    {
        bool wasDelivery = !HasTakenOver;
        age += seconds;
        if (!HasTakenOver)
            return;
        if (wasDelivery)
        {
            ahead = Ball.Thrower == PlayerType.Batsman ? Turn.Ahead(Turn.YawOf(Ball.Velocity)) : Vector3.UnitZ;
            aside = DistanceAside * AwayFromUmpire();
            flight.Begin(WantedPosition);
        }
        else if (!HasLeftField)
            flight.Follow(WantedPosition, seconds);
        Camera.Position = flight.Now;
        lens.Begin(Camera.Position, ahead, Camera.Aspect);
        ShowPlay();
        lens.Aim(Ball.Position, isCut: wasDelivery, seconds);
        Camera.Rotation = lens.Rotation;
        Camera.FieldOfView = lens.FieldOfView;
        Camera.NearestPerson = NearestPerson;
    }

    public override void BallHitStump(Vector3 stumps) => Camera.Host.Scenes.Require<CameraManager>().EnableStumpsHitCamera(stumps);

    // The ball, the fielder who goes for it, and the wicket to which it is thrown, with the batsman who runs there.
    void ShowPlay()
    {
        // The place below the ball shows how high it is, or the boundary that it clears.
        lens.Show(Ball.Position);
        lens.Show(Boundary.Within(Ball.Position with { Y = 0 }, margin: 0));
        if (HasLeftField)
            return;
        if (!Ball.IsHolded)
            lens.Show(fielders.Forecast.After(age < WicketSeconds ? SecondsAheadOffBat : SecondsAhead));
        if (ManAtBall is { } man)
            ShowWhole(man.Position);
        if (age < WicketSeconds)
            ShowWicket(StumpLocation.Upper);
        if (EndOfThrow is not { } end || Vector3.Dot(WicketAt(end) - Camera.Position, ahead) < DistanceBehindWicket / 2)
            return;
        ShowWicket(end);
        foreach (var runner in batting.Lineup.Both)
            if (runner.Ends.TargetStump == end)
                ShowWhole(runner.Object.Position);
    }

    // Who has the ball, or goes for it.
    Fielder? ManAtBall => fielders.Pursuit.Holder ?? fielders.Duties.Pursuer;

    float NearestPerson
    {
        get
        {
            float down = lens.LookDown + lens.FieldOfView * (0.5f - ScoreShare);
            if (down <= 0)
                return 0;
            float hipsAboveScore = (Camera.Position.Y - HipHeight) / MathF.Sin(float.DegreesToRadians(down));
            float toBall = Vector3.Distance(Camera.Position, Ball.Position);
            float toMan = ManAtBall is { } man ? Vector3.Distance(Camera.Position, man.Position) : toBall;
            return MathF.Min(hipsAboveScore, MostShareOfDistance * MathF.Min(toMan, toBall));
        }
    }

    void ShowWicket(StumpLocation end)
    {
        var foot = WicketAt(end);
        lens.Show(foot);
        lens.Show(foot + stumpsHeight);
    }

    void ShowWhole(Vector3 feet)
    {
        lens.Show(feet);
        lens.Show(feet + headHeight);
    }

    // To the right or left of the ball's way. The umpire at square leg is on the other side.
    Vector3 AwayFromUmpire()
    {
        var right = Vector3.Cross(Vector3.UnitY, ahead);
        var umpire = Camera.Host.Scenes.Find<Umpire>()?.LegUmpire?.Object.Position ?? default;
        return Vector3.Dot(umpire - Ball.Position, right) > 0 ? -right : right;
    }

    // Where the ball is thrown. A fielder of the inner ring has an end in mind before he throws. With one from the deep, the view stays
    // until the ball leaves his hand.
    StumpLocation? EndOfThrow
    {
        get
        {
            if (IsCaught)
                return null;
            if (fielders.Pursuit.Holder is { GuardedEnd: null, IsInField: true } thrower)
                return fielders.Wickets.EndFor(thrower);
            return fielders.Pursuit.ThrownTo;
        }
    }

    // Nobody throws after a catch.
    bool IsCaught => Ball is { IsHolded: true, HasBounced: false, Thrower: PlayerType.Batsman };

    Vector3 WantedPosition
    {
        get
        {
            // The camera stands behind a point halfway to the wicket that matters, so the other wicket is in the picture as well.
            var middle = WicketAt(EndOfThrow ?? StumpLocation.Upper) / 2;
            float along = EndOfThrow == null ? MathF.Max(Vector3.Dot(Ball.Position - middle, ahead), 0) : 0;
            float back = DistanceBehindWicket + Ball.Height * DistancePerHeight;
            return OverTheField(middle + ahead * (along * ShareOfBallsWay - back) + Vector3.UnitY * Height + aside);
        }
    }

    static Vector3 WicketAt(StumpLocation end) => new(0, 0, end == StumpLocation.Upper ? Creases.Bowling : -Creases.Bowling);
}
