/*
 * Gathers the concrete screens of a match from the scene in one pass, while the object is being
 * built, so that later reads are plain property reads without another search.
 */
using Zorvanta.Game.Match.Screens.Boards;
using Zorvanta.Game.Match.Screens.Hud;
using Zorvanta.Game.Match.Screens.Pause;
using Zorvanta.Game.Match.Screens.Rain;
using Zorvanta.Game.Match.Screens.Results;
using Zorvanta.Game.Match.Screens.Selection;
using Zorvanta.Game.Match.Screens.Store;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Match.Rules.Engine;

/// <summary>The screens that the engine opens.</summary>
sealed class MatchScreens(SceneDirector scene)
{
    /// <summary>
    /// The initializers run in the order of the text as part of construction. The scene must
    /// therefore be able to answer for these types before a MatchScreens is created, and an
    /// exception from one of them leaves no object behind.
    /// </summary>
    public ScoreBoard ScoreBoard { get; } = scene.Require<ScoreBoard>();
    public BowlerSelector Bowlers { get; } = scene.Require<BowlerSelector>();
    public SessionScreen Recess { get; } = scene.Require<SessionScreen>();
    public StatsMenu Result { get; } = scene.Require<StatsMenu>();
    public PauseMenu Pause { get; } = scene.Require<PauseMenu>();
    public GameSceneStoreManager Store { get; } = scene.Require<GameSceneStoreManager>();
    public SixCountReward SixReward { get; } = scene.Require<SixCountReward>();
    public ReviveBuzzer Revive { get; } = scene.Require<ReviveBuzzer>();
    public InfoMessage Info { get; } = scene.Require<InfoMessage>();
    public TestingHelper DeveloperPanel { get; } = scene.Require<TestingHelper>();
    public RainStatsMenu RainWait { get; } = scene.Require<RainStatsMenu>();
    public RainDLS RevisedTarget { get; } = scene.Require<RainDLS>();
}
