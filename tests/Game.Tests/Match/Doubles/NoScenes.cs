/*
 * Skips all the scenes around the play: intro, entries, exits, breaks between balls and
 * ceremonies. Each method runs its callback before it returns, so the next step of the match
 * happens inside the call that asked for the scene. Callers therefore need their own state in
 * order before they start one. All the roles sit in one component, so a single Add covers them.
 */
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Presentation;
using Zorvanta.Game.Presentation.CutScenes.BetweenBalls;
using Zorvanta.Platform.Scenes;
using ExitType = Zorvanta.Game.Presentation.CutScenes.PlayersExitCutScene.ExitType;

namespace Zorvanta.Game.Tests.Match.Doubles;

/// <summary>Every scene is over as soon as it begins, and there is no toss.</summary>
sealed class NoScenes
    : Component,
        IMatchIntroScene,
        IPlayersEntryCutScene,
        IBowlerIntroCutScene,
        IBetweenBallsScene,
        IDugoutManager,
        IBatsmanExitCutScene,
        IBatsmanEnterCutScene,
        IPresentationCeremonyCutScene,
        IPlayersExitCutScene
{
    /// <summary>
    /// This scene gets no callback, so it has to start the game itself, through the broadcast match
    /// found in the same scene. Without this call the match would stay at its intro.
    /// </summary>
    public void StartCamAnim() => Require<IBroadcastMatch>().StartGame();

    public void StartFieldersEntryScene(Action callback) => callback();

    public void StartBatsmenEntryScene(XMLGamePlayers.Player striker, XMLGamePlayers.Player nonStriker, string flag, Action callback) =>
        callback();

    public void StartBowlerIntroScene(string flag, IPlayer bowler, Action callback) => callback();

    public void StartScene(IntermediatCutScene.Scene scene, Action callback) => callback();

    public void StartBatsmenExitScene(string flag, BatsmanScore card, Action callback) => callback();

    public void StartBatsmenEnterScene(string flag, XMLGamePlayers.Player batsman, Action callback) => callback();

    public void StartCapPresentationCeremony(XMLGamePlayers.Team team, Action callback) => callback();

    public void StartPresentationCeremony(
        XMLGamePlayers.Team winningTeam,
        XMLGamePlayers.Player momPlayer,
        BatsmanScore topScorer,
        bool isTournamentFinals,
        Action callback
    ) => callback();

    public void StartPlayersExitScene(ExitType exitType, string resultInfo, Action callback) => callback();
}
