using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Presentation;
using Zorvanta.Platform.Scenes;
using ExitType = Zorvanta.Game.Presentation.PlayersExitCutScene.ExitType;
using Scene = Zorvanta.Game.Presentation.IntermediatCutScene.Scene;

namespace Zorvanta.Game.Recipes.StandIns;

/// <summary>Every scene is over as soon as it begins.</summary>
sealed class NoCutScenes
    : Component,
        IPlayersEntryCutScene,
        IBowlerIntroCutScene,
        IIntermediatCutScene,
        IBatsmanShowOffCutScene,
        IBowlerShowOffCutScene,
        IBatsmanExitCutScene,
        IBatsmanEnterCutScene,
        IPlayersExitCutScene,
        IPresentationCeremonyCutScene,
        IDugoutManager
{
    public void StartFieldersEntryScene(Action callback) => callback();

    public void StartBatsmenEntryScene(XMLGamePlayers.Player striker, XMLGamePlayers.Player nonStriker, string flag, Action callback) =>
        callback();

    public void StartBowlerIntroScene(string flag, IPlayer bowler, Action callback) => callback();

    public void StartScene(Scene scene, Action callback) => callback();

    public void StartBatsmanShowOffScene(BatsmanShowOffCutScene.Century century, string flag, BatsmanScore card, Action callback) =>
        callback();

    public void StartBowlerShowOffScene(Action callback) => callback();

    public void StartBatsmenExitScene(string flag, BatsmanScore card, Action callback) => callback();

    public void StartBatsmenEnterScene(string flag, XMLGamePlayers.Player batsman, Action callback) => callback();

    public void StartPlayersExitScene(ExitType exitType, string resultInfo, Action callback) => callback();

    public void StartCapPresentationCeremony(XMLGamePlayers.Team team, Action callback) => callback();

    public void StartPresentationCeremony(
        XMLGamePlayers.Team winningTeam,
        XMLGamePlayers.Player momPlayer,
        BatsmanScore topScorer,
        bool isTournamentFinals,
        Action callback
    ) => callback();

    public void SetCostumes(XMLGamePlayers.Team team) { }
}
