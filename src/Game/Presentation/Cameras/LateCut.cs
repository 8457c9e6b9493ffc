using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.Presentation.CutScenes;
using Zorvanta.Platform.Scenes;
using Reaction = Zorvanta.Game.Presentation.CutScenes.BetweenBalls.IntermediatCutScene.Reaction;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// Who only watches doesn't need to see a whole run-up: he sees the players until the bowler is near, and then how he bowls. Who bats or bowls
/// sees the pitch all the time.
/// </summary>
sealed class LateCut(
    Bowler bowler,
    BowlingController bowling,
    BattingController batting,
    CutSceneRunner runner,
    IIntermediatCutScene scenes
)
{
    // Seconds before the release.
    const float IsNear = 1.15f;

    public static LateCut? Of(SceneDirector scenes) =>
        scenes.Find<Bowler>() is { } bowler
        && scenes.Find<BowlingController>() is { } bowling
        && scenes.Find<BattingController>() is { } batting
        && scenes.Find<CutSceneRunner>() is { } runner
        && scenes.Find<IIntermediatCutScene>() is { } players
            ? new(bowler, bowling, batting, runner, players)
            : null;

    /// <summary>The view of the delivery is wanted, and waits.</summary>
    public bool IsDue { get; set; }

    public bool IsEarly => runner.IsWatched && batting.GetStriker().IsAutoPlay && !bowling.IsPlayers && bowler.SecondsToRelease > IsNear;

    public void ShowPlayers() => scenes.ShowReaction(Reaction.NextBall);
}
