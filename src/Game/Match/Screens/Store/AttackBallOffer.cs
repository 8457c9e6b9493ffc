using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Rules.Engine;
using Zorvanta.Game.Match.Rules.Partners;

namespace Zorvanta.Game.Match.Screens.Store;

/// <summary>When the player's bowler is offered an attack ball.</summary>
sealed class AttackBallOffer(MatchEngine engine) : EnginePart(engine), IAttackBallOffer
{
    // After a resume the over's attack balls are restored, not dealt out anew.
    bool isFreshHotUpdate;
    bool showAttackBallPrompt;

    GameSceneStoreManager Store => field ??= Host.Scenes.Require<GameSceneStoreManager>();

    public void BowlerSelected(bool hotUpdate)
    {
        isFreshHotUpdate = hotUpdate;
        if (!hotUpdate)
            return;
        LoadStock();
        Store.SetVideoWatchedAttackBall(true);
        Store.CheckAttackBalls();
    }

    public void Ready(bool overBegins)
    {
        bool beginsHisOver = overBegins && !Progress.PlayerBats;
        if (beginsHisOver)
        {
            showAttackBallPrompt = true;
            Store.ResetAttackBallEndOfOver();
        }
        if (beginsHisOver && !isFreshHotUpdate)
            LoadStock();
        if (Store.AttackBallsThisOver <= 2)
            Store.SetVideoWatchedAttackBall(false);
        Store.CheckAttackBalls();
    }

    /// <summary>Shows or hides the button, and points it out once an over when the over gets expensive.</summary>
    public void EnableAttackBallButton(bool enable)
    {
        Store.EnableAttackBallButton(enable);
        bool isExpensive = Scorer.BallsCompletePerOver > 2 && Scorer.RunsPerOver > 10;
        if (!enable || !showAttackBallPrompt || !isExpensive || !Store.IsAttackBallShown)
            return;
        Store.EnableAttackToastAnimation();
        showAttackBallPrompt = false;
    }

    void LoadStock() => Store.SetAttackBallCount(Preferences.Get(GameData.ATTACK_BALL_COUNT, 0));
}
