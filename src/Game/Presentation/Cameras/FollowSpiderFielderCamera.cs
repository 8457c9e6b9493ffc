using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// Flies low over the grass, and has always a man at work before it, and the ball between them. It leaves broken wickets to the camera at
/// the stumps.
/// </summary>
sealed class FollowSpiderFielderCamera(FielderCameraController camera) : AfterShotStyle(camera)
{
    // How much more than his partner a runner looks towards the camera before the picture is his.
    const float Turned = 0.6f;

    // About the seconds in which a picture follows what happens in it.
    const float Haste = 0.2f;

    // In so many seconds he who has the ball looks where he will throw it.
    const float Gathering = 0.5f;

    // RUN lies over the right third of the picture.
    const float BesideRun = -0.25f;
    const float ShiftSpeed = 8;

    // Degrees from his face at which the camera would see his back. A portrait is of a face.
    const float AtHisBack = 110;
    const float BesideHisFace = 60;

    // Seconds until it looks again for a place that has the ball in its picture. A player wants to see it at once.
    const float Patience = 0.8f;
    const float Impatience = 0.3f;

    // Seconds from the hit for which nothing interrupts the view of hitter and ball.
    const float Flight = 1.2f;

    // Seconds before a high ball comes down in which one sees who waits for it.
    const float BeforeCatch = 0.4f;

    // Who passes nearer before them is left out, and draws no focus.
    const float Beside = 8;

    readonly RecentWays recent = new();

    PictureGlide glide = null!;
    ChasedPlay play = null!;
    PictureChoice choice = null!;
    ChaseCompositions compositions = null!;
    Surroundings surroundings = null!;
    WicketView wicket = null!;
    BallView view = null!;
    HuntView hunt = null!;
    LoftView loft = null!;
    CatchView caught = null!;
    ThrowView thrown = null!;
    DuelView duel = null!;

    // For whoever doesn't bat himself.
    StrokeView? stroke;

    // For whoever doesn't bowl either. What shows the hit is its own view, or still that of the stroke.
    HitView? hit;
    object? ofHit;

    Batsman? runner;
    Vector3 running;
    Vector3 way;
    float sinceSearch;
    bool wasOffered;
    bool isRunSeen;

    bool isWicketBroken;

    // Whoever bowls wants to see where the ball goes, and not only who goes for it.
    bool onlyWatches;

    // The view of the ball, of a duel or of a flight, if it is one of these.
    object? shown;

    // Who runs after the ball is seen from elsewhere than who waits, and he from elsewhere than a face.
    bool isRunning;
    bool isPortrait;

    protected override void Begin()
    {
        var eye = Camera.Host.View.Camera;
        Camera.Position = eye.Position;
        Camera.Rotation = eye.Rotation;
        Camera.FieldOfView = eye.FieldOfView;
        Camera.NearestPerson = eye.NearestPerson;
        (Camera.ShiftAcross, Camera.ShowsOnlyLeads) = (0, false);
        (Camera.Outside, Camera.IsWithoutUmpires, Camera.Leads) = (0, true, default);
        glide = new(Camera);
        play = new(Camera.Host, Ball);
        stroke = play is { IsPlayers: false, Batting: { } batting } ? new(Camera, batting.GetStriker()) : null;
        surroundings = new(Camera.Host);
        wicket = new(play, surroundings);
        view = new(Camera);
        hunt = new(Camera);
        onlyWatches = Audience.Of(Camera.Host.Scenes) is { OnlyWatches: true };
        choice = PictureChoice.For(play, onlyWatches);
        compositions = new(play, choice);
        hit = onlyWatches && play.Side is { } side ? new(Camera, play.Batting!.GetStriker(), side.Team.Keeper) : null;
        ofHit = null;
        isWicketBroken = false;
        loft = new(Camera);
        caught = new(Camera);
        thrown = new(play, Camera, recent);
        var rivals = new Rivals(play, surroundings, onlyWatches);
        duel = new(rivals, new(play, rivals, new(Camera.Host.View.Ground), recent), recent, Camera);
    }

    public override void Follow(float seconds)
    {
        play.Follow(seconds, HasLeftField);
        surroundings.Follow(seconds);
        float aside = play.IsRunOffered ? BesideRun : 0;
        Camera.ShiftAcross = float.Lerp(Camera.ShiftAcross, aside, MathF.Min(ShiftSpeed * seconds, 1));
        // Whoever thinks of a run gets a picture of his own.
        bool isNew = choice.Follow(seconds) || wasOffered != play.IsRunOffered;
        wasOffered = play.IsRunOffered;
        (Camera.NearestThing, Camera.ShowsOnlyLeads) = (0, false);
        if (choice.Picture != ChasePicture.Delivery)
            Show(isNew, seconds);
        else if (!ShowsHit(seconds))
        {
            if (onlyWatches && !isWicketBroken && play.IsMissed)
                stroke?.LookRound(play.Side!.Team.Keeper);
            stroke?.Film(seconds);
        }
        if (play.IsRunOffered)
            RoomForBall.Make(Camera, Ball.Position);
    }

    public override void BallHitStump(Vector3 stumps)
    {
        isWicketBroken = true;
        bool isRunOut = play.IsThrown || Ball.IsHolded;
        if (Audience.Of(Camera.Host.Scenes) is { OnlyWatches: true })
            return; // the stroke or the run goes on, and behind it the wicket breaks
        if (Camera.Host.Scenes.Find<CameraManager>() is not { } cameras)
            return;
        cameras.EnableStumpsHitCamera(stumps);
        cameras.StumpsHitCamera.ShowWicket(stumps, isRunOut);
    }

    void Show(bool isNew, float seconds)
    {
        sinceSearch += seconds;
        if (isNew)
            isRunSeen = play.IsRunning;
        var man = BehindBall;
        bool isFlight =
            (play.IsHigh || (shown == loft && play.SecondsAtRope > 0)) && choice.Picture is ChasePicture.Face or ChasePicture.Stroke;
        object? next =
            choice.Picture == ChasePicture.Take ? thrown
            : IsCatch ? caught
            : man != null ? (IsWatched && onlyWatches ? hunt : view)
            : IsDuel ? duel
            : isFlight ? (choice.Picture == ChasePicture.Stroke && ofHit == stroke ? stroke : loft)
            : null;
        isNew |= next != shown;
        shown = next;
        if (next == thrown)
            ShowThrow(isNew, seconds);
        else if (next == caught)
            ShowCatch(isNew, seconds);
        else if (next == hunt)
            ShowHunt(isNew, seconds);
        else if (man is { } behind)
            ShowBall(behind, isNew, seconds);
        else if (IsDuel)
            ShowDuel(isNew, seconds);
        else if (next is StrokeView after)
            after.Film(seconds);
        else if (isFlight)
            ShowFlight(isNew);
        else if (choice.Picture == ChasePicture.Run)
            ShowRunner(isNew, seconds);
        else if (choice.Picture == ChasePicture.Return && play.Side != null)
            ShowWicket(isNew, seconds);
        else
            ShowAlone(isNew, seconds);
    }

    // A high ball is soon out of the picture, and he who looks after it is worth more.
    bool ShowsHit(float seconds)
    {
        if (hit == null || !(ofHit != null || play is { IsHit: true, Age: > HitView.AfterTouch }))
            return false;
        if (ofHit == null)
        {
            ofHit = !play.IsHigh && hit.Begin(play.Hit, play.BallIn(0), play.BallIn(HitView.Flight)) ? hit : stroke;
            if (ofHit == stroke)
                stroke?.LookAfter(play.Hit);
        }
        if (ofHit == hit)
            hit.Film(play.BallIn(0), Ball.IsHolded, seconds);
        return ofHit != stroke;
    }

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

    // Who only watches wants to see his face and his hands.
    void ShowHunt(bool isNew, float seconds)
    {
        var (man, way) = play.Fielder.Ahead(0, play.Side!)!.Value;
        int who = surroundings.At(man);
        var ball = play.IsThrown ? Ball.OriginPosition : play.BallIn(0);
        var soon = play.Fielder.Ahead(Gathering, play.Side!)!.Value.Facing;
        if (isNew)
            hunt.Begin(Ball.IsHolded ? soon : way, ball - man);
        if (Ball.IsHolded && !HasLeftField)
            hunt.Turn(way, soon, seconds);
        else if (play.IsBallFree)
            hunt.Watch(ball - man);
        hunt.Film(man, surroundings.FigureOf(who), ball, Ball.IsHolded || play.IsThrown, seconds);
        Camera.Leads = (surroundings.FigureOf(who), null);
        Camera.Outside = MathF.Max(Standpoint.Outside(Camera.Position, man), 0);
        Camera.ShowsOnlyLeads = true;
        Camera.NearestPerson = Camera.NearestThing = Vector3.Distance(Camera.Position, man) - Beside;
    }

    // Between us and the man whom it concerns lies the ball.
    void ShowBall(Vector3 man, bool isNew, float seconds)
    {
        var ball = play.BallIn(0);
        if (HasLeftField)
            ball = Boundary.Within(ball, margin: 0);
        if (isNew)
        {
            glide.Cut();
            view.Begin(man, WayToSee(man), BehindHisWay(man), play.IsRunOffered);
        }
        bool isReturn = choice.Picture == ChasePicture.Return;
        if (Ball.IsHolded && !isReturn && !HasLeftField)
            view.Turn(man, surroundings.FacingOf(surroundings.At(man)), play.Fielder.Ahead(Gathering, play.Side!)!.Value.Facing, seconds);
        else if (isReturn || !play.IsThrown)
            view.Follow(man, ball, seconds);
        else
            view.LookAfter(man, seconds);
        float away = Vector3.Distance(Camera.Position, man);
        Camera.Leads = (surroundings.FigureAt(man), null);
        Camera.Outside = 0;
        Camera.ShowsOnlyLeads = view.IsHisAlone;
        Camera.NearestPerson = Camera.NearestThing = away * BallView.Clear;
    }

    // Towards the ball. When it is at his feet already, who only watches looks into his face.
    Vector3 WayToSee(Vector3 man)
    {
        var toBall = (play.BallIn(Haste) - man) with { Y = 0 };
        return play.IsPlayers || toBall.Length() > BallView.Grasp ? toBall : surroundings.FacingOf(surroundings.At(man)) with { Y = 0 };
    }

    // He shall run towards the ball, and not off from it, and have the pitch behind him.
    Vector3 BehindHisWay(Vector3 man)
    {
        const float forPitch = 0.4f;
        var behind = Vector3.Normalize(man) * forPitch;
        return choice.Picture == ChasePicture.Fielder
            ? behind - Vector3.Normalize(play.Fielder.Ahead(0, play.Side!)!.Value.Facing)
            : behind;
    }

    void ShowFlight(bool isNew)
    {
        var hitter = play.Batting!.GetStriker().Object.Require<Actor>();
        int striker = surroundings.Of(hitter);
        var man = surroundings.PlaceOf(striker, 0);
        if (isNew)
        {
            bool isBefore = choice.Picture == ChasePicture.Face || IsWatched;
            loft.Begin(play.Hit, hitter, surroundings.FacingOf(striker), isBefore);
            glide.Cut();
        }
        loft.Follow(man);
        Camera.Leads = (surroundings.FigureAt(man), null);
        Camera.Outside = 0;
        Camera.NearestPerson = Camera.NearestThing = Vector3.Distance(Camera.Position, man) * BallView.Clear;
    }

    // Who only watches sees a run or a return as the contest that it is. A hitter looks after his six before the keeper.
    bool IsDuel =>
        IsWatched
        && (
            choice.Picture is ChasePicture.Return or ChasePicture.Run
            || (choice.Picture == ChasePicture.Face && Ball.Thrower == BallPlay.PlayerType.Batsman)
        );

    bool IsWatched => play is { IsPlayers: false, IsRunOffered: false, Side: not null, Batting: not null };

    // Who is seen below it stays the one until it is down, and then until he throws it.
    bool IsCatch => IsWatched && (play.IsCaughtWithin(BeforeCatch) || (shown == caught && (Ball.IsHolded || play.IsHigh)));

    void ShowCatch(bool isNew, float seconds)
    {
        var ball = play.BallIn(0);
        var man = play.Fielder.Ahead(0, play.Side!)!.Value.Place;
        int who = surroundings.At(man);
        var facing = surroundings.FacingOf(who);
        bool hasTurned = play.Held > Gathering / 2 && MathF.Abs(Turn.Between(facing, Camera.Position - man)) > AtHisBack;
        if (isNew || hasTurned)
            caught.Begin(man, facing, ball, Ball.OriginPosition);
        caught.Follow(man, ball, seconds);
        Camera.Leads = (surroundings.FigureOf(who), null);
        Camera.Outside = 0;
        Camera.NearestPerson = Camera.NearestThing = CatchView.Clear;
    }

    void ShowThrow(bool isNew, float seconds)
    {
        var taker = play.Taker ?? play.Side!.Team.Keeper;
        if (isNew)
            thrown.Begin(taker.Position);
        thrown.Follow(seconds);
        Camera.Leads = (
            thrown.Man!.Object.Require<Actor>().Figure,
            thrown.Shows(taker.Position) ? taker.Object.Require<Actor>().Figure : null
        );
        Camera.Outside = 0;
        (Camera.NearestPerson, Camera.NearestThing, Camera.ShowsOnlyLeads) = (ThrowView.Clear, ThrowView.ClearOfWickets, true);
    }

    void ShowDuel(bool isNew, float seconds)
    {
        StumpLocation? end = choice.Picture == ChasePicture.Return ? play.WantedEnd : null;
        if (isNew || end != duel.End || duel.IsPoor)
        {
            duel.Choose(choice.Picture, end);
            choice.Restart();
            glide.Cut();
        }
        duel.Film(seconds);
        float away = MathF.Min(Vector3.Distance(Camera.Position, duel.Near), Vector3.Distance(Camera.Position, duel.Far));
        Camera.Leads = (surroundings.FigureAt(duel.Near), duel.IsHisAlone ? null : surroundings.FigureAt(duel.Far));
        Camera.ShowsOnlyLeads = duel.IsHisAlone;
        Camera.Outside = MathF.Max(Standpoint.Outside(Camera.Position, duel.Near), 0);
        Camera.NearestPerson = away - Beside;
        Camera.NearestThing = duel.Clear;
    }

    void ShowRunner(bool isNew, float seconds)
    {
        var lineup = play.Batting!.Lineup;
        if (isNew || runner == null)
        {
            runner = lineup.Both.MaxBy(ChasedPlay.WayLeft)!;
            running = Vector3.UnitZ * MathF.CopySign(1, FacingOf(runner).Z);
            glide.Cut();
        }
        // When both turn for another run it is the other one who comes towards the camera, as soon as he has turned.
        else if (
            (choice.MayChange || Comes(runner) < 0)
            && lineup.PartnerOf(runner) is var coming
            && Comes(coming) > Comes(runner) + Turned
        )
        {
            runner = coming;
            choice.Restart();
            glide.Cut();
        }
        var place = runner.Object.Position;
        glide.Follow(place, RunnerView.Of(place, running, runner.IsLeftHand), Haste, seconds);
        Camera.Leads = (runner.Object.Require<Actor>().Figure, null);
        Camera.Outside = 0;
        // The other one, or a bowler who looks on, would turn his back to us beside him.
        (Camera.NearestPerson, Camera.ShowsOnlyLeads) = (0, true);
        Camera.NearestThing = RunnerView.ClearOfStumps;
    }

    float Comes(Batsman man) => Vector3.Dot(FacingOf(man), running);

    Vector3 FacingOf(Batsman man) => surroundings.FacingOf(surroundings.Of(man.Object.Require<Actor>()));

    void ShowWicket(bool isNew, float seconds)
    {
        var end = play.WantedEnd;
        isNew |= end != wicket.End;
        if (isNew)
        {
            wicket.Choose(end);
            glide.Cut();
        }
        wicket.Film(Camera, isNew, seconds);
        Camera.Leads = wicket.Leads;
        Camera.Outside = 0;
        Camera.NearestPerson = wicket.DistanceFrom(Camera.Position) - Beside;
        Camera.NearestThing = wicket.DistanceFrom(Camera.Position) / 2;
    }

    void ShowAlone(bool isNew, float seconds)
    {
        // He runs, picks up the ball and throws it in one picture.
        var now = compositions.Look(0);
        var seen = Standpoint.See(now with { IsRunning = isRunning }, way);
        isNew |=
            (choice.MayChange && seen.IsPortrait != isPortrait)
            || Standpoint.IsTooNear(seen)
            || (choice.MayChange && !play.IsBallFree && IsSeenFrom(seen.IsPortrait ? BesideHisFace : AtHisBack, seen));
        bool mayLookRound = play.IsPlayers ? sinceSearch > Impatience : choice.MayChange && sinceSearch > Patience;
        if (isNew || (mayLookRound && IsPoor(seen)))
        {
            var found = Standpoint.Find(compositions.Look, surroundings);
            sinceSearch = 0;
            if (isNew || !HasLostBall(Standpoint.See(now, found)))
            {
                way = found;
                seen = Standpoint.See(now, way);
                glide.Change(seen);
                choice.Restart();
            }
        }
        (isRunning, isPortrait) = (seen.IsRunning, seen.IsPortrait);
        var soon = Standpoint.See(compositions.Look(Haste) with { IsRunning = seen.IsRunning }, way);
        var onHisWay = seen.Man - soon.Man;
        glide.Follow(seen.Man, seen.Aim(), soon.Aim() + new Framing(onHisWay, onHisWay, 0), Haste, seconds);
        float away = Vector3.Distance(Camera.Position, seen.Man);
        Camera.Leads = (surroundings.FigureAt(seen.Man), null);
        Camera.Outside = seen.IsRunning ? Standpoint.Outside(Camera.Position, seen.Man) : 0;
        Camera.NearestPerson = seen.IsRunning ? away - Beside : away * Standpoint.ClearOfBacks;
        Camera.NearestThing = seen.IsRunning ? GrassAtFoot : 0;
    }

    // How far away the foot of the picture is. Stumps that stand nearer, without grass at their feet, would look like a fence before him.
    float GrassAtFoot
    {
        get
        {
            float down = Camera.FieldOfView / 2 - float.RadiansToDegrees(MathF.Asin(Vector3.Transform(Vector3.UnitZ, Camera.Rotation).Y));
            return down > 0 ? Camera.Position.Y / MathF.Tan(float.DegreesToRadians(down)) : 0;
        }
    }

    // It is worth a look for a better one. But a hit and the first part of its flight are one picture.
    bool IsPoor(Composition seen) =>
        choice.Picture == ChasePicture.Stroke
            ? play.Age > Flight && HasLostBall(seen)
            : HasLostBall(seen) || IsSeenFrom(BesideHisFace, seen) || Standpoint.IsHidden(seen);

    // Whoever has thrown it keeps his picture: with the ball one would see his back.
    bool IsSeenFrom(float aside, Composition seen) =>
        !IsOfThrower && seen.Facing is { } facing && MathF.Abs(Turn.Between(facing, seen.Eye - seen.Man)) > aside;

    bool HasLostBall(Composition seen) => !IsOfThrower && !Composition.Shows(seen.Aim(), seen.Other);

    bool IsOfThrower => choice.Picture == ChasePicture.Fielder && play.IsThrown;
}
