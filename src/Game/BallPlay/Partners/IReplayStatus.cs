namespace Zorvanta.Game.BallPlay.Partners;

/// <summary>Tells the players whether a replay is shown, so that nothing counts twice.</summary>
interface IReplayStatus
{
    bool IsReplayPlaying { get; }
}
