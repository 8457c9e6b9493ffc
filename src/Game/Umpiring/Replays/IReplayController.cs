using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Game.Screens;

namespace Zorvanta.Game.Umpiring.Replays;

/// <summary>Records every ball, and shows it again.</summary>
interface IReplayController : IReplayStatus, IBallListener
{
    void Record() { }
    void Stop() { }

    void BallCaught() { }

    /// <summary>Shows the ball again and then calls back. Where replays are off, it calls back at once.</summary>
    void StartPlayBack(ReplayController.ReplayType replayType, Curtain.EventType curtainEventType, Action callback);

    void StopPlayBack() { }
}
