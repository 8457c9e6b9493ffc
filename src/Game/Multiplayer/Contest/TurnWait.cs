using Zorvanta.Game.Foundation.Services;
using Zorvanta.Platform.Scenes;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Multiplayer.Contest;

/// <summary>Holds the game of a player who is ahead, and counts the seconds until the other has to play.</summary>
sealed class TurnWait : Component
{
    public const int TURN_COUNTDOWN = RoomRules.LongestSilence;

    double? end;

    /// <summary>Raised each time the seconds have run out. Then they begin again.</summary>
    public event Action? RanOut;

    public bool IsOn => end != null;

    public int RemainingTime => end is { } then ? (int)Math.Round(Math.Max(then - Time.Wall, 0)) : TURN_COUNTDOWN;

    public void StartWaitTime()
    {
        MiscManager.ShowBannerAd();
        end = Time.Wall + TURN_COUNTDOWN;
        Time.Hold(this);
    }

    public void StopWaitTime()
    {
        MiscManager.HideBannerAd();
        end = null;
        Time.LetGo(this);
    }

    protected override void OnFrame()
    {
        if (end == null || Time.Wall < end)
            return;
        StartWaitTime();
        RanOut?.Invoke();
    }
}
