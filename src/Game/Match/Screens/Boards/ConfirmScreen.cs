using Zorvanta.Game.Match.Rules;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Screens;

namespace Zorvanta.Game.Match.Screens.Boards;

/// <summary>
/// A page of the match that the player closes with one button. It closes by itself if it asks nothing of him, and in a duel, so that nobody
/// keeps the other waiting.
/// </summary>
abstract class ConfirmScreen() : Screen(ScreenLayer.Panel)
{
    const int COUNT_DOWN_TIME = 5;
    const float ReadingBarHeight = 8;

    string timeLeftText = "";

    /// <summary>Whether it closes by itself after <see cref="ReadingSeconds"/>, because there is nothing to decide.</summary>
    protected virtual bool ClosesItself => false;

    protected virtual float ReadingSeconds => 4;

    public abstract void OnOK();

    protected virtual void OnTimeOut() => OnOK();

    protected override void OnOpened()
    {
        timeLeftText = "";
        if (Require<MatchManager>().Mode.IsLive)
            CountDown(COUNT_DOWN_TIME);
    }

    protected override void OnClosed() => CancelCalls();

    protected void DrawConfirm(Ui ui, string text, Icon icon, string? whyNot = null)
    {
        if (timeLeftText != "")
            ui.Write(timeLeftText, Layout.BetweenBackAndNext, Face.Action, Tone.Coin, Align.Right);
        if (ClosesItself)
            ui.Progress(Age / ReadingSeconds, Layout.Next.Moved(0, Space.Large + Space.Near).AtTop(ReadingBarHeight));
        if (ui.NextButton(text, icon, whyNot: whyNot) || (ClosesItself && Age > ReadingSeconds))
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
