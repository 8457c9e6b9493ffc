using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Platform.Scenes;
using Reaction = Zorvanta.Game.Presentation.CutScenes.BetweenBalls.IntermediatCutScene.Reaction;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// Who only watches doesn't need to see a run-up: he sees the players until the bowler is there, and then how he bowls. Who bats or bowls sees the
/// pitch all the time.
/// </summary>
sealed class LateCut(Audience audience, Bowler bowler, IIntermediatCutScene scenes)
{
    // Seconds before the release.
    const float IsNear = 0.55f;

    public static LateCut? Of(SceneDirector scenes) =>
        Audience.Of(scenes) is { } audience && scenes.Find<Bowler>() is { } bowler && scenes.Find<IIntermediatCutScene>() is { } players
            ? new(audience, bowler, players)
            : null;

    /// <summary>The view of the delivery is wanted, and waits.</summary>
    public bool IsDue { get; set; }

    public bool IsEarly => audience.OnlyWatches && bowler.SecondsToRelease > IsNear;

    public void ShowPlayers() => scenes.ShowReaction(Reaction.NextBall);
}
