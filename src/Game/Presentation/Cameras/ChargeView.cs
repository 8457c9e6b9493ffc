using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.Presentation.CutScenes;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// The first strides of a run-up from before the wicket: the bowler comes towards us with the ball in his hand. It is only for those who look
/// on. Who bats has to see the pitch all the time.
/// </summary>
sealed class ChargeView(Bowler bowler, BattingController batting, CutSceneRunner audience)
{
    // From so many seconds before the release on he is seen together with the striker.
    const float Until = 1;

    // The eye is near the ground on the pitch. The wicket is so many times nearer to it than the bowler when he is first seen, and looks as
    // tall as he does.
    const float Height = 3;
    const float WicketNearer = 2.1f;

    // The non-striker stands beside the wicket. Whoever is so much farther away than that is seen.
    const float BehindWicket = 1.3f;

    // The way from the wicket to him in picture heights, whatever his path is: the eye moves aside for that.
    const float Apart = 0.6f;

    // The picture has so much of its height above his head, and so much below the wicket's foot, for the score.
    const float Headroom = 0.07f;
    const float Footroom = 0.09f;
    const float Tall = 18.5f;

    float? ahead;

    public static ChargeView? Of(SceneDirector scenes) =>
        scenes.Find<Bowler>() is { } bowler
        && scenes.Find<BattingController>() is { } batting
        && scenes.Find<CutSceneRunner>() is { } audience
            ? new(bowler, batting, audience)
            : null;

    public Figure? Runner => bowler.Object.Require<Actor>().Figure;

    public bool IsShown => audience.IsWatched && batting.GetStriker().IsAutoPlay && bowler.SecondsToRelease > Until;

    /// <summary>People who stand nearer to the camera would only be in the way.</summary>
    public float NearestPerson => BehindWicket * ((ahead ?? 0) + Creases.Bowling);

    public Framing Follow()
    {
        // Measured where he is: the wicket is nearer, and covers more there than its own size.
        var runner = bowler.Object.Position;
        float eye = ahead ??= (runner.Z + WicketNearer * Creases.Bowling) / (1 - WicketNearer);
        float larger = (runner.Z - eye) / (-Creases.Bowling - eye);
        float foot = Height * (1 - larger);
        float height = (Tall - foot) / (1 - Headroom - Footroom);
        float apart = Apart * height * (bowler.Side == BowlingSide.Left ? 1 : -1);
        float wicket = runner.X + apart;
        return new(new(wicket / (1 - larger), Height, eye), new(runner.X + apart / 2, foot + height * (0.5f - Footroom), runner.Z), height);
    }
}
