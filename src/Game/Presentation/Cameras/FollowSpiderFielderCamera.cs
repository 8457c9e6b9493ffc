using System.Numerics;
using Zorvanta.Game.BallPlay;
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

    // Who passes nearer before a man who runs after the ball is left out.
    const float Beside = 8;

    // What a picture with a batsman has to be worth before the fielder alone. Whoever thinks of a run needs both.
    const float Telling = 900;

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

    // Who runs after the ball is seen from elsewhere than who waits, and he from elsewhere than a face.
    (bool IsRunning, bool IsPortrait) kind;

    protected override void Begin()
    {
        var eye = Camera.Host.View.Camera;
        Camera.Position = eye.Position;
        Camera.Rotation = eye.Rotation;
        Camera.FieldOfView = eye.FieldOfView;
        Camera.NearestPerson = eye.NearestPerson;
        Camera.ShiftAcross = 0;
        (Camera.Outside, Camera.IsWithoutUmpires, Camera.Leads) = (0, false, default);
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
        Camera.NearestThing = 0;
        if (choice.Picture != ChasePicture.Delivery)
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
        else if (isNew || (HasLostPair ? sinceSearch > Impatience : choice.MayChange && sinceSearch > Patience))
            FindPair(isNew);
        if (pair is { } two)
            Show(two, seconds);
        else
            ShowAlone(isOfOther, seconds);
    }

    // A fielder and a batsman tell what it is about. But a hit and its flight are one picture, and so is a six that comes down, and who has
    // lost a ball to the rope is alone with it.
    bool IsOfTwo =>
        play.Side != null
        && choice.Picture switch
        {
            ChasePicture.Return => true,
            ChasePicture.Fielder => !compositions.Look(0).IsPortrait,
            _ => play.IsRunOffered && Ball.Thrower == PlayerType.Bowler,
        };

    bool HasLostPair => pair is { } two && pairs.IsPoor(two, compositions.Look(0));

    void FindPair(bool isNew)
    {
        sinceSearch = 0;
        var found = pairs.Find(
            compositions.Look,
            kept: isNew ? null : pair,
            least: choice.Picture == ChasePicture.Fielder && !play.IsRunOffered ? Telling : 0
        );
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
        Camera.Leads = (surroundings.FigureAt(now.Man), surroundings.FigureAt(partner));
        float away = MathF.Min(Vector3.Distance(Camera.Position, now.Man), Vector3.Distance(Camera.Position, partner));
        Camera.NearestPerson = away - Beside;
        Camera.Outside = Standpoint.Outside(Camera.Position, now.Man);
    }

    void ShowAlone(bool isNew, float seconds)
    {
        var seen = Standpoint.See(compositions.Look(0), way);
        isNew |=
            (seen.IsRunning, seen.IsPortrait) != kind
            || Standpoint.IsTooNear(seen)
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
        kind = (seen.IsRunning, seen.IsPortrait);
        var soon = Standpoint.See(compositions.Look(Haste) with { IsRunning = seen.IsRunning }, way);
        var onHisWay = seen.Man - soon.Man;
        glide.Follow(seen.Man, seen.Aim(), soon.Aim() + new Framing(onHisWay, onHisWay, 0), Haste, seconds);
        float away = Vector3.Distance(Camera.Position, seen.Man);
        Camera.Leads = (surroundings.FigureAt(seen.Man), null);
        Camera.IsWithoutUmpires = true;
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
