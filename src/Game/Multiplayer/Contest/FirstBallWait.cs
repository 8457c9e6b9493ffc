using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Multiplayer.Contest;

/// <summary>Holds a duel's first ball until both players have their men on the field: whoever dresses them slowly loses nothing by it.</summary>
sealed class FirstBallWait : Component
{
    // In seconds. The rules of every other ball take care of somebody whose game stands still.
    const double Patience = 120;

    double? end;
    bool isPlayerThere;
    bool isOtherThere;

    /// <summary>The player waits for the other.</summary>
    public bool IsOn => end != null;

    /// <summary>The other waits for the player.</summary>
    public bool IsOnOtherSide => isOtherThere && !isPlayerThere;

    public void PlayerIsThere()
    {
        if (!isPlayerThere && !isOtherThere)
        {
            end = Time.Wall + Patience;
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
