using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>The batsmen on their way, whoever is home, and the wicket to which the ball comes back.</summary>
sealed class RunPicture(
    FielderCameraController camera,
    ChasedPlay play,
    PictureChoice choice,
    Surroundings around,
    DuelView duel,
    ThrowView thrown
)
{
    // How much more than his partner a runner looks towards the camera before the picture is his.
    const float Turned = 0.6f;

    // About the seconds in which the picture follows a runner.
    const float Haste = 0.2f;

    readonly WicketView wicket = new(play, around);
    readonly PictureGlide glide = new(camera);
    Batsman? runner;
    Vector3 running;

    /// <summary>A batsman and his opponent, as the contest that it is.</summary>
    public void FilmDuel(bool isNew, float seconds)
    {
        StumpLocation? end = choice.Picture == ChasePicture.Return ? play.WantedEnd : null;
        if (isNew || end != duel.End || duel.IsPoor)
        {
            duel.Choose(choice.Picture, end);
            choice.Restart();
        }
        duel.Film(seconds);
        float away = MathF.Min(Vector3.Distance(camera.Position, duel.Near), Vector3.Distance(camera.Position, duel.Far));
        camera.Leads = (around.FigureAt(duel.Near), around.FigureAt(duel.Far));
        camera.Outside = MathF.Max(Standpoint.Outside(camera.Position, duel.Near), 0);
        camera.NearestPerson = away - Surroundings.Passing;
        camera.NearestThing = duel.Clear;
    }

    /// <summary>A batsman who is home, while the ball comes back.</summary>
    public void FilmWhoIsHome(bool isNew, float seconds)
    {
        var taker = play.Taker ?? play.Side!.Team.Keeper;
        if (isNew)
            thrown.Begin(taker.Position);
        thrown.Follow(seconds);
        camera.Leads = (FigureOf(thrown.Man!), thrown.Shows(taker.Position) ? taker.Object.Require<Actor>().Figure : null);
        (camera.Outside, camera.IsPortrait) = (0, true);
        (camera.NearestPerson, camera.NearestThing, camera.ShowsOnlyLeads) = (ThrowView.Clear, ThrowView.ClearOfWickets, true);
    }

    /// <summary>One of those who run, for whoever has hit the ball himself.</summary>
    public void FilmRunner(bool isNew, float seconds)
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
        camera.Leads = (FigureOf(runner), null);
        camera.Outside = 0;
        // The other one, or a bowler who looks on, would turn his back to us beside him.
        (camera.NearestPerson, camera.ShowsOnlyLeads) = (0, true);
        camera.NearestThing = RunnerView.ClearOfStumps;
    }

    /// <summary>The wicket to which the ball comes, for whoever may still run.</summary>
    public void FilmWicket(bool isNew, float seconds)
    {
        var end = play.WantedEnd;
        isNew |= end != wicket.End;
        if (isNew)
            wicket.Choose(end);
        wicket.Film(camera, isNew, seconds);
        camera.Leads = wicket.Leads;
        camera.Outside = 0;
        camera.NearestPerson = wicket.DistanceFrom(camera.Position) - Surroundings.Passing;
        camera.NearestThing = wicket.DistanceFrom(camera.Position) / 2;
    }

    float Comes(Batsman man) => Vector3.Dot(FacingOf(man), running);

    Vector3 FacingOf(Batsman man) => around.FacingOf(around.Of(man.Object.Require<Actor>()));

    static Figure? FigureOf(Batsman man) => man.Object.Require<Actor>().Figure;
}
