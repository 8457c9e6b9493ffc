/*
 * Ignores all recording and never has a replay playing. A playback runs its callback before it
 * returns, so whatever waits for the end of the replay goes on within the same call.
 */
using Zorvanta.Game.Screens;
using Zorvanta.Game.Umpiring.Replays;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Tests.Match.Doubles;

/// <summary>Stands in where nothing is recorded.</summary>
sealed class NoReplays : Component, IReplayController
{
    public bool IsReplayPlaying => false;

    public void Record() { }

    public void Stop() { }

    public void BallCaught() { }

    public void StartPlayBack(ReplayController.ReplayType replayType, Curtain.EventType curtainEventType, Action callback) => callback();

    public void StopPlayBack() { }
}
