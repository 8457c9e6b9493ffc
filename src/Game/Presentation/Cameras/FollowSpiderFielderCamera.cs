using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Flight;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// Flies low over the grass, and has always a man at work before it, and the ball between them. It leaves broken wickets to the camera at
/// the stumps.
/// </summary>
sealed class FollowSpiderFielderCamera(FielderCameraController camera) : AfterShotStyle(camera)
{
    // RUN lies over the right third of the picture.
    const float BesideRun = -0.25f;
    const float ShiftSpeed = 8;

    // Seconds for which who only watches sees the ball on the bat: once it has left, he who has hit it seems to have missed it. Play may have
    // let it go off a little before.
    const float OfHit = 0.022f;
    const float Latest = OfHit + FreeMeeting.Latest;

    // Seconds for which he sees a wicket that breaks behind a stroke.
    const float OfWicket = 0.35f;

    // A man who catches a ball alone on the grass, he sees for so many seconds before and after that.
    const float OfFall = 0.2f;
    const float OfGrasp = 0.25f;

    readonly RecentWays recent = new();

    // All of these are of one ball.
    ChasedPlay play = null!;
    BallLook? look;
    PictureChoice choice = null!;
    Surroundings surroundings = null!;
    HitPicture hit = null!;
    FielderPicture fielder = null!;
    RopeView rope = null!;
    RunPicture run = null!;
    LoneManPicture loneMan = null!;
    View shown;
    float seenUntil;
    bool wasOffered;
    bool isRunSeen;
    bool onlyWatches;

    /// <summary>How a picture is filmed.</summary>
    enum View
    {
        Stroke,
        Loft,
        Catch,
        Ball,
        Rope,
        Duel,
        Throw,
        Runner,
        Wicket,
        LoneMan,
        Nothing,
    }

    protected override void Begin()
    {
        var eye = Camera.Host.View.Camera;
        Camera.Position = eye.Position;
        Camera.Rotation = eye.Rotation;
        Camera.FieldOfView = eye.FieldOfView;
        (Camera.NearestPerson, Camera.IsOfStroke) = (eye.NearestPerson, eye.IsOfStroke);
        (Camera.ShiftAcross, Camera.ShowsOnlyLeads) = (0, false);
        (Camera.Outside, Camera.IsWithoutUmpires, Camera.Leads) = (0, true, default);
        onlyWatches = Audience.Of(Camera.Host.Scenes) is { OnlyWatches: true };
        play = new(Camera.Host, Ball);
        look = Camera.Host.Scenes.Find<BallLook>();
        choice = PictureChoice.For(play);
        surroundings = new(Camera.Host);
        var rivals = new Rivals(play, surroundings);
        var screens = new ScreensAround(Camera.Host.View.Ground);
        var duel = new DuelView(rivals, new(play, rivals, screens, recent), recent, Camera);
        hit = new(Camera, play, surroundings, screens, onlyWatches);
        fielder = new(Camera, play, surroundings);
        rope = new(Camera, play);
        run = new(Camera, play, choice, surroundings, duel, new(play, Camera, screens, recent));
        loneMan = new(Camera, play, choice, surroundings);
        shown = View.Stroke;
        // Of a ball that he has missed, edged or only blocked there is nothing to see.
        seenUntil = Ball.Thrower == PlayerType.Batsman && play.Batting is { } batting && batting.GetStriker().Strokes.IsHit ? Latest : 0;
        Camera.IsIdle = onlyWatches && (IsBatComing || IsStrokeOver); // its first picture may be drawn before its first step
    }

    public override void LookAway()
    {
        shown = View.Stroke;
        if (onlyWatches)
            GroundLoader.Of(Camera.Host).SunAngle = null;
    }

    public override void Follow(float seconds)
    {
        play.Follow(seconds, HasLeftField);
        surroundings.Follow(seconds);
        float aside = play.IsRunOffered ? BesideRun : 0;
        Camera.ShiftAcross = float.Lerp(Camera.ShiftAcross, aside, MathF.Min(ShiftSpeed * seconds, 1));
        if (Camera.IsIdle)
            choice.EndPicture();
        // Whoever thinks of a run gets a picture of his own.
        bool isNew = choice.Follow(seconds) || wasOffered != play.IsRunOffered;
        wasOffered = play.IsRunOffered;
        (Camera.NearestThing, Camera.ShowsOnlyLeads, Camera.IsPortrait, Camera.LooksOverRope) = (0, false, false, false);
        Camera.IsOfStroke = false;
        if (choice.Picture == ChasePicture.Delivery)
            hit.FilmStroke(seconds);
        else
            Film(isNew, seconds);
        if (onlyWatches && !Camera.IsOfStroke)
            GroundLoader.Of(Camera.Host).SunAngle = null;
        Camera.IsIdle =
            onlyWatches
            && (
                choice.Picture == ChasePicture.Delivery ? IsBatComing || IsStrokeOver
                : shown == View.Catch ? !IsGrasped
                : shown == View.Rope ? play.IsAtRope // just before, it escapes his fingers; then it is beside his ear
                : shown == View.Nothing && (play.Age > seenUntil || seenUntil <= Latest)
            );
        if (play.IsRunOffered)
            RoomForBall.Make(Camera, Ball.Position);
    }

    bool IsGrasped => Ball.IsHolded ? play.Held < OfGrasp : play.Falls is > 0 and < OfFall;

    // Play has let the ball go off, but one doesn't see the bat there yet.
    bool IsBatComing =>
        seenUntil is > 0 and <= Latest
        && play.Batting?.GetStriker().Body is { IsSwinging: true } body
        && body.UntilMeeting > WatchedDelivery.ComesNear;

    // A catch that follows at once is still seen.
    bool IsStrokeOver =>
        (play.Age >= seenUntil || (seenUntil <= Latest && look?.SinceSeenHit > OfHit)) && (Ball.HasBounced || !play.IsCaughtSoon);

    public override void BallHitStump(Vector3 stumps)
    {
        if (onlyWatches)
        {
            if (choice.Picture == ChasePicture.Delivery)
                seenUntil = play.Age + OfWicket; // the stroke goes on, and behind it the wicket breaks
            return;
        }
        if (Camera.Host.Scenes.Find<CameraManager>() is not { } cameras)
            return;
        cameras.EnableStumpsHitCamera(stumps);
        cameras.StumpsHitCamera.ShowWicket(stumps, isRunOut: play.IsThrown || Ball.IsHolded);
    }

    void Film(bool isNew, float seconds)
    {
        if (isNew)
            isRunSeen = play.IsRunning;
        var last = shown;
        shown = Choose();
        isNew |= shown != last;
        switch (shown)
        {
            case View.Loft:
                hit.FilmLoft(isNew, isOfFace: choice.Picture == ChasePicture.Face || play.IsWatched);
                break;
            case View.Catch:
                fielder.FilmCatch(isNew, seconds);
                break;
            case View.Ball:
                fielder.FilmWithBall(BehindBall!.Value, isReturn: choice.Picture == ChasePicture.Return, isNew, seconds);
                break;
            case View.Rope:
                rope.Film(isNew, seconds);
                break;
            case View.Duel:
                run.FilmDuel(isNew, seconds);
                break;
            case View.Throw:
                run.FilmWhoIsHome(isNew, seconds);
                break;
            case View.Runner:
                run.FilmRunner(isNew, seconds);
                break;
            case View.Wicket:
                run.FilmWicket(isNew, seconds);
                break;
            case View.Nothing:
                break;
            default:
                if (shown != last)
                    loneMan.Return();
                loneMan.Film(isNew, seconds);
                break;
        }
    }

    // Who only watches sees no run, nor how a ball flies, is fetched or comes back: time passes until something happens. How a wicket breaks at a throw,
    // the replay shows him.
    View Choose() =>
        choice.Picture == ChasePicture.Rope ? View.Rope
        : IsCatch ? View.Catch
        : onlyWatches ? View.Nothing
        : choice.Picture == ChasePicture.Take ? View.Throw
        : BehindBall != null ? View.Ball
        : IsDuel ? View.Duel
        : IsFlight ? View.Loft
        : choice.Picture == ChasePicture.Run ? View.Runner
        : choice.Picture == ChasePicture.Return && play.Side != null ? View.Wicket
        : View.LoneMan;

    // Who is seen below it stays the one until it is down, and then until he throws it.
    bool IsCatch =>
        play.IsWatched
        && choice.Picture == ChasePicture.Fielder
        && (play.IsAwaited || (onlyWatches && play.IsCaught) || (shown == View.Catch && (Ball.IsHolded || play.IsHigh)));

    /// <summary>
    /// Who is seen with the ball before him. Somebody who runs in is seen with the wicket, and a high ball is too far above. Who only watches,
    /// or may still run, sees every throw come to the wicket.
    /// </summary>
    Vector3? BehindBall =>
        choice.Picture switch
        {
            ChasePicture.Fielder when !play.IsHigh && play.Side != null => play.Fielder.Ahead(0, play.Side)?.Place,
            ChasePicture.Return when play is { IsPlayers: true, IsRunOffered: false } && !isRunSeen => play.Taker?.Position,
            _ => null,
        };

    // Who doesn't bat sees a run or a return as the contest that it is. A hitter looks after his six before the keeper.
    bool IsDuel =>
        play.IsWatched
        && (
            choice.Picture is ChasePicture.Return or ChasePicture.Run
            || (choice.Picture == ChasePicture.Face && Ball.Thrower == PlayerType.Batsman)
        );

    // Beyond the rope it comes down, and he still looks after it.
    bool IsFlight =>
        (play.IsHigh || (shown == View.Loft && play.SecondsAtRope > 0)) && choice.Picture is ChasePicture.Face or ChasePicture.Stroke;
}
