using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Rules.Engine;
using Zorvanta.Game.Match.Rules.Partners;

namespace Zorvanta.Game.Match.Screens.Store;

/// <summary>Decides when the player is offered an attack ball.</summary>
sealed class AttackBallOffer(MatchEngine engine) : EnginePart(engine), IAttackBallOffer
{
    // After so many in an over, no advert brings another one.
    const int MostPerOver = 3;

    // Whether the match was resumed in this over, whose attack balls were loaded then.
    bool isFreshHotUpdate;

    bool showAttackBallPrompt;

    GameSceneStoreManager Store => field ??= Host.Scenes.Require<GameSceneStoreManager>();

    public void BowlerSelected(bool isResumed)
    {
        isFreshHotUpdate = isResumed;
        if (!isResumed)
            return;
        LoadStock();
        Store.SetVideoWatchedAttackBall(true);
        Store.CheckAttackBalls();
    }

    public void Ready(bool overBegins)
    {
        if (overBegins && !Progress.PlayerBats)
        {
            showAttackBallPrompt = true;
            Store.ResetAttackBallEndOfOver();
            if (!isFreshHotUpdate)
                LoadStock();
        }
        if (Store.AttackBallsThisOver < MostPerOver)
            Store.SetVideoWatchedAttackBall(false);
        Store.CheckAttackBalls();
    }

    /// <summary>Shows or hides the button, and draws attention to it once in an over that gets expensive.</summary>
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
