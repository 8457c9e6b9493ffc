namespace Zorvanta.Game.BallPlay.Partners;

/// <summary>Tells the players that what is seen is only shown again, so that nothing counts twice.</summary>
interface IReplayStatus
{
    bool IsReplayPlaying { get; }
}
