using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// Flies low over the grass, and has always a man at work before it, and the ball between them. It leaves broken wickets to the camera at
/// the stumps.
/// </summary>
sealed class FollowSpiderFielderCamera(FielderCameraController camera) : AfterShotStyle(camera)
{
    // About the seconds in which a picture follows what happens in it.
    const float Haste = 0.2f;

    // RUN lies over the right third of the picture. Two men need all its width.
    const float BesideRun = -0.25f;
    const float ShiftSpeed = 8;

    // Degrees from his face at which the camera would see his back. A portrait is of a face.
    const float AtHisBack = 110;
    const float BesideHisFace = 75;

    // Seconds until it looks again for a place that has the ball in its picture, and when one of two men has left it.
    const float Patience = 0.8f;
    const float Impatience = 0.2f;

    // Seconds from the hit for which nothing interrupts the view of hitter and ball.
    const float Flight = 1.2f;

    // Who stands so much farther away than the man who waits for a throw has nothing to do with it.
    const float AtWicket = 25;

    PictureGlide glide = null!;
    ChasedPlay play = null!;
    PictureChoice choice = null!;
    ChaseCompositions compositions = null!;
    Surroundings surroundings = null!;
    PairSearch pairs = null!;
    PairView? pair;
    Vector3 way;
    float sinceSearch;
    bool wasOffered;

    // Who runs under a throw, and on which side of him it is.
    (Batsman Man, float Side)? runner;

    // On which side of the man at the wicket a throw comes in.
    float side;

    protected override void Begin()
    {
        var eye = Camera.Host.View.Camera;
        Camera.Position = eye.Position;
        Camera.Rotation = eye.Rotation;
        Camera.FieldOfView = eye.FieldOfView;
        Camera.NearestPerson = eye.NearestPerson;
        Camera.ShiftAcross = 0;
        (Camera.Outside, Camera.IsWithoutUmpires) = (0, false);
        glide = new(Camera);
        play = new(Camera.Host, Ball);
        choice = new(play);
        compositions = new(play, choice);
        surroundings = new(Camera.Host);
        pairs = new(surroundings);
        pair = null;
    }

    public override void Follow(float seconds)
    {
        play.Follow(seconds, HasLeftField);
        surroundings.Follow(seconds);
        float aside = play.IsRunOffered && pair == null ? BesideRun : 0;
        Camera.ShiftAcross = float.Lerp(Camera.ShiftAcross, aside, MathF.Min(ShiftSpeed * seconds, 1));
        // Whoever thinks of a run gets a picture of his own.
        bool isNew = choice.Follow(seconds) || wasOffered != play.IsRunOffered;
        wasOffered = play.IsRunOffered;
        Camera.FarthestPerson = float.MaxValue;
        if (choice.Picture == ChasePicture.Throw)
            ShowThrow(isNew);
        else if (choice.Picture != ChasePicture.Delivery)
            Show(isNew, seconds);
    }

    public override void BallHitStump(Vector3 stumps)
    {
        if (Camera.Host.Scenes.Find<CameraManager>() is not { } cameras)
            return;
        cameras.EnableStumpsHitCamera(stumps);
        cameras.StumpsHitCamera.ShowWicket(stumps, isRunOut: play.IsThrown || Ball.IsHolded);
    }

    void Show(bool isNew, float seconds)
    {
        sinceSearch += seconds;
        bool isOfOther = isNew || pair != null;
        if (!IsOfTwo)
            pair = null;
        else if (isNew || (choice.MayChange && sinceSearch > (HasLostPair ? Impatience : Patience)))
            FindPair(isNew);
        if (pair is { } two)
            Show(two, seconds);
        else
            ShowAlone(isOfOther, seconds);
    }

    // Whoever thinks of a run sees both who matter. But a hit and its flight are one picture, and so is a six that comes down, and who has
    // lost a ball to the rope is alone with it.
    bool IsOfTwo =>
        play is { IsRunOffered: true, Side: not null }
        && (
            Ball.Thrower == PlayerType.Bowler
            || (
                choice.Picture is not (ChasePicture.Stroke or ChasePicture.Face or ChasePicture.Landing) && !compositions.Look(0).IsPortrait
            )
        );

    bool HasLostPair => pair is { } two && pairs.IsPoor(two, compositions.Look(0));

    void FindPair(bool isNew)
    {
        sinceSearch = 0;
        var found = pairs.Find(compositions.Look, kept: isNew ? null : pair);
        if (found == pair && !isNew)
            return;
        pair = found;
        glide.Cut();
        choice.Restart();
    }

    void Show(PairView two, float seconds)
    {
        var (now, soon) = (compositions.Look(0), compositions.Look(Haste));
        var (partner, partnerSoon) = (surroundings.PlaceOf(two.Partner, 0), surroundings.PlaceOf(two.Partner, Haste));
        // As he goes along with the picture, what is wanted soon is told from where he is now.
        var onHisWay = now.Man - soon.Man;
        var picture = two.Of(soon.Man, partnerSoon, soon.Other) + new Framing(onHisWay, onHisWay, 0);
        glide.Follow(now.Man, two.Of(now.Man, partner, now.Other), picture, Haste, seconds);
        Camera.IsWithoutUmpires = true;
        var front = two.IsNearer ? partner : now.Man;
        float away = Vector3.Distance(Camera.Position, front);
        Camera.NearestPerson = away - PairSearch.Before;
        Camera.Outside = away - PairView.FieldBefore(front, Turn.YawOf(Camera.Position - front));
    }

    // It goes along with the ball, and so needs no glide.
    void ShowThrow(bool isNew)
    {
        if (isNew)
            runner = play.Batting == null ? null : RunView.Find(play.Batting.Lineup.Both, Ball.Position);
        if (runner is { } running && RunView.IsGood(running.Man, Ball.Position))
        {
            var place = running.Man.Object.Position;
            Show(RunView.Of(place, Ball.Position, running.Side), place, nearest: RunView.Before);
            return;
        }
        var coming = compositions.Look(0);
        if (isNew || runner != null)
            side = ThrowView.SideFor(Ball.Position, coming.Man, coming.Company);
        runner = null;
        var picture = ThrowView.Of(Ball.Position, coming.Man, side);
        Show(picture, coming.Man, Vector3.Distance(picture.From, Ball.Position));
        Camera.FarthestPerson = Vector3.Distance(picture.From, coming.Man) + AtWicket;
    }

    void Show(Framing picture, Vector3 man, float nearest)
    {
        Camera.LookAt(picture.From, picture.Target, picture.Fov);
        Camera.NearestPerson = nearest;
        Camera.IsWithoutUmpires = true;
        Camera.Outside = Standpoint.Outside(picture.From, man);
        glide.Cut();
    }

    void ShowAlone(bool isNew, float seconds)
    {
        var seen = Standpoint.See(compositions.Look(0), way);
        isNew |=
            Standpoint.IsTooNear(seen)
            || (choice.MayTurn && !play.IsBallFree && IsSeenFrom(seen.IsPortrait ? BesideHisFace : AtHisBack, seen));
        if (isNew || (choice.MayTurn && sinceSearch > Patience && IsPoor(seen)))
        {
            var found = Standpoint.Find(compositions.Look, surroundings);
            sinceSearch = 0;
            if (isNew || !HasLostBall(Standpoint.See(seen, found)))
            {
                way = found;
                seen = Standpoint.See(seen, way);
                glide.Change(seen);
                choice.Restart();
            }
        }
        var soon = Standpoint.See(compositions.Look(Haste), way);
        var onHisWay = seen.Man - soon.Man;
        glide.Follow(seen.Man, seen.Aim(), soon.Aim() + new Framing(onHisWay, onHisWay, 0), Haste, seconds);
        Camera.IsWithoutUmpires = seen.IsRunning;
        Camera.Outside = seen.IsRunning ? Standpoint.Outside(Camera.Position, seen.Man) : 0;
        Camera.NearestPerson = Vector3.Distance(Camera.Position, seen.Man) * Standpoint.ClearOfBacks;
    }

    // It is worth a look for a better one. But a hit and the first part of its flight are one picture.
    bool IsPoor(Composition seen) =>
        choice.Picture == ChasePicture.Stroke
            ? play.Age > Flight && HasLostBall(seen)
            : HasLostBall(seen) || IsSeenFrom(BesideHisFace, seen) || Standpoint.IsHidden(seen, surroundings.Others(seen.Man, 0));

    // Whoever has thrown it keeps his picture: with the ball one would see his back.
    bool IsSeenFrom(float aside, Composition seen) =>
        !IsOfThrower && seen.Facing is { } facing && MathF.Abs(Turn.Between(facing, seen.Eye - seen.Man)) > aside;

    bool HasLostBall(Composition seen) => !IsOfThrower && !Composition.Shows(seen.Aim(), seen.Other);

    bool IsOfThrower => choice.Picture == ChasePicture.Fielder && play.IsThrown;
}
