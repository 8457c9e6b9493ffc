using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Presentation.CutScenes;
using Zorvanta.Game.Presentation.CutScenes.BetweenBalls;

namespace Zorvanta.Game.Presentation;

// The cut scenes for which a match asks, in the order of a match. Each calls back when it is over.

/// <summary>The film with which a match opens.</summary>
interface IMatchIntroScene
{
    void Enable(bool enable) { }

    /// <summary>Plays the film. The toss follows, or the first ball if there is none.</summary>
    void StartCamAnim();
}

/// <summary>The fielders come on to the field, and then the opening batsmen.</summary>
interface IPlayersEntryCutScene
{
    void StartFieldersEntryScene(Action callback);

    /// <summary>The opening pair walk out.</summary>
    void StartBatsmenEntryScene(XMLGamePlayers.Player striker, XMLGamePlayers.Player nonStriker, string flag, Action callback);
}

/// <summary>Introduces the next over's bowler.</summary>
interface IBowlerIntroCutScene
{
    void StartBowlerIntroScene(string flag, IPlayer bowler, Action callback);
}

/// <summary>The small scenes between two balls. A new one ends the one that is playing.</summary>
interface IBetweenBallsScene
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

/// <summary>The winners of a final get their cup, and a newcomer gets his cap.</summary>
interface IPresentationCeremonyCutScene
{
    /// <param name="team">The team in which the career's batsman is new.</param>
    void StartCapPresentationCeremony(XMLGamePlayers.Team team, Action callback);

    /// <param name="winningTeam">Empty after a tie.</param>
    /// <param name="momPlayer">The man of the match.</param>
    void StartPresentationCeremony(
        XMLGamePlayers.Team winningTeam,
        XMLGamePlayers.Player momPlayer,
        BatsmanScore topScorer,
        bool isTournamentFinals,
        Action callback
    );
}

/// <summary>The batsmen who wait beside the field.</summary>
interface IDugoutManager
{
    void SetCostumes(XMLGamePlayers.Team team) { }
}
