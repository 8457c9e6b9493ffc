using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Files;
using Zorvanta.Game.Foundation.Services;
using Zorvanta.Game.Match.Store;

namespace Zorvanta.Game.Match;

// What the player gets on the way: attack balls for his bowler, bats, and a reward for ten sixes.
public sealed partial class MatchManager
{
    public const int PLAYER_MAX_ATTACKBALLS_OVER = 1;

    const int SixesForReward = 10;

    // After a resume the over's attack balls are restored, not dealt out anew.
    bool isFreshHotUpdate;
    bool showAttackBallPrompt;

    string SixCountKey => matchFormat == GameData.QUICK_MATCH ? GameData.QM_SIX_COUNT : GameData.TOURNAMEN_SIX_COUNT;

    /// <summary>How much sooner the ball comes for the striker's bat, in percent.</summary>
    public float GetCurrentBatPower() => GameSceneStoreManager.BAT_POWER[batting.GetStriker().GetCurrentBatId() - 1];

    public void EnableBatKitButton(bool enable) => store.EnableBatKitButton(enable);

    /// <summary>The next delivery is an attack ball.</summary>
    public void SetAttackBall() => bowling.SetBowlingDiffType();

    /// <summary>Shows or hides the attack-ball button, and points it out once an over when the over gets expensive.</summary>
    public void EnableAttackBallButton(bool enable)
    {
        store.EnableAttackBallButton(enable);
        bool isExpensive = scoreController.BallsCompletePerOver > 2 && scoreController.RunsPerOver > 10;
        if (!enable || !showAttackBallPrompt || !isExpensive || !store.IsAttackBallShown)
            return;
        store.EnableAttackToastAnimation();
        showAttackBallPrompt = false;
    }

    public void ShowSixerCountClaimReward() => sixCountReward.Offer();

    public void WatchVideoForSixRewardClaim() => MyPluginManager.instance?.ShowIronsourceRewardedVideo(GameData.WATCH_VIDEO_SIX_COUNT);

    public void WatchVideoSuccessForSixCount(string id)
    {
        if (id != GameData.WATCH_VIDEO_SIX_COUNT || !sixCountReward.IsShown)
            return;
        if (sixCountReward.CurrentItemId < 0)
            new PrefsStateSaver().AddCoins(sixCountReward.CurrentCoinReward);
        else
            batting.GetStriker().SetBat(sixCountReward.CurrentItemId);
        CloseSixerCountClaimReward();
    }

    public void CloseSixerCountClaimReward()
    {
        sixCountReward.Close();
        ResumeGamePlayAfterRewardClaim();
    }

    public void ResumeGamePlayAfterRewardClaim()
    {
        batting.StartBatting();
        batting.PlayStrikerIdleAnim();
        bowling.StartBowling();
    }

    /// <summary>Undoes the ball and bowls it again.</summary>
    public void Revive()
    {
        pendingAction = null;
        if (!isExtraCounted)
            scoreController.AddBalls(-1);
        TakeBackRuns(runsRun);
        batting.RestoreBatsmen();
        curtain.Close();
        After(1, () =>
        {
            Ready();
            curtain.Open();
        });
    }

    protected override void OnSwitchedOn() => MyPluginManager.OnRewardedAdsCompleteEvent += WatchVideoSuccessForSixCount;

    protected override void OnSwitchedOff() => MyPluginManager.OnRewardedAdsCompleteEvent -= WatchVideoSuccessForSixCount;

    void ReadyAttackBall(bool overBegins)
    {
        if (overBegins && IsPlayerTeamBowling())
        {
            showAttackBallPrompt = true;
            store.ResetAttackBallEndOfOver();
        }
        if (overBegins && IsPlayerTeamBowling() && !isFreshHotUpdate)
        {
            store.SetVideoWatchedAttackBall(false);
            store.SetAttackBallCount(Host.Preferences.Get(GameData.ATTACK_BALL_COUNT, 0));
        }
        else if (store.AttackBallsThisOver <= 2)
            store.SetVideoWatchedAttackBall(false);
        store.CheckAttackBalls();
    }

    void RestoreAttackBalls()
    {
        store.SetAttackBallCount(Host.Preferences.Get(GameData.ATTACK_BALL_COUNT, 0));
        store.SetVideoWatchedAttackBall(true);
        store.CheckAttackBalls();
    }

    // Only the player's own batsmen can be called back.
    void AskForRevival(Action stands)
    {
        if (!IsPlayerTeamBatting())
            stands();
        else
        {
            reviveBuzzer.ShowBuzzer(true, isRevived =>
            {
                if (isRevived)
                    Revive();
                else
                    stands();
            });
        }
    }
}
