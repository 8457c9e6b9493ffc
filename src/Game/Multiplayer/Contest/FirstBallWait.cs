using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Multiplayer.Contest;

/// <summary>Holds a duel's first ball until both games have loaded their players, so that a slow machine is no disadvantage.</summary>
sealed class FirstBallWait : Component
{
    // After this, the first ball is bowled, and <see cref="TurnWait"/> watches for an opponent who doesn't play.
    const double LongestWaitSeconds = 120;

    double? end;
    bool isPlayerThere;
    bool isOtherThere;

    /// <summary>Whether the player waits for the other.</summary>
    public bool IsOn => end != null;

    /// <summary>Whether the other waits for the player.</summary>
    public bool IsOnOtherSide => isOtherThere && !isPlayerThere;

    public void PlayerIsThere()
    {
        if (!isPlayerThere && !isOtherThere)
        {
            end = Time.Wall + LongestWaitSeconds;
            Time.Hold(this);
        }
        isPlayerThere = true;
    }

    public void OtherIsThere()
    {
        isOtherThere = true;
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
