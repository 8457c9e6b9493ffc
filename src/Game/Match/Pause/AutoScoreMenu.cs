/*
 * Runs the offer to have overs played automatically, from the choice of length to the payment.
 * Show holds the game's time and works out whether five overs may be chosen; a click then stores
 * the mode and raises the coins question. PerformAutoScore pays with coins, PerformFreeAutoScore
 * follows an advert, and on success both go through Execute, which queues the mode on the match
 * and closes the offer.
 */
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Services;
using Zorvanta.Game.Match.AutoPlay;
using Zorvanta.Game.Match.Boards;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Match.Pause;

/// <summary>Offers to play the rest of the innings, or five overs, without the player: for coins or a watched advert.</summary>
public sealed partial class AutoScoreMenu : Component, IAutoScoreOffer
{
    MatchManager match = null!;
    PopUp popup = null!;
    /// <summary>
    /// -1 stands for no choice; Choose sets it and Execute puts it back.
    /// </summary>
    int currentAutoScoreMode = -1;

    public int CoinsNeeded { get; set; } = 500;
    public bool IsShown { get; private set; }
    public bool CanPlayFiveOvers { get; private set; }

    /// <summary>Asks how the player wants to pay.</summary>
    public bool IsCoinsRequiredShown { get; private set; }

    public bool IsNotEnoughShown { get; private set; }

    public bool IsActive() => IsShown || IsCoinsRequiredShown || IsNotEnoughShown;

    public void Show(bool show)
    {
        IsShown = show;
        if (show)
            Time.Hold(this);
        else
            Time.LetGo(this);
        // The comparison is strict: with exactly FiveOvers balls left, only the complete innings
        // can be chosen.
        CanPlayFiveOvers = Host.Scenes.Find<ScoreController>()!.BallsRemaining > AutoScoreHelper.FiveOvers;
    }

    public void OnAutoScore5OversClicked()
    {
        if (CanPlayFiveOvers)
            Choose(AutoScoreHelper.FIVEOVERS_AUTOPLAY);
    }

    public void OnAutoScoreCompleteInningsClicked() => Choose(AutoScoreHelper.COMPLETE_INNINGS_AUTOPLAY);

    /// <summary>The player pays with coins, if he has them.</summary>
    public void PerformAutoScore()
    {
        IsCoinsRequiredShown = false;
        if (PreferenceUtility.GetCurrentCoins() < CoinsNeeded)
        {
            // The chosen mode is kept here, so an advert can still pay for it after the coins fell
            // short.
            IsNotEnoughShown = true;
            return;
        }
        PreferenceUtility.DeductCoins(CoinsNeeded);
        Execute();
    }

    public void WatchVideoToAutoScore() => MiscManager.WatchVideoToAutoScore();

    /// <summary>The player has watched an advert.</summary>
    public void PerformFreeAutoScore()
    {
        IsCoinsRequiredShown = IsNotEnoughShown = false;
        // Without a pending choice the reward queues nothing; the panels above are closed either
        // way.
        if (currentAutoScoreMode > 0)
            Execute();
    }

    public void CloseAutoScoreCoinsRequired() => IsCoinsRequiredShown = false;

    public void CloseAutoScoreNotEnough() => IsNotEnoughShown = false;

    public void OnCancel()
    {
        // The pause is asked for while this menu still holds time, and only then does the menu let
        // go.
        match.OnPause();
        Show(false);
    }

    protected override void OnCreate()
    {
        match = Host.Scenes.Find<MatchManager>()!;
        popup = Host.Scenes.Find<PopUp>() ?? Object.Add<PopUp>();
    }

    void Choose(int mode)
    {
        currentAutoScoreMode = mode;
        IsCoinsRequiredShown = true;
    }

    void Execute()
    {
        match.QueueAutoScore(true, currentAutoScoreMode);
        // Cleared after the mode is handed over, so a second advert reward cannot queue the same
        // choice again.
        currentAutoScoreMode = -1;
        Show(false);
        popup.Show("Autoscore is queued!");
    }
}
