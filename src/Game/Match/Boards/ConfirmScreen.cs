using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Screens;

namespace Zorvanta.Game.Match.Boards;

/// <summary>
/// A page of the match that the player closes with one button. In a duel it closes itself: nobody keeps the other waiting.
/// </summary>
abstract class ConfirmScreen() : Screen(ScreenLayer.Panel)
{
    const int COUNT_DOWN_TIME = 5;

    string timeLeftText = "";

    /// <summary>The player closes the page.</summary>
    public abstract void OnOK();

    protected virtual void OnTimeOut() => OnOK();

    protected override void OnOpened()
    {
        timeLeftText = "";
        if (Require<MatchManager>().Mode.IsLive)
            CountDown(COUNT_DOWN_TIME);
    }

    protected override void OnClosed() => CancelCalls();

    /// <summary>The button, and in a duel the time left beside it.</summary>
    protected void DrawConfirm(Ui ui, string text, Icon icon, string? whyNot = null)
    {
        if (timeLeftText != "")
            ui.Write(timeLeftText, Layout.BetweenBackAndNext, Face.Action, Tone.Coin, Align.Right);
        if (ui.NextButton(text, icon, whyNot: whyNot))
            OnOK();
    }

    void CountDown(int seconds)
    {
        timeLeftText = $"TIME LEFT: {seconds}";
        if (seconds > 0)
        {
            After(1, () => CountDown(seconds - 1));
            return;
        }
        Host.Log.Note("time out");
        OnTimeOut();
    }
}
