/*
 * Collects the match's screens from the scene, once each, while the object is being constructed.
 * The scene must therefore be able to supply them by then, and later reads return the same
 * instances without asking it again.
 */
using Zorvanta.Game.Match.Boards;
using Zorvanta.Game.Match.Hud;
using Zorvanta.Game.Match.Pause;
using Zorvanta.Game.Match.Rain;
using Zorvanta.Game.Match.Results;
using Zorvanta.Game.Match.Selection;
using Zorvanta.Game.Match.Store;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Match.Engine;

/// <summary>The screens that the engine opens.</summary>
sealed class MatchScreens(SceneDirector scene)
{
    /// <summary>
    /// An initialiser, not an arrow: it runs once, at construction. With an arrow the scene would
    /// be asked on each read.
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
