using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Presentation.CutScenes;
using Zorvanta.Game.Presentation.CutScenes.BetweenBalls;

namespace Zorvanta.Game.Presentation;

// The scenes that a match asks for, in the order in which it meets them. Each calls back when it is over.

/// <summary>The match intro; it ends in the toss, or in the start of play.</summary>
interface IMatchIntroScene
{
    void Enable(bool enable);
    void StartCamAnim();
}

/// <summary>The fielders take the field, and the opening batsmen follow.</summary>
interface IPlayersEntryCutScene
{
    void StartFieldersEntryScene(Action callback);
    void StartBatsmenEntryScene(XMLGamePlayers.Player striker, XMLGamePlayers.Player nonStriker, string flag, Action callback);
}

/// <summary>The next over's bowler is introduced.</summary>
interface IBowlerIntroCutScene
{
    void StartBowlerIntroScene(string flag, IPlayer bowler, Action callback);
}

/// <summary>The small scenes between two balls; a new one cancels the running one.</summary>
interface IIntermediatCutScene
{
    void StartScene(IntermediatCutScene.Scene scene, Action callback);
}

/// <summary>A batsman celebrates his fifty or his hundred.</summary>
interface IBatsmanShowOffCutScene
{
    void StartBatsmanShowOffScene(BatsmanShowOffCutScene.Century century, string flag, BatsmanScore card, Action callback);
}

/// <summary>The bowler celebrates a hat-trick.</summary>
interface IBowlerShowOffCutScene
{
    void StartBowlerShowOffScene(Action callback);
}

/// <summary>The dismissed batsman walks off, with his card beside him.</summary>
interface IBatsmanExitCutScene
{
    void StartBatsmenExitScene(string flag, BatsmanScore card, Action callback);
}

/// <summary>One batsman walks in.</summary>
interface IBatsmanEnterCutScene
{
    void StartBatsmenEnterScene(string flag, XMLGamePlayers.Player batsman, Action callback);
}

/// <summary>Everybody leaves the field.</summary>
interface IPlayersExitCutScene
{
    void StartPlayersExitScene(PlayersExitCutScene.ExitType exitType, string resultInfo, Action callback);
}

/// <summary>The winners get their cup, and a newcomer his cap.</summary>
interface IPresentationCeremonyCutScene
{
    void StartCapPresentationCeremony(XMLGamePlayers.Team team, Action callback);

    /// <param name="winningTeam">The empty record after a tie.</param>
    void StartPresentationCeremony(
        XMLGamePlayers.Team winningTeam,
        XMLGamePlayers.Player momPlayer,
        BatsmanScore topScorer,
        bool isTournamentFinals,
        Action callback
    );
}

/// <summary>The batting side's players who wait beside the field.</summary>
interface IDugoutManager
{
    void SetCostumes(XMLGamePlayers.Team team);
}
