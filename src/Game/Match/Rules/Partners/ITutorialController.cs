using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Game.BallPlay.Shots;

namespace Zorvanta.Game.Match.Rules.Partners;

/// <summary>Explains batting and bowling during the first matches.</summary>
interface ITutorialController : IBallListener
{
    bool IsTutorialEnabled { get; }

    /// <summary>The player works the switch. From then on it stays as he sets it while his side plays this part.</summary>
    void EnableTutorial(bool enable);

    void Inititalize(Team playerTeam);
    void StartPlay();

    void PlayerSelectedPitchAndDirection();
    void PlayerSelectedBowlingSpeed();

    /// <summary>Whether a swiped shot is played now; a tutorial may hold it back and play it itself.</summary>
    bool CanBatsmanPlayShot(PlayType playType, float swipeAngle);
}
