/*
 * Keeps the deadline by which a screen in a duel closes. Start sets or cancels it, and IsOver must
 * be asked every frame, because it also renews the text that Show draws.
 */
using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Timing;

namespace Zorvanta.Game.Match.Boards;

/// <summary>In a duel nobody keeps the other waiting: a screen confirms itself after some seconds.</summary>
sealed class Countdown
{
    const int COUNT_DOWN_TIME = 5;

    /// <summary>
    /// Infinity means that no countdown runs.
    /// </summary>
    double due = double.PositiveInfinity;
    int timeLeft;
    string text = "";

    public void Start(Component screen, bool isShown)
    {
        bool isDuel = screen.Host.Preferences.Get(GameData.PREFS_MATCH_FORMAT, GameData.QUICK_MATCH) == GameData.MULTIPLAYER_SCORE;
        due = isShown && isDuel ? screen.Host.Time.Now + COUNT_DOWN_TIME : double.PositiveInfinity;
        (timeLeft, text) = (0, "");
    }

    /// <summary>The time left, beside the button that confirms.</summary>
    public void Show(Ui ui)
    {
        if (text.Length > 0)
            ui.Write(text, 1440, Space.Foot + Space.Large / 2, Face.Action, Tone.Coin, Align.Right);
    }

    public bool IsOver(GameClock time)
    {
        if (double.IsPositiveInfinity(due))
            return false;
        // Rounding up shows 5 while 4.2 seconds are left, and reaches 0 only at the deadline.
        int left = (int)Math.Ceiling(due - time.Now);
        if (left != timeLeft)
            text = $"TIME LEFT: {timeLeft = left}";
        return left <= 0;
    }
}
