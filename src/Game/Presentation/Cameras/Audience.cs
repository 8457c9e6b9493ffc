using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.Presentation.CutScenes;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>Who looks at the match: somebody who bats or bowls and has to see all of the pitch, or somebody who enjoys the show.</summary>
readonly struct Audience(BowlingController bowling, BattingController batting, CutSceneRunner runner)
{
    public static Audience? Of(SceneDirector scenes) =>
        scenes.Find<BowlingController>() is { } bowling
        && scenes.Find<BattingController>() is { } batting
        && scenes.Find<CutSceneRunner>() is { } runner
            ? new(bowling, batting, runner)
            : null;

    public bool OnlyWatches => runner.IsWatched && batting.GetStriker().IsAutoPlay && !bowling.IsPlayers;
}
