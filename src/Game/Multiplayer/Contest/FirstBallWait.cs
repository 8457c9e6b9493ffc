using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Multiplayer.Contest;

/// <summary>Holds a duel's first ball until both games have loaded their players, so that a slow machine is no disadvantage.</summary>
sealed class FirstBallWait : Component
{
    // After so long, the first ball is bowled, and `TurnWait` watches for an opponent who doesn't play.
    const double LongestWaitSeconds = 120;

    double? end;
    bool isPlayerReady;
    bool isOtherReady;

    /// <summary>Whether the player waits for the other.</summary>
    public bool IsPlayerWaiting => end != null;

    /// <summary>Whether the other waits for the player.</summary>
    public bool IsOtherWaiting => isOtherReady && !isPlayerReady;

    public void NotePlayerReady()
    {
        if (!isPlayerReady && !isOtherReady)
        {
            end = Time.Wall + LongestWaitSeconds;
            Time.Hold(this);
        }
        isPlayerReady = true;
    }

    public void NoteOtherReady()
    {
        isOtherReady = true;
        Stop();
    }

    public void Stop()
    {
        end = null;
        Time.LetGo(this);
    }

    protected override void OnFrame()
    {
        if (Time.Wall >= end)
            Stop();
    }
}
