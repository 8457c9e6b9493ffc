using System.Numerics;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>Somebody who has the picture for himself, or with the ball. The camera looks around for the place from where he is seen best.</summary>
sealed class LoneManPicture(FielderCameraController camera, ChasedPlay play, PictureChoice choice, Surroundings around)
{
    // About the seconds in which the picture follows what happens in it.
    const float Haste = 0.2f;

    // Degrees from his face at which the camera would see his back. A portrait is of a face.
    const float AtHisBack = 110;
    const float BesideHisFace = 60;

    // Seconds until it looks again for a place that has the ball in its picture. A player wants to see it at once.
    const float Patience = 0.8f;
    const float Impatience = 0.3f;

    // Seconds from the hit for which nothing interrupts the view of hitter and ball.
    const float Flight = 1.2f;

    readonly ChaseCompositions compositions = new(play, choice);
    readonly PictureGlide glide = new(camera);

    // From where he is seen, and the seconds since that was looked for.
    Vector3 way;
    float sinceSearch;

    // Who runs after the ball is seen from elsewhere than who waits, and he from elsewhere than a face.
    bool isRunning;
    bool isPortrait;

    /// <summary>Another picture has been between: it doesn't glide on from there.</summary>
    public void Return() => glide.Cut();

    /// <summary>He runs, picks up the ball and throws it in one picture.</summary>
    public void Film(bool isNew, float seconds)
    {
        sinceSearch += seconds;
        var now = compositions.Look(0);
        var seen = Standpoint.See(now with { IsRunning = isRunning }, way);
        isNew |=
            (choice.MayChange && seen.IsPortrait != isPortrait)
            || Standpoint.IsTooNear(seen)
            || (choice.MayChange && !play.IsBallFree && IsSeenFrom(seen.IsPortrait ? BesideHisFace : AtHisBack, seen));
        bool mayLookRound = play.IsPlayers ? sinceSearch > Impatience : choice.MayChange && sinceSearch > Patience;
        if (isNew || (mayLookRound && IsPoor(seen)))
        {
            var found = Standpoint.Find(compositions.Look, around);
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
        float away = Vector3.Distance(camera.Position, seen.Man);
        camera.Leads = (around.FigureAt(seen.Man), null);
        camera.Outside = seen.IsRunning ? Standpoint.Outside(camera.Position, seen.Man) : 0;
        camera.NearestPerson = seen.IsRunning ? away - Surroundings.Passing : away * Standpoint.ClearOfBacks;
        camera.NearestThing = seen.IsRunning ? GrassAtFoot : 0;
    }

    // How far away the foot of the picture is. Stumps that stand nearer, without grass at their feet, would look like a fence before him.
    float GrassAtFoot
    {
        get
        {
            float down = camera.FieldOfView / 2 - float.RadiansToDegrees(MathF.Asin(Vector3.Transform(Vector3.UnitZ, camera.Rotation).Y));
            return down > 0 ? camera.Position.Y / MathF.Tan(float.DegreesToRadians(down)) : 0;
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
