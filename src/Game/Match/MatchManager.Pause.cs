using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Match.AutoPlay;

namespace Zorvanta.Game.Match;

// The player pauses, hands his side to the computer, or has overs played without him.
public sealed partial class MatchManager
{
    int autoScoreMode;

    public bool IsAutoScoreQueued { get; private set; }

    /// <summary>Simulates the rest of the innings (1) or five overs (2) as soon as this ball is over.</summary>
    public void QueueAutoScore(bool autoScoreQueued, int mode) => (IsAutoScoreQueued, autoScoreMode) = (autoScoreQueued, mode);

    public void OnPause() => pauseMenu.Show(true);

    public bool IsPauseMenuActive() => pauseMenu.IsOpen;

    /// <summary>The player's side is played by the computer, or by him again.</summary>
    public void PlayerAutoPlay(bool isAutoPlay)
    {
        var his = isAutoPlay ? ControlType.Auto : ControlType.Manual;
        batting.SetControlType(IsPlayerTeamBatting() ? his : ControlType.Auto);
        bowling.SetControlType(IsPlayerTeamBowling() ? his : ControlType.Auto);
    }

    protected override void OnBackground(bool away)
    {
        bool isPlaying = IsGameUIShown && gameStatus == GameStatus.GameStarted && !IsMultiplayerMode();
        bool isElsewhere =
            curtain.IsCurtainEventLive || store.IsPanelKitsActive() || store.IsPanelAttackBallAdActive() || pauseMenu.IsOfferActive;
        if (away && isPlaying && !isElsewhere && !pauseMenu.IsOpen)
            OnPause();
    }

    // Returns whether the score has changed.
    bool PlayQueuedOvers()
    {
        IsAutoScoreQueued = false;
        if (IsOver)
            scoreController.OverComplete();
        bool isTooLate = autoScoreMode == AutoScoreHelper.FIVEOVERS_AUTOPLAY && scoreController.BallsRemaining <= AutoScoreHelper.FiveOvers;
        if (isTooLate || WhyInningsEnds() != null)
            return false;
        scoreController.GenerateAutoScoreForWickets(autoScoreMode, TakeSimulatedScore);
        return true;
    }
}
