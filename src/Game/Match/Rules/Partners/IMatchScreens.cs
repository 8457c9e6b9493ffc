using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Match.Rules.Results;

namespace Zorvanta.Game.Match.Rules.Partners;

/// <summary>All that the rules ask of the screens. What a screen shows, it reads from the match.</summary>
interface IMatchScreens
{
    ISixReward SixReward { get; }

    IAttackBallOffer AttackBalls { get; }

    bool IsPauseOpen { get; }

    void OpenPause();

    /// <summary>Whether another screen holds the game already, which the pause would cover.</summary>
    bool IsPanelOpen { get; }

    /// <param name="isAskedFor">Whether the player asked for it. Otherwise it closes by itself once there was time to read it.</param>
    void ShowScoreBoard(string teamId, Action then, bool isAskedFor = false);

    void ShowRecess(string news, Action then);

    /// <summary>Loads an advert, so that one is ready for the next break.</summary>
    void PrepareAdvert();

    void ShowAdvert();

    void ShowRainWait();

    void ShowRevisedTarget(string news);

    void OfferKit();

    void EnableBatKitButton(bool enable);

    void OfferRevival(Action<bool> answer);

    /// <summary>Begins his picture while the players walk off.</summary>
    void PrepareResult(XMLGamePlayers.Player manOfTheMatch);

    void ShowResult(MatchOutcome outcome, FinishedMatch match);
}
