using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Game.Screens;

namespace Zorvanta.Game.Umpiring.Replays;

/// <summary>Records every ball, and shows it again.</summary>
interface IReplayController : IReplayStatus, IBallListener
{
    void Record();
    void Stop();

    // Moments that the replays look for.

    void BallCaught();

    /// <summary>Shows the ball again, then calls back; at once where replays are off.</summary>
    void StartPlayBack(ReplayController.ReplayType replayType, Curtain.EventType curtainEventType, Action callback);

    void StopPlayBack();
}
