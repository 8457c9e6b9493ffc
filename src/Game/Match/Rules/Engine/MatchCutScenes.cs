/*
 * Looks up the cut scenes of a match through the scene director while the object is being built,
 * and keeps them for as long as it lives. MatchEngine builds it in its constructor. MatchStart
 * then switches Intro on and off, and tells Toss to expect its turn.
 */
using Zorvanta.Game.Match.Rules.Partners;
using Zorvanta.Game.Presentation;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Match.Rules.Engine;

/// <summary>The cut scenes of a match, in the order in which they come.</summary>
sealed class MatchCutScenes(SceneDirector scene)
{
    /// <summary>
    /// Property initializers run from top to bottom, so a scene is required at once, not when it is
    /// first shown.
    /// </summary>
    public IMatchIntroScene Intro { get; } = scene.Require<IMatchIntroScene>();
    public ITossScene Toss { get; } = scene.Require<ITossScene>();
    public IPlayersEntryCutScene PlayersEntry { get; } = scene.Require<IPlayersEntryCutScene>();
    public IBowlerIntroCutScene BowlerIntro { get; } = scene.Require<IBowlerIntroCutScene>();
    public IBetweenBallsScene BetweenBalls { get; } = scene.Require<IBetweenBallsScene>();
    public IBatsmanShowOffCutScene BatsmanShowOff { get; } = scene.Require<IBatsmanShowOffCutScene>();
    public IBowlerShowOffCutScene BowlerShowOff { get; } = scene.Require<IBowlerShowOffCutScene>();
    public IBatsmanExitCutScene BatsmanExit { get; } = scene.Require<IBatsmanExitCutScene>();
    public IBatsmanEnterCutScene BatsmanEnter { get; } = scene.Require<IBatsmanEnterCutScene>();
    public IPlayersExitCutScene PlayersExit { get; } = scene.Require<IPlayersExitCutScene>();
    public IPresentationCeremonyCutScene Ceremony { get; } = scene.Require<IPresentationCeremonyCutScene>();
}
