using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Game.BallPlay.Shots;

namespace Zorvanta.Game.Match.Rules.Partners;

/// <summary>Explains batting and bowling during the first matches.</summary>
interface ITutorialController : IBallListener
{
    bool IsTutorialEnabled => false;

    /// <summary>The player switches the lessons on or off. This lasts while his side bats, or while it bowls.</summary>
    void EnableTutorial(bool enable) { }

    /// <summary>An innings begins, with the player on this side.</summary>
    void Inititalize(Team playerTeam) { }
    void StartPlay() { }

    void PlayerSelectedPitchAndDirection() { }
    void PlayerSelectedBowlingSpeed() { }

    /// <summary>Whether a chosen shot is played now. A tutorial may hold it back and play it later.</summary>
    bool CanBatsmanPlayShot(PlayType playType, float swipeAngle) => true;
}
