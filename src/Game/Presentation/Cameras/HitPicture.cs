using System.Numerics;
using Zorvanta.Game.Art;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>The striker and his hit: his stroke, the ball as it leaves, and how he looks after a high one.</summary>
sealed class HitPicture(FielderCameraController camera, ChasedPlay play, Surroundings around, ScreensAround screens, bool onlyWatches)
{
    // Whoever bats himself still sees it as he saw the delivery.
    readonly Action<float>? stroke =
        play is not { IsPlayers: false, Batting: { } batting } ? null
        : onlyWatches && camera.Host.Scenes.Require<CameraManager>().BowlerCamera.Stroke is { } watched ? _ => watched.Film(camera)
        : new StrokeView(camera, batting.GetStriker()).Film;

    // So far behind a striker nothing stands any more that belongs to his wicket: one would see no more than its top.
    const float BehindWicket = 35;

    readonly LoftView loft = new(camera, screens);

    /// <summary>The ball comes to his bat, and leaves it.</summary>
    public void FilmStroke(float seconds) => stroke?.Invoke(seconds);

    /// <summary>A high ball flies off over him.</summary>
    /// <param name="isNew">It is another picture now.</param>
    /// <param name="isOfFace">One sees his face, and not where the ball flies.</param>
    public void FilmLoft(bool isNew, bool isOfFace)
    {
        var hitter = play.Batting!.GetStriker().Object.Require<Actor>();
        int striker = around.Of(hitter);
        var man = around.PlaceOf(striker, 0);
        var chest = around.FacingOf(striker);
        if (isNew)
            loft.Begin(play.Hit, hitter, chest, isOfFace);
        loft.Follow(man);
        camera.Leads = (around.FigureAt(man), null);
        camera.Outside = 0;
        float away = Vector3.Distance(camera.Position, man);
        camera.NearestPerson = away * BallView.Clear;
        camera.NearestThing = isOfFace ? away + BehindWicket : camera.NearestPerson;
    }
}
