using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Motion;
using Actor = Zorvanta.Game.Art.Actor;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>The view of a delivery: as on television, from behind the batsman, or from the bowler's shoulder.</summary>
sealed class BowlerCamera : MatchCamera
{
    public enum CameraPos
    {
        BATSMAN_PRO_CAM,
        BOWLER_PRO_CAM,
        BATSMAN_BROADCAST_CAM,
    }

    const int ProView = 1;
    const int BroadcastView = 2;
    const float BroadcastFov = 6;

    // Seen from behind the batsman, a keeper who stands up would be no more than a helmet at the foot of the picture.
    const float ClearOfKeeper = 30;

    static readonly Place behindBatsman = new(new(0, 21, 130), Turn.By(15, 180));
    static readonly Place onBowler = new(new(-2.5f, 24, -54), Turn.By(15, 0));
    static readonly Place broadcast = new(new(0, 106, -667), Turn.By(9, 0));

    static readonly Framing atBroadcast = new(broadcast.Position, new(0, -15.5f, 100), 81.4f);

    // About the seconds until it shows what it shall: before a delivery, beside a bowler who runs in, and while the ball flies.
    const float Haste = 0.3f;
    const float BesideBowler = 0.1f;
    const float Chase = 0.05f;

    static readonly Vector3 nearWicket = new(0, 0, -Creases.Bowling);
    const float JustBehind = 2;

    // Whoever stands nearer to its edge, as a share of half its width, is cut by it.
    const float Wings = 0.87f;

    // With the ball at the bat of a left-hander, his slips would stand under the map.
    const float ClearOfMap = 0.78f;

    // A spinner's keeper is nearer to the middle than this, and his slip isn't.
    const float ClearOfSlips = 0.7f;

    // From behind the rope it sees neither the stands before it nor their air.
    const float Rope = 560;

    // Who only watches sees a bowler's face in the sun, as in the scenes around it: it shines along the pitch then.
    const float BeforeBowler = 0;

    readonly Glide glide = new();
    RunUpView? runUp;
    WatchedDelivery? watched;
    bool isAiming;
    float pace = 1;
    bool isLit;
    float behindRope;
    Actor? bowler;

    /// <summary>The placement that the last switching chose.</summary>
    public CameraPos CamType { get; private set; } = CameraPos.BATSMAN_BROADCAST_CAM;

    /// <summary>The placement that the player's settings ask for.</summary>
    public CameraPos Wished
    {
        get
        {
            bool playerBowls = Require<CameraManager>().IsAITeamBatting();
            string key = playerBowls ? GameData.PREFS_BOWLER_CAM_ID : GameData.PREFS_BATSMAN_CAM_ID;
            if (Host.Preferences.Get(key, BroadcastView) != ProView)
                return CameraPos.BATSMAN_BROADCAST_CAM;
            return playerBowls ? CameraPos.BOWLER_PRO_CAM : CameraPos.BATSMAN_PRO_CAM;
        }
    }

    /// <summary>Who only watches sees how the next ball is awaited.</summary>
    public bool IsWaiting => watched is { IsWaiting: true };

    /// <summary>How who only watches sees the stroke at this ball.</summary>
    public WatchedStroke? Stroke => watched?.Stroke;

    /// <summary>True while swipes are seen from the batsman's end.</summary>
    public bool ReversesSwipes => CamType == CameraPos.BATSMAN_PRO_CAM;

    public override void Enable(bool enable)
    {
        KeepPace(null);
        base.Enable(enable);
        CamType = Wished;
        NearestPerson = CamType == CameraPos.BATSMAN_PRO_CAM ? ClearOfKeeper : 0;
        bowler = null;
        isAiming = false;
        runUp = RunUpView.Of(Host.Scenes);
        if (enable)
            watched = WatchedDelivery.Of(Host.Scenes, watched);
        glide.Begin(Wanted);
        behindRope = NearestThing = 0;
        if (CamType == CameraPos.BATSMAN_PRO_CAM)
            Stand(behindBatsman, 48);
        else
            Stand(broadcast, BroadcastFov);
        if (enable && CamType == CameraPos.BATSMAN_BROADCAST_CAM)
            Follow(); // its first picture may be drawn before its first step
    }

    /// <summary>Follows the run-up that begins now.</summary>
    public void PlayBowlingAnimation(BowlingType type, BowlingSide side, Actor? runner)
    {
        if (CamType == CameraPos.BATSMAN_PRO_CAM)
            return;
        if (CamType == CameraPos.BOWLER_PRO_CAM)
            bowler = runner;
        isAiming = false;
    }

    /// <summary>Whoever bowls looks down the pitch until he runs in.</summary>
    public void FocusPitchTargetSelection() => isAiming = true;

    public override void Aim(Camera eye)
    {
        base.Aim(eye);
        eye.Near += behindRope;
        eye.Haze = Rope / (Rope + behindRope);
        eye.LeavesOutWhoGivesWay = true;
        if (CamType != CameraPos.BATSMAN_BROADCAST_CAM)
            return;
        // Of a slip whom the picture's edge cuts one would see no more than an elbow.
        eye.WidestPerson = watched is { IsOnBowler: true }
            ? float.PositiveInfinity
            : Across(
                watched != null ? Wings
                : runUp is { HasSlipsAtEdge: true } ? ClearOfSlips
                : runUp is { IsFlying: true, IsToLeftHander: true } ? ClearOfMap
                : Wings
            );
        if (watched == null)
        {
            (eye.Foreground, eye.Clear) = (runUp?.Foreground, runUp?.Striker);
            return;
        }
        eye.IsOfRelease = watched.IsOnBowler;
        if (isLit)
            GroundLoader.Of(Host).SunAngle = watched.IsOnBowler ? BeforeBowler : watched.Stroke.SunAngle;
        eye.Leads = watched.Leads;
        eye.ShowsOnlyLeads = true;
        eye.Foreground = watched.IsOnBowler ? null : watched.Striker;
    }

    protected override void OnLateStep()
    {
        KeepPace(CamType == CameraPos.BATSMAN_BROADCAST_CAM ? watched : null);
        if (bowler != null)
            Ride(bowler);
        else if (CamType == CameraPos.BATSMAN_BROADCAST_CAM)
            Follow();
    }

    void KeepPace(WatchedDelivery? delivery)
    {
        IsIdle = delivery is { IsIdle: true };
        float last = pace;
        pace = delivery?.Pace ?? 1;
        if (Host.HasWindow && (pace < 1 || last < 1))
            Time.Scale = pace * Time.PlayScale; // in every frame: a pause gives the speed of play back
        bool wasLit = isLit;
        isLit = delivery is { IsWaiting: false, IsIdle: false };
        if (wasLit && !isLit)
            GroundLoader.Of(Host).SunAngle = null;
    }

    void Stand(Place place, float fov)
    {
        Object.Place = place;
        FieldOfView = fov;
    }

    void Follow()
    {
        watched?.Follow();
        IsOfStroke = watched is { IsOnBowler: false, IsWaiting: false };
        if (watched is { Framing: var picture })
        {
            LookAt(picture.From, picture.Target, picture.Fov * (watched.IsOnBowler ? Narrowness : 1));
            Rotation *= watched.Tilt;
            (NearestPerson, NearestThing) = (watched.NearestIn(picture), watched.NearestThingIn(picture));
            return;
        }
        var now = glide.Towards(Wanted, Hurry, Time.Delta);
        LookAt(now.From, now.Target, now.Fov * Narrowness);
        NearestPerson = runUp?.NearestPerson(now.From) ?? 0;
        behindRope = BehindRope(now.From);
        NearestThing = runUp is { IsFlying: true } && !ShowsNearWicket(now) ? Vector3.Distance(now.From, nearWicket) + JustBehind : 0;
    }

    // A narrow window closes in less, or it would cut off whoever stands at the picture's sides.
    float Narrowness => Host.Ui.Window.Height / Host.Ui.Window.Width * Ui.Width / Ui.Height is > 1 and var narrowness ? narrowness : 1;

    static float BehindRope(Vector3 eye) => MathF.Max(0, MathF.Abs(eye.Z) - Rope);

    /// <summary>Its foot is not below the score, nor at the picture's edge. Half a wicket would only draw the eye.</summary>
    static bool ShowsNearWicket(Framing picture) => picture.Seen(nearWicket) is { X: > -0.8f and < 0.8f, Y: > -0.47f };

    float Hurry =>
        runUp is { IsFlying: true } ? Chase
        : runUp is { HasRunIn: true } ? BesideBowler
        : Haste;

    Framing Wanted =>
        runUp == null ? atBroadcast
        : isAiming ? runUp.Aim()
        : runUp.Follow();

    /// <summary>Over the bowler's shoulder. The height of the hips makes the picture run, but not shake.</summary>
    void Ride(Actor runner)
    {
        float sway = (runner.Joint(Bone.Pelvis).Y - Skeleton.Joint(Bone.Pelvis).Y) * 0.3f;
        Position = runner.Object.Position + Vector3.Transform(onBowler.Position, runner.Object.Rotation) + Vector3.UnitY * sway;
        Rotation = runner.Object.Rotation * onBowler.Rotation;
        FieldOfView = 35;
    }
}
