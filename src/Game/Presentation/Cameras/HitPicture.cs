using System.Numerics;
using Zorvanta.Game.Art;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>The striker and his hit: his stroke, the ball as it leaves, and how he looks after a high one.</summary>
sealed class HitPicture(FielderCameraController camera, ChasedPlay play, Surroundings around, bool onlyWatches)
{
    // Whoever bats himself still sees it as he saw the delivery.
    readonly StrokeView? stroke = play is { IsPlayers: false, Batting: { } batting } ? new(camera, batting.GetStriker()) : null;

    // For who only watches.
    readonly HitView? flight = onlyWatches && play.Side is { } side ? new(camera, play.Batting!.GetStriker(), side.Team.Keeper) : null;
    readonly LoftView loft = new(camera);

    // The ball flies towards us, or the picture stays with him who has hit it. Open until the bat has touched it.
    bool? isOfBall;
    bool isWicketBroken;

    /// <summary>He is seen from where his stroke was, and looks after the ball.</summary>
    public bool StaysWithStriker => isOfBall == false;

    /// <summary>He knows what has happened, and doesn't look round.</summary>
    public void BreakWicket() => isWicketBroken = true;

    /// <summary>The ball comes to his bat, and leaves it.</summary>
    public void Film(float seconds)
    {
        if (isOfBall == null && flight != null && play is { IsHit: true, Age: > HitView.AfterTouch })
            LookAfter(flight);
        if (isOfBall == true)
            flight!.Film(play.BallIn(0), play.Ball.IsHolded, seconds);
        else
            FilmStroke(seconds);
    }

    public void FilmStroke(float seconds)
    {
        if (onlyWatches && !isWicketBroken && play.IsMissed)
            stroke?.LookRound(play.Side!.Team.Keeper);
        stroke?.Film(seconds);
    }

    /// <summary>A high ball flies off over him.</summary>
    /// <param name="isNew">It is another picture now.</param>
    /// <param name="isOfFace">One sees his face, and not where the ball flies.</param>
    public void FilmLoft(bool isNew, bool isOfFace)
    {
        var hitter = play.Batting!.GetStriker().Object.Require<Actor>();
        int striker = around.Of(hitter);
        var man = around.PlaceOf(striker, 0);
        if (isNew)
            loft.Begin(play.Hit, hitter, around.FacingOf(striker), isOfFace);
        loft.Follow(man);
        camera.Leads = (around.FigureAt(man), null);
        camera.Outside = 0;
        camera.NearestPerson = camera.NearestThing = Vector3.Distance(camera.Position, man) * BallView.Clear;
    }

    // A high ball is soon out of the picture, and he who looks after it is worth more.
    void LookAfter(HitView flight)
    {
        isOfBall = !play.IsHigh && stroke is not { IsNear: true } && flight.Begin(play.Hit, play.BallIn(0), play.BallIn(HitView.Flight));
        if (StaysWithStriker)
            stroke?.LookAfter(play.Hit);
    }
}
