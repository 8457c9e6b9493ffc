using System.Numerics;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// The view after a shot: follows the ball into the field in the style that the build's setting "afterShotCamera" chooses.
/// </summary>
sealed partial class FielderCameraController : MatchCamera
{
    // Whoever is nearer to the picture's edge, as a share of half its width, would be cut by it.
    const float Wings = 0.88f;

    // There begin the map and the speed below it.
    static readonly Vector2 belowMap = new(0.77f, 0.29f);

    static readonly Vector3[] wickets = [ChasedPlay.WicketAt(StumpLocation.Upper), ChasedPlay.WicketAt(StumpLocation.Lower)];

    static readonly Vector3 tower = new(0, 106, -667);
    static readonly Vector3 gantry = new(0, 70, -420);

    AfterShotStyle style = null!;
    Ball? ball;
    bool isWatched;

    public CameraType Type =>
        Enum.TryParse(Host.Settings.Text("afterShotCamera"), out CameraType chosen) ? chosen : CameraType.BroadCastCamera;

    protected override void OnCreate()
    {
        FieldOfView = ChaseFielderCamera.SHORT_FOCUS;
        style = Type switch
        {
            CameraType.SpiderCamera => new SpiderFielderCamera(this),
            CameraType.FollowSpiderCamera => new FollowSpiderFielderCamera(this),
            CameraType.BroadCastCamera => new BroadCastFielderCamera(this),
            CameraType.ProChaseCamera => new ChaseFielderCamera(this, gantry, 45, isBroadcast: false),
            _ => new ChaseFielderCamera(this, tower, 60, isBroadcast: true),
        };
    }

    /// <summary>It shows players only. An umpire who stands between them would draw the eye.</summary>
    public bool IsWithoutUmpires { get; set; }

    /// <summary>How much of its way to the people lies outside the field, if it does. Stands and boards there would hide everything.</summary>
    public float Outside { get; set; }

    /// <summary>It shows somebody who poses. The stands behind him stay as they are, even if it turns with him.</summary>
    public bool IsPortrait { get; set; }

    /// <summary>It stands beyond the rope, and sees a four run over it.</summary>
    public bool LooksOverRope { get; set; }

    public override void Aim(Camera eye)
    {
        base.Aim(eye);
        eye.LooksOverRope = LooksOverRope;
        eye.LeavesOutWhoGivesWay = IsWithoutUmpires;
        eye.RidesAlong = isWatched && !IsPortrait && !IsOfStroke; // who plays must see everything
        eye.WidestPerson = Across(Wings - MathF.Abs(ShiftAcross)); // a picture that is moved aside ends nearer on that side
        eye.CoveredCorner = belowMap;
        eye.Fences = wickets;
        if (Outside > 0)
            (eye.Near, eye.Haze) = (eye.Near + Outside, (NearestPerson - Outside) / NearestPerson);
    }

    public void TrackBall(Ball tracked)
    {
        ball = tracked;
        isWatched = Audience.Of(Host.Scenes) is { OnlyWatches: true };
        style.Track(tracked);
    }

    public void ShowAppeal(Vector3 position, Vector3 target, float fov) => style.LookAt(position, target, fov);

    public void BallReachedBoundary()
    {
        if (ball == null)
            return;
        ball.EnableBallIndicator(false);
        style.BallReachedBoundary();
    }

    public void BallHitStump(Vector3 stumps)
    {
        if (ball != null)
            style.BallHitStump(stumps);
    }

    protected override void OnSwitchedOff() => style.LookAway();

    protected override void OnPhysicsStep()
    {
        if (ball != null && style.MovesWithPhysics)
            style.Follow(Time.Step);
    }

    protected override void OnLateStep()
    {
        if (ball != null && !style.MovesWithPhysics)
            style.Follow(Time.Delta);
    }
}
