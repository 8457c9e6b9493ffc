/*
 * Finds the people and things that the engine directs, once, while MatchEngine is being
 * constructed. The engine's parts then reach the ball, both sides, the umpires, the sounds and the
 * stadium through this one object. It gives no orders itself. It also groups those who listen to
 * the ball into one list.
 */
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Confidence;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Game.Fielding;
using Zorvanta.Game.Foundation.Sound;
using Zorvanta.Game.Match.Rules.AutoPlay;
using Zorvanta.Game.Match.Rules.Partners;
using Zorvanta.Game.Presentation;
using Zorvanta.Game.Presentation.Cameras;
using Zorvanta.Game.Screens;
using Zorvanta.Game.Umpiring;
using Zorvanta.Game.Umpiring.Replays;
using Zorvanta.Game.Umpiring.Reviews;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Match.Rules.Engine;

/// <summary>Everybody on and around the field whom the engine directs. A scene that lacks one of them fails at once.</summary>
sealed class Participants(SceneDirector scene)
{
    /// <summary>
    /// Required during construction, like its neighbours, so the scene has to be able to supply
    /// them before the first read of MatchManager.Engine.
    /// </summary>
    public IBall Ball { get; } = scene.Require<IBall>();
    public IBattingController Batting { get; } = scene.Require<IBattingController>();
    public IBowlingController Bowling { get; } = scene.Require<IBowlingController>();
    public IFielderController Fielding { get; } = scene.Require<IFielderController>();
    public IStumpController Stumps { get; } = scene.Require<IStumpController>();
    public IConfidenceMeter Confidence { get; } = scene.Require<IConfidenceMeter>();
    public IUmpire Umpires { get; } = scene.Require<IUmpire>();
    public IDRSController Reviews { get; } = scene.Require<IDRSController>();
    public IReplayController Replays { get; } = scene.Require<IReplayController>();

    public IStadiumManager Stadium { get; } = scene.Require<IStadiumManager>();
    public IDugoutManager Dugout { get; } = scene.Require<IDugoutManager>();
    public ICameraManager Cameras { get; } = scene.Require<ICameraManager>();
    public Photographer Photographer { get; } = scene.Require<Photographer>();
    public ICurtain Curtain { get; } = scene.Require<ICurtain>();
    public ICommentator Commentary { get; } = scene.Require<ICommentator>();
    public SoundManager Sounds { get; } = scene.Require<SoundManager>();
    public ITutorialController Tutorial { get; } = scene.Require<ITutorialController>();

    /// <summary>
    /// Built on the first read and then kept, because a property initializer can't refer to the
    /// other properties of its object. The list holds the same instances as the properties, with
    /// the tutorial first and the replays last. A new participant is not in it until he is added
    /// here.
    /// </summary>
    public IReadOnlyList<IBallListener> BallListeners => field ??= [Tutorial, Bowling, Batting, Fielding, Stumps, Umpires, Replays];

    public AutoScore Simulator { get; } = scene.Require<AutoScore>();
}
