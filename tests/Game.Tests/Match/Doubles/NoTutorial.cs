/*
 * Keeps the tutorial switched off, even when asked to enable it, and ignores each step reported to
 * it. Every shot is allowed at any swipe angle, so the batsman is never held back.
 */
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Shots;
using Zorvanta.Game.Match.Rules.Partners;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Tests.Match.Doubles;

/// <summary>Stands in where nothing is explained.</summary>
sealed class NoTutorial : Component, ITutorialController
{
    public bool IsTutorialEnabled => false;

    public void EnableTutorial(bool enable) { }

    public void Inititalize(Team playerTeam) { }

    public void StartPlay() { }

    public void PlayerSelectedPitchAndDirection() { }

    public void PlayerSelectedBowlingSpeed() { }

    public bool CanBatsmanPlayShot(PlayType playType, float swipeAngle) => true;
}
