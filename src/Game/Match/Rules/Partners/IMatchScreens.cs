using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Match.Rules.Results;

namespace Zorvanta.Game.Match.Rules.Partners;

/// <summary>All that the rules ask of the screens. What a screen shows, it reads from the match.</summary>
interface IMatchScreens
{
    /// <summary>Ten sixes have earned the player something.</summary>
    ISixReward SixReward { get; }

    /// <summary>The player's bowler can buy a ball that is hard to play.</summary>
    IAttackBallOffer AttackBalls { get; }

    bool IsPauseOpen { get; }

    void OpenPause();

    /// <summary>Something else holds the game already, and the pause would cover it.</summary>
    bool IsPanelOpen { get; }

    /// <param name="isAskedFor">By the player; otherwise it comes by itself, and goes by itself once it can be read.</param>
    void ShowScoreBoard(string teamId, Action then, bool isAskedFor = false);

    /// <summary>Shows both innings for some seconds.</summary>
    void ShowRecess(string news, Action then);

    void ShowRainWait();

    void ShowRevisedTarget(string news);

    /// <summary>A new batsman may want other gear.</summary>
    void OfferKit();

    void EnableBatKitButton(bool enable);

    /// <summary>Asks whether a dismissed batsman is called back.</summary>
    void OfferRevival(Action<bool> answer);

    /// <summary>His picture is made while the players walk off.</summary>
    void PrepareResult(XMLGamePlayers.Player manOfTheMatch);

    void ShowResult(MatchOutcome outcome, FinishedMatch match);
}
