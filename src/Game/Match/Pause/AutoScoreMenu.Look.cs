/*
 * Draws the auto score dialogs and passes each answer to the menu's own handlers. OnShow picks a
 * single question from the menu's flags, and the button's index decides which handler runs.
 * Nothing is stored here: the handlers and flags determine what is asked next.
 */
using Zorvanta.Game.Art.Signs;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.Match.Pause;

// Three questions, one after the other: how many overs, how to pay, and what to do when the coins don't reach.
public sealed partial class AutoScoreMenu
{
    /// <summary>
    /// The later question is tested first, so it wins when the flags of earlier ones are still set.
    /// </summary>
    protected override void OnShow(Ui ui)
    {
        if (IsNotEnoughShown)
            AskWithoutCoins(ui);
        else if (IsCoinsRequiredShown)
            AskForCoins(ui);
        else if (IsShown)
            AskHowMany(ui);
    }

    /// <summary>
    /// The index depends on the buttons shown. With five overs on offer, 1 is five overs and 2 the
    /// whole innings; without it, 1 is already the whole innings, which is why CanPlayFiveOvers is
    /// tested again below.
    /// </summary>
    void AskHowMany(Ui ui)
    {
        const string text = "Let the next overs be played for you. It begins when this ball is over.";
        int answer = CanPlayFiveOvers
            ? ui.Message("AUTO SCORE", text, Tone.Ball, Icon.Calendar, "CANCEL", "FIVE OVERS", "WHOLE INNINGS")
            : ui.Message("AUTO SCORE", text, Tone.Ball, Icon.Calendar, "CANCEL", "WHOLE INNINGS");
        // None means that no button has been pressed yet, so nothing happens and the question
        // stays.
        if (!(answer != MessageWidget.None))
            return;
        if (answer == 0)
            OnCancel();
        else if (answer == 1 && CanPlayFiveOvers)
            OnAutoScore5OversClicked();
        else
            OnAutoScoreCompleteInningsClicked();
    }

    void AskForCoins(Ui ui)
    {
        // N0 groups the digits and drops decimals, so 1500 reads as 1,500 where the comma is the
        // separator.
        string price = $"{CoinsNeeded:N0}";
        int answer = ui.Message(
            "PAY FOR THE OVERS",
            $"{price} coins, or a short video.",
            Tone.Coin,
            Icon.Coin,
            "BACK",
            "WATCH VIDEO",
            $"{price} COINS"
        );
        if (!(answer != MessageWidget.None))
            return;
        if (answer == 0)
            CloseAutoScoreCoinsRequired();
        else if (answer == 1)
            WatchVideoToAutoScore();
        else
            PerformAutoScore();
    }

    /// <summary>
    /// There is no button to pay with here; whatever isn't BACK leads to the video.
    /// </summary>
    void AskWithoutCoins(Ui ui)
    {
        int answer = ui.Message(
            "NOT ENOUGH COINS",
            $"This costs {CoinsNeeded:N0} coins. A short video does it too.",
            Tone.Danger,
            Icon.Coin,
            "BACK",
            "WATCH VIDEO"
        );
        if (!(answer != MessageWidget.None))
            return;
        if (answer == 0)
            CloseAutoScoreNotEnough();
        else
            WatchVideoToAutoScore();
    }
}
