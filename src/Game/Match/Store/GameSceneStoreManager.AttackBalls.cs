using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Services;

namespace Zorvanta.Game.Match.Store;

// While the player bowls, a button makes his next delivery an attack ball: from his stock, or for a watched advert.
public sealed partial class GameSceneStoreManager
{
    bool isAttackBallVideoWatched;

    public int AvailableAttackBalls { get; private set; }
    public int AttackBallsThisOver { get; private set; }
    public bool IsAttackBallShown { get; private set; }

    /// <summary>Grows each time the button is to catch the player's eye.</summary>
    public int AttackBallPrompts { get; private set; }

    /// <summary>Offers an attack ball for an advert.</summary>
    public bool IsAttackBallOfferShown { get; private set; }

    public bool IsPanelAttackBallAdActive() => IsAttackBallOfferShown;

    public void SetAttackBallCount(int count) => AvailableAttackBalls = count;

    public void SetVideoWatchedAttackBall(bool enable) => isAttackBallVideoWatched = enable;

    public void ResetAttackBallEndOfOver() => AttackBallsThisOver = 0;

    public void CheckAttackBalls() => IsAttackBallShown = !isAttackBallVideoWatched;

    public void EnableAttackBallButton(bool enable) => IsAttackBallShown = enable && !isAttackBallVideoWatched;

    public void EnableAttackToastAnimation() => AttackBallPrompts++;

    public void OnAttackBallClicked()
    {
        if (!IsAttackBallShown)
            return;
        if (AvailableAttackBalls <= 0)
        {
            IsAttackBallOfferShown = true;
            return;
        }
        AvailableAttackBalls--;
        AttackBallsThisOver++;
        Host.Preferences.Set(GameData.ATTACK_BALL_COUNT, 0);
        match.SetAttackBall();
        IsAttackBallShown = false;
    }

    public void OnAttackBallWatchVideoClicked() => MyPluginManager.instance?.ShowIronsourceRewardedVideo("RewardAttackBall");

    public void CloseAttackBallVideoPopup() => IsAttackBallOfferShown = false;

    public void OnAttackBallVideoWatched()
    {
        match.SetAttackBall();
        (IsAttackBallShown, IsAttackBallOfferShown, isAttackBallVideoWatched) = (false, false, true);
    }
}
