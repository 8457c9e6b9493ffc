using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Game.Fielding;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// Hangs behind the pitch on the line along which the ball was hit, and looks that way until the ball is dead: a hit flies away from it, a
/// throw comes back to the wickets before it. It goes along with the ball for a part of the way, and its lens does the rest.
/// </summary>
sealed class FollowSpiderFielderCamera(FielderCameraController camera) : AfterShotStyle(camera)
{
    // Seconds for which it leaves the view of the delivery as it was, so that bat and ball are seen to meet.
    const float StrokeSeconds = 0.15f;

    // Behind the wickets, above the grass, and the part of the ball's way that it goes along.
    const float Back = 230;
    const float Height = 70;
    const float ShareOfWay = 0.5f;

    // A high ball is seen from farther back: so much for each unit of its height.
    const float BackForHeight = 0.7f;

    // How long it takes for most of a way.
    const float SecondsToMove = 0.6f;

    // Seconds after the hit in which the striker's wicket stays in the picture.
    const float WicketSeconds = 1.1f;

    // Seconds of the ball's way that are seen before it, and those as it comes off the bat.
    const float Lead = 0.3f;
    const float LeadOffBat = 0.8f;

    static readonly Vector3 tall = new(0, 20, 0);
    static readonly Vector3 stumps = new(0, 7, 0);

    readonly GroupLens lens = new();
    readonly SoftMove flight = new(SecondsToMove);

    BattingController batting = null!;
    FielderController fielders = null!;
    Vector3 way;
    float age;

    public override bool HasLeftDelivery => age >= StrokeSeconds;

    protected override void Begin()
    {
        batting = Camera.Host.Scenes.Require<BattingController>();
        fielders = Camera.Host.Scenes.Require<FielderController>();
        var eye = Camera.Host.View.Camera;
        (Camera.Position, Camera.Rotation, Camera.FieldOfView) = (eye.Position, eye.Rotation, eye.FieldOfView);
        age = 0;
    }

    public override void Follow(float seconds)
    {
        bool cuts = !HasLeftDelivery;
        age += seconds;
        if (!HasLeftDelivery)
            return;
        if (cuts)
        {
            way = Ball.Thrower == PlayerType.Batsman ? Turn.Ahead(Turn.YawOf(Ball.Velocity)) : Vector3.UnitZ;
            flight.Begin(Place);
        }
        else if (!HasLeftField)
            flight.Towards(Place, seconds);
        Camera.Position = flight.Now;
        lens.Begin(Camera.Position, way, Camera.Aspect);
        ShowPlay();
        lens.Aim(Ball.Position, cuts, seconds);
        Camera.Rotation = lens.Rotation;
        Camera.FieldOfView = lens.FieldOfView;
    }

    public override void BallHitStump(Vector3 stumps) => Camera.Host.Scenes.Require<CameraManager>().EnableStumpsHitCamera(stumps);

    /// <summary>The ball with whoever goes for it, and the wicket to which it comes back with the man who runs there.</summary>
    void ShowPlay()
    {
        // Of a high ball one sees how high it is, and of a six the rope that it clears.
        lens.Show(Ball.Position);
        lens.Show(Boundary.Within(Ball.Position with { Y = 0 }, margin: 0));
        if (HasLeftField)
            return;
        if (!Ball.IsHolded)
            lens.Show(fielders.Forecast.After(age < WicketSeconds ? LeadOffBat : Lead));
        if ((fielders.Pursuit.Holder ?? fielders.Duties.Pursuer) is { } man)
            ShowWhole(man.Position);
        if (age < WicketSeconds)
            ShowWicket(StumpLocation.Upper);
        if (EndOfThrow is not { } end || Vector3.Dot(Foot(end) - Camera.Position, way) < Back / 2)
            return;
        ShowWicket(end);
        foreach (var runner in batting.Lineup.Both)
            if (runner.Ends.TargetStump == end)
                ShowWhole(runner.Object.Position);
    }

    void ShowWicket(StumpLocation end)
    {
        var foot = Foot(end);
        lens.Show(foot);
        lens.Show(foot + stumps);
    }

    void ShowWhole(Vector3 feet)
    {
        lens.Show(feet);
        lens.Show(feet + tall);
    }

    /// <summary>Where the ball is thrown, or will be as soon as the man who has it in the field has turned.</summary>
    StumpLocation? EndOfThrow =>
        IsCaught ? null
        : fielders.Pursuit.Holder is { GuardedEnd: null } thrower ? fielders.Wickets.EndFor(thrower)
        : fielders.Pursuit.ThrownTo;

    bool IsCaught => Ball is { IsHolded: true, HasBounced: false, Thrower: PlayerType.Batsman };

    Vector3 Place
    {
        get
        {
            // Halfway to the wicket that matters, one sees the other as well.
            var middle = Foot(EndOfThrow ?? StumpLocation.Upper) / 2;
            float along = EndOfThrow == null ? MathF.Max(Vector3.Dot(Ball.Position - middle, way), 0) : 0;
            float back = Back + Ball.Height * BackForHeight;
            return OverTheField(middle + way * (along * ShareOfWay - back) + Vector3.UnitY * Height);
        }
    }

    static Vector3 Foot(StumpLocation end) => new(0, 0, end == StumpLocation.Upper ? Creases.Bowling : -Creases.Bowling);
}
